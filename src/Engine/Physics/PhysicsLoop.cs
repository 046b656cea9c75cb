using System.Numerics;
using System.Runtime.InteropServices;

namespace Orvantis.Engine;

/// <summary>Fixed steps: bodies go their way, push each other apart, and then their touches are told.</summary>
static class PhysicsLoop
{
    /// <summary>Nobody goes further than this without a look at what lies there.</summary>
    const float Stride = 0.2f;
    const int MostStrides = 8;
    const int Rounds = 3;

    /// <summary>Bodies that rest against each other stand this far apart at most.</summary>
    const float Skin = 0.005f;

    public static readonly List<Body> Bodies = [];
    static readonly List<Reach> field = [];
    static readonly List<Pair> pairs = [];

    /// <summary>The room that a collider may need in this step.</summary>
    readonly record struct Reach(Collider Collider, Vector2 Min, Vector2 Max);

    /// <summary>Two that may meet in this step.</summary>
    public record struct Pair(Collider A, Collider B, bool IsSolid, bool Touched);

    public static void Clear()
    {
        Bodies.Clear();
        field.Clear();
        pairs.Clear();
        Contacts.Clear();
    }

    /// <summary>Before the steps of a frame, of which there may be none.</summary>
    public static void Begin()
    {
        foreach (var body in Bodies)
            body.Settle();
    }

    /// <summary>After them; part is how much of the next step has passed already.</summary>
    public static void End(float part)
    {
        foreach (var body in Bodies)
            body.Show(part);
    }

    public static void Step()
    {
        var longest = 0f;
        foreach (var body in Bodies)
            longest = MathF.Max(longest, body.PlanStep(Clock.Step));

        LookAround();
        FindPairs();
        var strides = Math.Clamp((int)MathF.Ceiling(longest / Stride), 1, MostStrides);
        for (var i = 0; i < strides; i++)
        {
            foreach (var body in Bodies)
                body.Moved += body.Way / strides;
            PushApart();
        }
        foreach (var body in Bodies)
            body.EndStep();
        Contacts.Tell(pairs);
        foreach (var body in Bodies)
            body.HeedCode();
    }

    static void LookAround()
    {
        field.Clear();
        foreach (var collider in Physics.Colliders)
        {
            collider.Look();
            collider.FindCarrier();
            var way = Vector2.Abs(collider.Carrier?.WholeWay ?? default) + new Vector2(Stride / 2);
            field.Add(new(collider, collider.Min - way, collider.Max + way));
        }
        field.Sort(static (a, b) => a.Min.X.CompareTo(b.Min.X));
    }

    static void FindPairs()
    {
        pairs.Clear();
        for (var i = 0; i < field.Count; i++)
            for (var j = i + 1; j < field.Count && field[j].Min.X <= field[i].Max.X; j++)
                if (field[j].Min.Y <= field[i].Max.Y && field[j].Max.Y >= field[i].Min.Y)
                    Meet(field[i].Collider, field[j].Collider);
        pairs.Sort(static (a, b) => a.A.Serial != b.A.Serial ? a.A.Serial.CompareTo(b.A.Serial) : a.B.Serial.CompareTo(b.B.Serial));
    }

    static void Meet(Collider a, Collider b)
    {
        var canMove = a.Carrier is { Kind: not BodyKind.Fixed } || b.Carrier is { Kind: not BodyKind.Fixed };
        if (!canMove || ReferenceEquals(a.Carrier, b.Carrier) || !Layers.DoTouch(a.SceneObject.Layer, b.SceneObject.Layer))
            return;

        var isSolid = !a.IsTrigger && !b.IsTrigger && !Body.AreOne(a.Carrier, b.Carrier);
        pairs.Add(a.Serial < b.Serial ? new(a, b, isSolid, false) : new(b, a, isSolid, false));
    }

    static void PushApart()
    {
        var all = CollectionsMarshal.AsSpan(pairs);
        for (var round = 0; round < Rounds; round++)
            foreach (ref var pair in all)
                if (pair.IsSolid || round == Rounds - 1 && !pair.Touched)
                {
                    var depth = pair.A.DepthIn(pair.B, pair.A.Moved - pair.B.Moved, out var way);
                    pair.Touched |= depth >= (pair.IsSolid ? -Skin : 0);
                    if (pair.IsSolid && depth > 0)
                        Part(pair.A.Carrier, pair.B.Carrier, way, depth);
                }
    }

    /// <summary>The lighter one gives way; nobody keeps running into the other.</summary>
    static void Part(Body? a, Body? b, Vector2 way, float depth)
    {
        var (lightA, lightB) = (a?.Lightness ?? 0, b?.Lightness ?? 0);
        var light = lightA + lightB;
        if (light <= 0)
            return;

        var closing = Vector2.Dot((b?.Velocity ?? default) - (a?.Velocity ?? default), way);
        a?.GiveWay(way * (lightA / light), depth, closing);
        b?.GiveWay(-way * (lightB / light), depth, closing);
    }
}
