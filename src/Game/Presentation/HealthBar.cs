namespace Orvantis.Game;

/// <summary>A small bar over the head: full ones hide, lost life trails behind for a moment.</summary>
public sealed class HealthBar : Component
{
    const float Trailing = 0.35f, Bump = 0.18f, Half = 0.36f;

    /// <summary>Pictures over the bar of a boss or of another player's hero; a crowd shows none.</summary>
    const int MostIcons = 4;

    public SpriteView frame, lost, fill;

    /// <summary>Pictures of what works on its owner.</summary>
    public SceneObject? buffIcons;

    /// <summary>Bosses show theirs even when whole.</summary>
    public bool isAlwaysShown;

    public float size = 1;

    /// <summary>From the boards of the screen to the bar of a boss, with what works on him.</summary>
    const float BelowBoards = 40;

    Vector3 place;
    float shown = 1, trail = 1, bump, alpha = 1, fadeSpeed;

    public void UpdateBar(double current, double maximum, bool show, bool showBump)
    {
        shown = double.IsInfinity(maximum) ? 1 : maximum > 0 ? (float)Math.Clamp(current / maximum, 0, 1) : 0;
        if (shown >= 1)
            trail = 1;
        if (showBump)
            bump = 1;
        Draw();
    }

    public override void OnCreate() => place = LocalPosition;

    /// <summary>Over the head of a tall boss it would hang behind the boards of the screen.</summary>
    public override void OnLateFrame()
    {
        if (!isAlwaysShown || Camera.Main is not { } camera)
            return;

        LocalPosition = place;
        var (here, above) = (camera.ToScreen(Position).Y, camera.ToScreen(Position + Vector3.UnitY).Y);
        LocalPosition -= new Vector3(0, Math.Clamp((here + BelowBoards - BattleHud.FreeHeight) / (above - here), 0, place.Y), 0);
    }

    public void FadeIn(float seconds) => (alpha, fadeSpeed) = (0, 1 / MathF.Max(0.01f, seconds));

    public override void OnFrame()
    {
        if (trail <= shown && bump <= 0 && alpha >= 1)
            return;

        trail = MathF.Max(shown, trail - Clock.Delta / Trailing * MathF.Max(0.3f, trail - shown));
        bump = MathF.Max(0, bump - Clock.Delta / Bump);
        alpha = MathF.Min(1, alpha + fadeSpeed * Clock.Delta);
        Draw();
    }

    void Draw()
    {
        var isSeen = shown > 0 && (shown < 1 || isAlwaysShown);
        frame.Enabled = lost.Enabled = fill.Enabled = isSeen;
        buffIcons?.Active = isSeen;
        if (!isSeen)
            return;

        Stretch(fill, shown);
        Stretch(lost, trail);
        SceneObject.LocalScale = new(size * (1 + 0.12f * bump), size * (1 + 0.25f * bump), 1);
        frame.Color = lost.Color = fill.Color = Color.White with { A = alpha };
    }

    static void Stretch(SpriteView part, float share) => part.SceneObject.Parent!.LocalScale = new(MathF.Max(share, 0.001f), 1, 1);

    /// <param name="farther">How much farther its owner is drawn than he stands.</param>
    public static SceneObject Build(float height, float farther, bool isOfBoss, bool isOfHero = false)
    {
        var bar = new HealthBar { isAlwaysShown = isOfBoss, size = isOfBoss ? 2 : 1 };
        var whole = new SceneObject("HealthBar")
        {
            LocalPosition = new(0, height - farther, 0),
            Components = [bar],
            Children =
            [
                Part("Frame", "Fx/life-frame", 0, 0, out bar.frame),
                Part("Lost", "Fx/life-lost", -Half, 1, out bar.lost),
                Part("Fill", isOfHero ? "Fx/life-fill:5CCB6A B8FF9A" : "Fx/life-fill", -Half, 2, out bar.fill),
            ],
        };

        if (isOfBoss || isOfHero)
            whole.Children.Add(bar.buffIcons = BuffIcons.Build(MostIcons, -Half, 0.2f, isOfHero));

        // Sorted by the feet of its owner: the bars of a crowd don't cover who stands before it.
        return new("Gauge")
        {
            LocalPosition = new(0, farther - 0.01f, 0),
            Components = [new SortGroup { SortLayer = isOfBoss ? BattleLayers.Labels : BattleLayers.Characters }],
            Children = [whole],
        };
    }

    /// <summary>Stretches from its left end.</summary>
    static SceneObject Part(string name, string sprite, float left, int order, out SpriteView view)
    {
        view = new() { Sprite = Assets.Get<Sprite>(sprite), Order = order };
        return new(name) { LocalPosition = new(left, 0, 0), Children = [new("Picture") { LocalPosition = new(-left, 0, 0), Components = [view] }] };
    }
}
