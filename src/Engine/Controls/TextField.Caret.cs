/*
 * Draws the text, caret and selection of a field and finds the letter under a pointer. ShowText
 * fills the label and hint and ends in ShowCaret, which places both bars and slides a long line so
 * that the caret stays visible. All places come from WidthTo, which measures the text before an
 * index, and IndexAt goes the other way with the same widths. OnFrame only blinks.
 */
using System.Numerics;

namespace Orvantis.Engine;

public sealed partial class TextField
{
    const float CaretWidth = 2;
    const double BlinkTime = 0.5;
    static readonly Color SelectionColor = new(0.42f, 0.53f, 0.96f, 0.6f);

    Image? caretLine, selection;
    Label? ruler;
    double blinkStart;

    public override void OnFrame()
    {
        // Even half seconds show it, odd ones hide it: after 0.7 s the count is 1 and it is off.
        // ShowCaret restarts the count, so a caret that has just moved is visible.
        if (caretLine is not null && IsFocused)
            caretLine.Enabled = (int)((Clock.RealNow - blinkStart) / BlinkTime) % 2 == 0;
    }

    void ShowText()
    {
        if (Label == null)
            return;

        Label.Text = Seen(text);
        if (Hint != null)
            Hint.Enabled = text.Length == 0;
        ShowCaret();
    }

    void ShowCaret()
    {
        if (!InPlay)
            return;

        // The bars are made at the first focus and then kept, so a field that was never focused
        // has none.
        if (IsFocused && caretLine is null)
        {
            selection = AddBar("Selection", SelectionColor);
            caretLine = AddBar("Caret", Label.Color);
        }
        if (caretLine is null)
            return;

        blinkStart = Clock.RealNow;
        caretLine.Enabled = IsFocused;
        selection!.Enabled = IsFocused && Start < End;
        if (!IsFocused)
        {
            Shift(0);
            return;
        }
        var place = WidthTo(caret);
        var from = WidthTo(Start);
        PutBar(caretLine, place, CaretWidth);
        PutBar(selection, from, WidthTo(End) - from);
        KeepInSight(place);
    }

    Image AddBar(string name, Color color)
    {
        var bar = new Image { Color = color, TakesPointer = false };
        Label.SceneObject.Children.Add(new(name)
        {
            UiRect = new() { AnchorMin = new(0, 0.5f), AnchorMax = new(0, 0.5f), Pivot = new(0, 0.5f), Size = new(CaretWidth, Label.Size * 1.3f) },
            Components = [bar],
        });
        return bar;
    }

    static void PutBar(Image bar, float x, float width)
    {
        var rect = bar.SceneObject.UiRect!;
        rect.AnchoredPosition = new(x, 0);
        rect.SizeDelta = new(width, rect.SizeDelta.Y);
    }

    /// <summary>A long line slides below the edges of the object that cuts it.</summary>
    void KeepInSight(float place)
    {
        var window = Label.SceneObject.Parent?.UiRect?.Size.X ?? 0;
        // In a window of 200, a caret at 300 shifts the line by 200 - 2 - 300 = -102 and stands at
        // the right edge; one at 150 gives 0.
        if (Label.SceneObject.Parent?.Get<Clip>() is not null && window > 0)
            Shift(MathF.Min(0, window - CaretWidth - place));
    }

    void Shift(float x)
    {
        if (Label.SceneObject.UiRect is { } rect && Label.SceneObject.Parent?.Get<Clip>() is not null)
            (rect.OffsetMin, rect.OffsetMax) = (new(x, rect.OffsetMin.Y), new(0, rect.OffsetMax.Y));
    }

    /// <summary>
    /// One dot for each char keeps the length, so an index into the text fits what is shown.
    /// </summary>
    string Seen(string written) => Conceals ? new('•', written.Length) : written;

    float WidthTo(int index)
    {
        if (index == 0)
            return 0;

        // A label used only for measuring. It takes over the font, size and spacing each time, or
        // the caret would drift from the letters.
        ruler ??= new() { Rich = false, Wrap = false };
        (ruler.Font, ruler.Size, ruler.Spacing, ruler.Text) = (Label.Font, Label.Size, Label.Spacing, Seen(text[..index]));
        return ruler.PreferredSize.X;
    }

    int IndexAt(Vector2 screenPoint)
    {
        if (Label.SceneObject.UiRect is not { } rect)
            return text.Length;

        var x = rect.ToLocal(screenPoint).X - rect.Rect.X;
        var before = 0f;
        for (var i = 0; i < text.Length; i = Step(i, 1))
        {
            var after = WidthTo(Step(i, 1));
            // The middle of a letter decides: if it reaches from 10 to 18, a click at 13 lands
            // before it and one at 15 goes on to the next.
            if (x < (before + after) / 2)
                return i;
            before = after;
        }
        return text.Length;
    }
}
