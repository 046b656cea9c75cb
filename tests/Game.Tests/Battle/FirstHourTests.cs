namespace Orvantis.Game.Tests.Battle;

public class FirstHourTests
{
    /// <summary>Minutes, and the stages between which a player should be who uses what he finds; see docs/balance.md.</summary>
    static readonly (int Minute, int Least, int Most)[] pacing =
        [(2, 10200, 10300), (10, 10700, 20200), (20, 20600, 21000), (30, 21200, 21700), (40, 21600, 22200), (60, 22400, 23100)];

    [Fact]
    public void The_first_hour_keeps_its_pace()
    {
        using var game = new Playthrough(frameRate: 20);
        var player = new FullPlayer(game);
        player.SitDown();
        var minute = 0;
        foreach (var (until, least, most) in pacing)
        {
            player.Play(until - minute, keys: 0.5);
            minute = until;
            Assert.InRange(game.Record.clearedChapterNum, least, most);
        }
        Assert.Empty(game.Host.Errors);
    }
}
