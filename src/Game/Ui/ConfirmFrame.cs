namespace Orvantis.Game;

/// <summary>A popup that waits for its confirm button, and may be opened so that nothing else closes it.</summary>
public abstract class ConfirmFrame : BaseFrame
{
    public Label textTitle, textDesc;
    public Action? confirmFunc;

    /// <summary>The callback runs on the first confirm only.</summary>
    public bool confirmFuncExecOnce = true;
    public bool banCloseOnConfirm;

    /// <summary>The one that all code asks through.</summary>
    public bool isSingleton;

    public override void OnClickConfirm()
    {
        base.OnClickConfirm();
        if (confirmFunc is { } confirmed)
        {
            confirmed();
            if (confirmFuncExecOnce)
                confirmFunc = null;
        }
        if (!banCloseOnConfirm)
            SetOff(false);
    }

    public override void SetOff(bool useCloseConfirm)
    {
        base.SetOff(useCloseConfirm);
        confirmFunc = null;
    }

    /// <summary>It must be answered: only its confirm button works.</summary>
    public void BanClose(bool banCloseOnConfirm = false, bool closeOthers = false, bool confirmFuncExecOnce = true)
    {
        RemoveBackButtonStack();
        foreach (var button in new[] { buttonBlank, buttonClose, buttonCancel })
            if (button != null)
                button.Interactable = false;
        if (closeOthers)
            BackButtonManager.instance?.CloseAll();
        (this.banCloseOnConfirm, this.confirmFuncExecOnce) = (banCloseOnConfirm, confirmFuncExecOnce);
    }
}
