/*
 * Writes two notices into the server's data before the game starts and checks their order, their
 * text and the badge. Opening the frame is what marks them as seen.
 */
namespace Orvantis.Game.Tests.Start;

public sealed class AnnouncementTests : IDisposable
{
    readonly Road road = new();

    public void Dispose() => road.Dispose();

    [Fact]
    public void The_newest_comes_first_and_lights_a_badge_until_it_is_seen()
    {
        road.Operate(static data => data.Run($"""
            insert into notice (idx, kind, title_en, message_en, url_kr, from_at, until_at)
            values (5, 'pop', 'Old', '', 'https://example.org', 0, 99999999999), (7, 'pop', 'New', {"One\nTwo"}, '', 0, 99999999999)
            """));
        road.StartGame();
        road.Play();
        road.Host.RunUntil(static () => User.instance.popNotices.Count == 2);
        var frame = Scene.First<NoticeFrame>()!;
        Assert.True(frame.noticeChild.IsNotice());

        frame.SetOn();
        road.Host.Run(0.5f);
        var rows = frame.itemParent.Children.Select(static row => row.Need<NoticeItem>()).ToArray();
        Assert.Equal(["New", "Old"], rows.Select(static row => row.textTitle.Text));
        Assert.Equal("One\nTwo", rows[0].textMessage.Text);
        // The older notice has an address in url_kr alone, and the newer one has none, so neither
        // row of this English game offers a link.
        Assert.DoesNotContain(rows, static row => row.buttonToURL.InPlay);
        // The record keeps the highest idx seen, 7, and with it the badge goes out.
        Assert.Equal((7, false), (Road.Record.popNoticeIdx, frame.noticeChild.IsNotice()));
        Assert.Empty(road.Host.Errors);
    }
}
