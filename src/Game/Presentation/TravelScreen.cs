/*
 * Covers a journey with a dark iris, a lens effect and a title. Darken closes the iris and fades a
 * visible title, Clear opens it again, and ShowTitle or ShowWait name the place. Each tween is
 * tagged with the object it changes, and earlier ones on that object are killed before a new
 * movement starts, so that two never pull at one value. IrisGraphic draws the darkness and
 * rebuilds its mesh whenever its centre or openness is set.
 */
namespace Orvantis.Game;

/// <summary>Closes on the hero when he leaves, opens where he arrives, and names the place.</summary>
public sealed class TravelScreen : Component
{
    internal const float TitlePlace = 72;
    const float Fringe = 1.6f, BelowBanner = -4, BelowHero = -200;

    /// <summary>From the feet to the middle of the hero.</summary>
    static readonly Vector3 middle = new(0, 0.8f, 0);

    public IrisGraphic iris;
    public Image flash;
    public Label title;
    public CanvasGroup titleGroup;
    public SceneObject loading;
    public ScreenEffect lens;

    public override void OnCreate()
    {
        if (LevelManager.Instance is { } level)
            (level.travelScreen, level.mapTitleForUI, level.objectMapLoading) = (this, title, loading);
    }

    /// <summary>
    /// A title that is still showing fades from its present alpha; its old tweens go first, or a
    /// waiting fade would compete with this one.
    /// </summary>
    public void Darken(float seconds, Vector3 center)
    {
        MoveIris(IrisGraphic.Closed, seconds, center, Ease.OutQuad);
        MoveLens(Fringe, seconds);
        if (!titleGroup.SceneObject.Active)
            return;
        Tween.KillOf(titleGroup);
        Fade(0, seconds, 0).OnComplete(HideTitle);
    }

    public void Clear(float seconds, Vector3 center)
    {
        MoveIris(IrisGraphic.Open, seconds, center, Ease.InQuad);
        MoveLens(0, seconds);
    }

    void MoveIris(float openness, float seconds, Vector3 center, Ease ease)
    {
        iris.SceneObject.Active = true;
        // Taken once, so the hole does not follow a hero who walks on; without a camera it sits in
        // the middle of the screen.
        iris.Center = Camera.Main?.ToScreen(center + middle).XY() ?? new Vector2(Screen.Width, Screen.Height) / 2;
        Tween.KillOf(iris);
        // Starts from the present openness, so a turn halfway does not jump. At the end a closed
        // iris stays active to keep the screen dark, while an open one is switched off.
        Tween.To(() => iris.Openness, value => iris.Openness = value, openness, seconds).Ease(ease).Real().Target(iris)
            .OnComplete(() => iris.SceneObject.Active = openness < IrisGraphic.Open);
    }

    void MoveLens(float fringe, float seconds)
    {
        Tween.KillOf(lens);
        Tween.To(() => lens.Fringe, value => lens.Fringe = value, fringe, seconds).Real().Target(lens);
    }

    /// <summary>A white blink over everything.</summary>
    public void Flash(float seconds)
    {
        // The old blink is finished before the image is switched on, so that its last step cannot
        // hide the new one.
        Tween.KillOf(flash, complete: true);
        flash.SceneObject.Active = true;
        flash.Color = Color.White with { A = 0.35f };
        Tween.To(() => flash.Color, color => flash.Color = color, Color.White with { A = 0 }, seconds)
            .Real().Target(flash).OnComplete(() => flash.SceneObject.Active = false);
        MoveLens(Fringe * 0.6f, 0);
        MoveLens(0, seconds * 2);
    }

    /// <summary>
    /// The stay includes the fade in: with 0.5, 2 and 1 the title starts to fade at 2 seconds and
    /// is gone at 3. A stay shorter than the fade in adds no pause.
    /// </summary>
    public void ShowTitle(string text, float fadeIn, float stays, float fadeOut)
    {
        Begin(text);
        loading.Active = false;
        Fade(1, fadeIn, 0).OnComplete(() => Fade(0, fadeOut, MathF.Max(0, stays - fadeIn)).OnComplete(HideTitle));
    }

