namespace Orvantis.Game;

/// <summary>A price on a button: yellow while it can be paid, else blue with a red amount.</summary>
public sealed class PriceLook : Component
{
    public Label price;
    public SceneObject? icon;

    /// <summary>The dark ground of the amount; without one it stands on the button itself.</summary>
    public Image? bed;

    /// <summary>Stands alone in the middle once there is nothing left to pay.</summary>
    public SceneObject? caption;

    const float CaptionAbove = 14;

    bool isDone;

    /// <summary>The button stays pressable: who lacks money is told so.</summary>
    /// <param name="leads">Yellow when it can be paid; a second way to the same end stays blue.</param>
    public void Show(string amount, bool canPay, bool leads = true)
    {
        SetDone(false);
        price.Text = amount;
        var isYellow = canPay && leads;
        price.Color = !canPay ? Palette.Bad : bed == null && isYellow ? Palette.OnYellow : Palette.Main;
        Widgets.Ink(price, bed != null || !isYellow);
        Dress(isYellow);
        ShowIcon(true);
    }

    public void ShowFree(string text = "무료")
    {
        SetDone(false);
        price.Text = text.LC();
        price.Color = bed == null ? Palette.OnYellow : Palette.Main;
        Widgets.Ink(price, bed != null);
        Dress(isYellow: true);
        ShowIcon(false);
    }

    /// <summary>Grey, but a press still tells why.</summary>
    public void ShowDone(string amount)
    {
        price.Text = amount;
        Need<ButtonLook>().Kind = ButtonKind.Done;
        SetDone(true);
    }

    void SetDone(bool value)
    {
        if (isDone == value)
            return;

        isDone = value;
        if (bed != null)
            bed.SceneObject.Active = !value;
        if (caption != null)
            caption.UiRect!.AnchoredPosition += new Vector2(0, value ? -CaptionAbove : CaptionAbove);
    }

    void Dress(bool isYellow)
    {
        Need<ButtonLook>().Kind = isYellow ? ButtonKind.Aim : ButtonKind.Other;
        if (bed != null)
            bed.Color = isYellow ? Palette.BedOnYellow : Palette.BedOnBlue;
    }

    void ShowIcon(bool on)
    {
        if (icon == null)
            return;

        icon.Active = on;
        price.SceneObject.UiRect!.OffsetMin = new(on ? icon.UiRect!.Size.X - 2 : 8, 0);
    }
}
