using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Shows a part of something larger; wheel and drag move it.</summary>
public sealed partial class ScrollView : Component
{
    Vector2 position = Vector2.UnitY;

    public SceneObject Content { get; set; } = null!;

    /// <summary>A bar that shows the part in sight, up and down along its parent; the player can pull it.</summary>
    public SceneObject? Thumb { get; set; }

    /// <summary>x from left 0 to right 1, y from bottom 0 to top 1.</summary>
    public Vector2 ScrollPosition
    {
        get => position;
        set
        {
            speed = Vector2.Zero;
            Go(value);
        }
    }
    public EngineEvent<Vector2> Changed { get; } = new();
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;
    public float Sensitivity { get; set; } = 1;

    /// <summary>The scroll position that shows this row in the middle, as far as the ends allow.</summary>
    public Vector2 PositionOf(SceneObject row)
    {
        Layout.RunMarked();
        var hidden = Hidden;
        if (row.UiRect is not { } rect || Content.UiRect is not { } content)
            return position;

        var center = Content.ToLocal(row.ToWorld(new(rect.Rect.Center, 0)));
        var fromCorner = new Vector2(center.X, center.Y) - content.Rect.Min - View.Size / 2;
        return new(
            hidden.X > 0 ? Math.Clamp(fromCorner.X / hidden.X, 0, 1) : position.X,
            hidden.Y > 0 ? Math.Clamp(fromCorner.Y / hidden.Y, 0, 1) : position.Y);
    }

    UiRect View => Content.Parent!.UiRect!;

    /// <summary>How much larger the content is.</summary>
    Vector2 Hidden => Content is { Parent.UiRect: { } view, UiRect: { } content } ? Vector2.Max(Vector2.Zero, content.Size - view.Size) : default;

    void Go(Vector2 to)
    {
        to = Vector2.Clamp(to, Vector2.Zero, Vector2.One);
        var moved = to != position;
        position = to;
        Show();
        if (moved)
            Changed.Raise(position);
    }
}
