using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Orvantis.Engine;

// Everything for one target is collected before any of it is drawn: a letter or picture that is printed meanwhile would
// else have to wait until the card has finished with its page.
internal static unsafe partial class Batch
{
    static Run[] runs = new Run[64];
    static int runCount;

    /// <summary>What the last picture was drawn from; -1 runs when it was drawn bit by bit.</summary>
    static Corner[] lastCorners = new Corner[MostQuads * 4];
    static Run[] lastRuns = new Run[64];
    static int lastCount = -1, lastChanges;

    /// <summary>Some of this frame is drawn already.</summary>
    static bool hasSent;

    /// <summary>The one that still grows.</summary>
    static Run run;

    record struct Run
    {
        /// <summary>Values of rare effects change by themselves.</summary>
        public readonly bool IsStill => Rare is null && Screen is null && Glow is null;

        public int Start, End;

        /// <summary>0 is plain colour.</summary>
        public uint Page;
        public bool HasEffects, Covers;
        public PixelArea? Cut;

        /// <summary>It has no corners, but fills what is not cut off.</summary>
        public uint? Fill;

        /// <summary>At most one of these: values of one picture, an effect on the whole screen, a glow.</summary>
        public (ShaderValues Values, bool IsLit, Rect Picture, Vector2 PageSize)? Rare;
        public ScreenEffect? Screen;
        public Vector4? Glow;
    }

    /// <summary>What waits is one picture of the world, to be changed as a whole.</summary>
    public static void SendScreen(ScreenEffect effect)
    {
        run.Screen = effect;
        Send();
    }

    /// <summary>What waits is one picture of the world, to be smeared along one way: a step of it, what stays dark, and how much of the rest shows.</summary>
    public static void SendGlow(Vector4 values)
    {
        run.Glow = values;
        Send();
    }

    /// <summary>Draws all that waits.</summary>
    public static void Send() => Send(null, 0, false);

    /// <summary>Draws what waits, or only that part of it. The still picture stands for the corners before that one, and may have to be made first.</summary>
    static void Send(PixelArea? part, int from, bool isNew)
    {
        EndRun();
        if (runCount == 0)
            return;

        Atlas.Fill();
        hasSent = true;
        Load(isNew ? runs[0].Start : Math.Max(from, runs[0].Start));
        if (isNew)
            SaveStill(from);
        else if (from > 0)
            BackBuffer.Restore(still!, part ?? new(0, 0, target.Width, target.Height));
        Draw(target.Frame, from, int.MaxValue, part);
        Rlgl.DisableVertexArray();
        runCount = 0;
        if (used + 4 > corners.Length)
            NextBuffer();
    }

    /// <summary>Hands the card what is to be drawn, from that corner on.</summary>
    static void Load(int start)
    {
        var (array, card) = buffers[buffer];
        Rlgl.EnableVertexArray(array);
        fixed (Corner* data = corners)
            Rlgl.UpdateVertexBuffer(card, data + start, (used - start) * sizeof(Corner), start * sizeof(Corner));
        Rlgl.ActiveTextureSlot(0);
    }

    /// <summary>What lies between two corners, or only that part of it.</summary>
    static void Draw(uint frame, int from, int to, PixelArea? part = null)
    {
        if (frame == 0)
            Rlgl.DisableFramebuffer();
        else
            Rlgl.EnableFramebuffer(frame);
        Rlgl.Viewport(0, 0, target.Width, target.Height);

        PixelArea? cut = null;
        for (var i = 0; i < runCount; i++)
        {
            ref var next = ref runs[i];
            if (next.Start >= to || next.Start < from && next.End <= from)
                continue;

            var area = part is { } changed ? next.Cut?.With(changed) ?? changed : next.Cut;
            if (area != cut)
                SetCut(cut = area);
            if (next.Fill is { } color)
            {
                Rlgl.ClearColor((byte)color, (byte)(color >> 8), (byte)(color >> 16), (byte)(color >> 24));
                Rlgl.ClearScreenBuffers();
                continue;
            }
            var (first, end) = part is { } seen ? Reaching(next, seen) : (next.Start, next.End);
            (first, end) = (Math.Max(first, from), Math.Min(end, to));
            if (first >= end)
                continue;

            Prepare(next);
            Rlgl.EnableTexture(next.Page);
            if (next.Covers)
                Rlgl.DisableColorBlend();
            Rlgl.DrawVertexArrayElements(first / 4 * 6, (end - first) / 4 * 6, null);
            if (next.Covers)
                Rlgl.EnableColorBlend();
        }
        if (cut is not null)
            SetCut(null);
    }

