/*
 * Sends two visitors into and out of a zone and counts its activations through OnActivation. Each
 * test first sets the zone's limits and delays, then calls Begin, which puts zone and visitors
 * into the current scene.
 */
namespace Orvantis.Game.Tests.Battle;

public sealed class ZoneTests : IDisposable
{
    readonly Host host = new();
    readonly ButtonActivated zone = new() { AutoActivation = true, RequiresPlayerType = false, RequiresButtonActivationAbility = false };
    readonly SceneObject[] visitors = [new("First") { Components = [new ButtonActivator()] }, new("Second") { Components = [new ButtonActivator()] }];
    int activations;

    public ZoneTests() => zone.OnActivation.Add(() => activations++);

    void Begin() => Scene.Current.Add(new("Zone") { Components = [zone], Children = [.. visitors] });

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_zone_acts_on_one_who_stays_alone()
    {
        zone.AutoActivationDelay = 1;
        Begin();
        zone.TriggerEnter(zone.SceneObject); // nobody who could work it
        zone.TriggerEnter(visitors[0]);
        host.Run(0.5f);
        // He leaves after half of the one second delay, so the pending activation must lapse.
        zone.TriggerExit(visitors[0]);
        host.Run(2);
        Assert.Equal(0, activations);

        zone.TriggerEnter(visitors[0]);
        // Two inside still make one activation, not one each.
        zone.TriggerEnter(visitors[1]);
        host.Run(1.1f);
        Assert.Equal(1, activations);

        // Destroyed without a TriggerExit; the zone must not go on counting him as present, or the
        // second visitor's return would not activate it.
        visitors[0].Destroy();
        zone.TriggerExit(visitors[1]);
        zone.TriggerEnter(visitors[1]);
        host.Run(1.1f);
        Assert.Equal(2, activations);
    }

    [Fact]
    public void A_zone_rests_between_uses_and_shuts_after_the_last()
    {
        (zone.UnlimitedActivations, zone.MaxNumberOfActivations, zone.DisableAfterUse, zone.DelayBetweenUses) = (false, 2, true, 1);
        Begin();
        // Pause before each visit and the total expected after it: the second comes 0.5 s after
        // the first use and is refused, the third 1.5 s after it and counts, the fourth meets the
        // maximum of 2.
        foreach (var (pause, uses) in new[] { (0f, 1), (0.5f, 1), (1f, 2), (5f, 2) })
        {
            host.Run(pause);
            zone.TriggerEnter(visitors[0]);
            zone.TriggerExit(visitors[0]);
            Assert.Equal(uses, activations);
        }
        Assert.False(zone.Activable);
    }
}
