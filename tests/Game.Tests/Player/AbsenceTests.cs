namespace Orvantis.Game.Tests;

public class AbsenceTests
{
    static readonly DateTimeOffset Noon = new(2026, 3, 9, 12, 0, 0, ServerTime.Offset);

    [Fact]
    public void Each_hour_away_is_paid_once_whenever_the_game_dies()
    {
        using var world = new PlayWorld();
        world.Start(Noon);
        world.User.ClearChapter(ChapterCsvData.chapterNumDict[10300]);
        world.Play(1);
        world.Quit();

        // It dies while the question is on its way: the hour stays owed.
        world.Start(Noon.AddHours(1));
        world.Kill();

        // It dies before the reward is saved: that one must not come again.
        var gold = ComeBack(world, Noon.AddHours(2), hoursAway: 2);
        world.Kill();
        ComeBack(world, Noon.AddHours(3), hoursAway: 1);
        Assert.True(world.Record.gold > gold);
        world.Quit();
    }

    static double ComeBack(PlayWorld world, DateTimeOffset moment, int hoursAway)
    {
        world.Start(moment);
        var away = new List<float>();
        world.User.EventOffLineReward += (_, seconds, _, _) => away.Add(seconds);
        for (var waited = 0f; waited < 5 && away.Count == 0; waited += 0.02f)
            world.Play(0.02f);
        Assert.Equal(hoursAway, Assert.Single(away) / 3600, 0.01f);
        return world.Record.gold;
    }
}
