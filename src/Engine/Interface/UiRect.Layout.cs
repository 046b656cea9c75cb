using System.Numerics;

namespace Orvantis.Engine;

public sealed partial class UiRect
{
    bool fitWidth, fitHeight;
    Vector2 minSize, maxSize;
    float grow;

    /// <summary>Size that its content asks for, from the last measure.</summary>
    internal Vector2 Content;

    /// <summary>Waits in the list of the next layout.</summary>
    internal bool IsMarked;

    /// <summary>Takes the size of its content on that axis.</summary>
    public bool FitWidth { get => fitWidth; set => Change(ref fitWidth, value); }
    public bool FitHeight { get => fitHeight; set => Change(ref fitHeight, value); }

    /// <summary>Least size that a fit or a row gives it.</summary>
    public Vector2 MinSize { get => minSize; set => ChangeLayout(ref minSize, value); }

    /// <summary>Largest size that a fit gives it; 0 is without limit.</summary>
    public Vector2 MaxSize { get => maxSize; set => ChangeLayout(ref maxSize, value); }

    /// <summary>Share of the room left over in its row or column; 0 takes none.</summary>
    public float Grow { get => grow; set => ChangeLayout(ref grow, value); }

    /// <summary>The row, column or grid around it passes it by.</summary>
    public bool Free { get; set; }

    /// <summary>Lays out this rectangle and all below it now.</summary>
    public void LayOut() => Layout.Run(this);

    internal UiRect? Above => owner?.Parent?.UiRect;
    internal bool Fits => fitWidth || fitHeight;

    /// <summary>Between its least and its largest size.</summary>
    internal float Limit(int axis, float length) =>
        MathF.Max(minSize[axis], maxSize[axis] > 0 ? MathF.Min(length, maxSize[axis]) : length);
    internal bool FitsOn(int axis) => axis == 0 ? fitWidth : fitHeight;

    /// <summary>Its length on one axis, with the anchors kept.</summary>
    internal void SetLength(int axis, float length)
    {
        if (MathF.Abs(size[axis] - length) < 0.001f)
            return;

        var delta = sizeDelta;
        delta[axis] = length - (anchorMax[axis] - anchorMin[axis]) * Room[axis];
        SizeDelta = delta;
    }

    /// <summary>Where a row, column or grid puts it: start counts from the left or from the top.</summary>
    internal void SetSpan(int axis, float start, float length)
    {
        var edge = axis == 0 ? 0 : 1;
        var place = axis == 0 ? start + pivot.X * length : -start - (1 - pivot.Y) * length;
        if (anchorMin[axis] == edge && anchorMax[axis] == edge && sizeDelta[axis] == length && anchored[axis] == place)
            return;

        anchorMin[axis] = anchorMax[axis] = edge;
        sizeDelta[axis] = length;
        anchored[axis] = place;
        Refresh();
    }

    void Change(ref bool field, bool value)
    {
        if (field == value)
            return;

        field = value;
        Layout.ContentChanged(this);
    }

    void ChangeLayout<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;

        field = value;
        Layout.Resized(this);
        Layout.ContentChanged(this);
    }
}
