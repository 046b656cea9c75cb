using System.Numerics;

namespace Orvantis.Engine;

/// <summary>A picture of a figure; place leads from a square of size 1 about its middle to the space of the view.</summary>
readonly record struct FigurePiece(Attachment Picture, Matrix3x2 Place, Color Color);

public sealed partial class SkeletonView
{
    static readonly List<FigurePiece> pieces = [];

    (SkeletonData? Data, int Dress) measured;
    Box restBounds;

    /// <summary>Pixels in a unit for which its faces were printed.</summary>
    float facesPrintedFor;

    /// <summary>Of the figure at rest, so that what hangs on it does not jump with every step.</summary>
    public override Box LocalBounds
    {
        get
        {
            if (Skeleton is not { } skeleton)
                return default;

            if (measured != (data, skeleton.Dress))
                (measured, restBounds) = ((data, skeleton.Dress), Measure(new(data!) { Skin = skeleton.Skin }));
            var size = new Vector3(skeleton.Scale * Enlargement, 1);
            return new(restBounds.Center * size, Vector3.Abs(restBounds.Extents * size));
        }
    }

    /// <summary>A canvas counts in units of its screen.</summary>
    float Enlargement => IsOnCanvas ? SpriteView.UnitsPerWorldUnit : 1;

    // Its pieces are enlarged already.
    internal override float CanvasScale => 1;

    internal override void Paint(in Painter painter)
    {
        Collect(pieces);
        var pixels = painter.Scale * Enlargement * MathF.Abs(Skeleton!.Scale.Y);
        PrintFaces(pixels);
        foreach (var (picture, place, color) in pieces)
        {
            // Printed for the figure's size, not for each squash of a bone.
            var look = painter.Look;
            look.Color = Look.Multiply(look.Color, Look.Pack(color));
            new Painter(place * painter.Place, look).Picture(picture.Sprite.RegionFor(pixels * picture.Unit), new(-0.5f, -0.5f, 1, 1), new(0, 0, 1, 1));
        }
    }

    /// <summary>One face gives way to another in the middle of a move: none may be missing then.</summary>
    void PrintFaces(float pixels)
    {
        if (data is not { FaceSlot: >= 0 } || pixels < facesPrintedFor * 1.3f && pixels > facesPrintedFor / 1.3f)
            return;

        facesPrintedFor = pixels;
        foreach (var face in data.DefaultSkin.PicturesOf(data.FaceSlot))
            face.Sprite.RegionFor(pixels * face.Unit);
    }

    static Box Measure(Skeleton atRest)
    {
        var pieces = new List<FigurePiece>();
        Collect(atRest, pieces, Matrix3x2.Identity, null);
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var piece in pieces)
            foreach (var corner in (ReadOnlySpan<Vector2>)[new(-0.5f), new(0.5f), new(-0.5f, 0.5f), new(0.5f, -0.5f)])
            {
                var point = Vector2.Transform(corner, piece.Place);
                (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
            }
        return pieces.Count == 0 ? default : Box.Between(min.AtZ(), max.AtZ());
    }

    /// <summary>Refills the list with what shows now, from back to front; colours are those of slots and skeleton.</summary>
    internal void Collect(List<FigurePiece> pieces)
    {
        pieces.Clear();
        if (Skeleton is not { } skeleton)
            return;

        bool? half = upperHalf.Alive() is not null ? true : lowerHalf.Alive() is not null ? false : null;
        Collect(skeleton, pieces, Matrix3x2.CreateScale(skeleton.Scale * Enlargement), half);
        for (var i = 0; i < pieces.Count; i++)
            pieces[i] = pieces[i] with { Color = pieces[i].Color * skeleton.Color };
    }

    static void Collect(Skeleton skeleton, List<FigurePiece> pieces, Matrix3x2 place, bool? lowerOnly)
    {
        skeleton.PlaceBones();
        var hat = skeleton.Data.HatSlot;
        var wearsHat = hat >= 0 && skeleton.SlotAt(hat).Attachment is not null;
        for (var i = 0; i < skeleton.Slots.Count; i++)
        {
            var slot = skeleton.SlotAt(i);
            if (slot.Attachment is not { } picture || lowerOnly != null && slot.Bone.Info.IsLower != lowerOnly)
                continue;

            if (wearsHat)
                picture = picture.UnderHat ?? picture;
            pieces.Add(new(picture, picture.Place * slot.Bone.World * place, slot.Color * slot.Tint));
        }
    }
}
