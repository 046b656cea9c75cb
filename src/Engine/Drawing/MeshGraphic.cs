/*
 * Lets a subclass describe its triangles once and repeats them at each paint. Paint compares the
 * rectangle's size with the one last built for, and on a difference empties the builder and calls
 * Build again; Redraw forces that by spoiling the remembered size. Texture is read at each paint,
 * so a new one needs no rebuild.
 */
using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Triangles of its own: derive, build, and call Redraw when they change.</summary>
public abstract class MeshGraphic : Graphic
{
    readonly MeshBuilder mesh = new();
    Vector2 builtFor = new(-1);

    protected abstract void Build(MeshBuilder mesh);
    public void Redraw() => builtFor = new(-1);

    /// <summary>Null draws plain colour.</summary>
    public Texture? Texture { get; set; }

    internal override void Paint(in Painter painter)
    {
        var size = SceneObject.UiRect?.Size ?? default;
        if (builtFor != size)
        {
            // Set before Build, so a Redraw called from inside Build still brings another build at
            // the next paint.
            builtFor = size;
            mesh.Clear();
            Build(mesh);
        }
        mesh.Paint(painter, Texture);
    }
}

/// <summary>Collects corners and triangles in the space of the rectangle.</summary>
public sealed class MeshBuilder
{
    readonly List<(Vector2 Place, Vector2 Picture, uint Color)> corners = [];
    readonly List<(int A, int B, int C)> triangles = [];

    /// <summary>Answers the number of the new corner.</summary>
    public int Corner(Vector2 place, Vector2 picture, Color color)
    {
        corners.Add((place, picture, Look.Pack(color)));
        return corners.Count - 1;
    }

    public void Triangle(int a, int b, int c) => triangles.Add((a, b, c));

    internal void Clear()
    {
        corners.Clear();
        triangles.Clear();
    }

    internal void Paint(in Painter painter, Texture? texture)
    {
        // The turned region undoes the flip that Painter makes: v 0.25 becomes 1 - 0.75 = 0.25.
        var region = texture is null ? Blank.Region : new Region(texture, new(0, 1, 1, -1));
        Span<uint> colors = stackalloc uint[4];
        foreach (var (first, second, third) in triangles)
        {
            // Painter draws a triangle as a quad with its last corner doubled, so the third colour
            // goes in twice.
            var (a, b, c) = (corners[first], corners[second], corners[third]);
            (colors[0], colors[1], colors[2], colors[3]) = (a.Color, b.Color, c.Color, c.Color);
            painter.Triangle(region, a.Place, b.Place, c.Place, a.Picture, b.Picture, c.Picture, colors);
        }
    }
}
