namespace Orvantis.Game;

/// <summary>
/// The moment of a summon: the gate's light climbs through the ranks to that of the best find, the doors open, and the find comes out
/// alone before it takes its place among the others. The rarer it is, the longer all this lasts.
/// </summary>
public sealed partial class SummonGate : Component
{
    const float FadeIn = 0.12f, Opening = 0.25f, Growing = 0.28f, Landing = 0.28f;

    /// <summary>How far the doors give way while the light behind them rises.</summary>
    const float Crack = 0.1f;

    /// <summary>Never brighter: a whole screen flashes.</summary>
    const float Flash = 0.35f;

    /// <summary>The town while the gate outshines it.</summary>
    static readonly Color dusk = Color.Hex("6A64A0");

    /// <summary>By rank: until the doors open, and alone on the screen.</summary>
    static readonly (float Charge, float Alone)[] paces = [(0.3f, 0.5f), (0.3f, 0.5f), (0.45f, 0.65f), (0.75f, 0.9f), (1.1f, 1.25f), (1.5f, 1.7f)];

    public CanvasGroup whole, words;

    /// <summary>The window in which the find will lie.</summary>
    public CanvasGroup results;
    public Button skip;
    public SceneObject scene, gate, doorLeft, doorRight, sparks, hero;
    public Image backdrop, beams, light, inside, shade, rays, halo, find, flash;
    public Label textName, textGrade, textFirst;

    Rank rank;
    Item goal;
    Tween? course;

    (float Charge, float Alone) Pace => paces[(int)rank];
    float Opened => Pace.Charge + Opening;
    float Leaves => Opened + Pace.Alone;

    /// <summary>When the find comes out, in seconds from the start.</summary>
    public float ShownAt => Pace.Charge + Opening / 2;

    /// <summary>Leads to that cell; answers the seconds until it is there.</summary>
    public float Open(Item goal, Rank rank, string name, string grade, bool isFirst)
    {
        (this.goal, this.rank) = (goal, rank);
        (find.Sprite, textName.Text, textGrade.Text) = (goal.imageIcon.Sprite, name, grade);
        textFirst.Text = isFirst ? "처음 발견!".LC() : "";
        textName.Color = rays.Color = halo.Color = Palette.Ranks[(int)rank];
        sparks.Need<Particles>().StartColor = Palette.Ranks[(int)rank];

        SceneObject.Active = true;
        sparks.Active = false;
        hero.Need<HeroFigure>().view.Play("idle", loop: true);
        var room = SceneObject.UiRect!.Size;
        var wide = MathF.Max(room.X / 1280, room.Y / 720);
        var length = Leaves + Landing;
        course?.Kill();
        course = Tween.Run(0, length, length, time => Show(time, wide)).Ease(Ease.Linear).Real().Link(SceneObject, complete: false).OnComplete(Close);
        Show(0, wide);
        return length;
    }

    public void Close()
    {
        course?.Kill();
        SceneObject.Active = false;
        (FrameBoard.AreUnseen, results.Alpha) = (false, 1);
    }

    void Show(float time, float wide)
    {
        var charged = Timeline.Part(time, 0, Pace.Charge);
        var opened = Timeline.Part(time, Pace.Charge, Opening);
        var grown = Timeline.Part(time, ShownAt, Growing);
        var landed = Timeline.Part(time, Leaves, Landing);

        whole.Alpha = Timeline.Part(time, 0, FadeIn) * (1 - landed * landed);
        (FrameBoard.AreUnseen, results.Alpha) = (whole.Alpha >= 1, landed > 0 ? 1 : 0);
        ShowLight(charged, opened, 1 - grown);
        ShowGate(charged, opened, wide);
        ShowFind(time, grown, landed);
        flash.Color = Color.White with { A = opened > 0 ? Flash * (1 - Timeline.Part(time, Pace.Charge, 2 * Opening)) : 0 };
        if (opened <= 0 || sparks.Active)
            return;

        sparks.Active = true;
        if (rank >= Rank.epic)
            hero.Need<HeroFigure>().view.Play("victory", loop: true);
    }

    /// <summary>Each step beats once, so that a player learns to hope for the next.</summary>
    /// <param name="fading">The find brings a light of its own.</param>
    void ShowLight(float charged, float opened, float fading)
    {
        var steps = Math.Max(1, (int)rank);
        var at = MathF.Min(charged * steps, steps - 0.001f);
        var beat = 1 - (at - MathF.Floor(at));
        var color = (int)at + 1 < (int)Rank.rare ? Palette.Psi : Palette.Ranks[(int)at + 1];
        backdrop.Color = Color.Lerp(Color.White, dusk, MathF.Min(1, 2 * charged));
        light.Color = color with { A = (0.5f + 0.25f * charged + 0.25f * beat) * fading };
        beams.Color = color with { A = charged * (0.35f + 0.3f * beat) * fading };
        beams.SceneObject.LocalAngles = new(0, 0, -40 * charged);
        inside.Color = color;
        var size = 0.7f + 0.4f * charged + 0.12f * beat + 0.5f * opened;
        light.SceneObject.LocalScale = new(size, size, 1);
    }

    void ShowGate(float charged, float opened, float wide)
    {
        var closed = (1 - Crack * charged) * (1 - opened * (2 - opened));
        (doorLeft.LocalScale, doorRight.LocalScale) = (new(closed, 1, 1), new(-closed, 1, 1));
        var near = wide * (1 + 0.05f * charged + 0.12f * opened);
        scene.LocalScale = new(near, near, 1);
        var shake = opened > 0 ? 0 : charged * charged * (int)rank;
        gate.UiRect!.AnchoredPosition = new(shake * MathF.Sin(charged * 90), shake * MathF.Cos(charged * 70) * 0.6f);
    }

    void ShowFind(float time, float grown, float landed)
    {
        var isOut = grown > 0;
        shade.Color = Palette.Dark with { A = 0.66f * grown };
        find.SceneObject.Active = isOut;
        rays.Color = rays.Color with { A = 0.8f * grown * (1 - landed) };
        halo.Color = halo.Color with { A = 0.9f * grown * (1 - landed) };
        rays.SceneObject.LocalAngles = new(0, 0, time * 24);
        words.Alpha = Timeline.Part(time, ShownAt + Growing * 0.6f, 0.15f) * (1 - landed);
        if (!isOut)
            return;

        var (size, from) = (MathF.Max(0.05f, Timeline.Beyond(grown)), new Vector2(0, 36));
        find.SceneObject.LocalScale = new(size, size, 1);
        find.SceneObject.UiRect!.AnchoredPosition = from;
        rays.SceneObject.UiRect!.AnchoredPosition = halo.SceneObject.UiRect!.AnchoredPosition = from;
        if (landed > 0)
            Land(from, landed * landed * (3 - 2 * landed));
    }

    void Land(Vector2 from, float way)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        goal.imageIcon.SceneObject.UiRect!.GetCorners(corners);
        var (low, high) = (SceneObject.ToLocal(corners[0]), SceneObject.ToLocal(corners[2]));
        var size = float.Lerp(1, (high.X - low.X) / FindSize, way);
        find.SceneObject.LocalScale = new(size, size, 1);
        find.SceneObject.UiRect!.AnchoredPosition = Vector2.Lerp(from, new((low.X + high.X) / 2, (low.Y + high.Y) / 2), way);
    }
}
