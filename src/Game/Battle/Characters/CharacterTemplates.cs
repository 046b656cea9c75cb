/*
 * Builds the scene objects of the hero, the drone and the monsters from code and registers them as
 * templates. BuildHero and BuildMonster both start from Body, which supplies colliders, health,
 * shadow and the Depth node, and then add their own abilities and children; BuildDrone puts its
 * object together by itself. Parts are found again by name, such as Depth, Collider, Upper and
 * Lower, so a renamed node must be renamed where it is looked up.
 */
namespace Orvantis.Game;

/// <summary>Bodies of all who fight. Set-up gives them names, numbers and skills.</summary>
static partial class CharacterTemplates
{
    const float SpeedOfHero = 4.5f, SpeedOfMonster = 2.6f;

    /// <summary>It grows in the fight: the question is how long one stands up to it.</summary>
    const string GrowingMonster = "GuildBoss";
    /// <summary>
    /// Goes into levelUpTime of the growing monster; the others get 0 there.
    /// </summary>
    const float GrowthPeriod = 20;

    /// <summary>The hero is drawn as if he stood that much nearer, and monsters that much farther: a crowd at his feet does not hide him.</summary>
    internal const float Nearer = 0.9f, Farther = 1.1f;

    /// <summary>Half the room that a hero needs between two trees.</summary>
    internal const float Feet = 0.45f;

    /// <summary>Half the room between two monsters of usual size: a crowd stands around the hero and not on one heap.</summary>
    const float Elbow = 0.7f;

    /// <summary>What falls at his feet comes to him. About a tenth lies farther away: a drone fetches it.</summary>
    const float PullOfHero = 1.2f;

    [AtLoad]
    static void Register()
    {
        // Hero and drone have fixed names; the folder passes the id to BuildMonster, which answers
        // null for one it has no look for.
        Templates.Add("Characters/Human", BuildHero);
        Templates.Add("Characters/Drone", BuildDrone);
        Templates.AddFolder("Characters", BuildMonster);
    }

    static SceneObject BuildHero()
    {
        // The model is made first because Body, the name tags and the Character all need this same
        // object.
        var model = HeroModel();
        model.Children.Add(NameTag("NickName", 2.08f, 17, Color.White));
        model.Children.Add(NameTag("GuildName", 1.83f, 14, Color.Hex("B8FFD0")));
        var skills = new SceneObject("Skills") { LocalPosition = new(0, 0.5f, 0) };
        var hero = Body("Human", "Player", BattleLayers.Player, model, size: 1, mass: 20, new()
        {
            DamageFeedbacks = SightFeedback.Player("HitHero", "hit-guard", new(0, 0.7f, 0), 0.5f, rest: 0.7f),
            DeathFeedbacks = SightFeedback.Player("Die", "fail", new(0, 0.6f, 0)),
        });
        // Puts one more node between Depth and the model. DrawNearer shifts the first child of
        // Depth, so this node has to hold that place.
        hero.Find("Depth")!.Children.Add(new("Nearer") { Children = [model] });
        hero.Add(new Character
        {
            CharacterType = Character.CharacterTypes.Player,
            PlayerID = "Player1",
            CharacterModel = model,
            CharacterAnimator = model.Find("Upper")!.Get<Animator>(),
            CharacterAnimatorLower = model.Find("Lower")!.Get<Animator>(),
        });
        // Costume and steps get the very views that the two animators move, not new ones.
        var splitter = model.Get<SkeletonUpperLowerSplitter>()!;
        hero.Add(new CostumeComponent { skeletonGraphics = [splitter.skeletonUpper, splitter.skeletonLower], splitter = splitter });
        hero.Add(new Steps { view = splitter.skeletonLower });
        hero.Add(new CharacterMovement { WalkSpeed = SpeedOfHero });
        // The same skills node is hung on the hero below, so what is attached to it moves along
        // with him.
        hero.Add(new CharacterHandleWeapon { WeaponAttachment = skills });
        // The duration stays at its default of 0.2 seconds, which makes 17.5 units a second.
        hero.Add(new CharacterDash2D
        {
            DashDistance = 3.5f,
            invincible = true,
            DashFeedback = SightFeedback.Player("Dash", "skill-space", new(0, 0.5f, 0), 0.6f),
        });
        // Longer than the default MinimumPressTime of 0.4, so letting the button go early still
        // shortens the jump.
        hero.Add(new CharacterJump2D { JumpDuration = 0.62f });
        hero.Add(Minds.OfHero());
        hero.Children.Add(skills);
        hero.Children.Add(Pickup.Magnet(PullOfHero));
        // Gets the same depth as the hero's Depth node, negative for nearer; monsters pass Farther
        // instead.
        hero.Children.Add(HealthBar.Build(2.4f, -Nearer, isOfBoss: false, isOfHero: true));
        hero.Children.Add(new("GaugeOffSet") { LocalPosition = new(0, 2.6f, 0) });
        hero.Children.Add(new("Ring")
        {
            Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Fx/ring"), SortLayer = BattleLayers.Shadows, Order = 1 }],
        });
        return hero;
    }

