namespace Orvantis.Game;

/// <summary>Pictures by name; a name without a picture gives none.</summary>
public sealed partial class CharacterIconSystem : Component
{
    const int SatelliteSlot = 6;

    static readonly string[] ranks = ["common", "uncommon", "rare", "epic", "legend", "mythic"];

    [Manager]
    public static CharacterIconSystem? instance;

    public Sprite[] guildMarkSprites = [];

    /// <summary>Frames of cells that hold no item.</summary>
    public Sprite? tierBaseFrame, adFrame, tierEmptyBack;
    public Sprite? shopHot, shopNew, shopBonus;

    /// <summary>Gauges over the fighters of the side view.</summary>
    public static GaugeBar lifeBar => Templates.Get("Gauge/Hero")!.Need<GaugeBar>();
    public static GaugeBar lifeBarEnemy => Templates.Get("Gauge/Enemy")!.Need<GaugeBar>();

    [AtLoad]
    static void StaticInit()
    {
        Templates.Add("Gauge/Hero", static () => GaugeBar.Build(isEnemy: false));
        Templates.Add("Gauge/Enemy", static () => GaugeBar.Build(isEnemy: true));
    }

    public override void OnCreate()
    {
        tierBaseFrame = Assets.Get<Sprite>("UI/cell-common");
        adFrame = Assets.Get<Sprite>("UI/cell-legend");
        tierEmptyBack = Assets.Get<Sprite>("UI/panel");
        (shopHot, shopNew, shopBonus) = (Assets.Get<Sprite>("UI/tag"), Assets.Get<Sprite>("UI/tag-new"), Assets.Get<Sprite>("UI/tag"));
        guildMarkSprites = [.. Assets.All<Sprite>("Sprite Assets/GuildMarks")];
    }

    public static Sprite? GetEquipmentIcon(string? textureName) => Find("Equipment/", textureName);
    public static Sprite? GetSkillIcon(string? textureName) => Find("UI/Skill/", textureName);
    public static Sprite? GetUIIcon(string? textureName) => Find("UI/Icon/", textureName);
    public static Sprite? GetUI(string? textureName) => Find("UI/", textureName);
    public static Sprite? GetMonster(string? textureName) => Find("Monster/", textureName);
    public static Sprite? GetCostumeIcon(string? textureName) => Find("Costume/", textureName);
    public static Sprite? GetElementSmallIcon(string? textureName) => Find("UI/Element/", textureName == nameof(Element.none) ? null : textureName);
    public static Sprite? GetCraftIcon(string? textureName) => Find("Images/UI/IconCraft/", textureName);
    public static Sprite? GetIllust(string? textureName) => Find("Images/Illust/", textureName);
    public static Sprite? GetSprite(string? textureName) => Find("Images/UI/Character/", textureName);
    public static Sprite? GetIconSprite(string? textureName) => Find("Images/UI/IconCharacter/", textureName);
    public static Sprite? GetSimpleIconSprite(string? textureName) => Find("Images/UI/IconCharacterSimple/", textureName);

    /// <summary>Frame of a cell by its rank.</summary>
    public static Sprite? GetRankFrame(int grade) => grade >= 0 && grade < ranks.Length ? Assets.Get<Sprite>($"UI/cell-{ranks[grade]}") : null;

    /// <summary>Ring of a skill button; the satellite's is another.</summary>
    public static Sprite? GetRankSkillUseFrame(int grade, int idx) =>
        grade >= 0 && grade < ranks.Length ? Assets.Get<Sprite>($"UI/{(idx == SatelliteSlot ? "satellite" : "skill")}-frame-{ranks[grade]}") : null;

    /// <summary>The ring darkens by itself while it is pressed.</summary>
    public static Sprite? GetRankSkillUsePressedFrame(int grade, int idx) => GetRankSkillUseFrame(grade, idx);

    /// <summary>Decorations have names in lower case.</summary>
    public static Sprite? GetDecorate(string? textureName) => Find("Images/UI/Decorate/", textureName?.ToLowerInvariant());
    public static Sprite? GetDecorateIcon(string? textureName) => Find("Images/UI/Icon/Decorate/", textureName);

    static Sprite? Find(string folder, string? name) => string.IsNullOrEmpty(name) ? null : Assets.Get<Sprite>(folder + name);
}
