/*
 * Tallies what a player earns and spends of a fixed set of currencies. Open subscribes to the
 * user's events, each of which reports a new balance. Count compares that balance with the one
 * last held and books the difference in Flows, where Visit picks it up.
 */
using Orvantis.Game;

namespace Orvantis.Bench.Week;

/// <summary>What came into the player's hands of each currency, and what he found a use for.</summary>
sealed class Purse
{
    static readonly string[] currencies =
        ["dia", "mileage", "cpu", "powerCoin", "quantum", "abilityCoin", "darkMatter", "patternCoin", "Journal", "SatelliteKey", "DroneKit"];

    readonly Dictionary<string, double> held = [];

    public Dictionary<string, Flow> Flows { get; } = currencies.ToDictionary(static currency => currency, static _ => new Flow(0, 0));

    /// <summary>Before each sign-in, which brings the balances of the last one.</summary>
    public void Open()
    {
        var user = User.instance;
        user.EventUpdateUserInfoInt += (coin, amount) => Count(coin, amount);
        user.EventUpdateUserInfoDouble += Count;
        user.EventChangeEquipments += (kind, idx) =>
        {
            if (kind == EquipmentCsvData.Type.material && EquipmentCsvData.typeListDict[kind][idx].uniqueId is var id && Flows.ContainsKey(id))
                Count(id, user.GetEquipmentInfo(kind, idx)?.count ?? 0);
        };
    }

    void Count(string coin, double amount)
    {
        if (!Flows.TryGetValue(coin, out var flow))
            return;

        // A currency not yet held counts from 0, so its first balance is booked as earned. After
        // 100, a balance of 40 gives -60 and raises Spent by 60.
        var change = amount - held.GetValueOrDefault(coin);
        Flows[coin] = change > 0 ? flow with { Earned = flow.Earned + change } : flow with { Spent = flow.Spent - change };
        held[coin] = amount;
    }
}

sealed record Flow(double Earned, double Spent);
