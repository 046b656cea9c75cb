using System.Numerics;

namespace Orvantis.Engine;

/// <summary>The rectangle of an interface object: anchors are fractions of the parent's, offsets count from them.</summary>
public sealed partial class UiRect
{
    static readonly Vector2 Board = new(1280, 720);

    SceneObject? owner;
    Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), anchored, sizeDelta = new(100);
    Vector2 size = new(100);
    Vector2 corner = new(-50);
    bool placing;

    /// <summary>x and y lead inwards from that corner of the parent to its own.</summary>
    public static UiRect At(float x, float y, float width, float height, Align corner = Align.TopLeft)
    {
        var at = corner.ToFraction();
        var inwards = new Vector2(at.X > 0.5f ? -x : x, at.Y > 0.5f ? -y : y);
        return new() { AnchorMin = at, AnchorMax = at, Pivot = at, SizeDelta = new(width, height), AnchoredPosition = inwards };
    }

    /// <summary>As drawn on the 1280 x 720 board, y down; keeps its distance to that corner of the canvas.</summary>
    public static UiRect OnBoard(float x, float y, float width, float height, Align corner = Align.TopLeft)
    {
        var at = corner.ToFraction();
        var drawn = new Vector2(x, Board.Y - y - height) + new Vector2(width, height) * at;
        return new() { AnchorMin = at, AnchorMax = at, Pivot = at, SizeDelta = new(width, height), AnchoredPosition = drawn - Board * at };
    }

    /// <summary>Fills the parent but for a border.</summary>
    public static UiRect Fill(Edges border = default) => new()
    {
        AnchorMin = Vector2.Zero,
        AnchorMax = Vector2.One,
        OffsetMin = new(border.Left, border.Bottom),
        OffsetMax = new(-border.Right, -border.Top),
    };

    /// <summary>A strip along the upper edge of the parent, that far from its edges.</summary>
    public static UiRect Head(float height, float left = 0, float right = 0, float top = 0) => new()
    {
        AnchorMin = new(0, 1),
        AnchorMax = Vector2.One,
        Pivot = new(0.5f, 1),
        OffsetMin = new(left, -top - height),
        OffsetMax = new(-right, -top),
    };

    /// <summary>A strip along the lower edge of the parent, that far from its edges.</summary>
    public static UiRect Foot(float height, float left = 0, float right = 0, float bottom = 0) => new()
    {
        AnchorMin = Vector2.Zero,
        AnchorMax = new(1, 0),
        Pivot = new(0.5f, 0),
        OffsetMin = new(left, bottom),
        OffsetMax = new(-right, bottom + height),
    };

    public Vector2 AnchorMin { get => anchorMin; set => Change(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Change(ref anchorMax, value); }
    public Vector2 Pivot { get => pivot; set => Change(ref pivot, value); }

    /// <summary>Of the pivot, from its point between the anchors.</summary>
    public Vector2 AnchoredPosition { get => anchored; set => Change(ref anchored, value); }

    /// <summary>What its size has beyond the anchors; the size itself when they coincide.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Change(ref sizeDelta, value); }

    /// <summary>Lower left corner from AnchorMin.</summary>
    public Vector2 OffsetMin
    {
        get => anchored - pivot * sizeDelta;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>Upper right corner from AnchorMax.</summary>
    public Vector2 OffsetMax
    {
        get => anchored + (Vector2.One - pivot) * sizeDelta;
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>Setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get => size;
        set => SizeDelta = value - (anchorMax - anchorMin) * Room;
    }

    /// <summary>In its own plane, the pivot at 0, 0.</summary>
    public Rect Rect => new(corner.X, corner.Y, size.X, size.Y);

    Vector2 Room => owner?.Parent?.UiRect?.size ?? default;

    internal SceneObject? Owner
    {
        get => owner;
        set
        {
            (owner, seenTree) = (value, -1);
            Refresh();
        }
    }

    internal UiRect Copy()
    {
        var copy = (UiRect)MemberwiseClone();
        copy.owner = null;
        copy.IsMarked = false;
        return copy;
    }

    /// <summary>Somebody moved the object itself: the anchored position follows.</summary>
    internal void Moved(Vector3 localPosition)
    {
        if (!placing)
            anchored = new Vector2(localPosition.X, localPosition.Y) - AnchorPoint();
    }

    /// <summary>Takes over what the parent's rectangle has become.</summary>
    internal void Refresh()
    {
        var newSize = Room * (anchorMax - anchorMin) + sizeDelta;
        var newCorner = -pivot * newSize;
        var changed = newSize != size || newCorner != corner;
        var resized = newSize != size;
        (size, corner) = (newSize, newCorner);
        if (owner is null)
            return;

        Place(AnchorPoint() + anchored);
        if (!changed)
            return;

        foreach (var child in owner.Children)
            child.UiRect?.Refresh();
        if (resized)
            Layout.Resized(this);
    }

    void Place(Vector2 place)
    {
        var old = owner!.LocalPosition;
        if (old.X == place.X && old.Y == place.Y)
            return;

        placing = true;
        owner.LocalPosition = new(place, old.Z);
        placing = false;
    }

    /// <summary>Where the pivot stands at anchored position 0, in the parent's plane.</summary>
    Vector2 AnchorPoint() => owner?.Parent?.UiRect is { } parent
        ? parent.corner + parent.size * (anchorMin + (anchorMax - anchorMin) * pivot)
        : default;

    void SetOffsets(Vector2 min, Vector2 max)
    {
        sizeDelta = max - min;
        anchored = min + pivot * sizeDelta;
        Refresh();
    }

    void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;

        field = value;
        Refresh();
    }
}
