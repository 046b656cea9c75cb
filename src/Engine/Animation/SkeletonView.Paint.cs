/*
 * Paints the figure's slots in index order, so a later slot covers an earlier one. Each attachment
 * is a square of size 1 carried through its own place, its bone, the skeleton's scale and the
 * view. Prints are kept per attachment in one static table, which all views share.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvantis.Engine;

public sealed partial class SkeletonView
{
    /// <summary>
    /// Keys are held weakly, so the table alone keeps no attachment alive.
    /// </summary>
    static readonly System.Runtime.CompilerServices.ConditionalWeakTable<Attachment, Prints> prints = [];

    internal override void Paint(in Painter painter)
    {
        if (Skeleton is not { } skeleton)
            return;

        skeleton.PlaceBones();
        var faces = Matrix3x2.CreateScale(skeleton.Scale);
        var all = painter.Look;
        all.Color = Look.Multiply(all.Color, Look.Pack(skeleton.Color));
        for (var i = 0; i < skeleton.Slots.Count; i++)
        {
            var slot = skeleton.SlotAt(i);
            if (slot.Attachment is not { } attachment)
                continue;

            var look = all;
            look.Color = Look.Multiply(look.Color, Look.Pack(slot.Color * slot.Tint));
            var inner = new Painter(attachment.Place * slot.Bone.World * faces * painter.Place, look);
            // A mirrored figure has a negative scale, but pixels per unit must stay positive.
            var region = PrintsOf(attachment).For(painter.Scale * attachment.Unit * MathF.Abs(skeleton.Scale.Y));
            inner.Picture(region, new(-0.5f, -0.5f, 1, 1), new(0, 0, 1, 1));
        }
    }

    static Prints PrintsOf(Attachment attachment) =>
        prints.GetValue(attachment, static one => new(one.Cut.Box, one.Cut.Draw));
}
