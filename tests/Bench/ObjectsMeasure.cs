/*
 * Measures three costs of scene objects: a frame in which many of them move, a copy of a small
 * template, and switching an object off and on. Run does them in this order in one host, and
 * Moving destroys its crowd so that it doesn't weigh on what follows. Mover is the component that
 * the crowd and the template carry.
 */
using System.Numerics;
using Orvantis.Engine;

namespace Orvantis.Bench;

/// <summary>What objects cost: a frame in which thousands move, copies of a template, and taking turns in a pool.</summary>
public sealed class ObjectsMeasure : Measure
{
    const int Many = 10_000;

    sealed class Mover : Component
    {
        public float speed = 1;
        public List<SceneObject> friends = [];
        public override void OnFrame() => LocalPosition += new Vector3(speed * Clock.Delta, 0, 0);
    }

    public override string Name => "objects";

    public override void Run()
    {
        using var host = new Host();
        // It stays out of the scene and only serves as the source of copies: three objects, with
        // three components on the root and one on the body.
        var model = new SceneObject("monster")
        {
            Components = [new Mover(), new Mover(), new Mover()],
            Children = [new("body") { Components = [new Mover()] }, new("shadow")],
        };

        var frame = Moving(host);
        Row($"a frame in which {Many:N0} objects move", $"{frame:0.00} ms", "under 2 ms", frame < 2);

        var copies = Milliseconds(() =>
        {
            for (var i = 0; i < 1000; i++)
                model.Copy();
        });
        // Milliseconds for 1000 copies are microseconds for one, so the figure needs no
        // conversion; the same holds for the turns below.
        Row("a copy of 3 objects with 4 components", $"{copies:0.0} us", "under 20 us", copies < 20);

        var pooled = Scene.Current.Add(model.Copy());
        var turns = Milliseconds(() =>
        {
            // A tuple assigns from left to right, so each turn hides the object first and then
            // shows it.
            for (var i = 0; i < 1000; i++)
                (pooled.Active, pooled.Active) = (false, true);
        });
        Row("the same hidden and shown again", $"{turns:0.00} us", "under 2 us", turns < 2);
    }

    static double Moving(Host host)
    {
        var crowd = Scene.Current.Add(new("crowd"));
        for (var i = 0; i < Many; i++)
            crowd.Children.Add(new() { Components = [new Mover()] });
        var frame = Milliseconds(() => host.Run(1 / 60f), runs: 120);
        crowd.Destroy();
        return frame;
    }
}
