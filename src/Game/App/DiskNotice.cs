namespace Orvantis.Game;

/// <summary>Tells the player that the disk takes nothing more, before the next start has forgotten what he did.</summary>
public sealed class DiskNotice : Component
{
    const float Pause = 60;

    double toldAt = -Pause;

    public override void OnEnable() => Preferences.SaveFailed += Tell;
    public override void OnDisable() => Preferences.SaveFailed -= Tell;

    void Tell()
    {
        if (Clock.RealNow - toldAt < Pause)
            return;

        toldAt = Clock.RealNow;
        PopupSimpleConfirm.instance?.SetTitleAndDesc("경고".LC(), $"{"저장 공간이 부족하여 저장할 수 없습니다.".LC()}\n{"공간을 확보해주세요. 게임은 계속할 수 있습니다.".LC()}");
    }
}
