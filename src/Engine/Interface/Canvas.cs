using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Draws the graphics below it over the world, parents before children.</summary>
public sealed partial class Canvas : Component
{
    int order;

    /// <summary>No canvas above it.</summary>
    public bool IsRoot => SceneObject.Parent?.GetAbove<Canvas>() is null;

    /// <summary>Higher ones are nearer. One below another canvas stays in its place among the graphics there while this is 0.</summary>
    public int Order
    {
        get => order;
        set
        {
            order = value;
            isSorted = false;
            foreach (var canvas in all)
                canvas.isStale = true;
        }
    }

    /// <summary>Null lies over the screen: there a world unit is a screen unit, from the lower left.</summary>
    public Camera? Camera { get; set; }
    public CanvasScale Scale { get; set; } = new();

    /// <summary>The screen in its own units.</summary>
    public Vector2 Size => new Vector2(Screen.Width, Screen.Height) / Factor;

    /// <summary>Screen units in one of its units.</summary>
    float Factor => Scale.FactorFor(new(Screen.Width, Screen.Height), Screen.Dpi / Screen.PixelScale);

    /// <summary>From the world to pixels of the window.</summary>
    internal Matrix4x4 ViewToPixels()
    {
        var scale = Screen.PixelScale;
        if (Camera.Alive() is not { } camera)
            return Matrix4x4.CreateScale(scale, scale, 1);

        var (area, unit) = camera.View;
        return Matrix4x4.CreateTranslation(-camera.SceneObject.Position)
            * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(camera.SceneObject.Rotation))
            * Matrix4x4.CreateScale(unit * scale, unit * scale, 1)
            * Matrix4x4.CreateTranslation(new(area.Center * scale, 0));
    }

    /// <summary>Covers the screen exactly, in its own units.</summary>
    void CoverScreen()
    {
        var factor = Factor;
        var screen = new Vector2(Screen.Width, Screen.Height);
        var rect = SceneObject.UiRect ??= new();
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(0.5f);
        rect.SizeDelta = screen / factor;
        if (Camera is { } camera)
        {
            Put(camera.Position + camera.SceneObject.Forward, 2 * camera.HalfHeight / screen.Y * factor);
            if (SceneObject.Rotation != camera.SceneObject.Rotation)
                SceneObject.Rotation = camera.SceneObject.Rotation;
        }
        else
            Put(new(screen / 2, 0), factor);
    }

    void Put(Vector3 place, float scale)
    {
        if (SceneObject.Position != place)
            SceneObject.Position = place;
        if (SceneObject.LocalScale.X != scale)
            SceneObject.LocalScale = new(scale);
    }
}
