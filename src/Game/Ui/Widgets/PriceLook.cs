namespace Orvantis.Game;

/// <summary>A price on a button: yellow while it can be paid, else blue with a red amount.</summary>
public sealed class PriceLook : Component
{
    public Label price;
    public SceneObject? icon;

    /// <summary>The button stays pressable: who lacks money is told so.</summary>
    public void Show(string amount, bool canPay)
    {
        price.Text = amount;
        price.Color = canPay ? Palette.Main : Palette.Bad;
        Need<ButtonLook>().Kind = canPay ? ButtonKind.Aim : ButtonKind.Other;
        ShowIcon(true);
    }

    public void ShowFree(string text = "무료")
    {
        price.Text = text.LC();
        price.Color = Palette.Main;
        Need<ButtonLook>().Kind = ButtonKind.Aim;
        ShowIcon(false);
    }

    void ShowIcon(bool on)
    {
        if (icon != null)
            icon.Active = on;
    }
}
