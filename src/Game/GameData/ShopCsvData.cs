namespace Orvantis.Game;

public sealed class ShopCsvData
{
    public enum Category { hotNew, package, dia, costume, normal, etc, mileage, guild, package_skill, package_holiday, package_monthly, none }
    public enum PriceType { dia, cash, powerCoin, quantum, ad, mileage, guildCoin, moonTicket, eventCoin, costumeTicket }

    public static Dictionary<string, ShopCsvData> dict = [];
    public string productId;
    public Category category;
    public PriceType priceType;
    public List<int> intPrices;
    public int period, weeklyIntIdx, weeklyLimit, dayLimit, monthlyLimit;
}
