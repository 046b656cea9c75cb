namespace Orvantis.Game;

/// <summary>Follows the hero softly and shows no more than the map and its rim.</summary>
public sealed class FieldCamera : Component
{
    /// <summary>How fast it catches up, and how far the hero may stray before it moves at all.</summary>
    const float Eagerness = 3.2f, Calm = 0.35f;

    /// <summary>Beyond the walkable ground stand trees and air.</summary>
    const float RimX = 6.2f, RimTop = 4.6f, RimBottom = 3.4f;

    /// <summary>The hero stands below the middle: the plates at the head of the screen are higher than the buttons at its foot.</summary>
    const float Lift = 1;

    /// <summary>Whoever needs a wider view is taller, too.</summary>
    const float LiftOfWide = 4;

    [Manager]
    public static FieldCamera? Instance;

    public Camera camera;
    public SceneObject? Target;
    public bool IsFollowing;

    /// <summary>How much more than usual is seen of a map on which something large happens.</summary>
    public float Width { get; private set; } = 1;

    Vector2 half;

    internal void SetBounds(MapEdges? edges)
    {
        (half, Width) = ((edges?.Size ?? default) / 2, edges?.Width ?? 1);
        VfxUtil.FitCamera(camera);
    }

    /// <summary>At once, as after a journey.</summary>
    public void RefreshPosition()
    {
        if (Target.Alive() is { } target)
            Stand(Hold(target.Position.XY() + new Vector2(0, Lift + LiftOfWide * (Width - 1))));
    }

    public override void OnLateFrame()
    {
        if (!IsFollowing || Target.Alive() is not { } target)
            return;

        var place = Position.XY();
        var way = Hold(target.Position.XY() + new Vector2(0, Lift + LiftOfWide * (Width - 1))) - place;
        var distance = way.Length();
        if (distance > Calm)
            Stand(place + way / distance * (distance - Calm) * (1 - MathF.Exp(-Eagerness * Clock.Delta)));
    }

    void Stand(Vector2 place) => Position = place.AtZ(Position.Z);

    Vector2 Hold(Vector2 place)
    {
        if (half == default)
            return place;

        var (width, height) = (camera.HalfHeight * Screen.Width / Screen.Height, camera.HalfHeight);
        return new(Between(place.X, -half.X - RimX + width, half.X + RimX - width), Between(place.Y, -half.Y - RimBottom + height, half.Y + RimTop - height));
    }

    static float Between(float value, float least, float most) => least > most ? (least + most) / 2 : Math.Clamp(value, least, most);
}
