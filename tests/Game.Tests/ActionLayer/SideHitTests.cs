/*
 * Puts single skill effects from a hero on a monster two units away and checks damage by element,
 * drained life and the forces that move or hold the monster. Put adds an effect to the scene and
 * initialises it, the host lets it work, and the tests read life, position and whether the
 * monster's SkillUser is enabled.
 */
namespace Orvantis.Game.Tests;

/// <summary>What one hit or throw does to a fighter of the side view.</summary>
public sealed class SideHitTests : IDisposable
{
    readonly SideView view = new();
    readonly Life hero, monster;

    public SideHitTests()
    {
        Scene.Current.Add(new("User") { Components = [new User { started = true }] });
        (hero, monster) = (view.Fighter("Hero"), view.Fighter("Monster", team: 1, place: new(2, 0, 0), more: new Forcer()));
        // Without armour the damage can be compared exactly.
        monster.attr!.SetStatValue(ValueType.Base, AttributeType.armor, 0);
    }

    public void Dispose() => view.Dispose();

    T Put<T>(T effect, SkillUseInfo? use = null) where T : SkillEffect
    {
        Scene.Current.Add(new("Effect") { Components = [effect] });
        effect.Init(hero.SceneObject, monster.SceneObject, hero.SceneObject, use ?? new());
        return effect;
    }

    /// <summary>
    /// The plain hit is 0.125 of 1000 life, so 125. A stronger element doubles it and a weaker one
    /// halves it; in dungeon 1 these become four times and a quarter, 500 and 31.25. Equal elements
    /// stay at 125 even there.
    /// </summary>
    [Theory]
    [InlineData(SkillEffectDamage.ApplyElement.Fire, Element.nature, 0, 250)]
    [InlineData(SkillEffectDamage.ApplyElement.Fire, Element.nature, 1, 500)]
    [InlineData(SkillEffectDamage.ApplyElement.Fire, Element.water, 0, 62.5)]
    [InlineData(SkillEffectDamage.ApplyElement.Fire, Element.water, 1, 31.25)]
    [InlineData(SkillEffectDamage.ApplyElement.Dark, Element.light, 0, 250)]
    [InlineData(SkillEffectDamage.ApplyElement.Water, Element.water, 1, 125)]
    public void Elements_beat_each_other_and_more_so_in_a_dungeon(SkillEffectDamage.ApplyElement hit, Element target, int dungeon, double dealt)
    {
        StageSystem.instance = new() { currentDungeonNum = dungeon };
        monster.attr!.currentElement = target;
        // Leaves room for the drained half: a hit of 250 lifts the hero to 625.
        hero.SetLife(500);
        Put(new SkillEffectDamage
        {
            applyType = InstantApplyType.LifeRate,
            value = 0.125f,
            applyElement = hit,
            drainType = SkillEffectDamage.DrainType.DamageRate,
            drainValue = 0.5f,
        });
        view.Host.Run(0.05f);
        Assert.Equal((1000 - dealt, 500 + dealt / 2), (monster.life, hero.life));
    }

    [Fact]
    public void He_flies_from_a_blow_is_drawn_back_and_stands_frozen()
    {
        var user = monster.Get<SkillUser>()!;
        // 10 units a second for 0.3 s are 3 units, from X 2 to about 5. He cannot use skills
        // meanwhile.
        Put(new SkillEffectForcer { forcerType = Forcer.Type.KnockBack, value = 10, durationTime = 0.3f });
        view.Host.Run(0.2f);
        Assert.False(user.Enabled);
        view.Host.Run(0.3f);
        Assert.InRange(monster.Position.X, 4.5f, 5.5f);
        Assert.True(user.Enabled);

        var pull = Put(new SkillEffectForcer { forcerType = Forcer.Type.Pull, value = 10, durationTime = 5 });
        // This short push ends first, and its end must not free the monster while the pull still
        // holds it.
        Put(new SkillEffectForcer { forcerType = Forcer.Type.KnockBack, value = 3, durationTime = 0.1f });
        view.Host.Run(0.2f);
        Assert.False(user.Enabled);
        view.Host.Run(1);
        Assert.InRange(monster.Position.X, 0.5f, 0.9f);
        // The pull was given 5 s but ends early, once the monster has reached the hero; a finished
        // effect compares equal to null.
        Assert.True(pull == null && user.Enabled && monster.Get<Mover>()!.force == default);

        Put(new SkillEffectForcer { forcerType = Forcer.Type.Freeze, durationTime = 0.5f });
        view.Host.Run(0.2f);
        Assert.False(user.Enabled);
        view.Host.Run(0.5f);
        Assert.True(user.Enabled);
    }
}
