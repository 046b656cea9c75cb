/*
 * Checks two small mechanisms on a live host: the states of a fighter, which switch his other
 * components on and off, and objects that go after a set time. The states are driven by direct
 * calls and by their Enabled flag, while the timed objects need the host to run.
 */
namespace Orvantis.Game.Tests;

public sealed class StateTests : IDisposable
{
    readonly Host host = new(new() { Seed = 7 });

    public void Dispose() => host.EndClean();

    [Fact]
    public void Finding_somebody_leads_to_a_fight_and_losing_control_stops_everything_for_good()
    {
        var (mover, skillUser, hits) = (new Mover { Enabled = false }, new SkillUser { Enabled = false }, new HitChecker());
        var (normal, action, helpless) = (new NormalState(), new ActionState { Enabled = false }, new UnControllableState { Enabled = false });
        Scene.Current.Add(new("Fighter") { Components = [normal, action, helpless, mover, skillUser, hits] });

        normal.OnFindTarget(null);
        Assert.True(mover.Enabled && !skillUser.Enabled);
        normal.OnFindTargetInActionRange(null);
        Assert.True(skillUser.Enabled && action.Enabled && !normal.Enabled);

        helpless.Enabled = true;
        // Leaving the helpless state gives nothing back: mover, skills and hit checks stay off.
        helpless.Enabled = false;
        Assert.False(mover.Enabled || skillUser.Enabled || hits.Enabled);
        Assert.True(action.Enabled);
    }

    [Fact]
    public void A_thing_with_a_time_goes_when_it_is_over_and_counts_anew_when_switched_on()
    {
        var (brief, endless) = (new LifeTimeObject { lifeTime = 0.5f }, new LifeTimeObject());
        var thing = Scene.Current.Add(new("Brief") { Components = [brief] });
        Scene.Current.Add(new("Endless") { Components = [endless] });

        host.Run(0.4f);
        (brief.Enabled, brief.Enabled) = (false, true);
        // 0.4 + 0.4 is more than the lifetime of 0.5, so the thing is still there because
        // switching it off and on restarted its count.
        host.Run(0.4f);
        Assert.True(thing != null);
        host.Run(0.2f);
        // A destroyed object compares equal to null; the default lifetime sets no end within this
        // run.
        Assert.True(thing == null && endless != null);
    }
}
