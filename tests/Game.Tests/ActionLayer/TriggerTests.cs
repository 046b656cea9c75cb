/*
 * Checks which of a fighter's two skills a SkillUseTrigger starts, given a name and a rate, with
 * an enemy in his sight.
 */
namespace Orvantis.Game.Tests;

public sealed class TriggerTests : IDisposable
{
    readonly SideView view = new();

    public void Dispose() => view.Dispose();

    [Theory]
    [InlineData(1, "Basic", 0)]
    [InlineData(1, "1", 1)]
    [InlineData(1, "unknown", -1)]
    [InlineData(0, "Basic", -1)]
    public void A_trigger_begins_the_skill_that_it_names(float rate, string name, int begun)
    {
        Skill[] skills = [new(), new()];
        var fighter = view.Fighter("Fighter", skills: skills, more: new Eyer());
        view.Fighter("Target", team: 1, place: new(1, 0, 0));
        fighter.Get<Eyer>()!.See();
        var trigger = fighter.SceneObject.Add(new SkillUseTrigger { createRate = rate, skillName = name });
        fighter.Get<Mover>()!.Enabled = true;

        new SceneObjectCreators { creators = [trigger] }.Create(fighter.SceneObject, null, null, default, null, null);

        // ElementAtOrDefault turns -1 into null, so those rows expect no active skill.
        Assert.Same(skills.ElementAtOrDefault(begun), fighter.Get<SkillUser>()!.currentActiveSkill);
        // Even the unknown name must leave the Mover off; a rate of 0 leaves it on.
        Assert.Equal(rate == 0, fighter.Get<Mover>()!.Enabled);
    }
}
