/*
 * Turns what the simulated player has gathered into levels and items, and returns the number of
 * gold levels bought. Spend works on the shared fields of Player in a fixed order: gold first,
 * then, with Uses.All, summons until one is refused, since these fill the ladders that TendItems
 * combines and upgrades. Skills come after the summons because they are paid with the cards that
 * Summon adds. Luck is averaged, so cards grow by fractions.
 */
namespace Orvantis.Tables.Simulation;

public sealed partial class Player
{
    static readonly int[] researchPrices = [10, 20, 50, 100, 200, 300, 500, 750];
    static readonly int[] gradeOfSummonLevel = [12, 13, 15, 17, 19, 21, 23, 25, 27, 27];
    static readonly string[] summonTurns = ["gear", "gear", "skills", "gear", "drones", "gear", "gear", "amplifiers", "gear"];

    public int Spend()
    {
        if (uses == Uses.GoldWhenStuck && !isStuck)
            return 0;
        var bought = BuyGoldLevels();
        if (uses != Uses.All)
        {
            TendSkillsAndResearch();
            return bought;
        }
        while (Summon())
            continue;
        TendItems();
        TendSkillsAndResearch();
        UseCoins();
        return bought;
    }

    /// <summary>Always the cheapest line, in the steps of 1, 10 and 100 that the screen offers.</summary>
    int BuyGoldLevels()
    {
        for (var bought = 0; ;)
        {
            // Needs a gold line that is unlimited (limit of 0 or less) or still below its limit,
            // since MinBy gives null for an empty list.
            var line = Numbers.Lines[goldLines.Where(id => Numbers.Lines[id].Limit is var limit && (limit <= 0 || level[id] < limit))
                .MinBy(id => Numbers.Lines[id].PriceAt(level[id]))!];
            var step = level[line.Id] >= 1000 ? 100 : level[line.Id] >= 100 ? 10 : 1;
            double cost;
            // A step is priced at its middle level: 10 levels from 100 cost ten times the price at
            // 105. If gold is short the step shrinks down to 1, and only then does buying end.
            while ((cost = step * line.PriceAt(level[line.Id] + step / 2)) > gold)
            {
                if (step == 1)
                    return bought;
                step /= 10;
            }
            gold -= cost;
            level[line.Id] += step;
            bought += step;
        }
    }

    /// <summary>34 pulls when the gems are there: mostly gear, the other kinds in turn.</summary>
    bool Summon()
    {
        var kind = summonTurns[summons % summonTurns.Length];
        if (kind == "amplifiers" && cleared < AmplifiersOpen)
            kind = "gear";
        var (cost, slots, at) = (kind is "skills" or "amplifiers" ? 600 : 300, kind == "gear" ? 6 : 1, summonLevel[kind]);
        // A refusal comes before summons is raised, so the same kind keeps its turn until the gems
        // suffice.
        if (gems < cost || cleared < SummonsOpen)
            return false;

        gems -= cost;
        summons++;
        var pulls = (33 + Math.Min(10, at)) / (double)slots;
        if (kind == "skills")
            foreach (var (rank, place) in new[] { 0, 8, 16, 20, 24, 28 }.Index())
                cards[rank] += pulls * Numbers.Rates["skill"].ElementAt(place)[Math.Min(9, at - 1)] * 0.01;
        else
            foreach (var (idx, rates) in Numbers.Rates["equipmentSub"].Index())
                LadderOf(kind).Add(idx, pulls * rates[Math.Min(5, at - 1)] * 0.01);

        summonExp[kind] += 30.0 / slots;
        // Gear earns 30 / 6 = 5 a summon, so level 2 takes 20 of them; other kinds earn 30 and
        // carry 20 over after the fourth.
        if (summonExp[kind] < Math.Min(10, at) * 100)
            return true;
        summonExp[kind] -= Math.Min(10, at) * 100;
        summonLevel[kind]++;
        if (kind == "skills")
            EarnGems(50 + 50 * Math.Min(9, at));
        else
            LadderOf(kind).Add(gradeOfSummonLevel[Math.Min(9, at - 1)], 1);
        return true;
    }

    Ladder LadderOf(string kind) => kind == "gear" ? gear : kind == "drones" ? drones : amplifiers;

    void TendItems()
    {
        for (var idx = 0; idx < Grades.Count; idx++)
        {
            // StatOf counts an amplifier as a share of the gear of its own grade, so a gear level
            // then pays twice.
            if (idx == gear.Best && amplifiers.Had[idx] >= 1)
                gear.Upgrade(idx, limit: 2);
            gear.Combine(idx);
        }
        foreach (var ladder in new[] { drones, amplifiers })
            for (var idx = 0; idx < Grades.Count - 1; idx++)
            {
                if (ladder.Had[idx + 1] < 1)
                    ladder.Combine(idx);
                ladder.Upgrade(idx);
            }
        // Slots 0 to 11 cost 1 kit each, 12 to 23 cost 2.
        for (int cost; kitSlots < 3 * (drones.Best + 1) && kits >= (cost = 1 + kitSlots / 12); kitSlots++)
            kits -= cost;
    }

    void TendSkillsAndResearch()
    {
        foreach (var (rank, cost) in Skills.CopiesOfLevel.Index())
            for (int price; cards[rank] >= (price = skill[rank] > 0 ? cost : 1); skill[rank]++)
                cards[rank] -= price;
        for (var theme = 0; theme < 9; theme++)
        {
            for (; research[theme] < 200; research[theme]++)
            {
                var at = research[theme];
                // The division by 5 is whole, so the factor rises in jumps: level 8 costs 1000, 11
                // costs 4000, 12 about 5935.
                var cost = at < 8 ? researchPrices[at] : Math.Floor(Math.Pow(1.187, (at - 7) / 5) * 1000 * (at - 7));
                // The first level takes materials only; later ones may use journals, which the
                // themes share, lower themes first.
                if (materials[theme] >= cost)
                    materials[theme] -= cost;
                else if (at > 0 && journals >= 6 * cost)
                    journals -= 6 * cost;
                else
                    break;
            }
            for (double parts; nanoParts[theme] >= (parts = 10 + Math.Floor(Math.Pow(1.039, nano[theme] / 5) * 10 * nano[theme])); nano[theme]++)
                nanoParts[theme] -= parts;
        }
    }
}
