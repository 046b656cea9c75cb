namespace Orvantis.Server;

/// <summary>Which product of a group is on sale: skill packages change at noon and midnight, skills for mileage on Mondays.</summary>
public static class Rotation
{
    public static readonly string[] Groups = ["package_skill", "mileage_skill_r", "mileage_skill_u", "mileage_skill_l"];

    public static int Of(Call call, string group) =>
        call.Server.Tables.Shop.Groups.TryGetValue(group, out var size) && size > 0 ? (int)(TurnOf(call.Now, group) % size) : 0;

    static long TurnOf(long now, string group) => group == "package_skill"
        ? (now + (long)Moments.Offset.TotalSeconds) / (12 * Moments.Hour)
        : Moments.WeekOf(Moments.DayOf(now));
}
