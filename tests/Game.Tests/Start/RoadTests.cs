namespace Orvantis.Game.Tests.Start;

public sealed class RoadTests
{
    [Fact]
    public void The_game_stands_without_an_error()
    {
        using var host = new Host();
        Scene.Load("SampleScene");
        host.Run(seconds: 1);
        Assert.NotNull(User.instance.Alive());
        Assert.Empty(host.Errors);
    }
}
