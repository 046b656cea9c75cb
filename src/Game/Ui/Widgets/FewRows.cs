namespace Orvantis.Game;

/// <summary>
/// Rows that would leave most of their list empty stand larger, in the middle. While it is open they keep their places, since the pointer is there.
/// </summary>
public sealed class FewRows : Component
{
    const float Larger = 1.34f, RoomAbove = 0.42f, MostMoreGap = 8, Border = 4;

    public SceneObject content;

    float gap;
    int laidOut;

    public override void OnCreate() => gap = content.Need<Stack>().Spacing;

    public override void OnEnable() => laidOut = 0;

    public override void OnLateFrame()
    {
        var count = 0;
        foreach (var row in content.Children)
            count += row.Active ? 1 : 0;
        if (count <= laidOut)
            return;

        laidOut = count;
        if (Room(Larger) is >= 0 and var free)
        {
            var more = MathF.Min(MostMoreGap, free / (count + 1));
            Spread(more, (free - more * (count - 1)) * RoomAbove);
        }
        else
            Room(1);
    }

    /// <summary>What the rows leave free at that size.</summary>
    float Room(float size)
    {
        var view = content.Parent!;
        var place = view.UiRect!;
        view.LocalScale = new(size, size, 1);
        (place.AnchorMin, place.AnchorMax) = (new(0.5f - 0.5f / size), new(0.5f + 0.5f / size));
        (place.OffsetMin, place.OffsetMax) = (default, new(size > 1 ? 0 : -Widgets.BarRoom, 0));
        Spread(0, 0);
        content.UiRect!.LayOut();
        return place.Size.Y - content.UiRect.Size.Y;
    }

    void Spread(float moreGap, float above)
    {
        var rows = content.Need<Stack>();
        (rows.Spacing, rows.Padding) = (gap + moreGap, new(0, 0, Border + above, Border));
    }
}
