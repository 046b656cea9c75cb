using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Orvantis.Engine;

/// <summary>Collects corners and hands them to the graphics card in as few goes as it can: it breaks at another page, target or cut.</summary>
internal static unsafe class Batch
{
    const int MostQuads = 16_000, Buffers = 4;

    [StructLayout(LayoutKind.Sequential)]
    struct Corner(Vector2 place, Vector2 picture, in Look look)
    {
        public Vector2 Place = place, Picture = picture;
        public uint Color = look.Color, Flash = look.Flash, Effects = look.Effects;
    }

    static readonly Corner[] corners = new Corner[MostQuads * 4];
    static readonly (uint Array, uint Corners)[] buffers = new (uint, uint)[Buffers];
    static StandardProgram plain = null!, effects = null!, rareEffects = null!, blurred = null!, screen = null!, glow = null!;
    static int used, sent, buffer;
    static uint page;
    static Vector4 toClip;
    static bool isCut, hasEffects;

    /// <summary>Goes to the graphics card since the frame began.</summary>
    public static int Count { get; set; }

    public static void Open()
    {
        (plain, effects, screen, glow) = (StandardProgram.ForPlain(), StandardProgram.ForEffects(), StandardProgram.ForScreen(), StandardProgram.ForGlow());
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
        (used, sent, buffer, page) = (0, 0, 0, 0);
    }

    static void Attribute(uint number, int parts, bool isByte, int offset)
    {
        const int floats = 0x1406, bytes = 0x1401;
        Rlgl.SetVertexAttribute(number, parts, isByte ? bytes : floats, isByte, sizeof(Corner), offset);
        Rlgl.EnableVertexAttribute(number);
    }

    /// <summary>Places are pixels of the target from its lower left; frame 0 is the window.</summary>
    public static void SetTarget(uint frame, int width, int height)
    {
        Flush();
        if (frame == 0)
            Rlgl.DisableFramebuffer();
        else
            Rlgl.EnableFramebuffer(frame);
        Rlgl.Viewport(0, 0, width, height);
        toClip = new(2f / width, 2f / height, -1, -1);
    }

    /// <summary>Only pixels inside are drawn; null draws all.</summary>
    public static void Cut(Rect? pixels)
    {
        if (pixels is null && !isCut)
            return;

        Flush();
        isCut = pixels is not null;
        if (pixels is not { } area)
        {
            Rlgl.DisableScissorTest();
            return;
        }
        var (left, bottom) = ((int)MathF.Round(area.X), (int)MathF.Round(area.Y));
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(left, bottom, Math.Max(0, (int)MathF.Round(area.Max.X) - left), Math.Max(0, (int)MathF.Round(area.Max.Y) - bottom));
    }

    /// <summary>Four corners in a ring; a triangle names its last one twice.</summary>
    public static void Quad(Texture texture, ReadOnlySpan<Vector2> places, ReadOnlySpan<Vector2> pictures, in Look look, ReadOnlySpan<uint> colors = default)
    {
        var id = texture.Card;
        if (id != page || used + 4 > corners.Length || look.Rare is not null)
        {
            Flush();
            page = id;
        }
        hasEffects |= look.Flash != 0 || look.Effects != Look.NoEffects;
        for (var i = 0; i < 4; i++)
        {
            ref var corner = ref corners[used++];
            corner = new(places[i], pictures[i], look);
            if (!colors.IsEmpty)
                corner.Color = Look.Multiply(colors[i], look.Color);
        }
        if (look.Rare is null)
            return;

        var picture = new Rect(pictures[0].X, pictures[0].Y, pictures[2].X - pictures[0].X, pictures[2].Y - pictures[0].Y);
        var program = look.Rare.GetFloat("_BlurX") != 0 || look.Rare.GetFloat("_BlurY") != 0 ? blurred : rareEffects;
        program.Use(toClip);
        program.SetRare(look.Rare, look.IsLit, picture, texture.Width, texture.Height);
        Send(program);
    }

    /// <summary>The most common shape: a corner, two sides from there, and the picture's lower left and upper right point.</summary>
    public static void Upright(Texture texture, Vector2 corner, Vector2 right, Vector2 up, Vector2 from, Vector2 to, in Look look)
    {
        var id = texture.Card;
        if (id != page || used + 4 > corners.Length)
        {
            Flush();
            page = id;
        }
        hasEffects |= look.Flash != 0 || look.Effects != Look.NoEffects;
        var four = corners.AsSpan(used, 4);
        used += 4;
        four[0] = new(corner, from, look);
        four[1] = new(corner + up, new(from.X, to.Y), look);
        four[2] = new(corner + up + right, to, look);
        four[3] = new(corner + right, new(to.X, from.Y), look);
    }

    public static void Flush()
    {
        if (used == sent)
            return;

        var program = hasEffects ? effects : plain;
        program.Use(toClip);
        Send(program);
    }

    /// <summary>What waits is one picture of the world, to be changed as a whole.</summary>
    public static void FlushScreen(ScreenEffect effect)
    {
        screen.Use(toClip);
        screen.Set(effect);
        Send(screen);
    }

    /// <summary>The same, smeared along one way: a step of it, what stays dark, and how much of the rest shows.</summary>
    public static void FlushGlow(Vector4 values)
    {
        glow.Use(toClip);
        glow.SetGlow(values);
        Send(glow);
    }

    static void Send(StandardProgram program)
    {
        var count = used - sent;
        var (array, corner) = buffers[buffer];
        hasEffects = false;
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(page);
        Rlgl.EnableVertexArray(array);
        fixed (Corner* data = &corners[sent])
            Rlgl.UpdateVertexBuffer(corner, data, count * sizeof(Corner), sent * sizeof(Corner));
        Rlgl.DrawVertexArrayElements(sent / 4 * 6, count / 4 * 6, null);
        Rlgl.DisableVertexArray();
        Count++;

        sent = used;
        if (used + 4 <= corners.Length)
            return;

        (used, sent, buffer) = (0, 0, (buffer + 1) % Buffers);
    }

    /// <summary>The next frame writes into another buffer, while the card may still read this one.</summary>
    public static void EndFrame()
    {
        Flush();
        (used, sent, buffer, Count) = (0, 0, (buffer + 1) % Buffers, 0);
    }
}
