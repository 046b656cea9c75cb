using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Draws the world, flat, along its z axis.</summary>
public sealed class Camera : Component
{
    static readonly List<Camera> all = [];

    /// <summary>The first main camera in play, or null.</summary>
    public static Camera? Main => all.Find(camera => camera.IsMain);
    public static event Action<Camera>? Drawing;
    public static event Action<Camera>? Drawn;

    /// <summary>Those in play, in the order in which they came.</summary>
    internal static List<Camera> All => all;

    public bool IsMain { get; set; }

    /// <summary>Half the height of its view in world units.</summary>
    public float HalfHeight { get; set; } = 5.4f;

    /// <summary>Lower ones draw first.</summary>
    public float Order { get; set; }

    /// <summary>The layers that it draws.</summary>
    public int Mask { get; set; } = -1;

    /// <summary>Part of the screen, 0 to 1.</summary>
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>Null draws over what is there.</summary>
    public Color? Background { get; set; }

    /// <summary>Null is the screen.</summary>
    public Texture? Target { get; set; }

    /// <summary>Draws nothing while something covers its whole view, but can still be asked where things are.</summary>
    public bool IsResting { get; set; }

    /// <summary>Draws once now, also when switched off.</summary>
    public void Draw() => World.Draw(this);

    /// <summary>Screen x and y, and z as the distance in front of the camera.</summary>
    public Vector3 ToScreen(Vector3 worldPoint)
    {
        var seen = Vector3.Transform(worldPoint - SceneObject.Position, Quaternion.Inverse(SceneObject.Rotation));
        var (area, scale) = View;
        return new(area.Center + seen.XY() * scale, seen.Z);
    }

    public Vector3 ToWorld(Vector3 screenPoint)
    {
        var (area, scale) = View;
        var seen = ((screenPoint.XY() - area.Center) / scale).AtZ(screenPoint.Z);
        return SceneObject.Position + Vector3.Transform(seen, SceneObject.Rotation);
    }

    /// <summary>The world line under a screen point.</summary>
    public (Vector3 Origin, Vector3 Direction) RayAt(Vector2 screenPoint) => (ToWorld(screenPoint.AtZ()), SceneObject.Forward);

    /// <summary>Where it draws, and how large a world unit is there.</summary>
    internal (Rect Area, float Scale) View
    {
        get
        {
            var full = Target is { } target ? new Vector2(target.Width, target.Height) : new Vector2(Screen.Width, Screen.Height);
            var area = new Rect(Viewport.X * full.X, Viewport.Y * full.Y, Viewport.Width * full.X, Viewport.Height * full.Y);
            return (area, area.Height / (2 * HalfHeight));
        }
    }

    internal static void Clear()
    {
        all.Clear();
        (Drawing, Drawn) = (null, null);
    }

    internal void TellDrawing() => Drawing?.Invoke(this);
    internal void TellDrawn() => Drawn?.Invoke(this);
    internal override void Join() => all.Add(this);
    internal override void Leave() => all.Remove(this);
}
