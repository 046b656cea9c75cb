namespace Orvantis.Game.Tests.Start;

public sealed class TickerTests() : ScreenTests(rests: false)
{
    [Fact]
    public void Notices_cross_the_ticker_in_turn_until_their_end()
    {
        var ticker = Scene.First<TextNotice>()!;
        Assert.Equal(0, ticker.plate.Alpha);

        var now = User.instance.modServerTime;
        User.instance.SetNewNotices([New("first", now.AddDays(1)), New("second", now.AddDays(1))]);
        Assert.Equal((1, "first"), (ticker.plate.Alpha, ticker.textNotice.Text));
        road.Host.Run(3);
        var place = ticker.textNotice.SceneObject.UiRect!.AnchoredPosition.X;
        Assert.InRange(place, 60, 140);
        road.Host.RunUntil(() => ticker.textNotice.Text == "second");
        road.Host.RunUntil(() => ticker.textNotice.Text == "first", 30);

        // Its time is over before its next turn.
        Record.notices[1].untilDate = now.AddDays(-1);
        road.Host.Run(15);
        Assert.Equal("first", Assert.Single(Record.notices).message_en);

        static QELNotice New(string text, DateTimeOffset until) => new() { message_en = text, frequency = 5, untilDate = until };
    }
}
