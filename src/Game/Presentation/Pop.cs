namespace Orvantis.Game;

/// <summary>A picture that jumps out, turns a little and fades: the short life of a spark.</summary>
public sealed class Pop : Component
{
    const float LongestGrowth = 0.26f;

    /// <summary>Turn is in radians a second.</summary>
    public float Seconds = 0.2f, From = 0.5f, To = 1.15f, Turn;

    /// <summary>Where it glides meanwhile.</summary>
    public Vector3 Drift;

    /// <summary>Each one stands differently.</summary>
    public bool IsTurnedByLuck;
    public SpriteView picture;

    float passed;
    Vector3 home;

    public override void OnCreate() => home = LocalPosition;

    public override void OnEnable()
    {
        passed = 0;
        if (IsTurnedByLuck)
            SceneObject.LocalAngles = new(0, 0, Chance.Range(0f, 360f));
        Show();
    }

    public override void OnFrame()
    {
        passed += Clock.Delta;
        Show();
    }

    void Show()
    {
        var done = Math.Clamp(passed / Seconds, 0, 1);
        var growth = 1 - Math.Clamp(passed / MathF.Min(Seconds, LongestGrowth), 0, 1);
        SceneObject.LocalScale = new(From + (To - From) * (1 - growth * growth));
        if (Drift != default)
            LocalPosition = home + Drift * (1 - growth * growth * growth);
        if (Turn != 0)
            SceneObject.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Turn * Clock.Delta);
        picture.Color = picture.Color with { A = Math.Clamp((1 - done) * 2, 0, 1) };
    }
}
