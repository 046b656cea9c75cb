/*
 * Holds the rows for one kind of equipment and passes the player's events on to them. OnCreate
 * subscribes and sets the badges, while OnStart makes the rows; until then the row array is empty
 * and the handlers just skip it. OnChangeEquipment redraws as little as each kind of change calls
 * for. Scrolling goes through ScrollToTarget, which prefers a row asked for by Show over the
 * target found by RefreshNoticeEquip.
 */
namespace Orvantis.Game;

/// <summary>All things of one kind. Its rows are made when it is first opened; its badges work before.</summary>
public partial class EquipmentSubPanel : Component, IGuidedList
{
    const float ScrollTime = 0.15f;

    public EquipmentCsvData.Type type;
    public EquipmentItem[] equipmentItems = [];
    public SceneObject equipmentItemParent;
    public ScrollView equipmentScrollRect;
    public NoticeChild? noticeChild;
    public Button? buttonCombineAll, buttonUpgradeAll;
    public SceneObject? iconNoticeCombineAll, iconNoticeUpgradeAll;
    public PopupEquipmentAll? popupCombineAll, popupUpgradeAll;
    public List<EquipmentCsvData> csvDataList = [];
    public int targetScrollIdx = -1;

    /// <summary>A row to which the player is led, once.</summary>
    int? lookedFor;

    protected static User Player => User.instance;

    public override void OnCreate()
    {
        // A kind without data gives an empty list, and so no rows.
        csvDataList = EquipmentCsvData.typeListDict.GetValueOrDefault(type) ?? [];
        buttonCombineAll?.Clicked.Add(OnClickCombineAll);
        buttonUpgradeAll?.Clicked.Add(OnClickUpgradeAll);
        Player.EventChangeEquipments += OnChangeEquipment;
        Player.EventEquipEquipments += OnEquipEquipment;
        Player.eventStartGame += RefreshNotices;
        // If the game has started already, eventStartGame may be over, so the badges are set at
        // once.
        if (Player.started)
            RefreshNotices();
    }

    public override void OnStart()
    {
        equipmentItems = new EquipmentItem[csvDataList.Count];
        equipmentItemParent.Active = false; // all at once: the last row is known by its place
        for (var i = 0; i < equipmentItems.Length; i++)
        {
            var row = EquipmentItem.Build(type);
            equipmentItems[i] = row.Need<EquipmentItem>();
            equipmentItemParent.Children.Add(row);
        }
        equipmentItemParent.Active = true;
        // A loop of its own, as SetEquipment sets the melting badge by isLastChild, which is right
        // only when all rows stand in the parent.
        for (var i = 0; i < equipmentItems.Length; i++)
            equipmentItems[i].SetEquipment(csvDataList[i]);
        // Comes after the rows are filled, because the badges for all read the icons of the rows.
        RefreshNotices();
        ScrollToTarget();
    }

    /// <summary>
    /// Does nothing on the first opening if the rows are not made yet; OnStart then scrolls by
    /// itself.
    /// </summary>
    public override void OnEnable() => ScrollToTarget();

    public virtual void OnChangeEquipment(EquipmentCsvData.Type kind, int idx)
    {
        if (kind == type)
        {
            // The row goes before the notices, which read its icons.
            RefreshRow(idx);
            RefreshNotices();
            // A change to the worn thing alters the difference that the other rows show, so one
            // row is not enough.
            if (csvDataList.ElementAtOrDefault(idx) is { } row && Player.GetEquippedIdx(row) == idx)
                CompareAnew();
        }
        else if (kind == EquipmentCsvData.Type.amplifier && type <= EquipmentCsvData.Type.equipmentSub7)
        {
            // An amplifier has the same index as the thing it serves, and having it decides about
            // the upgrade alone.
            RefreshRow(idx);
            RefreshNoticeUpgrade();
        }
        else if (kind == EquipmentCsvData.Type.material && type == EquipmentCsvData.Type.nanoMachine)
        {
            // All of them are made from the same particles.
            for (var i = 0; i < equipmentItems.Length; i++)
                RefreshRow(i);
        }
        else if (kind == EquipmentCsvData.Type.material && type == EquipmentCsvData.Type.drone && idx == DroneKit.idx)
            RefreshNoticeEquip();
    }

