/*
 * Turns keyboard input into changes of the selected text field. Handle sends characters to Type
 * and keys to Press. Typed and pasted text passes through Insert, which filters it, while deleting
 * calls Replace directly; Replace sets the caret and hands the new text to the Text setter, which
 * raises Changed. Keys that only move the caret end in Go. Places that could fall inside a
 * surrogate pair come from Step.
 */
using System.Numerics;

namespace Orvantis.Engine;

public sealed partial class TextField
{
    /// <summary>
    /// Indices into the text, from 0 to its length. The caret moves and the mark stays behind; what
    /// lies between them is selected, and equal values mean no selection.
    /// </summary>
    int caret, mark;
    /// <summary>
    /// Characters come one char at a time, so the first half of a surrogate pair waits here for the
    /// second.
    /// </summary>
    char firstHalf;

    int Start => Math.Min(caret, mark);
    int End => Math.Max(caret, mark);

    /// <summary>Gives the selected field what the keyboard sends.</summary>
    internal static void Handle(InputEvent happening)
    {
        if (Selected is not TextField { IsUsable: true } field)
            return;

        if (happening.Kind == InputKind.Character)
            field.Type(happening.Character);
        else if (happening.Kind == InputKind.KeyDown)
            field.Press(happening.Key, Input.Held(Key.LeftShift) || Input.Held(Key.RightShift),
                Input.Held(Key.LeftControl) || Input.Held(Key.RightControl));
    }

    void Press(Key key, bool shift, bool control)
    {
        switch (key)
        {
            case Key.Enter: Submitted.Raise(text); return;
            case Key.Tab: FocusNext(shift ? -1 : 1); return;
            // These two must stand before the general case, which deletes a selection. At the very
            // start Step gives 0 again and nothing is removed.
            case Key.Backspace when Start == End: Replace(Step(caret, -1), caret, ""); return;
            case Key.Delete when Start == End: Replace(caret, Step(caret, 1), ""); return;
            case Key.Backspace or Key.Delete: Replace(Start, End, ""); return;
            // Without Shift, a selection collapses to its near end instead of moving by a letter.
            case Key.Left: Go(shift || Start == End ? Step(caret, -1) : Start, shift); return;
            case Key.Right: Go(shift || Start == End ? Step(caret, 1) : End, shift); return;
            case Key.Home: Go(0, shift); return;
            case Key.End: Go(text.Length, shift); return;
        }
        if (!control)
            return;

        switch (key)
        {
            case Key.A: (mark, caret) = (0, text.Length); ShowCaret(); break;
            case Key.C when Start < End && !Conceals: App.CopyText(text[Start..End]); break;
            case Key.X when Start < End && !Conceals: App.CopyText(text[Start..End]); Replace(Start, End, ""); break;
            // The field is a single line: line breaks at the ends are dropped and those inside
            // become spaces.
            case Key.V: Insert(WindowInput.CopiedText.Trim('\r', '\n').ReplaceLineEndings(" ")); break;
        }
    }

    /// <summary>Of the fields that a click would reach.</summary>
    static void FocusNext(int step)
    {
        var fields = Scene.All<TextField>(activeOnly: true).FindAll(static field => field.IsUsable && field.IsInSight);
        // Adding the count keeps the remainder from being negative: from the first of three, a
        // step back gives (0 - 1 + 3) % 3 = 2.
        if (fields.Count > 1)
            Selected = fields[(fields.IndexOf((TextField)Selected!) + step + fields.Count) % fields.Count];
    }

    bool IsInSight
    {
        get
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            SceneObject.UiRect!.GetCorners(corners);
            // Opposite corners give the middle of the field; whatever lies topmost there must
            // belong to this field.
            return PointerSystem.Topmost(((corners[0] + corners[2]) / 2).XY())?.SceneObject.GetAbove<Control>() == this;
        }
    }

    void Type(char character)
    {
        if (char.IsHighSurrogate(character))
            firstHalf = character;
        else if (char.IsLowSurrogate(character))
            Insert(firstHalf != '\0' ? $"{firstHalf}{character}" : "");
        else
            Insert(character.ToString());
    }

    /// <summary>What is allowed of it, in place of the selection.</summary>
    void Insert(string added)
    {
        var kept = "";
        var before = text.Remove(Start, End - Start);
        for (var i = 0; i < added.Length; i++)
        {
            var length = char.IsHighSurrogate(added[i]) && i + 1 < added.Length ? 2 : 1;
            var part = added.Substring(i, length);
            i += length - 1;
            // The selection is already out of the count: with a Limit of 5 and two of five letters
            // selected, two new ones fit. A pair needs room for both halves.
            if (Limit > 0 && before.Length + kept.Length + length > Limit)
                break;
            if (length == 1 && char.IsControl(part[0]))
                continue;
            if (length == 1 && Check is { } check)
                part = check(before.Insert(Start, kept), Start + kept.Length, part[0]) is not '\0' and var allowed ? allowed.ToString() : "";
            kept += part;
        }
        // Even if nothing was kept, a selection is still removed.
        if (kept.Length > 0 || Start < End)
            Replace(Start, End, kept);
    }

    void Replace(int from, int to, string with)
    {
        var changed = text[..from] + with + text[to..];
        // Set before Text, so that handlers of Changed already find the caret behind the new part.
        // The setter returns early if the text is the same, hence the ShowCaret after it.
        caret = mark = from + with.Length;
        Text = changed;
        ShowCaret();
    }

    void Go(int place, bool selects)
    {
        caret = place;
        if (!selects)
            mark = place;
        ShowCaret();
    }

    /// <summary>The next place to either side that does not cut a letter in two.</summary>
    int Step(int from, int by)
    {
        var place = Math.Clamp(from + by, 0, text.Length);
        // With a pair at 3 and 4, a step from 3 lands on 4, inside the pair, and goes on to 5;
        // backwards from 5 it ends at 3.
        return place > 0 && place < text.Length && char.IsLowSurrogate(text[place]) ? place + by : place;
    }
}
