namespace Orvantis.Game;

/// <summary>Turns faint while it stands before the hero's face: he must always be found at once.</summary>
public sealed class SeeThrough : Component
{
    const float Faint = 0.4f, Seconds = 0.15f, Face = 1.05f, Reach = 0.35f;

    /// <summary>How wide and how high it is drawn, from its foot.</summary>
    public float width, height;

    /// <summary>How far behind it he must stand to be drawn behind it.</summary>
    public float depth;

    readonly List<Drawable> pictures = [];
    float alpha = 1;

    public override void OnStart() => pictures.AddRange(SceneObject.GetAllBelow<Drawable>());

    public override void OnFrame()
    {
        var target = Hides(LevelManager.Instance?.curPlayer) ? Faint : 1;
        if (alpha == target)
            return;

        var step = Clock.Delta / Seconds;
        alpha = target < alpha ? MathF.Max(target, alpha - step) : MathF.Min(target, alpha + step);
        foreach (var picture in pictures)
            picture.Color = picture.Color with { A = alpha };
    }

    bool Hides(Character? hero)
    {
        if (hero is null || SceneObject.GetAbove<Health>()?.IsDead() == true)
            return false;

        var away = hero.SceneObject.Position - SceneObject.Position;
        return away.Y > depth && away.Y + Face < height && MathF.Abs(away.X) < width / 2 + Reach;
    }
}
