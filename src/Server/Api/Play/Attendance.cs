/*
 * Settles a player's new day once: it finds out which day counts, moves the record's counters,
 * lets Purchases age, and replies with the season and offers. The guild's points come last, as
 * Earn may add news of a level to the finished reply.
 */
namespace Orvantis.Server;

/// <summary>A new day in the game; the client does the same sums on its copy.</summary>
public static class Attendance
{
    /// <summary>A device may be a little ahead of us at midnight.</summary>
    const int Slack = Moments.Minute;
    const int LastOfSevenDays = 7;

    [Action("/checkAttendance", Who.Player, Changes = true)]
    static Reply CheckAttendance(Call call)
    {
        var record = call.Record;
        var (last, today) = (Moments.DayOf(record.Moment("lastAttendanceDate") ?? 0), Moments.DayOf(call.Now));
        // At 23:59:30 a player who has had today is given tomorrow, as a minute later is already
        // the next day.
        if (last >= today)
            today = Moments.DayOf(call.Now + Slack);
        if (last >= today)
            return Reply.Refuse(Refusal.Later).With("serverTime", Moments.Text(call.Now));

        // For a day taken early this is its first moment, not now; otherwise the stored date would
        // still be today's and tomorrow could be settled twice.
        var date = Math.Max(call.Now, Moments.StartOfDay(today));
        var newWeek = Moments.WeekOf(last) != Moments.WeekOf(today);
        var newMonth = Moments.Number(last) / 100 != Moments.Number(today) / 100;
        record.Set("lastAttendanceDate", date);
        record.Set("attendanceDay", record.Int("attendanceDay") + 1);
        // -1 starts the count at 1, and 7 moves on to 8, where it stays; 0 stays as well.
        record.Set("sevenDayNum", record.Int("sevenDayNum") switch
        {
            -1 => 1,
            >= 1 and <= LastOfSevenDays and var day => day + 1,
            var day => day,
        });
        var purchases = new Purchases(call);
        purchases.Age(newWeek, newMonth);
        if (Calendar.SeasonOf(last) != Calendar.SeasonOf(today))
            purchases.StartSeason();

        var reply = Reply.Ok()
            .With("passSeason", Events.Season(today))
            .With("serverEvent", Events.Season(today))
            .With("isNewWeek", newWeek ? true : null)
            .With("isNewMonth", newMonth ? true : null)
            .Update("lastAttendanceDate", Moments.Text(date));
        foreach (var group in Rotation.Packages.Concat(Rotation.Mileage))
            reply.With(group, Rotation.Of(call.Server, group, call.Now));
        return Points.Earn(call, Points.Attendance, reply);
    }
}
