namespace Orvantis.Game;

/// <summary>A stat that is raised with gold: what the next step gives, and what it costs.</summary>
public sealed partial class CharacterUpgradeItem : DrawnLate
{
    /// <summary>Levels that one tap buys: 1, 10 or 100.</summary>
    public int upgradeLevel = 1;
    public Label textTitle, textDesc, textLevel;
    public Label textPrice, textPriceTitle;
    public SceneObject? iconNotice;

    /// <summary>Tells the guide that the button is of use.</summary>
    public SceneObject? buttonNotice;

    /// <summary>Marks a stat that is as high as it gets.</summary>
    public SceneObject? imageDone;

    /// <summary>Sparks that fly from the picture with each purchase.</summary>
    public SceneObject? fxUpgrade;
    public Image itemFrame, icon;
    public Button buttonUpgrade;
    public readonly EngineEvent<CharacterUpgradeItem> eventUpgrade = new();
    public CharacterUpgradeCsvData csvData;

    bool couldPay;
    (int Level, int Step, int Count, double Price) quote = (-1, 0, 0, 0);

    static UserInfo Record => User.instance.userInfo;
    int Level => Record.GetUpgrade(csvData.uniqueId);

    public override void OnCreate()
    {
        buttonUpgrade.Clicked.Add(OnClickUpgrade);
        User.instance.eventChangeUpgrade += OnChangeUpgrade;
    }

    public void SetCharacterUpgrade(CharacterUpgradeCsvData csvData)
    {
        this.csvData = csvData;
        icon.Sprite = CharacterIconSystem.GetUIIcon(csvData.uniqueId);
        icon.SceneObject.Active = icon.Sprite != null;
        RefreshInfo();
    }

    /// <summary>Near the limit a step buys only the levels that are left.</summary>
    public (int Count, double Price) GetUpgradePrice()
    {
        var (count, price, level) = (0, 0d, Level);
        if (quote.Level == level && quote.Step == upgradeLevel)
            return (quote.Count, quote.Price);

        while (count < upgradeLevel && !IsMaxUpgrade(level + count))
            price += csvData.GetPrice(count++);
        quote = (level, upgradeLevel, count, price);
        return (count, price);
    }

    public bool IsMaxUpgrade(int level) => csvData.maxUpgrade >= 1 && level >= csvData.maxUpgrade;
    public bool IsNotice() => !IsMaxUpgrade(Level) && GetUpgradePrice().Price <= Record.gold;

    public void RefreshNotice()
    {
        var canPay = IsNotice();
        if (iconNotice != null)
            iconNotice.Active = canPay;
        if (buttonNotice != null)
            buttonNotice.Active = canPay;
        if (canPay != couldPay)
            RefreshInfo(); // the price changes its colour
    }

    public void SetUpgradeLevel(int upgradeLevel)
    {
        this.upgradeLevel = upgradeLevel;
        RefreshInfo();
        RefreshNotice();
    }

    public void OnChangeUpgrade(string uniqueId, int level)
    {
        if (uniqueId == csvData?.uniqueId)
            RefreshInfo();
    }

    protected override void Draw()
    {
        var level = Level;
        var isMax = IsMaxUpgrade(level);
        var (count, price) = GetUpgradePrice();
        textTitle.Text = LocalizeString.Format(csvData.name, csvData.GetUpgradeAddValue(level));
        textDesc.Text = LocalizeString.Format(csvData.descGreenColored, EquipmentWorth.Short(csvData.GetUpgradeValue(level)));
        textLevel.Text = isMax ? "Lv.Max" : $"Lv.{level}";
        textPriceTitle.Text = isMax ? "강화 완료".LC() : LocalizeString.Format("강화+Lv.{0}".LC(), count);
        couldPay = !isMax && price <= Record.gold;
        if (imageDone != null)
            imageDone.Active = isMax;
        var look = buttonUpgrade.Need<PriceLook>();
        if (isMax)
            look.ShowDone("-");
        else
            look.Show(NumberHelper.GetNumString(price), couldPay);
    }
}
