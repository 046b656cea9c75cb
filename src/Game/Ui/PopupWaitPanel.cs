namespace Orvantis.Game;

/// <summary>Shown while a purchase, an advertisement or a request is under way.</summary>
public sealed partial class PopupWaitPanel : BaseFrame
{
    public static PopupWaitPanel? instance;

    [AtLoad]
    static void ForgetInstance() => instance = null;

    public override void OnCreate()
    {
        instance = this;
        RefreshSetup();
    }
}
