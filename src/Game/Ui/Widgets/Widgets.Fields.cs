/*
 * Builds the controls a player sets values with: toggle, slider, text field and the closed face of
 * a dropdown. Each maker creates the parts a control moves or recolours first, gives the component
 * references to them, then places those same objects in the returned tree. The component goes out
 * to the caller, who reads it and connects it to the rest. A clear or pictured Image on each root
 * covers the control's whole area.
 */
namespace Orvantis.Game;

public static partial class Widgets
{
    public static SceneObject Toggle(out Toggle toggle, bool on = false)
    {
        var mark = Layer("On", out _, "UI/toggle-on", UiRect.Fill());
        var off = Layer("Off", out _, "UI/toggle-off", UiRect.Fill());
        // Initializers run in the order written, so both marks are in place when On is set.
        toggle = new() { Mark = mark, OffMark = off, On = on };
        return new("Toggle")
        {
            UiRect = new() { Size = new(76, 40) },
            Components = [new Image { Color = Color.Clear }, toggle],
            Children = [off, mark],
        };
    }

    public static SceneObject Slider(out Slider slider, float width = 200)
    {
        var fill = new Image { Sprite = Pic("UI/gauge-fill-sun"), TakesPointer = false };
        var knob = new SceneObject("Knob")
        {
            UiRect = new() { Size = new(40) },
            Components = [new Image { Sprite = Pic("UI/slider-knob"), TakesPointer = false }],
        };
        // Need looks the Image up on the finished knob, so the knob has to be built with it before
        // this line.
        slider = new() { Fill = fill, Knob = knob, TargetGraphic = knob.Need<Image>() };
        return new("Slider")
        {
            UiRect = new() { Size = new(width, 44) },
            Components = [new Image { Color = Color.Clear }, slider],
            Children =
            [
                new("Track")
                {
                    // The anchors span the full width at half height and SizeDelta adds the height
                    // of 20. Less 4 at each edge, the fill has 192 by 12 in a slider 200 wide.
                    UiRect = new() { AnchorMin = new(0, 0.5f), AnchorMax = new(1, 0.5f), SizeDelta = new(0, 20) },
                    Components = [new Image { Sprite = Pic("UI/gauge"), TakesPointer = false }],
                    Children = [new("Fill") { UiRect = UiRect.Fill(Edges.All(4)), Components = [fill] }],
                },
                new("Way") { UiRect = UiRect.Fill(new(18, 18, 0, 0)), Children = [knob] },
            ],
        };
    }

    /// <summary>Its <see cref="FieldLook"/> turns red when the text is refused.</summary>
    public static SceneObject TextField(out TextField field, string hint, int limit = 0, float width = 240)
    {
        // The hint has the same side margins of 14 as the text area below, so typed text begins
        // where the hint stood. It lies outside the clipped area.
        var note = Text(hint, 17, Palette.Faded).In(UiRect.Fill(new(14, 14, 0, 0)));
        var label = NewLabel("", 17, null, Align.Left, ink: false);
        label.MinSize = 0; // a long line slides under the caret, it doesn't shrink
        field = new() { Label = label, Hint = note.Need<Label>(), Limit = limit };
        return new("TextField")
        {
            UiRect = new() { Size = new(width, 44) },
            Components = [new Image { Sprite = Pic("UI/input") }, field, new FieldLook()],
            Children =
            [
                note,
                new("Area")
                {
                    UiRect = UiRect.Fill(new(14, 14, 4, 4)),
                    Components = [new Clip()],
                    Children = [new("Text") { UiRect = UiRect.Fill(), Components = [label] }],
                },
            ],
        };
    }

    /// <summary>Shows the value in use; a click opens the list of all.</summary>
    public static SceneObject Dropdown(out Button button, out Label value, float width = 156)
    {
        // Only the closed face is made here: the caller has to hook the list to the button and
        // write the value. At width 156 the margins of 14 and 46 leave 96 for the text.
        button = new();
        return new("Dropdown")
        {
            UiRect = new() { Size = new(width, 44) },
            Components = [new Image { Sprite = Pic("UI/dropdown") }, button],
            Children = [Text(out value, 17).In(UiRect.Fill(new(14, 46, 0, 0)))],
        };
    }
}