    /// <summary>As if he stood that much nearer still; where he is seen stays the same.</summary>
    internal static void DrawNearer(SceneObject hero, float more)
    {
        // The two shifts cancel out: with more = 0.5, Depth lies at -1.4, its child at 0.5 and the
        // model at 0.9, together 0. Both are set from constants and not added to, so a new call
        // replaces the last one.
        var depth = hero.Find("Depth")!;
        (depth.LocalPosition, depth.Children[0].LocalPosition) = (new(0, -Nearer - more, 0), new(0, more, 0));
    }

    /// <summary>Two views of one figure, so that he can strike while he walks.</summary>
    static SceneObject HeroModel()
    {
        // Both halves show the same rig; the upper one has the higher order and is drawn over the
        // legs.
        var (upper, lower) = (Half(order: 1), Half(order: 0));
        var splitter = new SkeletonUpperLowerSplitter { skeletonUpper = upper, skeletonLower = lower };
        return new("Model")
        {
            Components =
            [
                new HandleAnimationEvent(), splitter,
            ],
            Children =
            [
                new("Upper") { Components = [new Animator { States = heroMoves }, upper] },
                new("Lower") { Components = [new Animator { States = legMoves }, lower] },
            ],
        };
    }

    static SkeletonView Half(int order) => new() { Data = Assets.Get<SkeletonData>("Rig/hero"), Order = order };

    /// <summary>It flies over walls and through the crowd.</summary>
    static SceneObject BuildDrone()
    {
        // All looks are built at once and only the first is active, so another can be shown by
        // switching children. The position in Children equals the number of the look, which the
        // loop relies on.
        var variants = new SceneObject("Variants") { LocalPosition = new(0, 0.7f, 0) };
        for (var i = 0; i < DroneLook.Count; i++)
        {
            variants.Children.Add(DroneLook.Build(i));
            variants.Children[i].Active = i == 0;
        }

        // Uses the monsters' list of moves, so it has no states for dash or jump.
        var model = Model(monsterMoves, variants, new SortGroup { SortLayer = BattleLayers.Characters });
        var skills = new SceneObject("Skills");
        // It does not go through Body: its one collider is a trigger, and it has neither Health
        // nor a circle for the feet.
        return new SceneObject("Drone")
        {
            Tag = "Player",
            Layer = Layers.Of(BattleLayers.Drones),
            Components =
            [
                new Body(),
                new Collider { Shape = Shape.Circle(0.4f), IsTrigger = true },
                new Walker(), new RoomView(), new AttributeContainer(), new TopDownController(), new CharacterOrientation2D(),
                new Character { CharacterModel = model }, new CharacterMovement { WalkSpeed = 5 },
                new AIHandleDroneSkill { WeaponAttachment = skills }, Minds.OfDrone(),
            ],
            Children =
            [
                Shadow(0.5f), model, skills,
                Pickup.Magnet(0, on: false),
            ],
        };
    }

    static SceneObject? BuildMonster(string id)
    {
        // An unknown id ends here; the lookups below and VoiceOf take the look for granted.
        if (MonsterLook.Build(id) is not { } figure)
            return null;

        var (size, height) = (MonsterLook.Of(id)!.Size, MonsterLook.Of(id)!.Height);
        figure.Name = "Figure";
        figure.Add(new ColorsOfLand { monster = id });
        // Only figures higher than 3 (0.9 + 1.1 + 1) get this part, with the distance between the
        // hero's depth and theirs, 2, as its depth.
        if (height > Nearer + Farther + 1)
            figure.Add(new SeeThrough { width = size * 2, height = height, depth = Nearer + Farther });
        var model = Model(monsterMoves, figure, new Vanishing { sight = Sights.Of("Gone"), offset = new(0, 0.4f * size, 0) });
        // Size is also the mass, so a monster of size 2 weighs 2 against the hero's 20. Sounds are
        // joined from voice and deed: a mimic that is hurt plays "chest-hurt".
        var monster = Body(id, "Enemies", BattleLayers.Enemies, model, size, mass: size, new()
        {
            DamageFeedbacks = SightFeedback.Player("Hit", VoiceOf(id, "hurt"), new(0, 0.5f * size, 0), 0.6f),
            DeathFeedbacks = SightFeedback.Player("Die", VoiceOf(id, "die"), new(0, 0.5f * size, 0), 0.8f),
        });
        monster.Need<AttributeContainer>().levelUpTime = id == GrowingMonster ? GrowthPeriod : 0;
        monster.Add(new Character { CharacterModel = model });
        // Large ones are slower, but less than in proportion: size 1 walks at 2.6, size 4 at 1.3.
        monster.Add(new CharacterMovement { WalkSpeed = SpeedOfMonster / MathF.Sqrt(size) });
        // The same list goes to the children and to AIHandleSkill, so the skills it uses are those
        // that hang on the monster.
        var skills = MonsterSkills.Of(id);
        foreach (var skill in skills)
            monster.Children.Add(skill.SceneObject);
        monster.Add(new AIHandleSkill { Skills = skills });
        monster.Add(new Loot { LootFeedback = SightFeedback.Player(null, "drop", volume: 0.6f) });
        monster.Add(Minds.OfMonster(sight: 6 * size)); // few are large, and a fight needs a crowd
        // A second, wider circle on a layer of its own: at size 1 it has radius 0.7, while the one
        // in Body has 0.5. With separate layers the two can meet different things.
        monster.Find("Collider")!.Children.Add(new("Elbows")
        {
            Layer = Layers.Of(BattleLayers.Elbows),
            Components = [new Collider { Shape = Shape.Circle(Elbow * size) }],
        });
        // An id without a row gives null, the comparison is then false, and it gets the ordinary
        // bar.
        monster.Children.Add(HealthBar.Build(height + 0.1f, Farther, isOfBoss: CharacterCsvData.dict.GetValueOrDefault(id)?.rank >= Rank.rare));
        monster.Children.Add(new("GaugeOffSet") { LocalPosition = new(0, height + 0.65f, 0) });
        return monster;
    }

