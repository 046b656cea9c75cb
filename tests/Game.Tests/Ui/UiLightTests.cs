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

        for (var i = 0; i < 11; i++)
            Show(5);
        Assert.Equal(10, player.fxUiSummon5Pool.ActiveObjectCount());

        var lasting = Show(FxUiEnchant.Endless);
        host.Run(10);
        Assert.True(lasting.InPlay);
        Assert.True(lasting.GetBelow<Particles>()!.IsPlaying);
        player.StopAllEffects();
        Assert.False(lasting.InPlay);
        Assert.Empty(host.Errors);

        SceneObject Show(float seconds) => player.UIEnchantEffect(seconds, 1, 1, null, new(100, 100, 0), 0, FxUiEnchantType.Summon5)!;
    }
}
