using System.Numerics;

namespace Orvantis.Engine;

public enum FillFrom { Left, Right, Bottom, Top, Clock }

/// <summary>A sprite stretched into its rectangle; its border keeps its width.</summary>
public sealed class Image : Graphic
{
    /// <summary>Null draws plain colour.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>Part shown, 0 to 1.</summary>
    public float Fill { get; set; } = 1;
    public FillFrom FillFrom { get; set; }
    public bool KeepAspect { get; set; }

    /// <summary>How far it is drawn beyond its rectangle: for beds of texts and for ornaments.</summary>
    public Edges Beyond { get; set; }

    /// <summary>A control lends it another picture for a while.</summary>
    internal Sprite? Lent { get; set; }

    public void SetNativeSize()
    {
        if (Sprite is { } sprite && SceneObject.UiRect is { } rect)
            rect.Size = sprite.Size;
    }

    internal override Vector2 ContentSize(float width) => Sprite?.Size ?? default;

    internal override void Paint(in Painter painter)
    {
        var rect = SceneObject.UiRect?.Rect ?? default;
        rect = new(rect.X - Beyond.Left, rect.Y - Beyond.Bottom, rect.Width + Beyond.Left + Beyond.Right, rect.Height + Beyond.Top + Beyond.Bottom);
        if ((Lent ?? Sprite).Alive() is not { } sprite)
        {
            var plain = new Pieces(painter, Blank.Region);
            ImageShape.Build(ref plain, rect, default, default, false, FillFrom, Fill);
            return;
        }

        var scale = sprite.Border != default ? 1 : ScaleFor(rect.Size / sprite.Size);
        var pieces = new Pieces(painter, sprite.RegionFor(painter.Scale * scale, painter.RestScale * scale),
            painter.Look.Rare is not null && sprite.Border != default ? rect : default);
        ImageShape.Build(ref pieces, rect, sprite.Size, sprite.Border, KeepAspect, FillFrom, Fill);
        Batch.Share = new(0, 0, 1, 1);
    }

    /// <summary>A strip that is stretched over a wide place would else be printed as high as it is drawn wide.</summary>
    float ScaleFor(Vector2 stretch)
    {
        const float most = 4;
        var least = MathF.Min(stretch.X, stretch.Y);
        return KeepAspect || FillFrom == FillFrom.Clock ? least : MathF.Min(MathF.Max(stretch.X, stretch.Y), most * least);
    }

    readonly ref struct Pieces(Painter painter, Region region, Rect whole = default) : ImageShape.IPieces
    {
        readonly Painter painter = painter;

        public void Quad(Rect place, Rect picture)
        {
            if (place.Width <= 0 || place.Height <= 0)
                return;
            if (whole.Width > 0)
                Batch.Share = new((place.X - whole.X) / whole.Width, (place.Y - whole.Y) / whole.Height, place.Width / whole.Width,
                    place.Height / whole.Height);
            painter.Picture(region, place, picture);
        }

        public void Triangle(Vector2 a, Vector2 b, Vector2 c, Vector2 pictureA, Vector2 pictureB, Vector2 pictureC) =>
            painter.Triangle(region, a, b, c, pictureA, pictureB, pictureC);
    }
}