    /// <summary>Every kind of creature has its own voice.</summary>
    internal static string VoiceOf(string id, string deed) => MonsterLook.Of(id)!.Creature switch
    {
        "cube" => "cube-",
        "cube-golem" => "golem-",
        "outlaw" => "outlaw-",
        "fire-spirit" or "poltergeist" => "spirit-",
        "mimic" => "chest-",
        "dragon" => "golem-",
        _ => "slime-",
    } + deed;

    /// <summary>What everybody on the ground has: feet that push, a form that is hit, and numbers.</summary>
    static SceneObject Body(string name, string tag, string layer, SceneObject model, float size, float mass, Health health)
    {
        (health.Model, health.DestroyOnDeath) = (model, false);
        // The Health passed in is completed here. The caller must have set its damage and death
        // feedbacks, as they are added as components below.
        health.ReflectFeedbacks = SightFeedback.Player("Psi", null, new(0, 0.7f, 0));
        // The sort group sits on the shifted node, so the figure is sorted by a place nearer or
        // farther than where it stands.
        var depth = new Vector3(0, tag == "Player" ? -Nearer : Farther, 0);
        // Takes the shift back, so the figure is seen where it stands: for the hero -0.9 and 0.9
        // make 0.
        model.LocalPosition = -depth;
        // Two shapes with two tasks: the capsule is a trigger and grows with size, the circle on
        // the Bodies layer is solid. The circle has the fixed radius Feet for the hero and half
        // the size for monsters.
        return new(name)
        {
            Tag = tag,
            Layer = Layers.Of(layer),
            Components =
            [
                new Body { Mass = mass },
                new Collider { Shape = Shape.Capsule(0.7f * size, 1.2f * size), Offset = new(0, 0.5f * size), IsTrigger = true },
                new Walker(), new RoomView(), new AttributeContainer(), health, new TopDownController(), new CharacterOrientation2D(),
                health.DamageFeedbacks!, health.DeathFeedbacks!, health.ReflectFeedbacks,
            ],
            Children =
            [
                Shadow(size),
                new("Depth") { LocalPosition = depth, Components = [new SortGroup { SortLayer = BattleLayers.Characters }], Children = [model] },
                new("Collider")
                {
                    Layer = Layers.Of(BattleLayers.Bodies),
                    Components = [new Collider { Shape = Shape.Circle(tag == "Player" ? Feet : 0.5f * size) }],
                },
            ],
        };
    }

    /// <summary>
    /// Scale and the small shift to the right both follow size, so the shadow keeps its place under
    /// figures of any size.
    /// </summary>
    static SceneObject Shadow(float size) => new("AdventurerShadow")
    {
        LocalPosition = new(0.05f * size, 0, 0),
        LocalScale = new(size),
        Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Fx/shadow"), SortLayer = BattleLayers.Shadows }],
    };

    /// <summary>
    /// Further components come after the animator, and the figure is the only child. The hero does
    /// not use this, as his model needs two animators.
    /// </summary>
    static SceneObject Model(AnimatorState[] moves, SceneObject figure, params Component[] more) => new("Model")
    {
        Components = [new Animator { States = moves }, new HandleAnimationEvent(), .. more],
        Children = [figure],
    };

    /// <summary>As large on the screen as a text of that size there.</summary>
    internal static SceneObject NameTag(string name, float height, float size, Color color) => new(name)
    {
        LocalScale = new(0.015f),
        UiRect = new() { Size = new(300, 24), AnchoredPosition = new(0, height) },
        Components =
        [
            new Label
            {
                // The box of 300 by 24 is scaled by 0.015 to 4.5 by 0.36. Without wrapping, a long
                // name stays on one line.
                Size = size, Color = color, OutlineColor = Palette.Ink, Outline = 2.5f, Wrap = false,
                SortLayer = BattleLayers.Labels, Order = 1, TakesPointer = false,
            },
        ],
    };
}
