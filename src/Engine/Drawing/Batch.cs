using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Orvantis.Engine;

/// <summary>Collects corners in runs that the graphics card draws in one go each: a run ends at another page or cut.</summary>
internal static unsafe partial class Batch
{
    const int MostQuads = 16_000, Buffers = 4;

    [StructLayout(LayoutKind.Sequential)]
    struct Corner(Vector2 place, Vector2 picture, in Look look)
    {
        public Vector2 Place = place, Picture = picture;
        public uint Color = look.Color, Flash = look.Flash, Effects = look.Effects;
    }

    static Corner[] corners = new Corner[MostQuads * 4];
    static readonly (uint Array, uint Corners)[] buffers = new (uint, uint)[Buffers];
    static StandardProgram plain = null!, flat = null!, effects = null!, rareEffects = null!, blurred = null!, screen = null!, glow = null!;
    static int used, buffer;
    static (uint Frame, int Width, int Height) target;
    static Vector4 toClip;

    /// <summary>Of the target in the unit of the places, and its pixels in such a unit.</summary>
    static Vector2 extent, pixels;

    public static void Open()
    {
        (plain, effects, screen, glow) = (StandardProgram.ForPlain(), StandardProgram.ForEffects(), StandardProgram.ForScreen(), StandardProgram.ForGlow());
        flat = StandardProgram.ForFlat();
        (rareEffects, blurred) = (StandardProgram.ForRare(blurs: false), StandardProgram.ForRare(blurs: true));
        var order = new ushort[MostQuads * 6];
        for (var i = 0; i < MostQuads; i++)
            for (var j = 0; j < 6; j++)
                order[i * 6 + j] = (ushort)(i * 4 + j switch { 0 => 0, 1 => 1, 2 or 3 => 2, 4 => 3, _ => 0 });

        fixed (ushort* data = order)
            for (var i = 0; i < Buffers; i++)
            {
                var array = Rlgl.LoadVertexArray();
                Rlgl.EnableVertexArray(array);
                var corner = Rlgl.LoadVertexBuffer(null, corners.Length * sizeof(Corner), true);
                Attribute(0, 2, isByte: false, 0);
                Attribute(1, 2, isByte: false, 8);
                Attribute(2, 4, isByte: true, 16);
                Attribute(3, 4, isByte: true, 20);
                Attribute(4, 4, isByte: true, 24);
                Rlgl.LoadVertexBufferElement(data, order.Length * sizeof(ushort), false);
                buffers[i] = (array, corner);
            }
        Rlgl.DisableVertexArray();
        (runCount, used, run, buffer, lastCount, held, still) = (0, 0, default, 0, -1, 0, null);
    }

    static void Attribute(uint number, int parts, bool isByte, int offset)
    {
        const int floats = 0x1406, bytes = 0x1401;
        Rlgl.SetVertexAttribute(number, parts, isByte ? bytes : floats, isByte, sizeof(Corner), offset);
        Rlgl.EnableVertexAttribute(number);
    }

    /// <summary>Places count from the lower left of the target up to that size, whatever its pixels; frame 0 is the window.</summary>
    public static void SetTarget(uint frame, int width, int height, Vector2 size)
    {
        if (target == (frame, width, height) && extent == size)
            return;

        Send();
        (target, extent, lastCount) = ((frame, width, height), size, -1);
        toClip = new(2 / size.X, 2 / size.Y, -1, -1);
        pixels = new Vector2(width, height) / size;
    }

    /// <summary>Only pixels inside are drawn; null draws all.</summary>
    public static void Cut(Rect? place)
    {
        PixelArea? cut = null;
        if (place is { } area)
        {
            var (min, max) = (area.Min * pixels, area.Max * pixels);
            var (left, bottom) = ((int)MathF.Round(min.X), (int)MathF.Round(min.Y));
            cut = new(left, bottom, Math.Max(0, (int)MathF.Round(max.X) - left), Math.Max(0, (int)MathF.Round(max.Y) - bottom));
        }
        if (cut == run.Cut)
            return;

        EndRun();
        run.Cut = cut;
    }

    /// <summary>Which part of a whole the next corners are, so that a gleam crosses a plate of nine pieces as one.</summary>
    public static Rect Share = new(0, 0, 1, 1);

    /// <summary>Four corners in a ring; a triangle names its last one twice. Null is plain colour without effects.</summary>
    public static void Quad(Texture? texture, ReadOnlySpan<Vector2> places, ReadOnlySpan<Vector2> pictures, in Look look, ReadOnlySpan<uint> colors = default)
    {
        if (IsOutside(Vector2.Min(Vector2.Min(places[0], places[1]), Vector2.Min(places[2], places[3])),
            Vector2.Max(Vector2.Max(places[0], places[1]), Vector2.Max(places[2], places[3]))))
            return;

        if (look.Rare is not null)
            EndRun();
        Turn(texture, look);
        for (var i = 0; i < 4; i++)
        {
            ref var corner = ref corners[used++];
            corner = new(places[i], pictures[i], look);
            if (!colors.IsEmpty)
                corner.Color = Look.Multiply(colors[i], look.Color);
        }
        if (look.Rare is null || texture is null)
            return;

        var (width, height) = ((pictures[2].X - pictures[0].X) / Share.Width, (pictures[2].Y - pictures[0].Y) / Share.Height);
        run.Rare = (look.Rare, look.IsLit, new(pictures[0].X - Share.X * width, pictures[0].Y - Share.Y * height, width, height),
            new(texture.Width, texture.Height));
        EndRun();
    }

    /// <summary>
    /// The most common shape: a corner, two sides from there, and the picture's lower left and upper right point,
    /// which are the same for plain colour.
    /// </summary>
    public static void Upright(Texture texture, Vector2 corner, Vector2 right, Vector2 up, Vector2 from, Vector2 to, in Look look)
    {
        if (IsOutside(corner + Vector2.Min(right, default) + Vector2.Min(up, default), corner + Vector2.Max(right, default) + Vector2.Max(up, default)))
            return;
        if (from == to && look.IsSolid && IsCovering(corner, corner + right + up))
        {
            Fill(look.Color);
            return;
        }

        Turn(texture, look);
        var four = corners.AsSpan(used, 4);
        used += 4;
        four[0] = new(corner, from, look);
        four[1] = new(corner + up, new(from.X, to.Y), look);
        four[2] = new(corner + up + right, to, look);
        four[3] = new(corner + right, new(to.X, from.Y), look);
    }

    public static bool IsOutside(Vector2 min, Vector2 max) => max.X <= 0 || max.Y <= 0 || min.X >= extent.X || min.Y >= extent.Y;

    static bool IsCovering(Vector2 min, Vector2 max) => run.Cut is null && min.X <= 0 && min.Y <= 0 && max.X >= extent.X && max.Y >= extent.Y;

    /// <summary>Makes room for four corners with that page.</summary>
    static void Turn(Texture? texture, in Look look)
    {
        var page = texture?.Card ?? 0;
        if (page != run.Page || look.Covers != run.Covers)
        {
            EndRun();
            (run.Page, run.Covers) = (page, look.Covers);
        }
        if (used + 4 > corners.Length)
            Send();
        run.HasEffects |= look.Flash != 0 || look.Effects != Look.NoEffects;
    }
}
