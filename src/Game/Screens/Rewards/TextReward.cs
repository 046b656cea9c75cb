/*
 * Writes one reward's amount in the color of its type beside its icon, and serves currency icons
 * to other code. The SetReward overloads pass through SetType, which sets color, visibility and
 * icon, and then write the text. Icons live in one static array that is filled on the first
 * request and shared by all instances.
 */
using Type = Orvantis.Game.QELReward.Type;

namespace Orvantis.Game;

/// <summary>An amount with its sign, such as "+120" beside a gem; and the pictures of all currencies.</summary>
public sealed class TextReward : Component
{
    /// <summary>
    /// A type without an entry here keeps null in spriteIcons, and IconOf then returns null.
    /// </summary>
    static readonly Dictionary<Type, string> paths = new()
    {
        [Type.gold] = "UI/Icon/ui_icon_gold",
        [Type.dia] = "UI/Icon/ui_icon_jem",
        [Type.cashDia] = "UI/Icon/ui_icon_jem",
        [Type.adRemove] = "UI/Icon/adRemove",
        [Type.cpu] = "UI/Icon/ui_icon_gpu",
        [Type.abilityCoin] = "UI/Icon/ui_icon_nano",
        [Type.powerCoin] = "UI/Icon/ui_icon_powerCoin",
        [Type.darkMatter] = "UI/Icon/ui_icon_ap",
        [Type.quantum] = "UI/Icon/ui_icon_quantum",
        [Type.arcadeTicket] = "UI/Icon/ui_icon_arcadeTicket",
        [Type.vrTicket] = "UI/Icon/ui_icon_vrTicket",
        [Type.dungeonTicket] = "UI/Icon/ui_icon_dungeonTicket",
        [Type.defenseTicket] = "UI/Icon/ui_icon_defenseTicket",
        [Type.bossTicket] = "UI/Icon/ui_icon_bossTicket",
        [Type.mileage] = "UI/Icon/ui_icon_mileage",
        [Type.missionCoin] = "UI/Icon/ui_icon_missionCoin2",
        [Type.missionCoin2] = "UI/Icon/ui_icon_missionCoin2",
        [Type.eventCoin] = "UI/Icon/ui_icon_eventcoin",
        [Type.summonBox11Equipment] = "UI/Icon/summonBox11Equipment",
        [Type.summonBox11Skill] = "UI/Icon/summonBox11Skill",
        [Type.summonBox11Drone] = "UI/Icon/summonBox11Drone",
        [Type.summonBox11Amplifier] = "UI/Icon/summonBox11Amplifier",
        [Type.summonBox34Equipment] = "UI/Icon/summonBox34Equipment",
        [Type.summonBox34Skill] = "UI/Icon/summonBox34Skill",
        [Type.summonBox34Drone] = "UI/Icon/summonBox34Drone",
        [Type.summonBox34Amplifier] = "UI/Icon/summonBox34Amplifier",
        [Type.rouletteTicket] = "UI/Icon/ui_icon_rouletteTicket",
        [Type.costumeTicket] = "UI/Icon/ui_icon_costumeTicket",
        [Type.guildCoin] = "UI/Icon/ui_icon_guildCoin",
        [Type.dice] = "UI/Etc/ui_icon_dice",
        [Type.moonTicket] = "UI/Icon/ui_icon_moonTicket",
        [Type.guildBattleTicket] = "UI/Icon/ui_icon_guildBattleTicket",
        [Type.patternCoin] = "UI/Icon/ui_icon_patternCoin",
    };

    /// <summary>By the number of the reward's type; some have none.</summary>
    public static readonly Sprite?[] spriteIcons = new Sprite?[Enum.GetValues<Type>().Length];

    /// <summary>
    /// Guards the one-time filling of spriteIcons. Code that reads the array directly finds nulls
    /// until LoadResources has run.
    /// </summary>
    static bool isLoaded;

    public Type type;
    public Label text;
    public Image icon;

