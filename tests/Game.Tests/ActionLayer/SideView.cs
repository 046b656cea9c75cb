namespace Orvantis.Game.Tests;

/// <summary>Fighters of the side view, with nothing around them.</summary>
sealed class SideView : IDisposable
{
    public Host Host { get; } = new(new() { Seed = 7 });

    /// <param name="skills">On objects of their own, or on new ones "0", "1" ...</param>
    public Life Fighter(string name, int team = 0, double life = 1000, Vector3 place = default, Skill[]? skills = null, params Component[] more)
    {
        var row = new CharacterCsvData { uniqueId = name, life = life, attack = 10 };
        var (stats, body) = (new AttributeContainer { characterInfo = new(row, 3), teamIdx = team }, new Life { maxLife = life });
        var fighter = new SceneObject(name)
        {
            Layer = Life.AliveLayer,
            LocalPosition = place,
            Components = [stats, body, new SkillUser { skillContainer = new() { skills = skills ?? [] } }, new Mover { Enabled = false }, new Solid { Kind = SolidKind.Capsule, Height = 1.6f }, .. more],
        };
        foreach (var skill in skills ?? [])
            fighter.Children.Add(skill.SceneObject ?? new(fighter.Children.Count.ToString()) { Components = [skill] });
        Scene.Current.Add(fighter);
        stats.SetCsvData(row, applyMonster: true);
        Host.Run(0.05f);
        return body;
    }

    public void Dispose()
    {
        Assert.Empty(Host.Errors);
        Host.Dispose();
    }
}
