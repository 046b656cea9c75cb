/*
 * Builds the scene objects of heroes, drones and monsters from code and registers the builders at
 * load. Heroes and monsters share Body for collision, health and control, while a drone lists its
 * own parts; all three get their figure through Model. What comes out is bare: Character fills in
 * names and grades later and finds children such as NickName, Variants and MagneticLootEnabler by
 * name, so those names must stay the same in both.
 */
namespace Orvantis.Game;

/// <summary>Bodies of all who fight. Set-up gives them names, numbers and skills.</summary>
static partial class CharacterTemplates
{
    [AtLoad]
    static void Register()
    {
        Templates.Add("Characters/Human", BuildHero);
        Templates.Add("Characters/Drone", BuildDrone);
        Templates.AddFolder("Characters", BuildMonster);
    }

    static SceneObject BuildHero()
    {
        var model = Model(heroMoves, new("Figure") { Components = [new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/hero") }, new CostumeComponent()] });
        model.Children.Add(NameTag("NickName", 2.15f, 22));
        model.Children.Add(NameTag("GuildName", 2.4f, 17));
        var skills = new SceneObject("Skills") { LocalPosition = new(0, 0.5f, 0) };
        var hero = Body("Human", "Player", BattleLayers.Player, model, size: 1, mass: 20);
        hero.Add(new Character { CharacterType = Character.CharacterTypes.Player, PlayerID = "Player1", CharacterModel = model });
        hero.Add(new CharacterMovement { WalkSpeed = 4.5f });
        hero.Add(new CharacterHandleWeapon { WeaponAttachment = skills });
        hero.Add(new CharacterDash2D());
        hero.Add(new CharacterJump2D());
        hero.Add(Minds.OfHero());
        // The same object is the attachment given to CharacterHandleWeapon above, so what hangs on
        // it sits half a unit up and moves with him.
        hero.Children.Add(skills);
        hero.Children.Add(HealthBar.Build(1.95f, isAlwaysShown: true));
        return hero;
    }

    /// <summary>It flies over walls and through the crowd.</summary>
    static SceneObject BuildDrone()
    {
        var variants = new SceneObject("Variants");
        // Scales run 0.8, 0.88, 0.96, 1.04 and 1.12. The first look alone is active until
        // ShowDroneModel picks one by grade, and that choice counts on these five standing in this
        // order.
        for (var i = 0; i < 5; i++)
            variants.Children.Add(new($"Variant{i}") { Active = i == 0, LocalScale = new(0.8f + 0.08f * i) });
        foreach (var variant in variants.Children)
            variant.Add(new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/drone") });

        var model = Model(monsterMoves, variants);
        var skills = new SceneObject("Skills");
        // Built without Body, so it has no Health and no solid collider, just a trigger.
        var drone = new SceneObject("Drone")
        {
            Tag = "Player",
            Layer = Layers.Of(BattleLayers.Areas),
            Components =
            [
                new Body(),
                new Collider { Shape = Shape.Circle(0.4f), IsTrigger = true },
                new Walker(), new RoomView(), new AttributeContainer(), new TopDownController(), new CharacterOrientation2D(),
                new Character { CharacterModel = model }, new CharacterMovement { WalkSpeed = 5 },
                new AIHandleDroneSkill { WeaponAttachment = skills }, Minds.OfDrone(),
            ],
            Children = [model, skills],
        };
        // Off until SetMagnet switches it on and gives it a shape, for the player's own drone of a
        // high enough grade.
        drone.Children.Add(new("MagneticLootEnabler")
        {
            Layer = Layers.Of(BattleLayers.Areas),
            Components = [new Collider { IsTrigger = true, Enabled = false }],
        });
        return drone;
    }

    static SceneObject? BuildMonster(string id)
    {
        if (MonsterLook.Build(id) is not { } figure)
            return null;

        // Build has just succeeded for this id, so its look is taken as present.
        var size = MonsterLook.Of(id)!.Size;
        figure.Name = "Figure";
        var model = Model(monsterMoves, figure);
        var monster = Body(id, "Enemies", BattleLayers.Enemies, model, size, mass: size);
        monster.Add(new Character { CharacterModel = model });
        // Bigger monsters are slower: size 1 walks at 2.6, size 4 at 1.3.
        monster.Add(new CharacterMovement { WalkSpeed = 2.6f / MathF.Sqrt(size) });
        // One list serves twice: its scene objects become children of the monster, and the same
        // skills go to the AIHandleSkill below.
        var skills = MonsterSkills.Of(id);
        foreach (var skill in skills)
            monster.Children.Add(skill.SceneObject);
        monster.Add(new AIHandleSkill { Skills = skills });
        monster.Add(Minds.OfMonster());
        // The bar rises with the body: 1.6 for size 1, 2.6 for size 2.
        monster.Children.Add(HealthBar.Build(0.6f + size));
        return monster;
    }

    /// <summary>What everybody on the ground has: feet that push, a body that is hit, and numbers.</summary>
    static SceneObject Body(string name, string tag, string layer, SceneObject model, float size, float mass) => new(name)
    {
        Tag = tag,
        Layer = Layers.Of(layer),
        Components =
        [
            new Body { Mass = mass },
            new Collider { Shape = Shape.Capsule(0.7f * size, 1.2f * size), Offset = new(0, 0.5f * size), IsTrigger = true },
            new Walker(), new RoomView(), new AttributeContainer(), new Health { Model = model, DestroyOnDeath = false },
            new TopDownController(), new CharacterOrientation2D(),
        ],
        Children = [model, new("Collider") { Layer = Layers.Of(layer), Components = [new Collider { Shape = Shape.Circle(0.28f * size) }] }],
    };

    static SceneObject Model(AnimatorState[] moves, SceneObject figure) => new("Model")
    {
        Components = [new SortGroup { SortLayer = BattleLayers.Characters }, new Animator { States = moves }, new HandleAnimationEvent()],
        Children = [figure],
    };

    /// <summary>
    /// Gives place and letter size; the text is written once ShowLabels has found the label by this
    /// name below the model.
    /// </summary>
    static SceneObject NameTag(string name, float height, float size) => new(name)
    {
        LocalPosition = new(0, height, 0),
        Components = [new Label { Size = size }],
    };
}
