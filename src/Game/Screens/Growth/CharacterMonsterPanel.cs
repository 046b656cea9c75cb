/*
 * Lists the research of all monsters, raises all payable lines at once and keeps the panel's badge
 * right. OnCreate picks the materials and subscribes to events; OnStart makes one row per
 * material, at the same index. Each change runs Look for the lines it touches, which stores
 * whether they can be raised, and RefreshNotice then sums up the stored flags. Upgrade-all works
 * by raising the click of each row whose material icon is lit.
 */
namespace Orvantis.Game;

/// <summary>Research on all monsters. Its rows are made when it is first opened; its badge works before.</summary>
public sealed partial class CharacterMonsterPanel : Component, IGuidedList
{
    [Manager]
    public static CharacterMonsterPanel? Instance;

    public Button buttonUpgradeAll, buttonDetail;
    public NoticeChild noticeChild;
    public SceneObject iconNoticeUpgradeAll, characterMonsterParent;
    public Label textJournalCount;
    /// <summary>
    /// Empty until OnStart, so code that runs earlier must cope with missing rows.
    /// </summary>
    public CharacterMonsterItem[] monsterItems = [];
    public PopupMonsterResult popupMonsterResult;

    readonly List<MonsterUpgradeResult> results = [];
    EquipmentCsvData[] materials = [];

    /// <summary>Lines that their material, or journals, can raise; kept, for drops come by the second.</summary>
    bool[] ready = [], readyByJournal = [];

    static User Player => User.instance;

    /// <summary>
    /// The first row that its own material can raise; journals do not count. Null if there is none,
    /// or before the rows exist.
    /// </summary>
    public (Component Row, Button Button)? Guided =>
        Array.Find(monsterItems, static item => item.iconNotice.Active) is { } item ? (item, item.buttonUpgrade) : null;

    public override void OnCreate()
    {
        // TakeWhile stops at the first material without a monster of the same id, so the monsters'
        // materials must lead the list. Of Slime, Journal, Bat only Slime would be taken.
        materials = [.. EquipmentCsvData.typeListDict.GetValueOrDefault(EquipmentCsvData.Type.material, [])
            .TakeWhile(static material => CharacterCsvData.dict.ContainsKey(material.uniqueId))];
        (ready, readyByJournal) = (new bool[materials.Length], new bool[materials.Length]);
        buttonUpgradeAll.Clicked.Add(OnClickUpgradeAll);
        buttonDetail.Clicked.Add(OnClickDetail);
        Player.EventChangeEquipments += OnChangeEquipments;
        Player.eventStartGame += LookAtAll;
        Player.eventClearedChapter += LookAtAll;
        // If the game has already started, its start event will not come again for this panel.
        if (Player.started)
            LookAtAll();
    }

    public override void OnStart()
    {
        monsterItems = new CharacterMonsterItem[materials.Length];
        for (var i = 0; i < monsterItems.Length; i++)
        {
            characterMonsterParent.Children.Add(Row(materials[i], out monsterItems[i]));
            monsterItems[i].SetMaterialData(materials[i]);
        }
        // The flags may be known already, but the new rows still need their icons and amounts.
        LookAtAll();
    }

    /// <summary>Whoever learns to research sees the row that the lesson speaks of.</summary>
    public override void OnEnable()
    {
        if (GuideManager.instance?.currentCsvData?.uniqueIdStr == "main_monster")
            zv.delayCall(0, () =>
            {
                // The call is delayed, so the panel may have left play by now. Without a ready row
                // it scrolls to the first.
                if (SceneObject is { InPlay: true } && (Guided?.Row ?? monsterItems.FirstOrDefault()) is { } row)
                    SceneObject.GetBelow<ScrollView>()?.ScrollToRow(row.SceneObject, dur: 0.15f);
            });
    }

    public void OnChangeEquipments(EquipmentCsvData.Type type, int idx)
    {
        if (type != EquipmentCsvData.Type.material)
            return;

        // Journals can pay for any line, so all are looked at again. A monster's material touches
        // just its own line, and a material without a line is ignored.
        if (idx == GameConst.JournalIdx)
            LookAtAll();
        else if (Array.FindIndex(materials, material => material.idx == idx) is >= 0 and var line)
        {
            Look(line, CharacterMonsterItem.Journals);
            RefreshNotice();
        }
    }

