/*
 * Tests that notices cross the ticker in turn, come back after their pause, and do not start over
 * when the server repeats them. One test hands its notices straight to the player, the other
 * writes them into the server's table before a new start. Both let the host's time run and read
 * the plate's alpha and the text.
 */
namespace Orvantis.Game.Tests.Start;

public sealed class TickerTests() : ScreenTests(rests: false)
{
    static TextNotice Ticker => Scene.First<TextNotice>()!;

    [Fact]
    public void Notices_cross_the_ticker_in_turn_until_their_end()
    {
        Assert.Equal(0, Ticker.plate.Alpha);
        // The pauses decide the order below: 5 brings the first back after the third, while 600
        // keeps the second away for the rest of the test.
        Player.SetNewNotices([New("first", 5), New("second", 600), New("third", 20)]);
        road.Host.Run(3);
        Assert.Equal((1, "first"), (Ticker.plate.Alpha, Ticker.textNotice.Text));
        Assert.InRange(Ticker.textNotice.SceneObject.UiRect!.AnchoredPosition.X, 60, 140);
        foreach (var next in new[] { "second", "third", "first" })
            road.Host.RunUntil(() => Ticker.textNotice.Text == next, 30);

        // In its pause nothing stands on the map.
        road.Host.RunUntil(() => Ticker.plate.Alpha == 0, 30);

        // The long pause of the one behind it silences nobody.
        Record.notices[0].untilDate = Player.modServerTime.AddDays(-1);
        road.Host.RunUntil(() => Ticker is { plate.Alpha: 1, textNotice.Text: "third" }, 60);
        // The notice whose end has passed is taken off the list, so two of the three remain.
        Assert.Equal(2, Record.notices.Count);
    }

    [Fact]
    public void Answers_that_repeat_the_notices_do_not_start_them_over()
    {
        // The base class has already started a game; it ends here, so that the rows exist before
        // the next start.
        road.Quit();
        road.Operate(data =>
        {
            foreach (var text in new[] { "first", "second" })
                data.Run($"""
                    insert into notice (kind, title_kr, title_en, message_kr, message_en, url_kr, url_en, frequency, from_at, until_at)
                    values ('ticker', '', '', '', {text}, '', '', 600, 0, 9999999999)
                    """);
        });
        road.StartGame();
        road.Play();
        road.Rest();
        var passes = new List<string>();
        road.Host.RunUntil(() => Ticker.plate.Alpha == 1, 30);
        // 120 seconds are less than the pause of 600, so one pass of each is right. A start from
        // the beginning would add "first" as a third entry.
        for (var second = 0; second < 120; second++)
        {
            if (Ticker.plate.Alpha == 1 && passes.LastOrDefault() != Ticker.textNotice.Text)
                passes.Add(Ticker.textNotice.Text);
            road.Host.Run(1);
        }
        Assert.Equal(["first", "second"], passes);
    }

    /// <summary>
    /// Ends a day after the server's present time, so it cannot run out during a test.
    /// </summary>
    static QELNotice New(string text, float pause) => new() { message_en = text, frequency = pause, untilDate = Player.modServerTime.AddDays(1) };
}
