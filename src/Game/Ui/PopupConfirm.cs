namespace Orvantis.Game;

/// <summary>A question with confirm and cancel; it may name a price and show an item.</summary>
public partial class PopupConfirm : ConfirmFrame
{
    [Manager(ByHand = true)]
    public static PopupConfirm? instance;

    /// <summary>Without it the popup knows no prices.</summary>
    public Label? textPrice;
    public Label? textPriceTitle;
    public Image? imagePriceIcon;
    public Item? item;
    public Action? cancelFunc;

    /// <summary>A journey of the hero closes it.</summary>
    public bool reserveCloseByTeleport;

    public override void OnCreate()
    {
        if (isSingleton)
            instance = this;
        RefreshSetup();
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
        cancelFunc = null;
        reserveCloseByTeleport = false;
    }

    public void EndBan() => AddBackButtonStack();
}
