/*
 * Finds sprites by name, grade or equipment kind, and holds sprites and materials that many cells
 * share. The static getters join a folder and a name, or build a path from a grade, and need no
 * instance. The shared fields are filled in OnCreate and must not be read before it. StaticInit
 * registers the two gauge templates that lifeBar and lifeBarEnemy fetch. The extension class lets
 * the same getters be called through an instance, even a null one.
 */
namespace Orvantis.Game;

/// <summary>Pictures by name; a name without a picture gives none.</summary>
public sealed partial class CharacterIconSystem : Component
{
    /// <summary>
    /// SatelliteSlot is the idx that picks the satellite's ring; Tiers is the highest key of
    /// tierEmptyBagBacks.
    /// </summary>
    const int SatelliteSlot = 6, Tiers = 16;

    /// <summary>
    /// The index is the grade and the word is part of an asset name, so order and spelling both
    /// matter: grade 4 leads to UI/cell-legend.
    /// </summary>
    static readonly string[] ranks = ["common", "uncommon", "rare", "epic", "legend", "mythic"];

    [Manager]
    public static CharacterIconSystem? instance;

    public Sprite[] guildMarkSprites = [];

    /// <summary>Frames of cells that hold no item.</summary>
    public Sprite? tierBaseFrame, adFrame, tierEmptyBack;

    /// <summary>Backs of the older equipment, and of its empty places by tier, counted from 1.</summary>
    public Sprite? tierBack, tierBackHeavy, tierBackLeather, tierBackClothing;
    /// <summary>
    /// Has the keys 1 to 16 after OnCreate, so there is no entry for tier 0.
    /// </summary>
    public Dictionary<int, Sprite?> tierEmptyBagBacks = [];

    /// <summary>The same for both, since labels outline themselves.</summary>
    public Material? outlineMaterial, noneOutlineMaterial;
    public Sprite? shopHot, shopNew, shopBonus;

    /// <summary>Gauges over the fighters of the side view.</summary>
    public static GaugeBar lifeBar => Templates.Get("Gauge/Hero")!.Need<GaugeBar>();
    /// <summary>
    /// Looked up at each read; it relies on StaticInit having registered the same key before.
    /// </summary>
    public static GaugeBar lifeBarEnemy => Templates.Get("Gauge/Enemy")!.Need<GaugeBar>();

    [AtLoad]
    static void StaticInit()
    {
        // Only the builders are handed over here. The keys must stay equal to those that lifeBar
        // and lifeBarEnemy ask for.
        Templates.Add("Gauge/Hero", static () => GaugeBar.Build(isEnemy: false));
        Templates.Add("Gauge/Enemy", static () => GaugeBar.Build(isEnemy: true));
    }

    public override void OnCreate()
    {
        tierBaseFrame = Assets.Get<Sprite>("UI/cell-common");
        adFrame = Assets.Get<Sprite>("UI/cell-legend");
        tierEmptyBack = Assets.Get<Sprite>("UI/panel");
        // Must come after tierBaseFrame is loaded, since the four backs take its present value.
        // With these values GetEquipmentBack answers the same sprite for every kind.
        tierBack = tierBackHeavy = tierBackLeather = tierBackClothing = tierBaseFrame;
        // Needs tierEmptyBack to be loaded first, because every tier is given that one sprite.
        tierEmptyBagBacks = Enumerable.Range(1, Tiers).ToDictionary(static tier => tier, _ => tierEmptyBack);
        outlineMaterial = noneOutlineMaterial = Assets.Get<Material>("Sprite");
        (shopHot, shopNew, shopBonus) = (Assets.Get<Sprite>("UI/tag"), Assets.Get<Sprite>("UI/tag-new"), Assets.Get<Sprite>("UI/tag"));
        guildMarkSprites = [.. Assets.All<Sprite>("Sprite Assets/GuildMarks")];
    }

