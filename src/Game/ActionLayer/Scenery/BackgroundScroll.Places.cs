namespace Orvantis.Game;

public sealed partial class BackgroundScroll
{
    const float LineHeight = 40, Beyond = 100;

    /// <summary>Points on the ground under a line of the screen.</summary>
    public record struct WorldBoundary(
        Vector3 center, Vector3 left, Vector3 right, Vector3 leftFar, Vector3 rightFar,
        Vector3 oneThird, Vector3 twoThird, Vector3 oneFourth, Vector3 threeFourth);

    internal static Camera? ViewCamera => zv.mainCamera.Alive() ?? Camera.Main;

    /// <summary>Line 0 runs a step behind the middle of the ground, higher ones lie further up.</summary>
    public static WorldBoundary GetWorldBoundary(int line)
    {
        var y = (ViewCamera?.ToScreen(Vector3.UnitZ).Y ?? 0) + line * LineHeight;
        var width = Screen.Width;
        return new(
            At(width / 2), At(0), At(width), At(-Beyond), At(width + Beyond),
            At(width / 3), At(2 * width / 3), At(width / 4), At(3 * width / 4));

        Vector3 At(float x) => ScreenToPlanePos(new(x, y, 0));
    }

    /// <summary>The point of the ground that is seen there, within the stage.</summary>
    public static Vector3 ScreenToPlanePos(Vector3 screenPosition)
    {
        if (ViewCamera is not { } camera)
            return Mover.ClampWorldPos(default);

        var (origin, direction) = camera.RayAt(screenPosition.XY());

        // A camera that does not look down never meets the ground.
        var way = MathF.Abs(direction.Y) < 0.0001f ? 0 : -origin.Y / direction.Y;
        return Mover.ClampWorldPos((origin + direction * way) with { Y = 0 });
    }
}
