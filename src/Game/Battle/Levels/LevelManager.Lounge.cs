namespace Orvantis.Game;

// Doors to the outside: community, notifications, advice.
public partial class LevelManager
{
    const int BestSubItem = 31;

    public void OnClickNaverLounge() => PopupLounge.instance?.SetOn();

    /// <summary>A page of the community leads to a screen of the game, maybe from another thread.</summary>
    public void OnNaverSdkCallInGameMenuCode(string InGameMenuCode) => ZvDispatcher.RunOnMainThread(() => GotoUtil.Instance?.GotoByCode(InGameMenuCode), false);

    public void CheckAndRescheduleLocalNotiAll() => zv.delayCall(0.1f, static () =>
        GotoUtil.Instance?.upgradeFrame.SceneObject.GetBelow<ILocalNotiSource>()?.CheckAndRescheduleLocalNoti());

    /// <summary>Nothing better can be summoned.</summary>
    public bool CheckBestEquipment()
    {
        for (var kind = EquipmentCsvData.Type.equipmentSub1; kind <= EquipmentCsvData.Type.equipmentSub5; kind++)
            if (User.instance.GetEquipmentInfo(kind, BestSubItem) is null)
                return false;
        return true;
    }
}

/// <summary>A screen that keeps a notification of its own up to date.</summary>
public interface ILocalNotiSource
{
    bool CheckAndRescheduleLocalNoti();
}
