/*
 * Checks the pooled light effects of the interface and the particle cues of the feedback player in
 * a running engine. The constructor puts a canvas with the built lights into the scene, which
 * relies on the host field having been initialised first. The tests then start effects, let time
 * pass and count what is still in play.
 */
namespace Orvantis.Game.Tests;

public sealed class UiLightTests : IDisposable
{
    readonly Host host = new();

    public UiLightTests() => Scene.Current.Add(new("Canvas") { Components = [new Canvas()], Children = [UiLights.Build()] });

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_light_fades_and_an_eleventh_ends_the_first()
    {
        var player = FxUiEnchant.Instance!;
        var first = Show(1);
        host.Run(0.9f);
        Assert.True(first.InPlay);
        host.Run(0.2f);
        Assert.False(first.InPlay);

        // These last 5 seconds and no time passes between them, so without a limit eleven would be
        // active.
        for (var i = 0; i < 11; i++)
            Show(5);
        Assert.Equal(10, player.fxUiSummon5Pool.ActiveObjectCount());

        var lasting = Show(FxUiEnchant.Endless);
        // Ten seconds outlast the earlier 5-second lights, while the endless one has to go on
        // until StopAllEffects.
        host.Run(10);
        Assert.True(lasting.InPlay);
        Assert.True(lasting.GetBelow<Particles>()!.IsPlaying);
        player.StopAllEffects();
        Assert.False(lasting.InPlay);
        Assert.Empty(host.Errors);

        SceneObject Show(float seconds) => player.UIEnchantEffect(seconds, 1, 1, null, new(100, 100, 0), 0, FxUiEnchantType.Summon5)!;
    }

    [Theory]
    [InlineData(EffectCue.Modes.Cached)]
    [InlineData(EffectCue.Modes.OnDemand)]
    public void One_of_several_bursts_plays_where_it_is_asked_for(EffectCue.Modes mode)
    {
        var owner = Scene.Current.Add(new("Owner") { LocalPosition = new(3, 0, 0) });
        var cue = new EffectCue
        {
            Mode = mode,
            PositionMode = EffectCue.PositionModes.FeedbackPosition,
            Offset = new(0, 1, 0),
            RandomParticleTemplates = [Burst(), Burst()],
        };
        var player = new FeedbackPlayer { Feedbacks = [cue] };
        owner.Add(player);
        player.Initialization(owner);
        // Several plays give the choice between the two templates a chance to vary. The 1.1
        // seconds let each burst end, so that a single one is playing at the check below.
        for (var i = 0; i < 5; i++)
        {
            player.Play(default);
            host.Run(1.1f);
        }

        player.Play(default);
        host.Run(0.1f);
        var playing = Assert.Single(Scene.All<Particles>(), static burst => burst.IsPlaying);
        // The owner's x of 3 plus the cue's offset of 1 in y gives (3, 1, 0).
        Assert.Equal(new(3, 1, 0), playing.SceneObject.Position);

        static Particles Burst() => new SceneObject("Burst") { Components = [new Particles { Burst = 3 }] }.Need<Particles>();
    }
}
