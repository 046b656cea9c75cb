namespace Orvantis.VisualFx.Tests;

public class FrameTests
{
    [Theory]
    [InlineData(ZvLoopType.Repeat, false, "123012")]
    [InlineData(ZvLoopType.PingPong, false, "123210")]
    [InlineData(ZvLoopType.OneShotToEnd, false, "123333")]
    [InlineData(ZvLoopType.Repeat, true, "321032")]
    public void Frames_follow_their_kind_of_loop(ZvLoopType loop, bool reverse, string expected)
    {
        using var host = new Host();
        var player = new ZvSpritePlayer { frames = new Sprite?[4], loopType = loop, reverse = reverse, frameRate = 60 };
        Scene.Current.Add(new("Player") { Components = [player] });
        var shown = "";
        for (var last = 0; shown.Length < 6;)
        {
            host.Run(1 / 60f);
            if (player.frame != last || loop == ZvLoopType.OneShotToEnd && last == 3)
                shown += player.frame;
            last = player.frame;
        }

        Assert.Equal(expected, shown);
    }
}