    public void RefreshNotice()
    {
        // The upgrade-all button lights for materials only, as it spends no journals. The panel's
        // badge lights for either.
        iconNoticeUpgradeAll.Active = Array.IndexOf(ready, true) >= 0;
        buttonUpgradeAll.Need<ButtonLook>().Kind = iconNoticeUpgradeAll.Active ? ButtonKind.Aim : ButtonKind.Other;
        noticeChild.SetNotice(iconNoticeUpgradeAll.Active || Array.IndexOf(readyByJournal, true) >= 0);
    }

    public void OnClickUpgradeAll()
    {
        results.Clear();
        foreach (var item in monsterItems)
        {
            if (!item.iconNotice.Active)
                continue;

            var before = Player.userInfo.GetUpgrade(item.upgradeData.uniqueId);
            // A click raised from code buys as many levels as the material pays for, so the level
            // is read before and after it.
            item.buttonUpgrade.Clicked.Raise();
            results.Add(new(item.monsterData, before, Player.userInfo.GetUpgrade(item.upgradeData.uniqueId)));
        }
        if (results.Count == 0)
        {
            AlertUI.instance?.ShowAlert("재료가 부족합니다.".LC());
            return;
        }

        popupMonsterResult.SetResults(results);
        buttonUpgradeAll.SceneObject.DOSparkle(0.3f, 1, SquashOption.None, Color.White, 0.5f, Ease.InBack, maxScale: 1);
        AudioClips.PlayForUI(AudioClips.Instance?.upgradeSound);
        // Saved once after the whole batch, not once per row.
        GameSaveDataManager.instance?.SaveToServerNow(false);
    }

    /// <summary>
    /// The 200 in the text is written out, so it must be kept in step with
    /// GameConst.MonsterUpgradeMaxLevel by hand.
    /// </summary>
    public void OnClickDetail() => PopupSimpleConfirm.instance?.SetTitleAndDesc("몬스터 연구 정보".LC(),
        "몬스터 연구 시 주요 능력치들을 올릴 수 있습니다.\n몬스터 연구에는 해당 몬스터가 떨구는 재료가 필요합니다.\n각 몬스터 연구의 최대 레벨은 200입니다.".LC(),
        false, null, new(660, 400), Align.Left);

    /// <summary>Brings a monster's line into sight and lets it flash.</summary>
    public void Show(string monster)
    {
        // Does nothing for an unknown monster or while there are no rows.
        if (Array.Find(monsterItems, item => item.upgradeData.uniqueId == monster) is not { } found)
            return;

        // The flash waits until the scrolling has ended.
        SceneObject.GetBelow<ScrollView>()?.ScrollToRow(found.SceneObject)?.OnComplete(() =>
            found.imageFrame.SceneObject.DOSparkleColorAdd(0.5f, 1, ignoreTimeScale: true));
    }

    void LookAtAll()
    {
        // Read once and handed to each Look, since the one stack counts for all lines.
        var journals = CharacterMonsterItem.Journals;
        textJournalCount.Text = journals.ToStringLC("N0");
        for (var i = 0; i < materials.Length; i++)
            Look(i, journals);
        RefreshNotice();
    }

    /// <summary>
    /// Stores both flags even without a row; the caller must run RefreshNotice afterwards. An
    /// ungated Slime at level 0 costs 5, so 5 materials and 4 journals give true and false.
    /// </summary>
    void Look(int line, int journals)
    {
        var upgrade = CharacterUpgradeCsvData.dict[materials[line].uniqueId];
        ready[line] = CharacterMonsterItem.CanRaise(upgrade, Player.GetEquipmentInfo(materials[line])?.count ?? 0);
        readyByJournal[line] = CharacterMonsterItem.CanRaise(upgrade, journals);
        // Covers both an empty array and a slot not yet filled while OnStart is making the rows.
        if (monsterItems.ElementAtOrDefault(line) is not { } item)
            return;

        item.RefreshMaterial();
        item.RefreshNotice();
    }
}
