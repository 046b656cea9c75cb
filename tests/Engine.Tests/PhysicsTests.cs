/*
 * Checks collider queries, moving bodies, contact hooks and way finding against small scenes whose
 * results can be worked out by hand. Place puts an object with its components into the current
 * scene; a test then asks Physics or WalkMap directly, or lets the host run for some seconds and
 * looks at where bodies ended or which contacts were heard. The nested components Ear and GoesBack
 * stand on the touching side and record or answer a contact.
 */
namespace Orvantis.Engine.Tests;

public sealed class PhysicsTests : IDisposable
{
    readonly Host host = new();
    readonly List<Collider> found = [];

    public void Dispose()
    {
        host.Dispose();
        // Checked after each test, so an exception that the engine merely logged still fails it.
        Assert.Empty(host.Errors);
    }

    static SceneObject Place(string name, Vector2 at, params Component[] parts) =>
        Scene.Current.Add(new(name) { LocalPosition = at.AtZ(), Components = [.. parts] });

    [Fact]
    public void A_question_sees_switches_and_places_of_that_very_line()
    {
        var late = new Collider { Shape = Shape.Box(1, 1), Enabled = false };
        var far = Place("Far", new(9, 0), new Collider { Shape = Shape.Capsule(1, 2) });
        Place("Late", new(0.5f, 0), late);
        var area = new Collider { Shape = Shape.Circle(1), IsTrigger = true, Enabled = false };
        Place("Area", default, area);
        // The area is itself disabled and can still be used as the question. Far is out of reach
        // and late is switched off, so nothing is found; -1 has each layer bit set.
        Assert.Equal(0, Physics.Overlap(area, -1, found));

        late.Enabled = true;
        far.Position = new(-1.4f, 0, 0);

        // No frame has run since the two changes, so the query itself must take them in.
        Assert.Equal(2, Physics.Overlap(area, -1, found));
        // The order counts here: late comes first although far was placed before it.
        Assert.Equal([late, far.Need<Collider>()], found);
        Assert.Equal(0, Physics.Overlap(area, 1 << 5, found));
    }

    [Fact]
    public void Rays_and_boxes_meet_the_nearest_and_whatever_holds_their_start()
    {
        Place("Round", new(5, 0), new Collider { Shape = Shape.Circle(1) });
        Place("Wall", new(3, 0), new Collider { Shape = Shape.Box(1, 4) });
        Place("Bent", new(0, 6), new Collider { Shape = Shape.Polygon(new(-2, 0), new(2, 0), new(2, 2), new(0, 0.5f), new(-2, 2)) });

        Assert.True(Physics.Ray(default, new(2, 0), 10, -1, out var hit));
        // The wall is 1 wide around x = 3, so its face is at 2.5. The direction has length 2, yet
        // the distance comes in world units and not as 1.25.
        Assert.Equal(("Wall", 2.5f), (hit.Collider.Name, MathF.Round(hit.Distance, 3)));
        Assert.True(Physics.Ray(new(5.2f, 0), new(0, 1), 1, -1, out hit));
        // The ray starts inside the circle, which spans x from 4 to 6, and that counts as a hit at
        // distance 0.
        Assert.Equal(("Round", 0), (hit.Collider.Name, hit.Distance));
        // The notch's floor is at y = 6.5 and the ray ends at 7. Were the shape filled up to its
        // outer corners, the ray would hit at y = 8.
        Assert.False(Physics.Ray(new(0, 9), new(0, -1), 2, -1, out _)); // into the notch
        Assert.True(Physics.MoveBox(default, new(1, 1), new(1, 0), 10, -1, out hit));
        // The box's front starts at 0.5 and the wall's face is at 2.5, which leaves 2 to travel.
        Assert.Equal(2, hit.Distance, 0.001f);
    }

    [Fact]
    public void Fast_bodies_stop_at_walls_and_the_lighter_one_gives_way()
    {
        Place("Wall", new(5, 0), new Collider { Shape = Shape.Box(0.2f, 20) });
        // At this speed a sixtieth of a second covers 1 unit, five times the wall's thickness, so
        // testing end positions alone could miss it.
        var dart = new Body { Velocity = new(60, 0) };
        Place("Dart", default, dart, new Collider { Shape = Shape.Circle(0.2f) });
        var heavy = new Body { Mass = 10000, Velocity = new(1, 0) };
        Place("Heavy", new(0, 5), heavy, new Collider());
        var light = new Body();
        Place("Light", new(1.2f, 5), light, new Collider());

        host.Run(1);

        // Wall face at 4.9 less the radius of 0.2.
        Assert.Equal(4.7f, dart.Position.X, 0.05f);
        Assert.Equal(1, heavy.Position.X, 0.1f);
        // Heavy travels from 0 to about 1 almost unslowed and pushes light ahead of it, one
        // collider width away.
        Assert.Equal(2, light.Position.X, 0.1f);
    }

