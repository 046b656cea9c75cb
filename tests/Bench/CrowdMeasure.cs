/*
 * Measures the time and the memory that a frame takes for a crowd of animated, colliding monsters
 * in a host opened without asking for a window. Run places the monsters with Monster, lets the
 * scene settle, then counts allocated bytes over one stretch of frames and times further stretches
 * of the same length.
 */
using System.Numerics;
using Orvantis.Engine;

namespace Orvantis.Bench;

/// <summary>A crowd that walks, pushes and breathes, without drawing it.</summary>
public sealed class CrowdMeasure : Measure
{
    const int Monsters = 60, Frames = 120;

    static readonly AnimatorState[] Moves =
    [
        new("Walk") { When = a => a.Is("Walking"), Animation = "walk", Loop = true },
        new("Idle") { Animation = "idle", Loop = true },
    ];

    public override string Name => "crowd";

    public override void Run()
    {
        using var host = new Host(new() { Seed = 1 });
        string[] figures = ["slime", "cube", "dragon", "mimic", "poltergeist", "outlaw"];
        // They stand in rows of ten, 0.7 apart: monster 59 gets x 6.3 and y 3.5.
        for (var i = 0; i < Monsters; i++)
            Scene.Current.Add(Monster(figures[i % figures.Length], new(i % 10 * 0.7f, i / 10 * 0.7f, 0)));

        host.Run(seconds: 5);
        // The counter covers this thread only, and is read after five seconds so that first-time
        // allocations stay out.
        var before = GC.GetAllocatedBytesForCurrentThread();
        host.Run(Frames / 60f);
        // Whole-number division: fewer than 120 bytes over the 120 frames show as 0.
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / Frames;
        var time = Milliseconds(() => host.Run(Frames / 60f)) / Frames;
        Row($"{Monsters} animated monsters that push each other, a frame", $"{time:0.000} ms", "under 2 ms", time < 2);
        Row("what such a frame allocates", $"{bytes} bytes", "nothing", bytes == 0);
    }

    static SceneObject Monster(string figure, Vector3 place)
    {
        var animator = new Animator { States = Moves };
        var monster = new SceneObject(figure)
        {
            LocalPosition = place,
            Components = [new Body { Velocity = new(0.1f, 0) }, new Collider { Shape = Shape.Capsule(0.7f, 1) }, animator],
            Children = [new("Model") { Components = [new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/" + figure) }] }],
        };
        return monster;
    }
}
