namespace Orvantis.Game;

/// <summary>A question with confirm and cancel; it may name a price and show an item.</summary>
public partial class PopupConfirm : BaseFrame
{
    public static PopupConfirm? instance;

    public Label textTitle, textDesc;

    /// <summary>Without it the popup knows no prices.</summary>
    public Label? textPrice;
    public Label? textPriceTitle;
    public Image? imagePriceIcon;
    public Item? item;

    /// <summary>The callback runs on the first confirm only.</summary>
    public bool confirmFuncExecOnce = true;
    public bool banCloseOnConfirm;
    public bool isSingleton;

    public Action? cancelFunc, confirmFunc;

    /// <summary>A journey of the hero closes it.</summary>
    public bool reserveCloseByTeleport;

    [AtLoad]
    static void ForgetInstance() => instance = null;

    public override void OnCreate()
    {
        if (isSingleton)
            instance = this;
        RefreshSetup();
        confirmFuncExecOnce = true;
        banCloseOnConfirm = false;
    }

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

    public override void OnClickClose()
    {
        var cancelled = cancelFunc;
        cancelFunc = null;
        cancelled?.Invoke();
        SetOff(false);
    }

    public override void SetOff(bool useCloseConfirm)
    {
        base.SetOff(useCloseConfirm);
        confirmFunc = cancelFunc = null;
        reserveCloseByTeleport = false;
    }

    /// <summary>It must be answered: only its confirm button works.</summary>
    public void BanClose(bool banCloseOnConfirm = false, bool closeOthers = false, bool confirmFuncExecOnce = true)
    {
        this.CloseOnlyByConfirm(buttonBlank, closeOthers);
        this.banCloseOnConfirm = banCloseOnConfirm;
        this.confirmFuncExecOnce = confirmFuncExecOnce;
    }

    public void EndBan() => AddBackButtonStack();
}

static class Banning
{
    public static void CloseOnlyByConfirm(this BaseFrame frame, Button? buttonBlank, bool closeOthers)
    {
        frame.RemoveBackButtonStack();
        foreach (var button in new[] { buttonBlank, frame.buttonClose, frame.buttonCancel })
            if (button != null)
                button.Interactable = false;
        if (closeOthers)
            BackButtonManager.instance?.CloseAll();
    }
}
