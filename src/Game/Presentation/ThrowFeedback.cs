namespace Orvantis.Game;

/// <summary>Throws something at the target of the owner's mind; it arrives when the blow lands.</summary>
public sealed class ThrowFeedback : Feedback
{
    public Effect Thrown;

    /// <summary>In the air.</summary>
    public float Seconds = 0.3f;
    public Vector3 Offset = new(0, 0.5f, 0);

    public override void CustomPlayFeedback(Vector3 position, float feedbacksIntensity = 1)
    {
        if (Owner?.GetAbove<Brain>()?.Target.Alive() is { } target)
            Effect.Spawn(Thrown, position + Offset, Quaternion.Identity, null).Need<Flight>().Begin(target, Offset, Seconds);
    }
}

/// <summary>Flies in a low arc to one who may walk on meanwhile.</summary>
public sealed class Flight : Component
{
    const float Arc = 0.7f;

    SceneObject? target;
    Vector3 from, offset;
    float seconds, passed;

    public void Begin(SceneObject target, Vector3 offset, float seconds) =>
        (this.target, this.offset, this.seconds, from, passed) = (target, offset, MathF.Max(0.01f, seconds), Position, 0);

    public override void OnFrame()
    {
        if (target.Alive() is not { } goal)
            return;

        passed += Clock.Delta;
        var part = MathF.Min(1, passed / seconds);
        Position = Vector3.Lerp(from, goal.Position + offset, part) + new Vector3(0, Arc * MathF.Sin(part * MathF.PI), 0);
        if (part >= 1)
            Get<Effect>()?.End();
    }
}
