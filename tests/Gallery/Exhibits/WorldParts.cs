/*
 * Shows three game parts in the world: a circling comet with a thinning trail and a gem that
 * follows it, two bodies with rings for their size, and an orbital beam. Build makes the comet
 * first because both the timer on the root and the follower hold on to it. Body and Beam build
 * trees in which a component refers to objects that must also stand in the scene, so the same
 * instances are used in both places.
 */
namespace Orvantis.Gallery;

/// <summary>A comet whose trail thins out with a gem beside it, a ring for the size of its body, and a beam from the sky.</summary>
public sealed class WorldParts : Exhibit
{
    public override SceneObject Build()
    {
        // The time of 3.5 for the disabler lies after the longer reduce time of 3, which leaves
        // the trail its whole span to thin out.
        var comet = new SceneObject("Comet")
        {
            Components =
            [
                new Trail { Width = 0.4f, Length = 0.8f }, new TrailHelper(),
                new TrailController { startWidthReduceTime = 1, endWidthReduceTime = 3 },
                new Circling(), new TimeDisabler { time = 3.5f },
            ],
        };
        // The timer sits on the root and not on the comet, so that it keeps running while the
        // comet is inactive and can switch it on again.
        return new("World")
        {
            Components = [new EverySecond { call = () => comet.Active = true }],
            Children =
            [
                comet,
                new("Companion")
                {
                    LocalPosition = new(-2, 2.6f, 0),
                    LocalScale = new(0.5f),
                    Components = [View("Icons/gem"), new PositionFollower { target = comet }],
                },
                Body(0.4f, -1), Body(0.9f, 1.5f), Beam(),
            ],
        };
    }

    static SpriteView View(string picture) => new() { Sprite = Assets.Get<Sprite>(picture) };

    /// <summary>
    /// The capsule grows with the radius: 0.4 gives 0.8 by 1, and 0.9 gives 1.8 by 2.25. The two
    /// bodies thus give the ring selector different sizes to deal with.
    /// </summary>
    static SceneObject Body(float radius, float x)
    {
        // The spread into an array is needed. A bare Select would run again for each reader and
        // make new rings, so the selector would hold other objects than the children of Size.
        RadiusElement[] rings = [.. new[] { 0.5f, 1, 2 }.Select(size => new RadiusElement
        {
            minRadius = size,
            sceneObject = new("Ring") { LocalScale = new(size), Components = [View("Fx/ring")] },
        })];
        var sizes = new SceneObject("Size")
        {
            Components = [new EffectRadiusSelector { radiusElements = [.. rings] }],
            Children = [.. rings.Select(ring => ring.sceneObject)],
        };
        // The selector ends up three levels below the collider, under Model, Effects and Size.
        return new("Body")
        {
            LocalPosition = new(x, -2, 0),
            Components = [new Collider { Shape = Shape.Capsule(2 * radius, 2.5f * radius) }],
            Children =
            [
                new("Model") { Children = [new("Effects") { Children = [sizes] }] },
            ],
        };
    }

    /// <summary>
    /// The laser comes first with the parts it steers; the tree is then put together from its own
    /// fields, so the component and the scene share the same objects.
    /// </summary>
    static SceneObject Beam()
    {
        var laser = new OrbitalBeamLaser
        {
            LaserSparks = new()
            {
                Rate = 30,
                Duration = -1,
                Speed = new(1, 3),
                Spread = 160,
                Size = new(0.05f, 0.15f),
                StartColor = Palette.Value,
                EndColor = new(1, 1, 1, 0),
            },
            LaserSmoke = new()
            {
                Rate = 8,
                Duration = -1,
                Speed = new(0.3f, 0.6f),
                Spread = 60,
                Size = new(0.3f, 0.6f),
                StartColor = new(1, 1, 1, 0.3f),
                EndColor = new(1, 1, 1, 0),
            },
            LaserChargeAudio = new(),
            LaserAudio = new(),
            LaserStopAudio = new(),
            LaserEffects = new("Beam") { Components = [View("Fx/beam")] },
            ScorchMark = new("Scorch") { Active = false, Components = [View("Fx/pool")] },
        };
        // Set after the initializer because it reads LaserSparks and LaserSmoke from the finished
        // laser, which the initializer itself cannot do.
        laser.SmokeAndSparks = new("Smoke")
        {
            Children = [new("Sparks") { Components = [laser.LaserSparks] }, new("Smoke") { Components = [laser.LaserSmoke] }],
        };
        // A part that the laser holds but that is missing from these lists would not be in the
        // scene. The scorch mark starts inactive.
        return new("Laser")
        {
            LocalPosition = new(5, -2, 0),
            Components = [laser, laser.LaserChargeAudio, laser.LaserAudio, laser.LaserStopAudio],
            Children = [laser.ScorchMark, laser.LaserEffects, laser.SmokeAndSparks],
        };
    }

    sealed class Circling : Component
    {
        /// <summary>
        /// A circle of radius 1 around (-4.5, 1.5), taken straight from the clock. Time spent
        /// inactive therefore leaves no lag: the comet goes on where the clock says.
        /// </summary>
        public override void OnFrame() => LocalPosition = new(-4.5f + MathF.Cos((float)Clock.Now * 4), 1.5f + MathF.Sin((float)Clock.Now * 4), 0);
    }
}
