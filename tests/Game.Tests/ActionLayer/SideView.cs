/*
 * Sets up a host and fighters for battle tests. Build puts the parts together without touching the
 * scene; Fighter also adds the object to the current scene and passes it to Begin, which loads the
 * row's values and lets the host run briefly. Warrior stops after building, so its caller has to
 * add the object and call Begin. Dispose ends the host.
 */
namespace Orvantis.Game.Tests;

/// <summary>Fighters of the side view, with nothing around them.</summary>
sealed class SideView(Host? host = null) : IDisposable
{
    public Host Host { get; } = host ?? new(new() { Seed = 7 });

    /// <param name="skills">On objects of their own, or on new ones "0", "1" ...</param>
    public Life Fighter(string name, int team = 0, double life = 1000, Vector3 place = default, Skill[]? skills = null, params Component[] more)
    {
        var fighter = Build(name, team, life, place, skills, more);
        Scene.Current.Add(fighter);
        return Begin(fighter);
    }

    /// <summary>One who walks up to his enemies and strikes; a template as long as nobody places him.</summary>
    public static SceneObject Warrior(string name, int team = 0, double life = 1000, Vector3 place = default)
    {
        var blow = new SkillEffectCreator();
        var strike = Melee(blow, coolTime: 0.5f);
        // Giving the strike an object here makes Build reuse it, so the casting state and the blow
        // come along as parts of the same child.
        _ = new SceneObject("Strike") { Components = [strike, new SkillStateCasting { castTime = 0.1f, channelingTime = [0.1f], recoverTime = 0.1f }, blow] };
        var warrior = Build(name, team, life, place, [strike], [new Eyer(), new Forcer()]);
        (warrior.Need<Mover>().currentSpeed, warrior.Need<Mover>().isCharacter) = (5, true);
        return warrior;
    }

    /// <summary>With the values of his row, and ready to use his skills.</summary>
    public Life Begin(SceneObject fighter)
    {
        var stats = fighter.Need<AttributeContainer>();
        // Kept if already there, so a second Begin does not replace it.
        stats.characterInfo ??= new(stats.csvData!, 3);
        stats.SetCsvData(stats.csvData!, applyMonster: true);
        // Moves time on for the whole scene: three fighters created one after another cost 0.15
        // seconds before the test itself goes on.
        Host.Run(0.05f);
        return fighter.Need<Life>();
    }

    public static Skill Melee(SkillEffectCreator blow, float coolTime, float radius = 1) => new()
    {
        coolTime = coolTime,
        rangeType = RangeType.Melee,
        targetSearcher = new() { radius = radius },
        sceneObjectCreators = new() { creators = [blow] },
    };

    static SceneObject Build(string name, int team, double life, Vector3 place, Skill[]? skills, Component[] more)
    {
        var row = new CharacterCsvData { uniqueId = name, life = life, attack = 10 };
        var fighter = new SceneObject(name)
        {
            Layer = Life.AliveLayer,
            LocalPosition = place,
            Components =
            [
                new AttributeContainer { csvData = row, teamIdx = team }, new Life { maxLife = life },
                new SkillUser { skillContainer = new() { skills = skills ?? [] } },
                new Mover { Enabled = false }, new Solid { Kind = SolidKind.Capsule, Height = 1.6f }, .. more,
            ],
        };
        // A skill without an object gets one named after the number of children so far, so the
        // first becomes "0" and the second "1"; tests compare these names.
        foreach (var skill in skills ?? [])
            fighter.Children.Add(skill.SceneObject ?? new(fighter.Children.Count.ToString()) { Components = [skill] });
        return fighter;
    }

    public void Dispose() => Host.EndClean();
}
