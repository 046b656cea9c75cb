using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Triangles of its own: derive, build, and call Redraw when they change.</summary>
public abstract class MeshGraphic : Graphic
{
    protected abstract void Build(MeshBuilder mesh);
    public void Redraw() => throw null!;

    /// <summary>Null draws plain colour.</summary>
    public Texture? Texture { get; set; }
}

/// <summary>Collects corners and triangles in the space of the rectangle.</summary>
public sealed class MeshBuilder
{
    /// <summary>Answers the number of the new corner.</summary>
    public int Corner(Vector2 place, Vector2 picture, Color color) => throw null!;
    public void Triangle(int a, int b, int c) => throw null!;
}
