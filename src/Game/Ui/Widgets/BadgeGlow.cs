namespace Orvantis.Game;

/// <summary>A light that spreads from a badge, so that the eye finds it; all badges beat together.</summary>
public sealed class BadgeGlow : Component
{
    const float Period = 1.6f, Beat = 0.7f, Narrow = 1.1f, Wide = 2.4f;

    Image light = null!;

    internal static SceneObject Build() => new("Glow")
    {
        UiRect = UiRect.Fill(),
        Components = [new Image { Sprite = Assets.Get<Sprite>("UI/badge-glow"), TakesPointer = false }, new BadgeGlow()],
    };

    public override void OnCreate() => light = Need<Image>();
    public override void OnEnable() => Show();
    public override void OnFrame() => Show();

    void Show()
    {
        var done = MathF.Min(1, (float)(Clock.RealNow % Period) / (Period * Beat));
        var size = float.Lerp(Narrow, Wide, done);
        SceneObject.LocalScale = new(size, size, 1);
        light.Color = Color.White with { A = 1 - done };
    }
}
