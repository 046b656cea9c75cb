/*
 * Shows one monster's research row and holds the price and gate rules that the panel also uses
 * without a row. SetMaterialData must run before any drawing, for the level, stock and prices are
 * read through the records it sets. Changes only set a flag, and OnLateFrame turns the flags into
 * at most one redraw per frame. RefreshNotice works at once instead, because the panel reads the
 * icons directly.
 */
namespace Orvantis.Game;

/// <summary>Research on one monster: what it drops pays for lasting strength, and so do journals.</summary>
public sealed partial class CharacterMonsterItem : Component
{
    /// <summary>
    /// Applied once per full LevelsPerRise levels, by integer division. Level 8 costs 1000 and
    /// level 11 costs 4000, but at level 12 the first rise sets in: 1.187 * 1000 * 5, about 5,935.
    /// </summary>
    const double PriceRise = 1.187;
    /// <summary>
    /// Below DearFrom prices come from GameConst.MonsterUpgradePrices, which must cover levels up
    /// to 7. From LongPrice on, captions use the short number form.
    /// </summary>
    const int DearFrom = 8, LevelsPerRise = 5, LongPrice = 1_000_000;

    public Label textTitle, textBaseDesc, textCurrentDesc, textPrice, textPriceJournal, textResource;
    public Image imageFrame, imageMonster, imagePriceIcon;
    public SceneObject iconNotice, iconNoticeJournal;
    public Button buttonUpgrade, buttonUpgradeJournal, buttonExchangeMaterial, buttonMonster;
    public readonly EngineEvent<CharacterMonsterItem> eventUpgrade = new();
    /// <summary>
    /// These three records share one uniqueId and are set together by SetMaterialData.
    /// </summary>
    public EquipmentCsvData materialData;
    public CharacterCsvData monsterData;
    public CharacterUpgradeCsvData upgradeData;
    /// <summary>
    /// A full refresh includes the material part, so the first flag outranks the second.
    /// </summary>
    public bool reserveRefreshInfo, reserveRefreshMaterial;

    static User Player => User.instance;
    int Level => Player.userInfo.GetUpgrade(upgradeData.uniqueId);
    /// <summary>
    /// A material the player has no stack of counts as 0.
    /// </summary>
    int Owned => Player.GetEquipmentInfo(materialData)?.count ?? 0;
    bool IsOpen => !IsMaxUpgrade(Level) && !IsGated(upgradeData);

    /// <summary>
    /// Static, since all rows draw on the same journal stack.
    /// </summary>
    internal static int Journals => Player.GetEquipmentInfo(EquipmentCsvData.Type.material, GameConst.JournalIdx)?.count ?? 0;

    /// <summary>Of the next level, in what the monster drops or in journals alike.</summary>
    public static int GetPrice(string uniqueId, int level) => level switch
    {
        0 when uniqueId == "Slime" => 5,
        < DearFrom => GameConst.MonsterUpgradePrices[level],
        _ => (int)(Math.Pow(PriceRise, (level - DearFrom + 1) / LevelsPerRise) * 1000 * (level - DearFrom + 1)),
    };

    public static bool IsMaxUpgrade(int level) => level >= GameConst.MonsterUpgradeMaxLevel;
    /// <summary>
    /// A needChapter of 0 or less means no gate; one of 30 opens when clearedChapterNum reaches 30.
    /// </summary>
    static bool IsGated(CharacterUpgradeCsvData line) => line.needChapter > 0 && Player.userInfo.clearedChapterNum < line.needChapter;

    /// <summary>
    /// Takes the stock as an argument, so the same test serves materials and journals, and works
    /// before rows exist. The maximum is tested before the price is looked up.
    /// </summary>
    internal static bool CanRaise(CharacterUpgradeCsvData line, int owned)
    {
        var level = Player.userInfo.GetUpgrade(line.uniqueId);
        return !IsMaxUpgrade(level) && !IsGated(line) && owned >= GetPrice(line.uniqueId, level);
    }

    public override void OnCreate()
    {
        imageFrame = Need<RowLook>().frame;
        buttonUpgrade.Clicked.Add(OnClickUpgrade);
        buttonUpgradeJournal.Clicked.Add(OnClickUpgradeJournal);
        // _RefreshInfo disables these buttons at the maximum or behind a gate; a refused press
        // then tells why, and the returned value is not needed.
        foreach (var button in new[] { buttonUpgrade, buttonUpgradeJournal })
            button.Refused.Add(() => IsRefused());
        buttonExchangeMaterial.Clicked.Add(OnClickExchangeMaterial);
        buttonMonster.Clicked.Add(ShowHome);
        Player.eventChangeUpgrade += OnChangeUpgrade;
        Player.eventClearedChapter += RefreshInfo;
    }