    [Fact]
    public void Touches_start_last_and_end_and_begin_anew_with_the_switch()
    {
        var zone = new Collider { Shape = Shape.Box(2, 2), IsTrigger = true };
        Place("Zone", default, zone);
        var ear = new Ear();
        var walker = new SceneObject("Walker")
        {
            LocalPosition = new(-5, 0, 0),
            Components = [new Body { Kind = BodyKind.Driven, Velocity = new(5, 0) }, ear],
            Children = [new("Skin") { Components = [new Collider()] }],
        };
        Scene.Current.Add(walker);

        // The walker covers 5 units and ends at x = 0, in the middle of the zone.
        host.Run(1);
        Assert.Equal("start Zone", ear.heard[0]);
        Assert.Equal("stay Zone", ear.heard[1]);

        zone.Enabled = false;
        // Off and on again with no time between: the old contact must still end before a new one
        // starts, rather than go on as if nothing had happened.
        zone.Enabled = true;
        ear.heard.Clear();
        host.Run(0.03f);
        Assert.Equal(["end Zone", "start Zone", "stay Zone"], ear.heard.Take(3));

        // Ten more units carry the walker far beyond the zone's edge at x = 1.
        host.Run(2);
        Assert.Equal("end Zone", ear.heard[^1]);
    }

    sealed class Ear : Component
    {
        public readonly List<string> heard = [];
        public override void OnContactStart(Collider other) => heard.Add("start " + other.Name);
        public override void OnContact(Collider other) => heard.Add("stay " + other.Name);
        public override void OnContactEnd(Collider other) => heard.Add("end " + other.Name);
    }

    [Fact]
    public void Whoever_is_put_elsewhere_at_a_touch_stays_there()
    {
        Place("Hole", new(2, 0), new Collider { IsTrigger = true });
        var ball = new Body { Velocity = new(3, 0) };
        Place("Ball", default, ball, new Collider { Shape = Shape.Circle(0.2f) }, new GoesBack());

        host.Run(1);

        // Compared exactly: the step in which the touch happened must not write its own result
        // over the new position, nor may any speed remain.
        Assert.Equal(new(0, 5), ball.Position.XY());
    }

    sealed class GoesBack : Component
    {
        /// <summary>
        /// Clears the speed as well as setting the place, since the ball would otherwise move on
        /// from there.
        /// </summary>
        public override void OnContactStart(Collider other) => (Need<Body>().Velocity, Position) = (default, new(0, 5, 0));
    }

    [Fact]
    public void Ways_go_round_obstacles_and_end_as_near_as_one_can_get()
    {
        Layers.Define(20, "Ground");
        Layers.Define(21, "Obstacles");
        var map = new SceneObject("Map")
        {
            Children =
            [
                new("Meadow") { Layer = 20, Components = [new Collider { Shape = Shape.Box(20, 12), IsTrigger = true }] },
                new("Island") { Layer = 20, LocalPosition = new(30, 0, 0), Components = [new Collider { Shape = Shape.Box(4, 4), IsTrigger = true }] },
                new("Fence") { Layer = 21, LocalPosition = new(0, -1, 0), Components = [new Collider { Shape = Shape.Box(1, 8) }] },
            ],
        };
        Scene.Current.Add(map);
        WalkMap.Build(map, Layers.Mask("Ground"), Layers.Mask("Obstacles"));
        var walker = new Walker();
        Place("Walker", new(-4, 0), walker);
        var corners = new List<Vector3>();

        Assert.True(walker.FindWay(new(4, 0, 0), corners));
        // The list includes both ends, the walker's own place first.
        Assert.Equal((new Vector3(-4, 0, 0), new Vector3(4, 0, 0)), (corners[0], corners[^1]));
        Assert.InRange(corners.Count, 3, 5);
        // The corners in between lie above the fence's top at y = 3, so the way leads through the
        // upper gap.
        Assert.All(corners[1..^1], corner => Assert.True(corner.Y > 3));

        Assert.True(walker.FindWay(new(30, 0, 0), corners));
        // The island cannot be reached, so the way still succeeds but ends near the meadow's right
        // edge at x = 10.
        Assert.InRange(corners[^1].X, 9, 10);
        // The asked point lies inside the fence, whose sides are at 0.5; the answer keeps some
        // distance from them.
        Assert.True(WalkMap.Nearest(new(0, 0, 0), 10, out var near) && MathF.Abs(near.X) is > 0.7f and < 1.1f);
        Assert.False(WalkMap.Nearest(new(0, 90, 0), 10, out _));
        walker.Position = new(0, 90, 0);
        // Both must be false: a walker off the map has no way, even to a goal that is near it.
        Assert.False(walker.IsOnMap || walker.FindWay(default, corners));
    }
}
