namespace Orvantis.Game.Tests;

/// <summary>Fighters of the side view, with nothing around them.</summary>
sealed class SideView : IDisposable
{
    public Host Host { get; } = new(new() { Seed = 7 });

    public Life Fighter(string name, int team = 0, double life = 1000, Vector3 place = default, params Component[] more)
    {
        var row = new CharacterCsvData { uniqueId = name, life = life, attack = 10 };
        var (stats, body) = (new AttributeContainer { characterInfo = new(row, 3), teamIdx = team }, new Life { maxLife = life });
        var fighter = new SceneObject(name)
        {
            Layer = Life.AliveLayer,
            LocalPosition = place,
            Components = [stats, body, new SkillUser(), new Mover { Enabled = false }, new Solid { Kind = SolidKind.Capsule, Height = 1.6f }, .. more],
        };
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
