/*
 * Scrolls a list to a row by asking the list for the row's normalized position, moving that to the
 * nearest row top and starting the tween.
 */
namespace Orvantis.Game;

public static partial class Widgets
{
    /// <summary>Brings the row near the middle; the list stops where its upper edge cuts no row.</summary>
    public static Tween? ScrollToRow(this ScrollView list, SceneObject row, bool ani = true, float dur = 0.3f) =>
        list.DOScrollToNormalizedPosition(AtWholeRow(list, list.PositionOf(row)), ani, dur);

    static Vector2 AtWholeRow(ScrollView list, Vector2 place)
    {
        const float margin = 5; // badges hang over the rows
        var content = list.Content;
        if (content.UiRect is not { } whole || content.Parent?.UiRect is not { } view || whole.Size.Y <= view.Size.Y || place.Y is <= 0 or >= 1)
            return place;

        var hidden = whole.Size.Y - view.Size.Y;
        // Position 1 is the top, so this is the distance scrolled down: 0.5 with 300 hidden gives
        // 150.
        var (above, best) = ((1 - place.Y) * hidden, float.MaxValue);
        foreach (var row in content.Children)
            if (row is { Active: true, UiRect: { } rect })
            {
                var top = whole.Rect.Max.Y - content.ToLocal(row.ToWorld(new(0, rect.Rect.Max.Y, 0))).Y - margin;
                if (MathF.Abs(top - above) < MathF.Abs(best - above))
                    best = top;
            }
        // Of the tops 85 and 175, 175 is nearer to 150 and gives about 0.42. The first row's top
        // can be negative through the margin, hence the clamp.
        return place with { Y = Math.Clamp(1 - best / hidden, 0, 1) };
    }
}