    public override void OnLateFrame()
    {
        if (reserveRefreshInfo)
            _RefreshInfo();
        else if (reserveRefreshMaterial)
            _RefreshMaterial();
        // Cleared together after drawing, so several changes within a frame cost one redraw.
        reserveRefreshInfo = reserveRefreshMaterial = false;
    }

    /// <summary>
    /// The material's uniqueId must exist in both dictionaries, or the lookup throws.
    /// </summary>
    public void SetMaterialData(EquipmentCsvData material)
    {
        (materialData, upgradeData, monsterData) = (material, CharacterUpgradeCsvData.dict[material.uniqueId], CharacterCsvData.dict[material.uniqueId]);
        imageMonster.Sprite = CharacterIconSystem.GetMonster(monsterData.template);
        imageMonster.SceneObject.Active = true;
        imagePriceIcon.Sprite = CharacterIconSystem.GetEquipmentIcon(material.icon);
        textBaseDesc.Text = LocalizeString.Format("레벨당 {0}".LC(), LocalizeString.Format(upgradeData.desc, upgradeData.value));
        RefreshInfo();
        RefreshNotice();
    }

    public void RefreshInfo() => reserveRefreshInfo = true;
    public void RefreshMaterial() => reserveRefreshMaterial = true;

    /// <summary>
    /// Material and journals light separate icons; the result tells whether either can pay for the
    /// next level.
    /// </summary>
    public bool RefreshNotice()
    {
        (iconNotice.Active, iconNoticeJournal.Active) = (CanRaise(upgradeData, Owned), CanRaise(upgradeData, Journals));
        return iconNotice.Active || iconNoticeJournal.Active;
    }

    void OnChangeUpgrade(string uniqueId, int level)
    {
        // The event may come before SetMaterialData, when upgradeData is still null.
        if (uniqueId == upgradeData?.uniqueId)
            RefreshInfo();
    }

    void _RefreshInfo()
    {
        var level = Level;
        var (isMax, isOpen) = (IsMaxUpgrade(level), IsOpen);
        textTitle.Text = $"{monsterData.name} <color={(level == 0 ? "#ff0000" : "#00ff00")}>Lv.{(isMax ? "Max" : level.ToStringLC("N0"))}</color>";
        textCurrentDesc.Text = LocalizeString.Format(
            level == 0 ? upgradeData.descRedColored : upgradeData.descGreenColored, EquipmentWorth.Short(upgradeData.value * level));
        // A lack of material does not disable the buttons; the click handlers answer it with an
        // alert.
        buttonUpgrade.Interactable = buttonUpgradeJournal.Interactable = isOpen;
        // Only a gated row looks closed; one at its maximum does not.
        Need<RowLook>().SetClosed(!isOpen && !isMax);
        _RefreshMaterial();
    }

    void _RefreshMaterial()
    {
        var isMax = IsMaxUpgrade(Level);
        // At the maximum there is no next price. Zero stands in for it, so both amounts count as
        // affordable beside the caption "-".
        var price = isMax ? 0 : GetPrice(upgradeData.uniqueId, Level);
        // 999,999 is written out in full, 1,000,000 in the short form.
        var caption = isMax ? "-" : price < LongPrice ? price.ToStringLC("N0") : NumberHelper.GetNumString(price);
        buttonUpgrade.Need<PriceLook>().Show(caption, Owned >= price);
        buttonUpgradeJournal.Need<PriceLook>().Show(caption, Journals >= price);
        textResource.SceneObject.Active = true;
        textResource.Text = Owned.ToStringLC("N0");
    }

    /// <summary>The maps where it lives.</summary>
    void ShowHome()
    {
        var homes = ChapterCsvData.dict.Values
            .Where(chapter => chapter.mobId1 == monsterData.uniqueId && chapter.IsChapterField())
            .Select(static chapter => (chapter.chapter, chapter.num)).ToArray();
        // A monster without a matching field chapter opens nothing.
        if (homes.Length > 0)
            GotoUtil.Instance?.Goto_TeleportPanel(homes);
    }
}