    /// <summary>
    /// Clearing the flag makes the next LoadResources fetch each picture again and write over the
    /// old entries.
    /// </summary>
    [AtLoad]
    static void StaticInit() => isLoaded = false;

    public static void LoadResources()
    {
        if (isLoaded)
            return;

        isLoaded = true;
        foreach (var (type, path) in paths)
            spriteIcons[(int)type] = Assets.Get<Sprite>(path);
    }

    /// <summary>
    /// The type's number is the index, and the array has one place per enum value, so the numbers
    /// must run from zero without gaps.
    /// </summary>
    public static Sprite? IconOf(Type type)
    {
        LoadResources();
        return spriteIcons[(int)type];
    }

    /// <summary>The picture of what a shop asks for; money and advertisements have none.</summary>
    public static int GetRewardIconIdx(int priceType) => (int)((ShopCsvData.PriceType)priceType switch
    {
        ShopCsvData.PriceType.dia => Type.dia,
        ShopCsvData.PriceType.powerCoin => Type.powerCoin,
        ShopCsvData.PriceType.quantum => Type.quantum,
        ShopCsvData.PriceType.mileage => Type.mileage,
        ShopCsvData.PriceType.guildCoin => Type.guildCoin,
        _ => Type.none,
    });

    /// <summary>
    /// Applies the type that was set on the field before creation, so color and icon fit it from
    /// the start.
    /// </summary>
    public override void OnCreate() => SetType(type);

    public void SetType(Type type)
    {
        this.type = type;
        text.Color = type switch
        {
            Type.gold => new(1, 211 / 255f, 28 / 255f),
            Type.dia => new(95 / 255f, 199 / 255f, 232 / 255f),
            Type.exp => new(202 / 255f, 37 / 255f, 249 / 255f),
            Type.cash => new(188 / 255f, 1, 188 / 255f),
            _ => Color.White,
        };
        // Type none hides text and icon, while etc hides just the icon. A hidden icon keeps its
        // former sprite, since the lookup is skipped.
        text.SceneObject.Active = type != Type.none;
        icon.SceneObject.Active = type is not (Type.none or Type.etc);
        if (icon.SceneObject.Active)
            icon.Sprite = IconOf(type);
    }

    // By the number of the reward's type.
    public void SetType(int type) => SetType((Type)type);
    public void SetReward(int type, double value) => SetReward((Type)type, value);
    public void SetReward(int type, string str) => SetReward((Type)type, str);

    /// <summary>
    /// Reads the current type to choose the format, so SetType must come first. Gold and exp go
    /// through GetNumString; other types are written without decimals. The plus sign is fixed, and
    /// addText follows the number directly.
    /// </summary>
    public void SetRewardText(double value, string? addText = null) =>
        text.Text = $"+{(type is Type.gold or Type.exp ? NumberHelper.GetNumString(value) : value.ToStringLC("N0"))}{addText}";

    /// <summary>
    /// A null reward counts as type none: both parts are hidden and the old text stays in the label
    /// unseen. Otherwise the amount is multiplied before it is formatted, so 50 with a multiply of
    /// 2 is written as 100.
    /// </summary>
    public void SetReward(QELReward? reward, double multiply = 1, string? addText = null)
    {
        SetType(reward?.type ?? Type.none);
        if (reward is not null)
            SetRewardText(reward.amount * multiply, addText);
    }

    /// <summary>
    /// The text is taken as it stands, with no sign or number format added; null hides everything,
    /// as above.
    /// </summary>
    public void SetReward(QELReward? reward, string str)
    {
        SetType(reward?.type ?? Type.none);
        if (reward is not null)
            text.Text = str;
    }

    /// <summary>
    /// SetType goes first because SetRewardText picks its number format by the stored type.
    /// </summary>
    public void SetReward(Type type, double value)
    {
        SetType(type);
        SetRewardText(value);
    }

    public void SetReward(Type type, string str)
    {
        SetType(type);
        text.Text = str;
    }
}
