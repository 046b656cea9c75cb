namespace Orvantis.Engine;

public abstract partial class Control
{
    const float HoverLight = 0.08f;
    const float PressedShade = 0.12f;

    internal void ShowState()
    {
        var state = !IsUsable ? ControlState.Disabled
            : isPressed ? ControlState.Pressed
            : isHovered ? ControlState.Hovered
            : ControlState.Normal;
        if (state == State)
            return;

        State = state;
        if (ShowsState && (TargetGraphic.Alive() ?? SceneObject.Get<Graphic>()) is { } graphic)
            Dress(graphic);
        StateChanged.Raise(state);
    }

    void Dress(Graphic graphic)
    {
        var picture = State switch
        {
            ControlState.Pressed => PressedSprite,
            ControlState.Disabled => DisabledSprite,
            _ => null,
        };
        if (graphic is Image image)
            image.Lent = picture;

        var (amount, color) = State switch
        {
            ControlState.Hovered => (HoverLight, Color.White),
            ControlState.Pressed when picture is null => (PressedShade, Color.Black),
            _ => (0, Color.White),
        };
        graphic.Values.Set("_FlashColor", color);
        graphic.Values.Set("_FlashAmount", amount);
        graphic.Values.Set("_GrayAmount", State == ControlState.Disabled && picture is null ? 1 : 0);
    }
}
