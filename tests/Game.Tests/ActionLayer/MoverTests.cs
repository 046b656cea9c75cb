/*
 * Checks how a mover travels to its destination and which events it raises on the way. Place puts
 * a disabled mover in the scene and records its events by name; a test then sets a destination,
 * enables the mover and runs the host. Shots simply fly and stop, while a character also turns,
 * stays within bounds and can be pushed.
 */
namespace Orvantis.Game.Tests;

public sealed class MoverTests : IDisposable
{
    readonly Host host = new(new() { Seed = 7 });

    public void Dispose() => host.EndClean();

    static (Mover Mover, List<string> Heard) Place(Mover mover)
    {
        var heard = new List<string>();
        // Disabled before it enters the scene, so that the handlers below are attached before
        // anything can move.
        mover.Enabled = false;
        Scene.Current.Add(new("Mover") { Components = [mover] });
        mover.eventStart += _ => heard.Add("start");
        mover.eventEnd += _ => heard.Add("end");
        mover.eventMove += _ => heard.Add("move");
        mover.eventArrive += _ => heard.Add("arrive");
        mover.eventArriveEngine.Add(_ => heard.Add("scene"));
        return (mover, heard);
    }

    [Fact]
    public void A_shot_flies_to_its_goal_and_tells_when_it_is_there()
    {
        var (shot, heard) = Place(new() { currentSpeed = 5 });
        shot.SetDestination(new(2, 0, 0));
        shot.Enabled = true;
        // At speed 5 it covers about 1 unit in 0.2 seconds. The goal at 2 takes 0.4, so after 0.5
        // in all it has arrived and switched itself off.
        host.Run(0.2f);
        Assert.InRange(shot.Position.X, 0.9f, 1.2f);
        host.Run(0.3f);

        Assert.Equal((new(2, 0, 0), false), (shot.Position, shot.Enabled));
        Assert.Equal("start", heard[0]);
        // Every step adds a "move", so only the first word and the last four are fixed.
        Assert.Equal(["end", "move", "arrive", "scene"], heard[^4..]);
        Assert.Equal(1, heard.Count(static word => word == "arrive"));
    }

    [Fact]
    public void The_greatest_speed_arrives_inside_the_call()
    {
        var (shot, heard) = Place(new() { currentSpeed = float.MaxValue });
        shot.Enabled = true;
        // No host run follows: at float.MaxValue the whole flight, events included, happens within
        // SetDestination.
        shot.SetDestination(new(9, 3, 0));
        Assert.Equal(new(9, 3, 0), shot.Position);
        Assert.Equal(["start", "end", "move", "arrive", "scene"], heard);
    }

    [Fact]
    public void Who_aims_anew_at_every_move_comes_to_an_end_at_the_greatest_speed_too()
    {
        var (shot, heard) = Place(new() { currentSpeed = float.MaxValue });
        // The handler sets a new goal from inside the move event, which at this speed could go on
        // without end. The shot must stop at the first goal and not one unit further.
        shot.eventMove += static mover => mover.SetDestination(mover.Position + Vector3.UnitX);
        shot.SetDestination(new(9, 3, 0));
        Assert.Equal(new(9, 3, 0), shot.Position);
        Assert.Contains("arrive", heard);
    }

    [Fact]
    public void A_shot_has_arrived_once_it_is_in_its_target()
    {
        var target = new Solid { Radius = 1, Kind = SolidKind.Sphere };
        Scene.Current.Add(new("Target") { LocalPosition = new(3, 0, 0), Components = [target] });
        var (shot, _) = Place(new() { currentSpeed = 5, targetCollider = target });
        shot.SetDestination(new(3, 0, 0));
        shot.Enabled = true;
        // 0.48 seconds at speed 5 make 2.4 units: past the sphere's edge at 3 - 1 = 2 but short of
        // its centre. Being inside counts as arrival and puts the shot on its destination.
        host.Run(0.48f);
        Assert.Equal(new(3, 0, 0), shot.Position);
    }

    [Fact]
    public void A_character_looks_where_he_goes_keeps_to_the_ground_and_yields_to_a_push()
    {
        var (walker, heard) = Place(new() { currentSpeed = 10, isCharacter = true });
        var picture = new SceneObject("Picture") { Components = [new Position2DHelper { useFlip = true, useRotate = false }] };
        walker.SceneObject.Children.Add(picture);
        walker.SetDestination(new(-50, 0, 50));
        walker.Enabled = true;
        // Two seconds at speed 10 would carry him about 14 units along both axes, but z stops at
        // 5.34. Walking towards negative x also flips the picture.
        host.Run(2);
        Assert.Equal(5.34f, walker.Position.Z);
        Assert.InRange(walker.SceneObject.Angles.Y, 180, 359);
        Assert.Equal(-1, picture.LocalScale.X);

        // He is already beyond -10, so the new bound has to bring him back.
        StageSystem.instance = new() { minPosX = -10, maxPosX = 10 };
        host.Run(0.1f);
        Assert.Equal(-10, walker.Position.X);

        // The push may take him over the ground's limit: 5.34 + 5 x 1 is 10.34. His goal at x =
        // -50 stays out of reach, hence no "arrive".
        walker.force = new(0, 0, 5);
        host.Run(1);
        Assert.InRange(walker.Position.Z, 10, 11);
        Assert.DoesNotContain("arrive", heard);
    }
}