    /// <summary>
    /// Here and in GetMonster the name first passes through MonsterLook.NameOfLastMet, and it is
    /// the answer of that call which Find checks and looks up.
    /// </summary>
    public static Sprite? GetEquipmentIcon(string? textureName) => Find("Equipment/", MonsterLook.NameOfLastMet(textureName));
    public static Sprite? GetSkillIcon(string? textureName) => Find("UI/Skill/", textureName);
    public static Sprite? GetUIIcon(string? textureName) => Find("UI/Icon/", textureName);
    /// <summary>
    /// Reaches subfolders too: "Icon/x" leads to the same path as GetUIIcon with "x".
    /// </summary>
    public static Sprite? GetUI(string? textureName) => Find("UI/", textureName);
    public static Sprite? GetMonster(string? textureName) => Find("Monster/", MonsterLook.NameOfLastMet(textureName));
    public static Sprite? GetCostumeIcon(string? textureName) => Find("Costume/", textureName);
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
    /// <summary>
    /// Unlike GetDecorate, this keeps the case of the name as given.
    /// </summary>
    public static Sprite? GetDecorateIcon(string? textureName) => Find("Images/UI/Icon/Decorate/", textureName);

    /// <summary>The back of a cell by the kind of the older equipment.</summary>
    public Sprite? GetEquipmentBack(int subType) => (EquipmentCsvDataDep.SubType)subType switch
    {
        EquipmentCsvDataDep.SubType.heavy => tierBackHeavy,
        EquipmentCsvDataDep.SubType.leather => tierBackLeather,
        EquipmentCsvDataDep.SubType.clothing => tierBackClothing,
        _ => tierBack,
    };

    // Nobody has drawn these yet; gauges have signs of their own.
    public Sprite? GetElementSmallIcon(string? textureName) => null;
    public Sprite? GetElementBonusIcon(string? textureName) => null;
    public Sprite? GetAttributeIcon(string? textureName) => null;
    public Sprite? GetSoulJobIcon(string? textureName) => null;

    /// <summary>
    /// A null or empty name ends here with null, so callers may pass on a missing name unchecked.
    /// Folder and name are joined as they are, so each folder must end with a slash.
    /// </summary>
    static Sprite? Find(string folder, string? name) => string.IsNullOrEmpty(name) ? null : Assets.FindSprite(folder + name);
}

/// <summary>The same, asked of the component.</summary>
public static class CharacterIconSystemExtension
{
    /// <summary>
    /// The receiver may be null because no member here touches it; each goes straight to the static
    /// getter of the same name. C# does not allow a static method to be called through an instance,
    /// so a new getter needs a twin here before it can be used that way.
    /// </summary>
    extension(CharacterIconSystem? pictures)
    {
        public Sprite? GetEquipmentIcon(string? textureName) => CharacterIconSystem.GetEquipmentIcon(textureName);
        public Sprite? GetSkillIcon(string? textureName) => CharacterIconSystem.GetSkillIcon(textureName);
        public Sprite? GetUIIcon(string? textureName) => CharacterIconSystem.GetUIIcon(textureName);
        public Sprite? GetUI(string? textureName) => CharacterIconSystem.GetUI(textureName);
        public Sprite? GetMonster(string? textureName) => CharacterIconSystem.GetMonster(textureName);
        public Sprite? GetCostumeIcon(string? textureName) => CharacterIconSystem.GetCostumeIcon(textureName);
        public Sprite? GetCraftIcon(string? textureName) => CharacterIconSystem.GetCraftIcon(textureName);
        public Sprite? GetIllust(string? textureName) => CharacterIconSystem.GetIllust(textureName);
        public Sprite? GetSprite(string? textureName) => CharacterIconSystem.GetSprite(textureName);
        public Sprite? GetIconSprite(string? textureName) => CharacterIconSystem.GetIconSprite(textureName);
        public Sprite? GetSimpleIconSprite(string? textureName) => CharacterIconSystem.GetSimpleIconSprite(textureName);
        public Sprite? GetDecorate(string? textureName) => CharacterIconSystem.GetDecorate(textureName);
        public Sprite? GetDecorateIcon(string? textureName) => CharacterIconSystem.GetDecorateIcon(textureName);
        // Grade 2 gives UI/cell-rare; a grade outside 0 to 5 gives null instead of an index error.
        public Sprite? GetRankFrame(int grade) => CharacterIconSystem.GetRankFrame(grade);
        // Grade 3 with idx 6 gives UI/satellite-frame-epic, and with any other idx
        // UI/skill-frame-epic.
        public Sprite? GetRankSkillUseFrame(int grade, int idx) => CharacterIconSystem.GetRankSkillUseFrame(grade, idx);
        public Sprite? GetRankSkillUsePressedFrame(int grade, int idx) => CharacterIconSystem.GetRankSkillUsePressedFrame(grade, idx);
    }
}
