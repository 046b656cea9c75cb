using System.Numerics;

namespace Orvantis.Engine;

public abstract partial class Tween
{
    public static Tween To(Func<float> get, Action<float> set, float end, float seconds) =>
        new ValueTween<float>(get, set, end, seconds, Between.Floats);

    public static Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float seconds) =>
        new ValueTween<Vector2>(get, set, end, seconds, Between.Vectors2);

    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float seconds) =>
        new ValueTween<Vector3>(get, set, end, seconds, Between.Vectors3);

    public static Tween To(Func<Color> get, Action<Color> set, Color end, float seconds) =>
        new ValueTween<Color>(get, set, end, seconds, Between.Colors);

    /// <summary>From one number to another, without anything to read.</summary>
    public static Tween Run(float from, float to, float seconds, Action<float> each) =>
        new ValueTween<float>(() => from, each, to, seconds, Between.Floats);

    /// <summary>Types from the present text to another; tags are never half written. Letters to come may be disguised as random ones of a text.</summary>
    public static Tween Type(Label label, string text, float seconds, string? disguise = null)
    {
        var typing = new Typing(label, text, disguise);
        return new PlaceTween(typing.Begin, typing.Show, seconds).Target(label);
    }

    /// <summary>Local angles, each the shorter way round.</summary>
    public static Tween Turn(SceneObject target, Vector3 angles, float seconds) =>
        new ValueTween<Vector3>(() => target.LocalAngles, turned => target.LocalAngles = turned, angles, seconds, Between.Angles)
            .Target(target);

    /// <summary>A smooth path through all points, from where it stands.</summary>
    public static Tween Path(SceneObject target, Vector3[] points, float seconds, int stepsBetween = 10)
    {
        var path = new SmoothPath(points, stepsBetween);
        return new PlaceTween(() => path.Begin(target.Position), place => target.Position = path.At(place), seconds).Target(target);
    }

    /// <summary>Leaps by that much and swings back, that often in a second; elasticity 0 never swings past the start.</summary>
    public static Tween Punch(Func<Vector3> get, Action<Vector3> set, Vector3 by, float seconds, int swings = 10, float elasticity = 1)
    {
        var jolts = new Jolts(Jolts.Count(swings, seconds), (i, fade) => by * (i % 2 == 0 ? fade : -fade * elasticity));
        return new PlaceTween(() => jolts.Begin(get()), place => set(jolts.At(place)), seconds, Engine.Ease.Linear);
    }

    /// <summary>Random jolts, that many in a second, fading out; randomness is degrees, 0 keeps one line.</summary>
    public static Tween Shake(Func<Vector3> get, Action<Vector3> set, Vector3 strength, float seconds, int swings = 10, float randomness = 90)
    {
        var angle = 0f;
        var jolts = new Jolts(Jolts.Count(swings, seconds), (i, fade) =>
        {
            angle = i == 0 ? Chance.Range(0f, 360) * MathF.Min(1, randomness) : angle + 180 + Chance.Range(-randomness, randomness);
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            return strength * new Vector3(cos, sin, cos) * fade;
        });
        return new PlaceTween(() => jolts.Begin(get()), place => set(jolts.At(place)), seconds, Engine.Ease.Linear);
    }
}
