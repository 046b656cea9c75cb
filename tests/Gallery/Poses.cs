/*
 * Helpers that chain onto a freshly built widget and put it into a given state, size or look.
 * Priced and Seen act at once on a look component that must be there, while Posed leaves pointer
 * states to a Later, which runs them in OnStart.
 */
namespace Orvantis.Gallery;

/// <summary>Sets widgets into a state that else only a player brings about.</summary>
static class Poses
{
    public static SceneObject Posed(this SceneObject part, ControlState state)
    {
        // The control may sit on the part or below it; with none at all the next line fails.
        var control = part.Get<Control>() ?? part.GetBelow<Control>()!;
        control.Interactable = state != ControlState.Disabled;
        return part.With(new Later
        {
            call = () =>
            {
                if (state == ControlState.Hovered)
                    control.OnPointerEnter(null);
                if (state == ControlState.Pressed)
                    control.OnPointerDown(null);
            },
        });
    }

    /// <summary>There, and as large as its content.</summary>
    public static SceneObject Fitted(this SceneObject part, float x, float y)
    {
        // The new place replaces the old one, so the minimum size is carried over; the part must
        // already have a UiRect. The 40 by 40 is a start that fitting overrules.
        var place = UiRect.OnBoard(x, y, 40, 40);
        (place.FitWidth, place.FitHeight, place.MinSize) = (true, true, part.UiRect!.MinSize);
        return part.In(place);
    }

    public static SceneObject Priced(this SceneObject button, Action<PriceLook> show)
    {
        show(button.Need<PriceLook>());
        return button;
    }

    public static SceneObject Seen(this SceneObject row, Action<RowLook> show)
    {
        show(row.Need<RowLook>());
        return row;
    }
}

/// <summary>Calls once everything around it runs.</summary>
sealed class Later : Component
{
    public Action? call;

    /// <summary>
    /// Runs in OnStart, after the tree is built, and does nothing without a call.
    /// </summary>
    public override void OnStart() => call?.Invoke();
}