    /// <summary>From its first to its last picture that reaches into that part: the others need not be drawn.</summary>
    static (int First, int End) Reaching(in Run run, PixelArea part)
    {
        var (min, max) = (new Vector2(part.Left, part.Bottom), new Vector2(part.Left + part.Width, part.Bottom + part.Height));
        var (first, end) = (run.Start, run.End);
        while (first < end && IsApart(first))
            first += 4;
        while (first < end && IsApart(end - 4))
            end -= 4;
        return (first, end);

        bool IsApart(int corner)
        {
            var (a, b, c, d) = (corners[corner].Place, corners[corner + 1].Place, corners[corner + 2].Place, corners[corner + 3].Place);
            var (low, high) = (Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
            return high.X <= min.X || high.Y <= min.Y || low.X >= max.X || low.Y >= max.Y;
        }
    }

    /// <summary>Fills what is not cut off, with a colour that is multiplied with its alpha; what lies below all of it need not be drawn.</summary>
    public static void Fill(uint color)
    {
        EndRun();
        if (run.Cut is null)
            runCount = 0;
        Add(run with { End = used, Fill = color });
    }

    /// <summary>
    /// Where this frame differs from the last one; null when that may be anywhere.
    /// It looks for pictures that moved or changed their look, not for more or fewer of them.
    /// </summary>
    public static PixelArea? FindChange()
    {
        EndRun();
        Atlas.Fill();
        if (hasSent || Texture.Changes != lastChanges || runCount != lastCount)
            return null;

        for (var i = 0; i < runCount; i++)
            if (runs[i] != lastRuns[i] || !runs[i].IsStill)
                return null;

        var (min, max) = (extent, Vector2.Zero);
        for (var i = runs[0].Start; i < used; i += 4)
        {
            var now = corners.AsSpan(i, 4);
            var before = lastCorners.AsSpan(i, 4);
            if (MemoryMarshal.AsBytes(now).SequenceEqual(MemoryMarshal.AsBytes(before)))
                continue;

            for (var j = 0; j < 4; j++)
            {
                min = Vector2.Min(min, Vector2.Min(now[j].Place, before[j].Place));
                max = Vector2.Max(max, Vector2.Max(now[j].Place, before[j].Place));
            }
        }
        var (left, bottom) = ((int)min.X, (int)min.Y);
        return new PixelArea(left, bottom, (int)max.X + 1 - left, (int)max.Y + 1 - bottom).With(new(0, 0, target.Width, target.Height));
    }

    /// <summary>
    /// Draws what is left of the frame, or only that part of it.
    /// The next one writes into another buffer, while the card may still read this one.
    /// </summary>
    /// <param name="renews">Trusts no picture of before where all is drawn.</param>
    public static void EndFrame(PixelArea? part = null, bool renews = false)
    {
        EndRun();
        var isNew = Hold(drawsAll: part is null, renews);
        (lastCount, lastChanges) = (hasSent ? -1 : runCount, Texture.Changes);
        if (part is not { Size: 0 })
            Send(part, held, isNew);
        Exchange();
        NextBuffer();
        (runCount, run, hasSent) = (0, default, false);
    }

    /// <summary>
    /// Draws all of the last frame once more into a texture of the window's size, for who wants to know whether the window shows it.
    /// False when it was drawn bit by bit, or a picture has come too late for it.
    /// </summary>
    public static bool DrawAgain(Texture over)
    {
        if (lastCount < 0 || Texture.Changes != lastChanges)
            return false;

        Exchange();
        (runCount, used) = (lastCount, runs[lastCount - 1].End);
        Load(runs[0].Start);
        Draw(over.Frame, 0, int.MaxValue);
        Rlgl.DisableVertexArray();
        Rlgl.DisableFramebuffer();
        Exchange();
        (runCount, used) = (0, 0);
        return true;
    }

    static void Exchange() => (corners, lastCorners, runs, lastRuns) = (lastCorners, corners, lastRuns, runs);

    static void NextBuffer() => (used, run.Start, buffer) = (0, 0, (buffer + 1) % Buffers);

    static void EndRun()
    {
        if (used > run.Start)
            Add(run with { End = used });
        run = new() { Start = used, Page = run.Page, Covers = run.Covers, Cut = run.Cut };
    }

    static void Add(in Run ended)
    {
        if (runCount == runs.Length)
            Array.Resize(ref runs, runCount * 2);
        runs[runCount++] = ended;
    }

    static void SetCut(PixelArea? cut)
    {
        if (cut is not { } area)
        {
            Rlgl.DisableScissorTest();
            return;
        }
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(area.Left, area.Bottom, area.Width, area.Height);
    }

    static void Prepare(in Run next)
    {
        if (next.Rare is var (values, isLit, picture, size))
        {
            var program = values.GetFloat("_BlurX") != 0 || values.GetFloat("_BlurY") != 0 ? blurred : rareEffects;
            program.Use(toClip);
            program.SetRare(values, isLit, picture, size.X, size.Y);
        }
        else if (next.Screen is { } effect)
        {
            screen.Use(toClip);
            screen.Set(effect);
        }
        else if (next.Glow is { } way)
        {
            glow.Use(toClip);
            glow.SetGlow(way);
        }
        else
            (next.HasEffects ? effects : next.Page == 0 ? flat : plain).Use(toClip);
    }
}
