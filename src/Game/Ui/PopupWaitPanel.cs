namespace Orvantis.Game;

/// <summary>Shown while a purchase, an advertisement or a request is under way.</summary>
public sealed partial class PopupWaitPanel : BaseFrame
{
    [Manager]
    public static PopupWaitPanel? instance;

    public override void OnCreate() => RefreshSetup();
}
