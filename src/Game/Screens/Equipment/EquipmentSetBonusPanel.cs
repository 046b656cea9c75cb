namespace Orvantis.Game;

/// <summary>Bonuses for equipment of one grade.</summary>
public sealed class EquipmentSetBonusPanel() : SetBonusPanel<EquipmentSetBonusItem>(SetBonusCsvData.EquipmentSet)
{
    const float ScrollTime = 0.15f;

    public static SceneObject Build(NoticeChild badge, float top) => new EquipmentSetBonusPanel().Build(badge, top, 679);

    public override void OnCreate()
    {
        base.OnCreate();
        Player.EventChangeEquipments += OnChangeEquipment;
    }

    public override void OnStart()
    {
        base.OnStart();
        ScrollToNext();
    }

    public override void OnEnable() => ScrollToNext();

    void OnChangeEquipment(EquipmentCsvData.Type kind, int idx)
    {
        if (kind > EquipmentCsvData.Type.equipmentSub6)
            return;

        setBonusItems.ElementAtOrDefault(idx)?.RefreshInfo();
        RefreshNotice();
    }

    /// <summary>To the first that can be claimed, else to the first that is still open.</summary>
    void ScrollToNext() => zv.delayCall(0, () =>
    {
        var next = setBonusItems.FirstOrDefault(static item => Player.CanRaiseSet(item.csvData))
            ?? setBonusItems.FirstOrDefault(static item => !EquipmentSetBonusItem.IsComplete(item.csvData));
        if (SceneObject is { InPlay: true } && next != null)
            scrollView.ScrollToRow(next.SceneObject, dur: ScrollTime);
    });
}
