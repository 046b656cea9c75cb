namespace Orvantis.Game.Tests.Battle;

public class FirstHourTests
{
    /// <summary>Minutes, and the stages between which an ordinary player should be; see docs/balance.md. He plays no battle modes, so others are further on after an hour.</summary>
    static readonly (int Minute, int Least, int Most)[] pacing = [(2, 10200, 10500), (10, 10600, 20400), (20, 20600, 21800), (30, 21200, 22800), (60, 22300, 30300)];

    [Fact]
    public void An_ordinary_player_keeps_the_pace_of_the_first_hour()
    {
        using var game = new Playthrough(frameRate: 20);
        var player = new OrdinaryPlayer();
        var minute = 0;
        foreach (var (until, least, most) in pacing)
        {
            for (; minute < until; minute++)
                for (var i = 0; i < 6; i++)
                {
                    game.Host.Run(10);
                    player.Tend();
                }
            Assert.InRange(game.Record.clearedChapterNum, least, most);
        }

        Assert.True(player.Summons > 5);
        Assert.NotEmpty(game.Record.equipmentSubs1);
        Assert.Empty(game.Host.Errors);
    }
}
