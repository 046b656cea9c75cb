/*
 * Places the active, non-free children one after another along one axis and aligns or stretches
 * each of them on the other. Measure adds the wanted lengths along the line and takes the longest
 * across it. Arrange uses the same Wanted lengths, and along the line it passes to Line, which
 * gives spare room either to the growing children or to the alignment. Layout has to measure the
 * children first, because Wanted reads their Content.
 */
namespace Orvantis.Engine;

/// <summary>Children side by side, or below each other.</summary>
public sealed class Stack : LayoutComponent
{
    bool down, stretch;
    float spacing;
    Edges padding;
    Align align = Align.TopLeft;

    public bool Down { get => down; set => Change(ref down, value); }
    public float Spacing { get => spacing; set => Change(ref spacing, value); }
    public Edges Padding { get => padding; set => Change(ref padding, value); }
    public Align Align { get => align; set => Change(ref align, value); }

    /// <summary>Children get its full width across.</summary>
    public bool Stretch { get => stretch; set => Change(ref stretch, value); }

    internal override float Measure(UiRect rect, int axis)
    {
        var (sum, longest, count) = (0f, 0f, 0);
        foreach (var child in rect.Owner!.Children)
            if (child is { Active: true, UiRect: { Free: false } part })
            {
                var length = Wanted(part, axis);
                sum += length;
                longest = MathF.Max(longest, length);
                count++;
            }

        // Gaps stand only between children, so three have two, and an empty stack asks for its
        // padding alone.
        return Border(padding, axis) + (IsAlong(axis) ? sum + spacing * Math.Max(0, count - 1) : longest);
    }

    internal override void Arrange(UiRect rect, int axis)
    {
        var start = axis == 0 ? padding.Left : padding.Top;
        var room = rect.Size[axis] - Border(padding, axis);
        var fraction = axis == 0 ? align.ToFraction().X : 1 - align.ToFraction().Y;
        if (IsAlong(axis))
            Line(rect, axis, start, room, fraction);
        else
            foreach (var child in rect.Owner!.Children)
                if (child is { Active: true, UiRect: { Free: false } part })
                {
                    var length = stretch ? room : Wanted(part, axis);
                    part.SetSpan(axis, start + (room - length) * fraction, length);
                }
    }

    void Line(UiRect rect, int axis, float start, float room, float fraction)
    {
        // Measure includes the padding, so it is added back before subtracting. In 300 without
        // padding, two children of 50, a growing one and spacing 10 ask for 120 and leave 180, all
        // of which the growing child gets.
        var left = room + Border(padding, axis) - Measure(rect, axis);
        var shares = 0f;
        foreach (var child in rect.Owner!.Children)
            if (child is { Active: true, UiRect: { Free: false } part })
                shares += part.Grow;

        var share = shares > 0 ? MathF.Max(0, left) / shares : 0;
        // Growing children use up the spare room, so alignment counts only without them. A
        // negative rest then spreads the overflow: in the middle, half goes out at each end.
        if (shares == 0)
            start += left * fraction;

        foreach (var child in rect.Owner.Children)
            if (child is { Active: true, UiRect: { Free: false } part })
            {
                var length = Wanted(part, axis) + share * part.Grow;
                part.SetSpan(axis, start, length);
                start += length + spacing;
            }
    }

    /// <summary>
    /// Axis 1 is along the line when down is set, axis 0 when it is not.
    /// </summary>
    bool IsAlong(int axis) => down == (axis == 1);

    float Wanted(UiRect part, int axis)
    {
        if (part.FitsOn(axis))
            return part.Limit(axis, part.Content[axis]);

        // A growing child starts from its least size, not its present one. Its present size holds
        // the share from the last layout, and counting that would keep it from shrinking again.
        return MathF.Max(part.Grow > 0 && IsAlong(axis) ? 0 : part.Size[axis], part.MinSize[axis]);
    }
}