    /// <summary>Until the room is found.</summary>
    public void ShowWait(string text)
    {
        Begin(text);
        loading.Active = true;
        Fade(1, 0.5f, 0);
    }

    /// <summary>
    /// Leaves the title standing; a later ShowTitle or Darken takes it away.
    /// </summary>
    public void HideWait() => loading.Active = false;

    void Begin(string text)
    {
        Tween.KillOf(titleGroup);
        titleGroup.SceneObject.Active = true;
        titleGroup.SceneObject.UiRect!.AnchoredPosition = new(0, AlertReward.instance is { imageAlert.InPlay: true } ? BelowBanner : TitlePlace);
        (title.Text, titleGroup.Alpha) = (text, 0);
    }

    /// <summary>What the hero advises is told once, the name also stands on the plate above.</summary>
    public override void OnLateFrame()
    {
        // Nothing moves it back while it shows; the next Begin chooses its place anew.
        if (titleGroup.SceneObject is { Active: true, UiRect: { } place } && VfxUtil.Instance?.Advice is { } advice && advice.Area.Overlaps(Letters))
            place.AnchoredPosition = new(0, BelowHero);
    }

    Rect Letters
    {
        get
        {
            var (middle, size) = (title.SceneObject.Position, title.PreferredSize);
            // Measures the text, not its box, and hangs it from the box's top edge: middle 300,
            // box 60 high and text 40 high give 290 to 330.
            return new(middle.X - size.X / 2, middle.Y + title.SceneObject.UiRect!.Size.Y / 2 - size.Y, size.X, size.Y);
        }
    }

    void HideTitle() => titleGroup.SceneObject.Active = loading.Active = false;

    /// <summary>
    /// Kills nothing itself: callers clear older fades first, or chain on completion as ShowTitle
    /// does.
    /// </summary>
    Tween Fade(float alpha, float seconds, float delay) =>
        Tween.To(() => titleGroup.Alpha, value => titleGroup.Alpha = value, alpha, seconds).After(delay).Real().Target(titleGroup);
}

/// <summary>Darkness with a round hole.</summary>
public sealed class IrisGraphic : MeshGraphic
{
    public const float Closed = 0, Open = 1;
    const int Corners = 48;
    const float Widest = 1500, Rim = 90, Beyond = 3000;

    static readonly Color dark = Color.Hex("12142E");

    Vector2 center;
    float openness = Closed;

    public Vector2 Center
    {
        get => center;
        set
        {
            center = value;
            Redraw();
        }
    }

    /// <summary>0 is all dark.</summary>
    public float Openness
    {
        get => openness;
        set
        {
            openness = value;
            Redraw();
        }
    }

    /// <summary>
    /// Each spoke has three corners: the clear edge of the hole, the dark end of the rim and a
    /// point far outside. Neighbouring spokes are joined by two bands of two triangles. The loop
    /// runs to Corners inclusive, so the last spoke repeats the first and closes the ring.
    /// </summary>
    protected override void Build(MeshBuilder mesh)
    {
        var radius = openness * Widest;
        Span<int> last = stackalloc int[3];
        for (var i = 0; i <= Corners; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2 * MathF.PI / Corners);
            var way = new Vector2(cos, sin);
            // The rim reaches its full 90 at an openness of 0.125 and shrinks to nothing at 0, or
            // a soft light spot would remain when closed. At 0.5 the hole ends at 750 and full
            // darkness begins at 840.
            Span<int> next = [Corner(radius, dark with { A = 0 }), Corner(radius + Rim * MathF.Min(1, openness * 8), dark), Corner(Beyond, dark)];
            if (i > 0)
                for (var ring = 0; ring < 2; ring++)
                {
                    mesh.Triangle(last[ring], last[ring + 1], next[ring]);
                    mesh.Triangle(next[ring], last[ring + 1], next[ring + 1]);
                }
            next.CopyTo(last);

            int Corner(float away, Color color) => mesh.Corner(center + way * away, default, color);
        }
    }
}
