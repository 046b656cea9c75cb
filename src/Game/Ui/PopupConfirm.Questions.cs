/*
 * Fills the confirm window and opens it, with or without a description, a reward and a price. The
 * ways all lead to Open, which stores the two callbacks and resets the confirm options before it
 * calls SetOn; ShowItem and ShowPrice fit the layout. Texts that a way doesn't set keep what the
 * last question left there.
 */
namespace Orvantis.Game;

// The ways to ask.
public partial class PopupConfirm
{
    const float PlainHeight = 80, PriceHeight = 100, PriceShift = 18;

    /// <summary>
    /// Hides the item but leaves the description and the price as they were.
    /// </summary>
    public void SetTitle(string title, bool useCloseConfirm = false, Action? confirmFunc = null, Action? cancelFunc = null)
    {
        textTitle.Text = title;
        ShowItem(null);
        Open(useCloseConfirm, confirmFunc, cancelFunc);
    }

    public void SetTitleAndDesc(string title, string desc, bool useCloseConfirm = false, Action? confirmFunc = null, Action? cancelFunc = null,
        bool reserveCloseByTeleport = false)
    {
        (textTitle.Text, textDesc.Text) = (title, desc);
        // Written on each call, so the default false clears what an earlier question reserved.
        this.reserveCloseByTeleport = reserveCloseByTeleport;
        ShowItem(null);
        Open(useCloseConfirm, confirmFunc, cancelFunc);
        ShowPrice(false);
    }

    public void SetTitleAndDescAndPrice(string title, string desc, string price, Sprite? spritePriceIcon, bool useCloseConfirm = false,
        Action? confirmFunc = null, Action? cancelFunc = null) =>
        SetTitleItemAndDescAndPrice(title, desc, null, price, spritePriceIcon, useCloseConfirm, confirmFunc, cancelFunc);

    public void SetTitleItemAndDescAndPrice(string title, string desc, QELReward? reward, string price, Sprite? spritePriceIcon, bool useCloseConfirm = false,
        Action? confirmFunc = null, Action? cancelFunc = null)
    {
        (textTitle.Text, textDesc.Text) = (title, desc);
        if (textPrice != null)
            textPrice.Text = price;
        if (imagePriceIcon != null)
            imagePriceIcon.Sprite = spritePriceIcon;
        ShowItem(reward);
        Open(useCloseConfirm, confirmFunc, cancelFunc);
        ShowPrice(true);
    }

    /// <summary>
    /// Changes the price text alone; title, item and layout stay from the question before.
    /// </summary>
    public void SetPrice(string price, bool useCloseConfirm = false, Action? confirmFunc = null, Action? cancelFunc = null)
    {
        if (textPrice != null)
            textPrice.Text = price;
        Open(useCloseConfirm, confirmFunc, cancelFunc);
    }

    void Open(bool useCloseConfirm, Action? confirmFunc, Action? cancelFunc)
    {
        (this.confirmFunc, this.cancelFunc) = (confirmFunc, cancelFunc);
        (confirmFuncExecOnce, banCloseOnConfirm) = (true, false);
        // Comes after the callbacks and options, so they are in place when the window opens. Each
        // question resets the options, so a caller who wants others has to set them after asking.
        SetOn(useCloseConfirm);
    }

    void ShowItem(QELReward? reward)
    {
        if (item == null)
            return;

        item.SceneObject.Active = reward != null;
        if (reward != null)
            item.SetReward(reward, "");
    }

    /// <summary>The price stands below the caption of a higher button.</summary>
    void ShowPrice(bool on)
    {
        // A window without a price text keeps the layout of its buttons and caption, too.
        if (textPrice == null)
            return;

        // Only the height changes, to 100 with a price and 80 without; the width stays.
        foreach (var button in new[] { buttonCancel, buttonConfirm })
            if (button?.SceneObject.UiRect is { } rect)
                rect.Size = new(rect.Size.X, on ? PriceHeight : PlainHeight);
        // With a price the caption sits at 18 and the price at -18, 36 apart; without one the
        // caption returns to 0.
        if (textPriceTitle?.SceneObject.UiRect is { } caption)
            caption.AnchoredPosition = new(0, on ? PriceShift : 0);

        // A parent named Price is switched and moved as a whole, otherwise the text alone.
        var price = textPrice.SceneObject.Parent?.Name == "Price" ? textPrice.SceneObject.Parent : textPrice.SceneObject;
        price.Active = on;
        price.UiRect!.AnchoredPosition = new(0, -PriceShift);
    }
}
