/*
 * Stages a fight between three heroes and five monsters that runs by itself. Build makes only the
 * camera, the canvas and the shared systems; Arena.OnStart then fills the static state that the
 * fight relies on and places the fighters. Place joins a fighter's stats, life, figure and skills
 * and registers him with SpreadSystem. Blow, Charge and Shot each return an object that holds a
 * Skill, the component that carries out its state, and the creators it sets off. Static state has
 * to be set before the first Place.
 */
using Orvantis.Game.ActionLayer;
using Orvantis.Runtime;

namespace Orvantis.Gallery;

using Projectile = Game.ActionLayer.Projectile;

/// <summary>Two teams of the side view: one hero strikes and charges, one shoots, one throws sparks that jump back to him.</summary>
public sealed class SideFight : Exhibit
{
    /// <summary>
    /// Ends as soon as one active fighter has died, so a try run covers the way from the first
    /// strike to a death; the limit stops it if nobody falls.
    /// </summary>
    public override void Try(Host host) => host.RunUntil(static () => Scene.All<Life>(activeOnly: true).Any(static fighter => fighter.died), atMost: 60);

    public override SceneObject Build()
    {
        var view = new Camera { Order = 1, HalfHeight = 3.4f, Background = Color.Hex("2B3A78") };
        // SpreadSystem sits beside Arena because Place reads SpreadSystem.instance and takes it to
        // be set.
        return new("SideFight")
        {
            Components = [new User { started = true }, new SpreadSystem(), new Arena { view = view }],
            Children =
            [
                new("View") { LocalPosition = new(0, 7.5f, -11), LocalAngles = new(30, 0, 0), Components = [view] },
                new("Canvas") { Components = [new Canvas()] },
            ],
        };
    }

    sealed class Arena : Component
    {
        public Camera view;

        public override void OnStart()
        {
            // These statics are shared by the whole program, so another exhibit that has set them
            // is overridden here.
            zv.mainCamera = view;
            StageSystem.instance = new() { stageState = StageSystem.StageState.Going };
            // The canvas is found by name, so this must match the name of the child made in Build.
            GaugeBar.parentObject = SceneObject.Find("Canvas");
            PoolObject<Effect>.StaticInit("Effects", SceneObject);
            PoolObject<Projectile>.StaticInit("Projectiles", SceneObject);
            // One object is both added to the tree and handed to StaticInit as the parent for the
            // texts.
            var texts = TextMeshValue.BuildCamera();
            SceneObject.Children.Add(texts);
            TextMeshValue.StaticInit("TextMeshValues", texts);

            Place("hero", 0, new(-2.5f, 0, 0), 600, Blow(), Charge());
            Place("hero", 0, new(-3.5f, 0, 1.5f), 300, Shot("spark", new ProjectileMove()));
            // Two stages make the orb come back: the first flies out at 0.7 of the speed and
            // carries the hit, the second flies to its creator.
            Place("hero", 0, new(-3.5f, 0, -1.5f), 300,
                Shot("orb", new ProjectileMove { speedRate = 0.7f }, new ProjectileMove { type = ProjectileMove.Type.ToCreator }));
            // The monsters stand in a zigzag from z = -2 to 2, with x at 3 for even i and 4.5 for
            // odd i. The middle one, i = 2, is the dragon with 600 life; the rest are slimes with
            // 150. Blow is called anew for each, as a skill object belongs to one fighter.
            for (var i = 0; i < 5; i++)
                Place(i == 2 ? "dragon" : "slime", 1, new(3 + i % 2 * 1.5f, 0, i - 2), i == 2 ? 600 : 150, Blow());
        }

