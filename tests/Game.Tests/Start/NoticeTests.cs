/*
 * Checks which local notifications are accepted under the two consents, and which are withdrawn
 * with the one for the night. No server or scene is loaded: StartAt builds a host with a chosen
 * device clock, adds a bare User and starts LocalNoti. It must run first in each test, because
 * Dispose relies on the host it makes.
 */
namespace Orvantis.Game.Tests.Start;

public sealed class NoticeTests : IDisposable
{
    static readonly DateTimeOffset Evening = new(2031, 5, 4, 21, 30, 0, TimeSpan.FromHours(9));

    Host host = null!;

    public void Dispose() => host.Dispose();

    void StartAt(DateTimeOffset device, int adPush, int nightPush)
    {
        host?.Dispose();
        host = new(new() { Device = device });
        Scene.Current.Add(new("User") { Components = [new User()] });
        (User.instance.userInfo.adPushAgree, User.instance.userInfo.nightPushAgree) = (adPush, nightPush);
        LocalNoti.Start();
    }

    [Theory]
    [InlineData(0, 1, 10, false)]
    [InlineData(1, 0, 10, true)]
    [InlineData(1, 0, 21, false)]
    [InlineData(1, 0, 7, false)]
    [InlineData(1, 1, 21, true)]
    public void A_notification_needs_the_consents_of_its_hour(int adPush, int nightPush, int hour, bool comes)
    {
        // Only the device clock moves: hour 7 gives 21:30 - 14 h = 07:30. The due time stays 21:30
        // on the next day in each case.
        StartAt(Evening.AddHours(hour - 21), adPush, nightPush);
        Assert.Equal(comes ? 1 : -1, LocalNoti.ScheduleNoti(1, "Orvantis", "", Evening.AddDays(1)));
    }

    [Fact]
    public void Those_of_the_night_go_with_their_consent()
    {
        // The clock stands at 11:30, so the notices for 21:30 and 12:30 both lie ahead. The two
        // for the night share id 1, and neither may remain.
        StartAt(Evening.AddHours(-10), 1, 1);
        LocalNoti.ScheduleNoti(1, "night", "", Evening);
        LocalNoti.ScheduleNoti(1, "night again", "", Evening);
        LocalNoti.ScheduleNoti(2, "noon", "", Evening.AddHours(-9));
        LocalNoti.CancelNightTimeNotis();
        Assert.Equal("noon", Assert.Single(Notices.Pending).Title);
    }
}
