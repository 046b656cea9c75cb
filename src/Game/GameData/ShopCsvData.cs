namespace Orvantis.Game;

/// <summary>A product of the shops.</summary>
public sealed partial class ShopCsvData
{
    public enum Category { hotNew, package, dia, costume, normal, etc, mileage, guild, package_skill, package_holiday, package_monthly, none }
    public enum PriceType { dia, cash, powerCoin, quantum, ad, mileage, guildCoin, moonTicket, eventCoin, costumeTicket }

    public static Dictionary<string, ShopCsvData> dict = [];
    public static Dictionary<Category, List<ShopCsvData>> categoryListDict = [];
    public static Dictionary<string, List<ShopCsvData>> randomPackageDict = [];

    public string productId = "";
    public string name = "", nameOri = "", nameNum = "";

    /// <summary>Products of which one is offered at a time.</summary>
    public string randomPackage = "";

    /// <summary>Products that are sold one after the other.</summary>
    public string setName = "";

    /// <summary>Combat power that brings an offer of one time.</summary>
    public double achievePower;
    public string iconName = "", flag = "";
    public int needChapterNum;
    public string desc = "", descOri = "";

    /// <summary>The last day counts whole.</summary>
    public string fromDate = "", untilDate = "";
    public bool showNotice, eventNotice;
    public int sale, saleDay;
    public Category category;
    public QELReward.Type type1, type2, type3, type4, type5, type6, type7, type8;
    public string id1 = "", id2 = "", id3 = "", id4 = "", id5 = "", id6 = "", id7 = "", id8 = "";
    public int amount1, amount2, amount3, amount4, amount5, amount6, amount7, amount8;
    public int subType1, subType2, subType3, subType4, subType5, subType6, subType7, subType8;
    public PriceType priceType;

    /// <summary>Rise with each purchase of the period; the last one stays.</summary>
    public string prices = "";
    public int applePrice;
    public int limitCount, period;

    /// <summary>Sunday is 0; -1 for what is not bound to a day.</summary>
    public string weeklyIdx = "";
    public int weeklyLimit, dayLimit, monthlyLimit;

    public List<QELReward> rewards = [];

    /// <summary>The first purchase of gems gives them twice.</summary>
    public List<QELReward>? rewardsOnePlusOneForDia;
    public List<int> intPrices = [];
    public int weeklyIntIdx;
    public int randomPackageIdx = -1;

    /// <summary>Has to be bought before this one.</summary>
    public ShopCsvData? prevSetData;
}
