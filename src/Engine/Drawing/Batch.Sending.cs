using System.Numerics;
using Raylib_cs;

namespace Orvantis.Engine;

// Everything for one target is collected before any of it is drawn: a letter or picture that is printed meanwhile would
// else have to wait until the card has finished with its page.
internal static unsafe partial class Batch
{
    static Run[] runs = new Run[64];
    static int runCount;

    /// <summary>The one that still grows.</summary>
    static Run run;

    struct Run
    {
        public int Start, End;
        public uint Page;
        public bool HasEffects;
        public (int Left, int Bottom, int Width, int Height)? Cut;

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
    public static void Send()
    {
        EndRun();
        if (runCount == 0)
            return;

        Atlas.Fill();

        var (array, card) = buffers[buffer];
        var start = runs[0].Start;
        Rlgl.EnableVertexArray(array);
        fixed (Corner* data = &corners[start])
            Rlgl.UpdateVertexBuffer(card, data, (used - start) * sizeof(Corner), start * sizeof(Corner));
        Rlgl.ActiveTextureSlot(0);
        (int, int, int, int)? cut = null;
        for (var i = 0; i < runCount; i++)
        {
            ref var next = ref runs[i];
            if (next.Cut != cut)
                SetCut(cut = next.Cut);
            Prepare(next);
            Rlgl.EnableTexture(next.Page);
            Rlgl.DrawVertexArrayElements(next.Start / 4 * 6, (next.End - next.Start) / 4 * 6, null);
        }
        if (cut is not null)
            SetCut(null);
        Rlgl.DisableVertexArray();
        Array.Clear(runs, 0, runCount);
        runCount = 0;
        if (used + 4 > corners.Length)
            NextBuffer();
    }

    /// <summary>Fills what is not cut off.</summary>
    public static void Clear()
    {
        Send();
        SetCut(run.Cut);
        Rlgl.ClearScreenBuffers();
        SetCut(null);
    }

    /// <summary>The next frame writes into another buffer, while the card may still read this one.</summary>
    public static void EndFrame()
    {
        Send();
        NextBuffer();
    }

    static void Begin() => (runCount, run) = (0, default);

    static void NextBuffer() => (used, run.Start, buffer) = (0, 0, (buffer + 1) % Buffers);

    static void EndRun()
    {
        if (used > run.Start)
        {
            if (runCount == runs.Length)
                Array.Resize(ref runs, runCount * 2);
            runs[runCount++] = run with { End = used };
        }
        run = new() { Start = used, Page = run.Page, Cut = run.Cut };
    }

    static void SetCut((int Left, int Bottom, int Width, int Height)? cut)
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
            (next.HasEffects ? effects : plain).Use(toClip);
    }
}
