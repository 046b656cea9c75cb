/*
 * Spends tickets on the side modes and turns their coins into lasting gains. BeginDay refills the
 * tickets, PlayModes trades a share of them for coins, gold, gems and kits, and UseCoins buys
 * whatever can be paid. Liberate and Jump both draw on the "Vr" coins; UseCoins calls Liberate
 * first, so jumps only see what it leaves.
 */
namespace Orvantis.Tables.Simulation;

public sealed partial class Player
{
    static readonly double[] jumpChances = [1, 0.75, 0.6, 0.54, 0.4914, 0.452088, 0.420442, 0.395215, 0.375454, 0.360436, 0.349623];
    static readonly double[] rerollCosts = [100, 2000, 15000, 120000];

    const int LevelsOfStep = 4;

    public bool MayEnter(string mode) => cleared >= modes[mode].Opens;

    public void BeginDay(int day)
    {
        Day = day;
        // Tops up to the daily number instead of adding: 5 in hand with 3 a day stay 5.
        foreach (var (mode, row) in modes)
            tickets[mode] = Math.Max(tickets[mode], row.Tickets);
    }

    /// <summary>That share of the tickets in hand; a fight leads one number higher as long as he is strong enough.</summary>
    public void PlayModes(double share)
    {
        foreach (var (mode, (opens, first, aDay, fights, fallen, paid)) in modes.Where(mode => cleared >= mode.Value.Opens))
        {
            // Runs may be fractions, as all of this is an average. With first 10 and a current
            // stage of level 21, the highest step is 1 + 15 / 4 = 4 in whole numbers.
            var (runs, most) = (tickets[mode] * share, 1 + Math.Max(0, (StageAhead(0).Level + LevelsOfStep - first) / LevelsOfStep));
            tickets[mode] -= runs;
            var step = steps[mode] = Math.Min(most, steps[mode] + fights / aDay * runs);
            if (mode == "Boss")
                coins[mode] += runs * Math.Max(10, Math.Floor(5 * Math.Log2(150 * Stats()["attack"] * (1 + 0.11 * Grade)) - 6.60964047));
            else
            {
                coins[mode] += runs * paid * (Math.Floor(step) + 10);
                gold += runs * fallen * 10 * GoldOf(first + LevelsOfStep * (int)(step - 1), 100);
            }
            coins["pattern"] += cleared >= PatternsOpen ? 100 * runs : 0;
            EarnGems(5 * runs);
            kits += runs / aDay;
        }
    }

    void UseCoins()
    {
        for (; computers < Grades.Count && coins["Arcade"] >= Numbers.Items["computer"].ElementAt(computers).Price; computers++)
            coins["Arcade"] -= Numbers.Items["computer"].ElementAt(computers).Price;
        Liberate();
        for (double cost; coins["Dungeon"] >= (cost = Numbers.Lines["quantumJump"].PriceAt(Jumps));)
            Jump(cost);
        // The price includes the 100: level 0 costs 100, level 20 costs 1331 + 100 = 1431.
        for (double cost; coins["Boss"] >= (cost = Math.Floor(Math.Pow(1.154, special / 10) * 50 * special) + 100); special++)
            coins["Boss"] -= cost;

        // Rerolls until a line more comes, on average.
        foreach (var kind in lines.Keys.ToList())
            if (lines[kind] <= rerollCosts.Length && coins[kind] >= rerollCosts[lines[kind] - 1])
                coins[kind] -= rerollCosts[lines[kind]++ - 1];
        // Buys at most one level per satellite and call. Number 2 at level 1 costs 1.5 * 100 * 4 =
        // 600 keys and needs a next stage beyond chapter 5.
        for (var number = 0; number < satellites.Length; number++)
            if (Math.Floor((1 + 0.5 * satellites[number]) * 100 * Math.Pow(2, number)) is var cost && StageAhead(1).Chapter > number + 3 && keys >= cost)
            {
                keys -= cost;
                satellites[number]++;
            }
    }

    void Liberate()
    {
        // False while liberationEnds is null. A finished liberation is booked first, so the next
        // one can start in the same call at its new price.
        if (liberationEnds <= clock)
        {
            level["liberation"]++;
            liberationEnds = null;
        }
        var cost = Numbers.Lines["liberation"].PriceAt(Liberation);
        if (liberationEnds is not null || coins["Vr"] < cost)
            return;
        coins["Vr"] -= cost;
        // Paid now, granted when the clock gets there: 1.5 minutes at level 0, 192 at level 7, and
        // 360 from level 8 on.
        liberationEnds = clock + Math.Min(360, 1.5 * Math.Pow(2, Liberation));
    }

    /// <summary>One attempt; stones that the next three liberations do not need raise the chance first.</summary>
    void Jump(double cost)
    {
        coins["Dungeon"] -= cost;
        var spare = coins["Vr"] - 3 * Numbers.Lines["liberation"].PriceAt(Liberation);
        // Each failure lowers the step and so raises the chance; bought steps do the same, but not
        // below step 10.
        var step = Math.Max(0, Jumps - jumpFails);
        var bought = (int)Math.Max(0, Math.Min(step - 10, Math.Truncate(spare / (2 * cost))));
        coins["Vr"] -= 2 * cost * bought;
        step -= bought;
        // Chances add up instead of being rolled. At two jumps, 0.6 and then 0.75 make 1.35: the
        // second attempt succeeds and 0.35 carries over.
        jumpLuck += step < jumpChances.Length ? jumpChances[step] : Math.Pow(0.98, step) * 0.4279;
        jumpFails += bought + 1;
        if (jumpLuck < 1)
            return;
        (jumpLuck, jumpFails) = (jumpLuck - 1, 0);
        level["quantumJump"]++;
    }
}
