/*
 * Shows the kinds of box that the player owns and opens them through PopupTreasureBox. The lists
 * items and csvDataList run in parallel: index i means the same kind in both, and Chosen finds the
 * box of the selected cell that way. A change of the treasure boxes leads to RefreshInfo, which
 * shows or hides cells and drops a choice that has run out. Choose is the one way to change the
 * selection, as it also moves the mark and redraws the pane.
 */
namespace Orvantis.Game;

/// <summary>The boxes that the player owns. One kind is opened from its popup, or all kinds at once.</summary>
public sealed partial class TreasureBoxPanel : Component
{
    /// <summary>Boxes, or rewards of boxes that give several, in one go.</summary>
    const int MostAtOnce = 300;
    internal const string NoBoxes = "보유중인 상자가 없습니다.";

    /// <summary>The badge of the tab; lit while any box is owned.</summary>
    public NoticeChild noticeChild;
    public Button buttonUse, buttonUseAll;
    public Label textName, textDesc;
    public SceneObject hint;
    public Item itemChosen;
    public PopupTreasureBox popupTreasureBox;
    public SceneObject itemParent;
    public Item? currentItem;
    public List<EquipmentCsvData> csvDataList = [];

    /// <summary>One for each kind of box.</summary>
    public Item[] items = [];

    static User Player => User.instance;

    public override void OnCreate()
    {
        buttonUse.Clicked.Add(OnClickUse);
        buttonUseAll.Clicked.Add(OnClickUseAll);
        csvDataList = EquipmentCsvData.typeListDict.GetValueOrDefault(EquipmentCsvData.Type.treasureBox) ?? [];
        items = [.. itemParent.GetAllBelow<Item>()];
        foreach (var (i, item) in items.Index())
            item.button.Clicked.Add(() => OnClickItem(i));
        // Clears the pane at once, as nothing is chosen and the player may not have started yet.
        RefreshItemDesc();
        Player.EventChangeEquipments += OnChangeEquipments;
        Player.eventStartGame += RefreshInfo;
        if (Player.started)
            RefreshInfo();
    }

    public void OnChangeEquipments(EquipmentCsvData.Type type, int idx)
    {
        if (type == EquipmentCsvData.Type.treasureBox)
            RefreshInfo();
    }

    public void RefreshInfo()
    {
        // The cell of a kind that ran out is only hidden, so the indexes stay valid.
        foreach (var (i, item) in items.Index())
        {
            var count = CountOf(csvDataList[i]);
            item.SceneObject.Active = count > 0;
            if (count > 0)
                item.SetEquipmentCsvData(csvDataList[i], count);
            else if (item == currentItem)
                Choose(null);
        }
        // Reads the flags that the loop has just set, so it has to follow it.
        noticeChild.SetNotice(items.Any(static item => item.SceneObject.Active));
        // Choose may have called Dress inside the loop, but with the old notice; this call uses
        // the new one.
        Dress();
    }

    public void RefreshItemDesc()
    {
        var box = Chosen;
        textName.SceneObject.Active = textDesc.SceneObject.Active = itemChosen.SceneObject.Active = box is not null;
        if (box is not null)
        {
            itemChosen.SetEquipmentCsvData(box, 0);
            (textName.Text, textName.Color) = (box.name, Palette.Ranks[(int)box.rank]);
            textDesc.Text = TreasureBoxCsvData.list[box.idx].desc;
        }
        Dress();
    }

    public void OnClickItem(int i)
    {
        Choose(items[i]);
        AudioClips.PlayForUI(AudioClips.Instance?.costumeSelectSound);
    }

    public void OnClickUse()
    {
        // With 500 boxes of one reward each, the popup is offered 300. Chosen is not null here, so
        // currentItem is not either.
        if (Chosen is { } box && CountOf(box) is > 0 and var count)
            popupTreasureBox.SetItemAndPrice(box, Math.Min(count, MostOf(box)), currentItem!.imageIcon.Sprite, false);
    }

    public void OnClickUseAll() =>
        ServerGate.Pass(SetButtonInteractables, "상자 모두 열기 실패.", OpenAll, () => noticeChild.IsNotice() ? null : NoBoxes);

    public void SetButtonInteractables(bool on)
    {
        // Unlocking must not wake the button for a single kind while nothing is chosen.
        buttonUse.Interactable = on && Chosen is not null;
        buttonUseAll.Interactable = on;
        foreach (var item in items)
            item.button.Interactable = on;
    }

    /// <summary>
    /// Expects currentItem to be null or one of items; any other would give the index -1.
    /// </summary>
    EquipmentCsvData? Chosen => currentItem is null ? null : csvDataList[Array.IndexOf(items, currentItem)];

    void OpenAll()
    {
        popupTreasureBox.GetBoxRewardStart();
        var opened = 0;
        // Two limits meet here: the boxes left of the 300 for the whole run, and MostOf for this
        // kind. After 200 boxes of one kind, 50 owned boxes with 10 rewards each give min(100,
        // min(50, 30)) = 30, and opened becomes 230. Kinds that come to zero are passed over.
        foreach (var box in csvDataList)
            if (Math.Min(MostAtOnce - opened, Math.Min(CountOf(box), MostOf(box))) is > 0 and var count)
            {
                popupTreasureBox.GetBoxReward(box, count);
                opened += count;
            }
        popupTreasureBox.GetBoxRewardEnd(opened);
    }

    void Choose(Item? item)
    {
        // The old mark goes off before the new one goes on, so choosing the same cell again leaves
        // it marked.
        if (currentItem?.imageSelected is { } old)
            old.Active = false;
        currentItem = item;
        if (item?.imageSelected is { } mark)
            mark.Active = true;
        RefreshItemDesc();
    }

    // The chosen box leads; without one it is all of them.
    void Dress()
    {
        buttonUse.Interactable = Chosen is not null;
        buttonUse.Need<ButtonLook>().Kind = ButtonKind.Aim;
        hint.Active = Chosen is null && noticeChild.IsNotice();
        buttonUseAll.Need<ButtonLook>().Kind = Chosen is null && noticeChild.IsNotice() ? ButtonKind.Aim : ButtonKind.Other;
    }

    internal static int CountOf(EquipmentCsvData box) => Player.GetEquipmentInfo(box)?.count ?? 0;
    /// <summary>
    /// Whole boxes whose rewards fit into the limit: 7 rewards a box give 300 / 7 = 42. Max keeps a
    /// count of 0 from dividing by zero.
    /// </summary>
    static int MostOf(EquipmentCsvData box) => MostAtOnce / Math.Max(1, TreasureBoxCsvData.list[box.idx].count);
}
