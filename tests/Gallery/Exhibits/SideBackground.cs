/*
 * Builds a night scene of three town tiles under a camera that moves sideways, with pools for
 * fires, fireflies and birds. Build wires the camera, the background manager and the pools into
 * one Tour component, which drives the scene afterwards. On start Tour initialises the background
 * and then shows the fire or the rays if the sheet asks for them; on each frame it moves the
 * camera by its speed. The buttons change that speed or call the same Fire and ShowRays methods.
 */
using Orvantis.Runtime;
using Orvantis.VisualFx;

namespace Orvantis.Gallery;

/// <summary>The side view's endless background under a camera that travels; with a fire at night, or with rays of light and birds.</summary>
public sealed class SideBackground : Exhibit
{
    /// <summary>
    /// Serves both as the name of the child that holds the scroll and as the argument to
    /// InitBackgound, so the two stay equal.
    /// </summary>
    const string Place = "Town";

    public override IReadOnlyList<string> Sheets => ["travel", "fire", "rays"];

    public override SceneObject Build()
    {
        // One camera object is shared: the View child carries it as a component, and Tour moves
        // it.
        var view = new Camera { Order = 1, HalfHeight = 2.7f, Background = Color.Hex("2A2A7E") };
        // The same instance goes into the manager's list and onto the town's object below; a
        // second one would leave the manager with a scroll that has no tiles.
        var town = new BackgroundScroll();
        var manager = new BackgroundScrollManager
        {
            backgroundScrolls = [town],
            postProcessVolume = new() { Enabled = false },
            litSpriteMaterial = Assets.Get<Material>("Lit"),
            bonfirePool = Pool("Fires", Fire),
            fireflyPool = Pool("Fireflies", Fireflies),
        };
        // Only the travel sheet, which is also the default, starts at 3; on the fire and rays
        // sheets the camera stands still until Left or Right is clicked.
        var tour = new Tour { view = view, manager = manager, birds = Pool("Birds", Bird, size: 10), speed = Sheet is "" or "travel" ? 3 : 0 };
        return new("SideBackground")
        {
            Components = [tour],
            Children =
            [
                new("View") { LocalPosition = new(0, 6.3f, -11), LocalAngles = new(20, 0, 0), Components = [view] },
                new("Volume") { Components = [manager.postProcessVolume] },
                new("Pools") { Children = [manager.bonfirePool.SceneObject, manager.fireflyPool.SceneObject, tour.birds.SceneObject] },
                new("Palettes") { Components = [new ZvPalletteManager { pallettes = [Night("5A62B0"), Night("3C7A8C")] }] },
                new("Backgrounds") { Components = [manager], Children = [new(Place) { Components = [town], Children = [Tile(), Tile(), Tile()] }] },
                Buttons(tour),
            ],
        };
    }

    static SceneObject Buttons(Tour tour)
    {
        var row = new SceneObject("Buttons") { UiRect = UiRect.OnBoard(240, 660, 1030, 50), Components = [new Stack { Spacing = 8 }] };
        // The actions hold the tour itself, so a click acts on its state at that moment: Left sets
        // the speed to -3 and Right to 3, whatever it was before.
        foreach (var (name, act) in new (string, Action)[]
        {
            ("Left", () => tour.speed = -3), ("Stop", () => tour.speed = 0), ("Right", () => tour.speed = 3),
            ("Fire", tour.Fire), ("Rays", tour.ShowRays), ("Black", () => tour.manager.SetBlackColor(0.5f, 0)),
        })
        {
            row.Children.Add(Widgets.Button(out var button, name, width: 110, height: 44).Named(name));
            button.Clicked.Add(act);
        }
        return new("Canvas") { Components = [new Canvas()], Children = [row] };
    }

    /// <summary>The town and its mirror image, so that one tile goes on in the next.</summary>
    static SceneObject Tile() => new("Tile")
    {
        Children =
        [
            Town(-1), Town(1),
            Prop("pine", -8.2f, 3.3f), Prop("house", -5, 4), Prop("lamp", -1.6f, 3.6f),
            Prop("bush", 1.6f, 1.4f), Prop("tree", 4.4f, 3.1f), Prop("fence", 8, 1.2f),
        ],
    };

    /// <summary>
    /// The centres lie at -5.2125 and 5.2125, 10.425 apart. The scale makes a picture 12.8 units
    /// wide come out 10.43 wide, so the halves overlap by 0.005 instead of leaving a seam. The
    /// right half is the flipped one.
    /// </summary>
    static SceneObject Town(int side) => new("Town")
    {
        LocalPosition = new(side * 10.425f / 2, -1.2f, 0),
        LocalScale = new(10.43f / 12.8f),
        Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Maps/backdrop-dusk"), FlipX = side > 0, Order = -20 }],
    };

