/*
 * Builds the working objects of a map as trees of SceneObject: portals, defended goals, furniture,
 * pictures on the ground and the village well. The public methods return a new tree without giving
 * it a parent, so that is left to the caller. Portal, Goal and Well keep the trigger collider and
 * the component that belongs to it together on the root, and hang pictures and particles below.
 * Small private helpers make those parts, tinted in many places with one shared colour.
 */
namespace Orvantis.Game;

/// <summary>What stands on maps and does something.</summary>
static class MapThings
{
    /// <summary>
    /// Users take it through "with", which makes a changed copy, so one light's alpha never alters
    /// another's.
    /// </summary>
    static readonly Color glow = Color.Hex("7DFFEE");

    /// <summary>
    /// Teleporter is given no destination here; only the name and the place tell one portal from
    /// another.
    /// </summary>
    public static SceneObject Portal(string name, Vector2 place) => new(name)
    {
        LocalPosition = place.AtZ(),
        Layer = Layers.Of(BattleLayers.Zones),
        Components = [new Collider { Shape = Shape.Circle(0.55f), IsTrigger = true }, new Teleporter()],
        Children =
        [
            new("Model")
            {
                // The smaller, denser Core lies inside the paler Disc, which makes the middle of
                // the portal look brighter.
                Children =
                [
                    new("Dust") { Components = [Dust()] },
                    new("Circle") { Components = [Rings()] },
                    Disc("Disc", 0.9f, 0.55f),
                    Disc("Core", 0.6f, 0.9f),
                ],
            },
        ],
    };

    /// <summary>A crystal that monsters want; over it stand its shields.</summary>
    public static SceneObject Goal(string name, Vector2 place, float size)
    {
        // Height of the gauge for a crystal of size 1. Gauge and numbers stand beside Model, not
        // below it, so its scale does not reach them and each height is multiplied by size: at 0.5
        // the gauge is at 1.55 and the numbers are at 1.775.
        const float head = 3.1f;
        // The white, outlined number comes first in the array that DefenseGoal receives, but last
        // among the children because they are added in reverse. A change of order here moves both.
        Label[] numbers =
        [
            Number(Color.White, 0.07f),
            Number(glow with { A = 0.5f }),
            Number(Color.Hex("FF7AC8") with { A = 0.5f }),
            Number(Color.Hex("FFE27A") with { A = 0.4f }),
        ];
        // Built ahead of the tree because the same gauge is needed twice: its bar goes to
        // DefenseGoal, and the object itself becomes a child.
        var gauge = HealthBar.Build(head * size, 0, isOfBoss: false);
        var bar = gauge.GetBelow<HealthBar>()!;
        (bar.size, bar.isAlwaysShown) = (2.2f * size, true);
        // DefenseGoal holds the very labels and bar that are placed below, so what it writes to
        // them shows over the crystal. The trigger stays at 0.9 whatever the size.
        return new(name)
        {
            LocalPosition = place.AtZ(),
            Layer = Layers.Of(BattleLayers.Zones),
            Components = [new Collider { Shape = Shape.Circle(0.9f), IsTrigger = true }, new DefenseGoal { remainLifeTexts = numbers, gauge = bar }],
            Children =
            [
                new("Model")
                {
                    // Scales the crystal with its dust and rings only.
                    LocalScale = new(size),
                    Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Maps/goal-crystal"), SortLayer = BattleLayers.Characters }],
                    Children = [new("Dust") { LocalPosition = new(0, 1, 0), Components = [Dust()] }, new("Circle") { Components = [Rings()] }],
                },
                gauge,
                .. numbers.Reverse().Select(number =>
                    new SceneObject("RemainLife") { LocalPosition = new(0, (head + 0.45f) * size, 0), Components = [number] }),
            ],
        };
    }

    /// <summary>
    /// The collider is no trigger, unlike those of portals and wells. The picture's name goes into
    /// the asset path whole, with any colours after a colon: "prop-stall:7DFFEE 1B86C9" asks for
    /// "Maps/prop-stall:7DFFEE 1B86C9". Each piece is named "Prop", so a search by name cannot tell
    /// them apart.
    /// </summary>
    public static SceneObject Furniture(string picture, float foot, Vector2 place) => new("Prop")
    {
        LocalPosition = place.AtZ(),
        Layer = Layers.Of(WorldLayers.Obstacles),
        Components =
        [
            new SpriteView { Sprite = Assets.Get<Sprite>("Maps/" + picture), SortLayer = WorldLayers.Characters },
            new Collider { Shape = Shape.Circle(foot) },
        ],
    };

