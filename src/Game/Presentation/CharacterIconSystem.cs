namespace Orvantis.Game;

/// <summary>Where every picture of the game is found by its name.</summary>
public sealed partial class CharacterIconSystem : Component
{
    const int Grades = 6, Tiers = 16, SatelliteSlot = 6;

    public static CharacterIconSystem? instance;

    public readonly Dictionary<string, Sprite> decorates = [], decorateUis = [], characterIllusts = [], characterImages = [], characterIcons = [],
        characterSimpleIcons = [], equipmentIcons = [], craftIcons = [], monsters = [], uiIcons = [], skillIcons = [], uis = [], costumes = [];

    /// <summary>Nothing fills these yet.</summary>
    public readonly Dictionary<string, Sprite> elementSmallIcons = [], elementBonusIcons = [], attributeIcons = [], soulJobs = [];

    public readonly Dictionary<int, Sprite> rankFrames = [], rankSkillUseFrames = [], rankSkillUsePressedFrames = [], rankSatelliteUseFrames = [],
        rankSatelliteUsePressedFrames = [], tierEmptyBagBacks = [];

    public Sprite? tierBaseFrame, adFrame, shopHot, shopNew, shopBonus, tierBack, tierBackHeavy, tierBackLeather, tierBackClothing, tierEmptyBack;
    public Sprite[] guildMarkSprites = [];

    [AtLoad]
    static void StaticInit() => instance = null;

    public override void OnCreate()
    {
        instance = this;
        Load(characterIllusts, "Images/Illust", "_i");
        Load(decorates, "Images/UI/Decorate");
        Load(decorateUis, "Images/UI/Icon/Decorate");
        Load(characterImages, "Images/UI/Character", "Img_");
        Load(characterIcons, "Images/UI/IconCharacter", "Cha_");
        Load(characterSimpleIcons, "Images/UI/IconCharacterSimple", "Cha_");
        Load(equipmentIcons, "Equipment");
        Load(craftIcons, "Images/UI/IconCraft");
        Load(monsters, "Monster");
        Load(uiIcons, "UI/Icon");
        Load(skillIcons, "UI/Skill");
        Load(uis, "UI");
        Load(costumes, "Costume");

        tierBaseFrame = Assets.Get<Sprite>("UI/ui_frame_item");
        adFrame = Assets.Get<Sprite>("UI/ui_frame_item_ad");
        shopHot = Assets.Get<Sprite>("UI/ui_icon_hot");
        shopNew = Assets.Get<Sprite>("UI/ui_icon_new");
        shopBonus = Assets.Get<Sprite>("UI/ui_icon_bonus");
        LoadRow(rankFrames, "UI/ui_frame_item_", Grades, firstKey: 0);
        LoadRow(rankSkillUseFrames, "UI/ui_btn_skill_out_", Grades, firstKey: 0);
        LoadRow(rankSkillUsePressedFrames, "UI/ui_btn_skill_out_pressed_", Grades, firstKey: 0);
        LoadRow(rankSatelliteUseFrames, "UI/ui_btn_satelite_out_", Grades, firstKey: 0);
        LoadRow(rankSatelliteUsePressedFrames, "UI/ui_btn_satelite_out_pressed_", Grades, firstKey: 0);
        LoadRow(tierEmptyBagBacks, "Images/UiNew/new/ui_icon_frame_tier_", Tiers, firstKey: 1);
        guildMarkSprites = [.. Assets.All<Sprite>("Sprite Assets/GuildMarks")];
    }

    static void Load(Dictionary<string, Sprite> into, string folder, string? without = null)
    {
        foreach (var sprite in Assets.All<Sprite>(folder))
        {
            var name = sprite.Name[(sprite.Name.LastIndexOf('/') + 1)..];
            into[without is null ? name : name.Replace(without, "")] = sprite;
        }
    }

    static void LoadRow(Dictionary<int, Sprite> into, string path, int count, int firstKey)
    {
        for (var i = 0; i < count; i++)
            if (Assets.Get<Sprite>(path + (i + 1)) is { } sprite)
                into[firstKey + i] = sprite;
    }

    static Sprite? Find(Dictionary<string, Sprite> table, string? name) => name is null ? null : table.GetValueOrDefault(name);

    public Sprite? GetEquipmentIcon(string? textureName) => Find(equipmentIcons, textureName);
    public Sprite? GetUIIcon(string? textureName) => Find(uiIcons, textureName);
    public Sprite? GetCraftIcon(string? textureName) => Find(craftIcons, textureName);
    public Sprite? GetMonster(string? textureName) => Find(monsters, textureName);
    public Sprite? GetSkillIcon(string? textureName) => Find(skillIcons, textureName);
    public Sprite? GetElementSmallIcon(string? textureName) => Find(elementSmallIcons, textureName);
    public Sprite? GetElementBonusIcon(string? textureName) => Find(elementBonusIcons, textureName);
    public Sprite? GetUI(string? textureName) => Find(uis, textureName);
    public Sprite? GetAttributeIcon(string? textureName) => Find(attributeIcons, textureName);
    public Sprite? GetSoulJobIcon(string? textureName) => Find(soulJobs, textureName);
    public Sprite? GetCostumeIcon(string? textureName) => Find(costumes, textureName);
    public Sprite? GetIllust(string? textureName) => Find(characterIllusts, textureName);
    public Sprite? GetSprite(string? textureName) => Find(characterImages, textureName);
    public Sprite? GetIconSprite(string? textureName) => Find(characterIcons, textureName);
    public Sprite? GetSimpleIconSprite(string? textureName) => Find(characterSimpleIcons, textureName);
    public Sprite? GetDecorateIcon(string? textureName) => Find(decorateUis, textureName);
    public Sprite? GetDecorate(string? textureName) => Find(decorates, textureName?.ToLowerInvariant());

    public Sprite? GetRankFrame(int grade) => rankFrames.GetValueOrDefault(grade);

    /// <summary>The last slot is the satellite's and has frames of its own.</summary>
    public Sprite? GetRankSkillUseFrame(int grade, int idx) => (idx == SatelliteSlot ? rankSatelliteUseFrames : rankSkillUseFrames).GetValueOrDefault(grade);

    public Sprite? GetRankSkillUsePressedFrame(int grade, int idx) =>
        (idx == SatelliteSlot ? rankSatelliteUsePressedFrames : rankSkillUsePressedFrames).GetValueOrDefault(grade);

    /// <summary>By the old kinds of gear: heavy, leather, clothing.</summary>
    public Sprite? GetEquipmentBack(int subType) => subType switch { 6 => tierBackHeavy, 7 => tierBackLeather, 8 => tierBackClothing, _ => tierBack };
}