    /// <summary>
    /// At half scale a picture of the given height stands height / 2 tall, so raising its centre by
    /// height / 4 puts its foot at -3.8. A house of height 4 has its centre at -2.8.
    /// </summary>
    static SceneObject Prop(string name, float x, float height) => new(name)
    {
        LocalPosition = new(x, -3.8f + height / 4, 0),
        LocalScale = new(0.5f),
        Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Maps/prop-" + name), Order = -10 }],
    };

    static ZvPallette Night(string color) => new() { Colors = [new() { Name = "background", Color = Color.Hex(color) }] };

    /// <summary>
    /// The object made here is not returned; Build reaches it through the pool's SceneObject and
    /// must place it in the tree itself.
    /// </summary>
    static ZvObjectPool Pool(string name, SceneObject template, int size = 1)
    {
        var pool = new ZvObjectPool { PoolName = name, Template = template, PoolSize = size, AutoResize = true, InstantiateOnAwake = true };
        _ = new SceneObject(name) { Components = [pool] };
        return pool;
    }

    /// <summary>
    /// Each read builds a new tree, which then serves as a pool's template.
    /// </summary>
    static SceneObject Fire => new("Fire")
    {
        Children =
        [
            new("Logs")
            {
                LocalPosition = new(0, -0.6f, 0),
                LocalScale = new(0.6f),
                Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Maps/prop-stump") }],
            },
            new("bonfire")
            {
                LocalPosition = new(0, -0.3f, 0),
                Components =
                [
                    new Particles
                    {
                        Sprite = Assets.Get<Sprite>("Fx/flame"), Rate = 18, Duration = -1, Life = new(0.5f, 0.8f),
                        Speed = new(1, 2), Spread = 20, Size = new(0.4f, 0.8f), EndColor = Color.Hex("FF5A3000"), Order = 1,
                    },
                ],
            },
            new("Light") { LocalPosition = new(0, 0.2f, 0), Components = [new Light { Color = Color.Hex("FFB050"), Intensity = 0.7f, Radius = 5 }] },
        ],
    };

    static SceneObject Fireflies => new("Fireflies")
    {
        Components =
        [
            new Particles
            {
                Sprite = Assets.Get<Sprite>("Fx/glow"), Rate = 6, Duration = -1, Life = new(2, 3), Speed = new(1, 2.5f), Size = new(0.1f, 0.2f),
                StartColor = Color.Hex("E8FF9A"), EndColor = Color.Hex("E8FF9A00"), Order = 2,
            },
        ],
    };

    static SceneObject Rays(ZvObjectPool birds)
    {
        // Kept in a variable because Godray refers to the very particles that the child object
        // carries.
        var light = new Particles
        {
            Sprite = Assets.Get<Sprite>("Fx/glow"),
            Rate = 4,
            Duration = -1,
            Life = new(1.5f, 2),
            Speed = new(0, 0.3f),
            Size = new(2, 4),
            StartColor = Color.Hex("FFF2B050"),
            EndColor = Color.Hex("FFF2B000"),
        };
        return new("Rays")
        {
            LocalPosition = new(0, 2, 0),
            Components = [new Godray { godrayParticle = light, birdPool = birds }],
            Children = [new("Light") { Components = [light] }],
        };
    }

    static SceneObject Bird => new("Bird")
    {
        Components =
        [
            new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/bird"), Order = 3 },
            new Animator { States = [new("Fly") { Animation = "fly", Loop = true }] },
        ],
    };

    sealed class Tour : Component
    {
        public Camera view;
        public BackgroundScrollManager manager;
        public ZvObjectPool birds;
        public float speed;

        /// <summary>
        /// The camera is published at creation, ahead of the background work in OnStart.
        /// </summary>
        public override void OnCreate() => zv.mainCamera = view;

        public override void OnStart()
        {
            // Has to come before Fire, which reads currentBackground and takes it to be set.
            manager.InitBackgound(Place);
            // Tour is not given the sheet, so it looks up its exhibit in the list of all exhibits;
            // the pattern also names the value for the second test.
            if (Exhibit.All.First(static exhibit => exhibit is SideBackground).Sheet is var sheet && sheet == "fire")
                Fire();
            else if (sheet == "rays")
                ShowRays();
        }

        /// <summary>
        /// Works as a switch: it passes the opposite of showedBonFire, so a fire that is shown is
        /// asked to go, and the other way round.
        /// </summary>
        public void Fire() => manager.currentBackground!.ShowBonFire([], !manager.currentBackground.showedBonFire, immediate: false);

        /// <summary>
        /// Each call adds a new Rays object to the current scene, while the bird pool is the same
        /// one every time.
        /// </summary>
        public void ShowRays() => Scene.Current.Add(Rays(birds)).Need<Godray>().Show(true, true);

        /// <summary>
        /// Speed is in units per second: at 3, a frame of 0.02 seconds moves the camera by 0.06.
        /// </summary>
        public override void OnFrame() => view.Position += new Vector3(speed * Clock.Delta, 0, 0);
    }
}
