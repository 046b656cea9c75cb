/*
 * Extends buff deadlines by an hour per request and grants the village reward once a day. Both
 * keep their moments in the player's record and send them back, so that client and server hold the
 * same ones.
 */
namespace Orvantis.Server;

/// <summary>Deadlines that the player buys with time or advertisements.</summary>
public static class Buffs
{
    public static readonly string[] Types = ["attack", "lifeArmor", "epRegen", "reward"];
    public const int Most = 24 * Moments.Hour;

    [Action("/getBuff", Who.Player, Changes = true)]
    static Reply GetBuff(Call call)
    {
        var type = call.Body.Text("type");
        // The type becomes a key in myDateTimes, where other deadlines are kept too, so unknown
        // names must stop here.
        if (!Types.Contains(type))
            return Reply.Refuse(Refusal.Gone);

        // The advertisement is watched by now: its last hour may be cut short, but not lost.
        var old = call.Record.Moment("myDateTimes", type) ?? 0;
        // An expired buff starts from now, a running one from its end. With 23.5 hours left it
        // gains only half an hour; with a full 24 it gains nothing and is refused below.
        var until = Math.Min(Math.Max(call.Now, old) + Moments.Hour, call.Now + Most);
        if (until <= old)
            return Reply.Refuse(Refusal.BuffFull);
        call.Record.Set("myDateTimes", until, type);
        return Reply.Ok().Deadline(type, until);
    }

    [Action("/processVillageReward", Who.Player, Changes = true)]
    static Reply ProcessVillageReward(Call call) => Unheard.UntilSaved(call, Wish);

    static Reply Wish(Call call)
    {
        // Calendar days are compared, so a reward late one evening doesn't hold back the next
        // day's.
        if (call.Record.Moment("lastVillageRewardDate") is { } last && Moments.DayOf(last) >= call.Today)
            return Reply.Refuse(Refusal.Wait);
        call.Record.Set("lastVillageRewardDate", call.Now);
        return Reply.Ok().With("lastVillageRewardDate", Moments.Text(call.Now));
    }
}
