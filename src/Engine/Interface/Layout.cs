/*
 * Keeps a list of rectangles whose content or children changed and lays them out again when
 * RunMarked is called. Changes arrive through ContentChanged, ChildrenChanged, CameIntoPlay and
 * Resized, which end in Mark. Run does the work on one tree, width before height: Measure goes
 * from the children up, Fit sizes the root, and Arrange goes down from there. While it runs, the
 * shared running flag stops the sizes it sets from marking rectangles again.
 */
using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Collects what changed, and gives only that new places, once a frame.</summary>
internal static class Layout
{
    /// <summary>
    /// A rectangle is added only while its IsMarked is false, and Mark sets that flag together with
    /// the entry; the two have to change together.
    /// </summary>
    static readonly List<UiRect> marked = [];
    static bool running;

    public static void Reset()
    {
        marked.Clear();
        running = false;
    }

    /// <summary>Text, picture or children ask for another size.</summary>
    public static void ContentChanged(UiRect rect)
    {
        if (rect.Fits || rect.Owner?.Get<LayoutComponent>() is not null)
            Mark(rect);
    }

    /// <summary>Children came, went, or changed their order.</summary>
    public static void ChildrenChanged(SceneObject? parent)
    {
        if (parent is not { InPlay: true, UiRect: { } rect })
            return;

        Canvas.OrderChanged(parent);
        ContentChanged(rect);
    }

    public static void CameIntoPlay(SceneObject place)
    {
        if (place.UiRect is { } rect)
            ContentChanged(rect);
    }

    /// <summary>Its own children and its row have to make room.</summary>
    public static void Resized(UiRect rect)
    {
        // UiRect.Refresh reports here also for sizes that Run itself has just set, and those must
        // not ask for another layout.
        if (running || rect.Owner is not { InPlay: true } owner)
            return;

        if (rect.Fits || owner.Get<LayoutComponent>() is not null)
            Mark(rect);
        if (rect.Above is { } above)
            ContentChanged(above);
    }

    /// <summary>Everything that changed since the last call; listeners may change more, so it looks again a few times.</summary>
    public static void RunMarked()
    {
        for (var round = 0; round < 4 && marked.Count > 0; round++)
        {
            // The count is fixed before the round, so entries added meanwhile wait for the next
            // one, and RemoveRange drops only those looked at. What is left after four rounds
            // stays for the next call.
            var count = marked.Count;
            for (var i = 0; i < count; i++)
                if (marked[i] is { IsMarked: true } rect)
                {
                    if (rect.Owner is { InPlay: true })
                        Run(Top(rect));
                    // Run clears the flag of what it reaches, but an entry out of play is never
                    // run and would otherwise keep its flag and be refused by Mark later.
                    rect.IsMarked = false;
                }
            marked.RemoveRange(0, count);
        }
    }

    public static void Run(UiRect root)
    {
        // Restoring the old value, not false, keeps the guard up when a Run is started inside
        // another.
        var outer = running;
        running = true;
        // Width has to be finished first: the height of content is asked for with rect.Size.X, and
        // a grid counts its columns from it.
        for (var axis = 0; axis < 2; axis++)
        {
            Measure(root, axis);
            Fit(root, axis);
            Arrange(root, axis);
        }
        running = outer;
    }

    static void Mark(UiRect rect)
    {
        if (running || rect.IsMarked || rect.Owner is not { InPlay: true })
            return;

        rect.IsMarked = true;
        marked.Add(rect);
    }

    /// <summary>The farthest parent whose size or children's places hang on this one's size.</summary>
    static UiRect Top(UiRect rect)
    {
        // A fitting child in a Stack climbs to the Stack, since its new size moves its neighbours.
        // It climbs further only if the Stack fits its content too.
        while (rect.Fits && rect.Above is { } above && (above.Fits || above.Owner!.Get<LayoutComponent>() is not null))
            rect = above;
        return rect;
    }

    static void Measure(UiRect rect, int axis)
    {
        var owner = rect.Owner;
        if (owner is null)
            return;

        // The widest child decides only where no enabled layout measures and the object's own text
        // or picture gives a size of zero.
        var widest = 0f;
        foreach (var child in owner.Children)
            if (child is { Active: true, UiRect: { } part })
            {
                Measure(part, axis);
                if (!part.Free)
                    widest = MathF.Max(widest, part.FitsOn(axis) ? part.Content[axis] : part.Size[axis]);
            }

        if (owner.Get<LayoutComponent>() is { Enabled: true } layout)
            rect.Content[axis] = layout.Measure(rect, axis);
        else if (rect.FitsOn(axis))
            rect.Content[axis] = ContentOf(owner, axis == 0 ? 0 : rect.Size.X) is var own && own != Vector2.Zero ? own[axis] : widest;
    }

    /// <summary>A text counts before the picture behind it.</summary>
    static Vector2 ContentOf(SceneObject owner, float width) =>
        (owner.Get<Label>() ?? owner.Get<Graphic>())?.ContentSize(width) ?? default;

    static void Fit(UiRect rect, int axis)
    {
        if (rect.FitsOn(axis))
            rect.SetLength(axis, rect.Limit(axis, rect.Content[axis]));
    }

    static void Arrange(UiRect rect, int axis)
    {
        var owner = rect.Owner;
        if (owner is null)
            return;

        var layout = owner.Get<LayoutComponent>() is { Enabled: true } one ? one : null;
        layout?.Arrange(rect, axis);
        foreach (var child in owner.Children)
            if (child is { Active: true, UiRect: { } part })
            {
                // An enabled layout has already set the length of the children it places, so only
                // the others are fitted here. This comes before the recursion, which needs the
                // child's final size.
                if (layout is null || part.Free)
                    Fit(part, axis);
                Arrange(part, axis);
            }

        // Both axes are done only now. Clearing the flag lets RunMarked skip later entries that
        // this run has covered.
        if (axis == 1)
            rect.IsMarked = false;
    }
}
