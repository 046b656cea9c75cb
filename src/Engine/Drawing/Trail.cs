/*
 * Remembers where its scene object has been and paints that as a strip. Join and Leave keep the
 * shared list that AdvanceAll walks, ageing and extending each trail. Paint only reads the points,
 * turning them local anew because the object moves on.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Orvantis.Engine;

/// <summary>What a moving object leaves behind it.</summary>
public sealed class Trail : Drawable
{
    static readonly List<Trail> all = [];

    readonly List<(Vector3 Place, double Born)> left = [];
    readonly List<Vector2> flat = [];

    public float Width { get; set; } = 0.1f;

    /// <summary>Scaled seconds until a point has faded.</summary>
    public float Length { get; set; } = 0.5f;
    public void Clear() => left.Clear();

    internal static void Reset() => all.Clear();

    internal static void AdvanceAll()
    {
        foreach (var trail in all)
            trail.Advance();
    }

    internal override void Join()
    {
        base.Join();
        all.Add(this);
        Clear();
    }

    internal override void Leave()
    {
        base.Leave();
        all.Remove(this);
    }

    internal override void Paint(in Painter painter)
    {
        flat.Clear();
        foreach (var (place, _) in left)
            flat.Add(SceneObject.ToLocal(place) is var local ? new(local.X, local.Y) : default);
        Strip.Paint(painter, CollectionsMarshal.AsSpan(flat), Width, fades: true);
    }

    void Advance()
    {
        var gone = 0;
        // Oldest come first, so the first young one ends the search: at 10 with Length 0.5, 9.4
        // goes and 9.5 stays.
        while (gone < left.Count && Clock.Now - left[gone].Born > Length)
            gone++;
        left.RemoveRange(0, gone);
        // At width 0.1 a step must exceed 0.02; a resting object gets a new point only once all
        // have faded.
        if (left.Count == 0 || Vector3.Distance(left[^1].Place, SceneObject.Position) > Width * 0.2f)
            left.Add((SceneObject.Position, Clock.Now));
    }
}