    /// <summary>Painted on the ground.</summary>
    public static SceneObject Flat(string name, string picture, Vector2 place, float size = 1) => new(name)
    {
        LocalPosition = place.AtZ(),
        LocalScale = new(size),
        Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Maps/" + picture), SortLayer = WorldLayers.Ground, Order = 15 }],
    };

    /// <summary>Whoever steps to it may draw his reward.</summary>
    public static SceneObject Well(Vector2 place) => new("VillageWell")
    {
        LocalPosition = place.AtZ(),
        Layer = Layers.Of(BattleLayers.Zones),
        Components = [new Collider { Shape = Shape.Box(2.6f, 0.6f), Offset = new(0, -0.5f), IsTrigger = true }, new VillageWellActivatedZone()],
        Children =
        [
            new("Wish")
            {
                // Stands outside Model, so the well's scale of 0.8 does not move it. The sign adds
                // its own 0.34 each way and ends at 0.26, 1.39 from the well.
                LocalPosition = new(-0.08f, 1.05f, 0),
                Children = [Light("Fx/glow", 0.8f, glow with { A = 0.6f }), Light("Fx/spark", 0.9f, Color.White), WishSign.Build()],
            },
            new("Model")
            {
                Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Maps/well"), SortLayer = BattleLayers.Characters }],
                LocalScale = new(0.8f),
                Children = [new("Dust") { LocalPosition = new(0, 1, 0), Components = [Dust()] }],
            },
            new("Wall") { Layer = Layers.Of(BattleLayers.Obstacles), Components = [new Collider { Shape = Shape.Box(1.7f, 0.7f), Offset = new(0, 0.1f) }] },
        ],
    };

    static SceneObject Light(string picture, float size, Color color) => new("Light")
    {
        LocalScale = new(size),
        Components = [new SpriteView { Sprite = Assets.Get<Sprite>(picture), Color = color, SortLayer = BattleLayers.Effects }],
    };

    /// <summary>
    /// Gives only the label; Goal wraps it in an object and sets its height.
    /// </summary>
    static Label Number(Color color, float outline = 0) =>
        new() { Size = 0.62f, Color = color, Outline = outline, OutlineColor = Palette.Ink, SortLayer = BattleLayers.Labels };

    /// <summary>
    /// Squeezed to 0.55 of its width, so that the round picture seems to lie on the ground: a size
    /// of 0.9 gives a height of 0.495.
    /// </summary>
    internal static SceneObject Disc(string name, float size, float alpha) => new(name)
    {
        LocalScale = new(size, size * 0.55f, 1),
        Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Fx/ring"), Color = glow with { A = alpha }, SortLayer = BattleLayers.Shadows }],
    };

    static Particles Dust() => new()
    {
        Sprite = Assets.Get<Sprite>("Fx/hit"),
        Rate = 5,
        Duration = -1,
        Life = new(0.8f, 1.4f),
        Speed = new(0.3f, 0.8f),
        Size = new(0.05f, 0.12f),
        Spread = 70,
        Gravity = new(0, 0.4f),
        StartColor = glow,
        EndColor = Color.White with { A = 0 },
        SortLayer = BattleLayers.Effects,
    };

    /// <summary>
    /// With 0.8 a second, a new ring comes every 1.25 seconds and lives for 1.2, so one has faded
    /// before the next appears.
    /// </summary>
    static Particles Rings() => new()
    {
        Sprite = Assets.Get<Sprite>("Fx/ring"),
        Rate = 0.8f,
        Duration = -1,
        Life = new(1.2f, 1.2f),
        Speed = default,
        Size = new(0.5f, 0.5f),
        StartColor = glow with { A = 0.6f },
        EndColor = Color.White with { A = 0 },
        SortLayer = BattleLayers.Shadows,
    };
}
