namespace Orvantis.Game;

/// <summary>All sets of equipment. Its rows are made when it is first opened; its badge works before.</summary>
public sealed class EquipmentSetBonusPanel : Component
{
    const float ScrollTime = 0.15f;

    public SceneObject setBonusParent;
    public ScrollView scrollView;
    public EquipmentSetBonusItem[] setBonusItems = [];
    public NoticeChild noticeChild;

    static List<SetBonusCsvData> Sets => SetBonusCsvData.typeDictList[EquipmentSetBonusItem.Set];

    public static SceneObject Build(NoticeChild badge, float top)
    {
        var panel = new EquipmentSetBonusPanel { noticeChild = badge };
        var list = ListOf(out panel.setBonusParent).OnBoardDown(84, top, 1112, 679 - top);
        panel.scrollView = list.Need<ScrollView>();
        return Board("SetBonusPanel", panel, list);
    }

    public override void OnCreate()
    {
        User.instance.EventChangeEquipments += OnChangeEquipment;
        User.instance.EventChangeMySetBonuses += OnChangeSetBonus;
        User.instance.eventStartGame += RefreshNotice;
    }

    public override void OnStart()
    {
        setBonusItems = new EquipmentSetBonusItem[Sets.Count];
        for (var i = 0; i < setBonusItems.Length; i++)
        {
            setBonusParent.Children.Add(EquipmentSetBonusItem.Build(out setBonusItems[i]));
            setBonusItems[i].SetSetBonus(Sets[i]);
        }
        RefreshNotice();
        ScrollToNext();
    }

    public override void OnEnable() => ScrollToNext();

    public override void OnDestroy()
    {
        if (User.instance.Alive() is not { } user)
            return;

        user.EventChangeEquipments -= OnChangeEquipment;
        user.EventChangeMySetBonuses -= OnChangeSetBonus;
        user.eventStartGame -= RefreshNotice;
    }

    public void RefreshNotice() => noticeChild.SetNotice(Sets.Exists(EquipmentSetBonusItem.CanClaim));

    void OnChangeEquipment(EquipmentCsvData.Type kind, int idx)
    {
        if (kind > EquipmentCsvData.Type.equipmentSub6)
            return;

        setBonusItems.ElementAtOrDefault(idx)?.RefreshInfo();
        RefreshNotice();
    }

    void OnChangeSetBonus(string setId, string idx)
    {
        if (setId != EquipmentSetBonusItem.Set)
            return;

        foreach (var item in setBonusItems)
            if (item.csvData.idx.ToString() == idx)
                item.RefreshInfo();
        RefreshNotice();
    }

    /// <summary>To the first that can be claimed, else to the first that is still open.</summary>
    void ScrollToNext() => zv.delayCall(0, () =>
    {
        var next = setBonusItems.FirstOrDefault(static item => EquipmentSetBonusItem.CanClaim(item.csvData))
            ?? setBonusItems.FirstOrDefault(static item => !EquipmentSetBonusItem.IsComplete(item.csvData));
        if (SceneObject is { InPlay: true } && next != null)
            scrollView.DOScrollToItem(next.SceneObject, dur: ScrollTime);
    });
}
