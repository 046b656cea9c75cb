namespace Orvantis.Game;

/// <summary>A notice with one button.</summary>
public sealed class PopupSimpleConfirm : Component
{
    public static PopupSimpleConfirm? instance;

    public override void OnCreate() => instance = this;

    public void SetTitleAndDesc(string title, string desc, bool useCloseConfirm = false, Action? confirmFunc = null) { }

    public void BanClose(bool banCloseOnConfirm, bool closeOthers, bool confirmFuncExecOnce) { }
}