    void OnEquipEquipment(EquipmentCsvData.Type kind, int previous, int now)
    {
        if (kind != type)
            return;

        CompareAnew();
        RefreshNoticeEquip();
    }

    /// <summary>Every row tells how it stands to the worn one.</summary>
    void CompareAnew()
    {
        // Texts only; badges do not depend on the comparison.
        foreach (var item in equipmentItems)
            item.RefreshInfo();
    }

    /// <summary>The best that the player has.</summary>
    public EquipmentItem? GetMostEnableItem() => equipmentItems.LastOrDefault(static item => !item.locked.Active);

    /// <summary>
    /// During the lesson on making nano machines the first row's create button is the goal.
    /// Otherwise it is the equip button of the best unlocked row, or null if there is none. What is
    /// unlocked is read from the drawn rows.
    /// </summary>
    public (Component, Button)? Guided =>
        IsLearning("main_createNano") && equipmentItems.FirstOrDefault() is EquipmentNanoItem nano ? (nano, nano.buttonCreate)
        : GetMostEnableItem() is { buttonEquip: { } equip } item ? (item, equip)
        : null;

    void RefreshRow(int idx)
    {
        // An index outside the list is ignored, as is any change before the rows are made.
        if (equipmentItems.ElementAtOrDefault(idx) is not { } item)
            return;

        item.RefreshInfo();
        item.RefreshNoticeCombineAndUpgrade();
    }

    /// <summary>The row that matters when the list opens; -1 for none.</summary>
    protected virtual int FindScrollIdx() =>
        type == EquipmentCsvData.Type.nanoMachine && IsLearning("main_createNano", "main_equipNano") ? 0 : targetScrollIdx;

    /// <summary>
    /// Without a guide or a current quest the id is null, which matches none of the names.
    /// </summary>
    protected static bool IsLearning(params string[] quests) => quests.Contains(GuideManager.instance?.currentCsvData?.uniqueIdStr);

    void ScrollToTarget()
    {
        if (equipmentItems.Length > 0)
            zv.delayCall(0, () =>
            {
                // Checked when the call runs, as the list may have been closed since. An index of
                // -1 finds no row. On this way out lookedFor is kept, so a row asked for is not
                // forgotten.
                if (SceneObject is not { InPlay: true } || equipmentItems.ElementAtOrDefault(lookedFor ?? FindScrollIdx()) is not { } item)
                    return;

                var scroll = equipmentScrollRect.ScrollToRow(item.SceneObject, dur: ScrollTime);
                // The flash waits until the scrolling is over, and is for rows asked for by Show,
                // not for ordinary openings.
                if (lookedFor is not null)
                    scroll?.OnComplete(item.ShowResult);
                // Cleared once used, so the next opening goes back to FindScrollIdx.
                lookedFor = null;
            });
    }

    /// <summary>Brings its row into sight and lets it flash.</summary>
    public void Show(EquipmentCsvData row)
    {
        lookedFor = row.idx;
        // While the list is not in play the wish is just remembered, and OnEnable picks it up.
        if (SceneObject.InPlay)
            ScrollToTarget();
    }

    /// <summary>
    /// The popup gets the rows and a callback for the press effect, so the effect is played when
    /// the popup calls for it.
    /// </summary>
    public void OnClickCombineAll() => popupCombineAll?.SetTypeAndDataList(type, csvDataList, equipmentItems, () => ShowPress(buttonCombineAll!));
    public void OnClickUpgradeAll() => popupUpgradeAll?.SetTypeAndDataList(type, csvDataList, equipmentItems, () => ShowPress(buttonUpgradeAll!));

    static void ShowPress(Button button)
    {
        // Ignores the time scale, so it also plays while game time stands still.
        button.SceneObject.DOSparkle(0.3f, 1, SquashOption.None, Color.White, 0.5f, Ease.InBack, ignoreTimeScale: true, maxScale: 1);
        AudioClips.PlayForUI(AudioClips.Instance?.upgradeSound);
    }
}