        void Place(string rig, int team, Vector3 place, double life, params SceneObject[] skills)
        {
            // The same row goes to the character info and, once the fighter is in the tree, to
            // SetCsvData. The element follows the team: 1 for the heroes, 2 for the monsters.
            var row = new CharacterCsvData
            {
                uniqueId = rig,
                life = life,
                attack = 12,
                criticalRatePoint = 20,
                attackType = AttackType.physical,
                element = (Element)(1 + team),
            };
            var figure = new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/" + rig) };
            var (stats, body) = (new AttributeContainer { teamIdx = team, characterInfo = new(row, 5) }, new Life { maxLife = life });
            // The user lists the Skill components, while the objects that carry them become the
            // fighter's children below; every object passed in must therefore hold a Skill.
            var user = new SkillUser { skillContainer = new() { skills = [.. skills.Select(static skill => skill.Need<Skill>())] } };
            // Team 0 is turned to 90 degrees and the other to 270, so the two sides face each
            // other.
            SceneObject.Children.Add(new(rig)
            {
                Layer = Life.AliveLayer,
                LocalPosition = place,
                LocalAngles = new(0, team == 0 ? 90 : 270, 0),
                Components =
                [
                    stats, body, user, new Eyer { targetSearcher = new() { radius = 20 } }, new Forcer(),
                    new Mover { Enabled = false, isCharacter = true, currentSpeed = 2.5f },
                    new Solid { Kind = SolidKind.Capsule, Height = 1.6f, Radius = 0.4f },
                ],
                Children =
                [
                    .. skills,
                    new("GaugeOffSet") { LocalPosition = new(0, 2.1f, 0) },
                    new("SkeletonParent")
                    {
                        Components = [new SkeletonAniTrigger()],
                        Children =
                        [
                            new("Shadow") { LocalScale = new(0.8f), Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Fx/shadow"), Order = -1 }] },
                            new("Figure") { Components = [figure] },
                        ],
                    },
                ],
            });
            // Stats and equipment are set before the fighter is registered, so SpreadSystem
            // receives one that is already filled in.
            stats.SetCsvData(row, applyMonster: true);
            user.SetEquipState();
            SpreadSystem.instance!.AddBattleCharacters(team, stats);
        }

        static SceneObject Blow()
        {
            var effect = new EffectCreator
            {
                effectTemplate = Spark("Fx/hit"),
                positionType = EffectCreator.PositionType.CurTarget,
                bodyType = EffectCreator.BodyType.Center,
            };
            // This instance is both listed in the skill's creators and added as a component, so it
            // has an object of its own to live on.
            var blow = new SkillEffectCreator { effectCreators = [effect] };
            return new("Blow")
            {
                Components =
                [
                    new Skill
                    {
                        // A target must be within 1 unit. The skill cools down for 1 second, and
                        // the casting state next to it splits a blow into 0.15 cast, 0.1 channel
                        // and 0.3 recovery.
                        coolTime = 1,
                        rangeType = RangeType.Melee,
                        targetSearcher = new() { radius = 1 },
                        sceneObjectCreators = new() { creators = [blow] },
                    },
                    new SkillStateCasting { castTime = 0.15f, channelingTime = [0.1f], recoverTime = 0.3f }, blow,
                ],
            };
        }

        /// <summary>Up to the target, through it and back.</summary>
        static SceneObject Charge()
        {
            // Takes a damage rate of 3 and no effect of its own, unlike Blow, which has an effect
            // and leaves the rate at its default.
            var blow = new SkillEffectCreator { damageRates = [3] };
            // The movement is the attack: the first mover runs to the target at speedMod 4, the
            // second returns at 2 and has its createType set to None.
            return new("Charge")
            {
                Components =
                [
                    new Skill
                    {
                        type = SkillType.Special, coolTime = 5, skillIcon = CharacterIconSystem.GetSkillIcon("Fighting"), animationName = "",
                        targetSearcher = new() { radius = 6 }, sceneObjectCreators = new() { creators = [blow] },
                    },
                    new SkillStateWithSkillMover { recoverTime = 0.2f }, blow,
                    new SkillMover { type = SkillMover.Type.ToTarget, speedMod = 4, animationName = "Run", loopAnimation = true },
                    new SkillMover
                    {
                        type = SkillMover.Type.ToBack, createType = SkillMover.CreateType.None, speedMod = 2, endTime = 0.4f,
                        animationName = "Move", loopAnimation = true,
                    },
                ],
            };
        }

        static SceneObject Shot(string picture, params ProjectileMove[] stages)
        {
            var (shot, hit) = (new Projectile(), new SkillEffectCreator());
            // Only the first stage gets the hit, so a shot deals its blow on the way out and not
            // on the return. At least one stage is needed, or this index throws.
            stages[0].arriveCreators = new() { creators = [hit] };
            // The object is reached afterwards only through the projectile component, which the
            // creator below keeps as its template.
            _ = new SceneObject("Shot")
            {
                Components =
                [
                    new CreatedStuff(), new Mover { currentSpeed = 9, Enabled = false }, shot, hit,
                    new SpriteView { Sprite = Assets.Get<Sprite>("Fx/" + picture), Order = 3 }, .. stages,
                ],
            };
            var bow = new ProjectileCreator { projectileTemplate = shot, shootOffSet = new(0.4f, 0.8f, 0), shotZeroRotation = true };
            return new("Bow")
            {
                Components =
                [
                    new Skill { coolTime = 1.4f, targetSearcher = new() { radius = 7 }, sceneObjectCreators = new() { creators = [bow] } },
                    new SkillStateCasting { castTime = 0.3f, channelingTime = [0.1f], recoverTime = 0.4f }, bow,
                ],
            };
        }

        /// <summary>
        /// Returns the component rather than its object, because EffectCreator takes an Effect as
        /// its template.
        /// </summary>
        static Effect Spark(string picture)
        {
            var effect = new Effect { lifeTime = 0.25f };
            _ = new SceneObject("Spark") { LocalScale = new(0.6f), Components = [effect, new SpriteView { Sprite = Assets.Get<Sprite>(picture), Order = 4 }] };
            return effect;
        }
    }
}
