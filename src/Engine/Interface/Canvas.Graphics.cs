namespace Orvantis.Engine;

public sealed partial class Canvas
{
    static readonly List<Canvas> all = [];
    static readonly List<Canvas> layers = [];
    static bool isSorted;

    readonly List<Graphic> graphics = [];
    readonly List<Drawable> drawables = [];
    bool isStale = true;

    /// <summary>Canvases in play, in drawing order.</summary>
    public static IReadOnlyList<Canvas> All
    {
        get
        {
            Sort();
            return all;
        }
    }

    /// <summary>Those that are drawn for themselves, the nearest last.</summary>
    internal static List<Canvas> Layers
    {
        get
        {
            Sort();
            return layers;
        }
    }

    /// <summary>Graphics in play that belong to it, in drawing order.</summary>
    public IReadOnlyList<Graphic> Graphics => Sorted;

    internal List<Graphic> Sorted
    {
        get
        {
            if (isStale)
            {
                isStale = false;
                graphics.Clear();
                drawables.Clear();
                Collect(SceneObject, SceneObject.Parent?.GetAbove<CanvasGroup>(), SceneObject.Parent?.GetAbove<Clip>());
            }
            return graphics;
        }
    }

    /// <summary>Everything that the canvas draws in its order: graphics, figures and particles.</summary>
    internal List<Drawable> Drawables
    {
        get
        {
            _ = Sorted;
            return drawables;
        }
    }

    /// <summary>Lays out every canvas now, so that places can be read.</summary>
    public static void LayOutAll()
    {
        Sort();
        foreach (var canvas in all)
            if (canvas.IsRoot)
                canvas.CoverScreen();

        Layout.RunMarked();
        ScrollView.FollowAll();
    }

    internal static void Reset()
    {
        all.Clear();
        layers.Clear();
        isSorted = false;
    }

    /// <summary>Something below that object came, went or changed its place in the order.</summary>
    internal static void OrderChanged(SceneObject at)
    {
        for (var canvas = at.GetAbove<Canvas>(); canvas is not null; canvas = canvas.SceneObject.Parent?.GetAbove<Canvas>())
            canvas.isStale = true;
    }

    internal override void Join()
    {
        all.Add(this);
        isSorted = false;
        OrderChanged(SceneObject);
    }

    internal override void Leave()
    {
        all.Remove(this);
        isSorted = false;
        OrderChanged(SceneObject);
    }

    static void Sort()
    {
        if (isSorted)
            return;

        isSorted = true;
        for (var i = 1; i < all.Count; i++)
            for (var j = i; j > 0 && all[j - 1].order > all[j].order; j--)
                (all[j - 1], all[j]) = (all[j], all[j - 1]);

        layers.Clear();
        foreach (var canvas in all)
            if (canvas.order != 0 || canvas.IsRoot)
                layers.Add(canvas);
    }

    void Collect(SceneObject from, CanvasGroup? group, Clip? clip)
    {
        if (from.Get<CanvasGroup>() is { Enabled: true } own)
            (own.Above, group) = (group, own);

        foreach (var component in from.Components)
            if (component is Drawable { Enabled: true } drawable)
            {
                (drawable.Group, drawable.Clip) = (group, clip);
                drawables.Add(drawable);
                if (drawable is Graphic graphic)
                    graphics.Add(graphic);
            }

        // The cut belongs to what lies below: its own picture may have a border outside.
        if (from.Get<Clip>() is { Enabled: true } edge)
            (edge.Above, clip) = (clip, edge);

        foreach (var child in from.Children)
            if (child.Active && child.Get<Canvas>() is not { Enabled: true, order: not 0 })
                Collect(child, group, clip);
    }
}
