/*
 * Turns a control's flags into one ControlState and shows it on the graphic. ShowState is the way
 * in: it picks the state, stops if that is the one already shown, and otherwise stores it, dresses
 * the graphic and only then raises StateChanged. The other Dress serves the sprite setters and
 * acts only away from Normal, where neither sprite is used.
 */
namespace Orvantis.Engine;

public abstract partial class Control
{
    const float HoverLight = 0.08f;
    const float PressedShade = -0.12f;
    const float DisabledAlpha = 0.45f;

    internal void ShowState()
    {
        // The first match wins: a control that is pressed and hovered but not usable is Disabled.
        var state = !IsUsable ? ControlState.Disabled
            : isPressed ? ControlState.Pressed
            : isHovered ? ControlState.Hovered
            : ControlState.Normal;
        if (state == State)
            return;

        State = state;
        Dress();
        StateChanged.Raise(state);
    }

    void Dress(ref Sprite? field, Sprite? value)
    {
        field = value;
        if (State != ControlState.Normal)
            Dress();
    }

    void Dress()
    {
        if (!ShowsState || (TargetGraphic.Alive() ?? SceneObject?.Get<Graphic>()) is not { } graphic)
            return;

        var picture = State switch
        {
            ControlState.Pressed => pressedSprite,
            ControlState.Disabled => disabledSprite,
            _ => null,
        };
        if (graphic is Image image)
            image.Lent = picture;
        graphic.Brightness = State switch
        {
            ControlState.Hovered => HoverLight,
            ControlState.Pressed when picture is null => PressedShade,
            _ => 0,
        };

        // Without a picture for it, all of the control fades.
        var alpha = State == ControlState.Disabled && picture is null ? DisabledAlpha : 1;
        // The graphic's own StateAlpha tells whether the fade is in place, so the walk below runs
        // only on a change.
        if (graphic.StateAlpha == alpha)
            return;

        graphic.StateAlpha = alpha;
        foreach (var part in SceneObject!.GetAllBelow<Drawable>())
            part.StateAlpha = alpha;
    }
}
