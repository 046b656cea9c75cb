/*
 * Follows a summoned copy from creation to removal in one continuous run of the host. A template
 * is registered under a name, the hero's row points to it, and the creator builds the copy from
 * it. Copies are kept in a static list on CharacterCreator, and the test calls the follow and
 * enable steps by hand between stretches of game time.
 */
namespace Orvantis.Game.Tests;

public sealed class SideSummonTests : IDisposable
{
    readonly SideView view = new();

    public void Dispose() => view.Dispose();

    [Fact]
    public void A_summoned_copy_stands_beside_him_fights_follows_and_is_gone_after_its_time()
    {
        Templates.Add("Character/Twin", static () =>
        {
            var skill = new Skill { coolTime = 1 };
            return new("Twin")
            {
                Layer = Life.AliveLayer,
                Components =
                [
                    new CreatedStuff(), new AttributeContainer(), new Life(), new SkillUser { skillContainer = new() { skills = [skill] } }, new Eyer(),
                    new Mover { currentSpeed = 5, isCharacter = true, Enabled = false }, new Solid { Kind = SolidKind.Capsule, Height = 1.6f },
                ],
                Children = [new("Blow") { Components = [skill, new SkillStateCasting { castTime = 5 }] }],
            };
        });
        // Angle 90 and distance 2 put the copy at (2, 0, 0) when the hero stands at the origin.
        var creator = new CharacterCreator { angle = 90, distance = 2, lifeTime = 3 };
        var hero = view.Fighter("Hero", more: creator);
        (hero.attr!.csvData!.template, hero.attr.csvData.isMonster) = ("Twin", true);
        view.Fighter("Monster", team: 1, place: new(4, 0, 0));

        Summon();
        var copy = Assert.Single(CharacterCreator.createdCharacters);
        view.Host.Run(0.6f);
        var life = copy.Need<Life>();
        Assert.True(copy.Position.IsNear(new(2, 0, 0)));
        Assert.Equal((1000, 0, hero.SceneObject, true), (life.life, life.attr!.teamIdx, life.attr.summoner, copy.Need<SkillUser>().isClone));
        Assert.NotNull(copy.Need<SkillUser>().currentActiveSkill);

        hero.Need<Mover>().targetPosition = new(0, 0, 3);
        // Following also drops the running skill, whose cast of 5 seconds could not have ended by
        // itself yet; EnableSkillUser has to come before the copy fights again.
        CharacterCreator.FollowSummoner();
        view.Host.Run(1.5f);
        Assert.True(copy.Position.IsNear(new(2, 0, 3)));
        Assert.Null(copy.Need<SkillUser>().currentActiveSkill);
        CharacterCreator.EnableSkillUser();
        view.Host.Run(0.1f);
        Assert.NotNull(copy.Need<SkillUser>().currentActiveSkill);

        // Until here 0.6 + 1.5 + 0.1 = 2.2 seconds have passed, less than the lifetime of 3;
        // another 1.5 make 3.7.
        view.Host.Run(1.5f);
        Assert.Equal((true, false), (life.died, copy.Active));
        Summon();
        Assert.NotSame(copy, Assert.Single(CharacterCreator.createdCharacters));

        void Summon() => new SceneObjectCreators { creators = [creator] }.Create(hero.SceneObject, null, null, default, null, new SkillUseInfo());
    }
}
