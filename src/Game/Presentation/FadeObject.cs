namespace Orvantis.Game;

/// <summary>Fades an object with all its pictures.</summary>
public sealed partial class FadeObject : Component
{
    public static FadeObject Of(SceneObject whole) => whole.GetOrAdd<FadeObject>();

    public Tween DOFadeIn(float seconds) => throw null!;
    public Tween DOFadeOut(float seconds) => throw null!;
}
