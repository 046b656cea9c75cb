namespace Orvantis.Tables;

/// <summary>An offer for the coins of an exchange event.</summary>
/// <param name="DayLimit">0 for none.</param>
/// <param name="Limit">Of the whole event; 0 leaves the day's limit, -1 has none.</param>
public sealed record Exchange(string Event, int Num, Prize Prize, int Price, int DayLimit, int Limit)
{
    string Prefix => Event == "changeEvent" ? "change" : "change2";

    /// <summary>The shop keeps count of what has a limit; a costume is its own.</summary>
    public string Product =>
        Prize.Type == "costume" ? "" : Limit > 0 ? $"{Prefix}_limit1" : DayLimit > 0 ? $"{Prefix}_day{Num}" : "";
}

/// <summary>
/// What the coins of the two exchange events buy. Missions bring some 3,800 coins a season; those of the second event also fall from monsters, day and night,
/// so that a season brings two hundred times as many.
/// </summary>
public sealed class ChangeEventRecipe : Recipe
{
    public override string Name => "ChangeEvent";

    public static IReadOnlyList<Exchange> Offers { get; } =
        [.. OffersOf("changeEvent", 1, "Wing_Leaf", "Acc_Crystal"), .. OffersOf("changeEvent2", 200, "Tail_Mint", "Hat_Helm")];

    static IEnumerable<Exchange> OffersOf(string name, int unit, params string[] costumes)
    {
        (Prize Prize, int Price, int DayLimit, int Limit)[] offers =
        [
            .. costumes.Select(costume => (Prize.Costume(costume), 800, 0, 1)),
            (Prize.Item("treasureBox_41"), 300, 0, 3),
            (Prize.Cube(34, "Skill"), 150, 1, 0),
            (Prize.Cube(34, "Equipment"), 80, 2, 0),
            (Prize.Cube(34, "Drone"), 80, 2, 0),
            (new("bossTicket", 1), 40, 3, 0),
            (new("defenseTicket", 1), 30, 3, 0),
            (new("dungeonTicket", 1), 20, 3, 0),
            (new("vrTicket", 1), 10, 3, 0),
            (new("arcadeTicket", 1), 10, 3, 0),
            (Prize.Item("Journal", 50), 10, 0, -1),
        ];
        return offers.Select((offer, i) => new Exchange(name, i + 1, offer.Prize, offer.Price * unit, offer.DayLimit, offer.Limit));
    }

    public override Sheet Make()
    {
        var sheet = new Sheet();
        foreach (var offer in Offers)
            sheet.Add(new
            {
                num = offer.Num,
                rewardType = offer.Prize.Type,
                amount = offer.Prize.Amount,
                rewardId = offer.Prize.Id,
                price = offer.Price,
                dayLimit = offer.DayLimit,
                limit = offer.Limit,
                needEvent = offer.Event,
                linkedShopId = offer.Product,
            });
        return sheet;
    }
}
