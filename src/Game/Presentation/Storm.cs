namespace Orvantis.Game;

/// <summary>Pieces that come one after another around a place: hail, flames, bolts.</summary>
public sealed class Storm : Component
{
    public enum Courses { Fall, Rise, Strike, Inward }

    /// <summary>How much of a piece's time its fall takes, and the ground's depth against its width.</summary>
    const float Falling = 0.4f, Flatness = 0.6f, Height = 4.5f;

    public Courses Course;

    /// <summary>The time of one piece, and from one to the next.</summary>
    public float Seconds = 0.4f, Every = 0.05f;
    public float Radius, Size = 1;
    public SpriteView[] pieces = [];

    Vector2[] spots = [];
    float passed;

    public override void OnEnable()
    {
        if (spots.Length != pieces.Length)
            spots = new Vector2[pieces.Length];
        passed = 0;
        for (var i = 0; i < spots.Length; i++)
        {
            // Each has its own slice of the circle, so that they never stand in a heap.
            var (angle, distance) = ((i * 0.382f + Chance.Range(0f, 0.15f)) * MathF.Tau, Course == Courses.Inward ? 1 : MathF.Sqrt(Chance.Range(0.08f, 1f)));
            spots[i] = new Vector2(MathF.Cos(angle), MathF.Sin(angle) * Flatness) * distance * Radius;
        }
        Show();
    }

    public override void OnFrame()
    {
        passed += Clock.Delta;
        Show();
    }

    void Show()
    {
        for (var i = 0; i < pieces.Length; i++)
        {
            var part = (passed - i * Every) / Seconds;
            if (part is < 0 or >= 1)
                pieces[i].Color = Color.White with { A = 0 };
            else
                Show(pieces[i], spots[i], part);
        }
    }

    void Show(SpriteView piece, Vector2 spot, float part)
    {
        var (scale, alpha) = (Vector2.One, MathF.Min(1, (1 - part) * 2.5f));
        switch (Course)
        {
            case Courses.Fall when part < Falling:
                (spot.Y, alpha) = (spot.Y + Height * (1 - part / Falling), MathF.Min(1, part * 12));
                break;
            case Courses.Fall:
                (scale, alpha) = (new(1.12f, 0.85f), alpha * alpha);
                break;
            case Courses.Rise:
                scale = new(0.7f + 0.3f * MathF.Min(1, part * 6), MathF.Min(1, part * 6) * (1 + 0.12f * MathF.Sin(part * 40)));
                break;
            case Courses.Strike:
                scale = new(part < 0.35f ? 1 : -(1 - (part - 0.35f)), 1);
                break;
            case Courses.Inward:
                spot = Vector2.Transform(spot, Matrix3x2.CreateRotation(part * 2)) * (1 - part * part);
                scale = new(1 - 0.6f * part);
                break;
        }
        piece.SceneObject.LocalPosition = spot.AtZ(0);
        piece.SceneObject.LocalScale = new(scale * Size, 1);
        piece.Color = Color.White with { A = alpha };
    }
}
