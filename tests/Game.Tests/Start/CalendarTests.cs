/*
 * Runs the attendance panel in a started game against a real server and checks the gems that
 * claims pay, then asks the panel directly what single days are worth. The first test sets the
 * record by hand, opens the panel and claims three times in a row. The theory needs no scene, only
 * a bare panel with its type set.
 */
namespace Orvantis.Game.Tests.Start;

public sealed class CalendarTests : IDisposable
{
    readonly Road road = new();

    public void Dispose() => road.Dispose();

    [Fact]
    public void A_day_is_paid_once_and_the_membership_adds_to_it_before_the_next()
    {
        road.StartGame();
        road.Play();
        var record = Road.Record;
        // Three claims take attendance from level 4 to its count of 6 and membership from 4 to 5,
        // two steps and one.
        record.myQuests["attendance"] = new() { level = 4, count = 6 };
        record.myQuests["membership"] = new() { level = 4, count = 30 };
        record.periodProducts["membership"] = 30;
        GotoUtil.Instance!.Goto_QuestFrame_Attendance();
        road.Host.Run(0.5f);
        var panel = Scene.First<QuestAttendancePanel>(activeOnly: true)!;

        var gems = record.allDia;
        Assert.Equal([200, 300, 100], [Claim(), Claim(), Claim()]);
        Assert.Equal((6, 5), (record.myQuests["attendance"].level, record.myQuests["membership"].level));

        int Claim()
        {
            panel.buttonGet.Clicked.Raise();
            road.Host.Run(0.1f);
            // The left operand is read before the assignment: 1000 gems rising to 1200 give -(1000
            // - 1200) = 200, and the next claim counts from 1200.
            return -(gems - (gems = record.allDia));
        }
    }

    [Theory]
    [InlineData(QuestAttendancePanel.Type.attendance, 40, false, 500)]
    [InlineData(QuestAttendancePanel.Type.attendance, 60, false, 1000)]
    [InlineData(QuestAttendancePanel.Type.attendance, 40, true, 1500)]
    [InlineData(QuestAttendancePanel.Type.attendance, 60, true, 2000)]
    [InlineData(QuestAttendancePanel.Type.starter, 28, false, 7000)]
    [InlineData(QuestAttendancePanel.Type.starter2, 8, false, 100)]
    public void A_day_pays(QuestAttendancePanel.Type type, int day, bool membership, int amount) =>
        Assert.Equal(amount, new QuestAttendancePanel { type = type }.GetDayReward(day, membership).amount);
}
