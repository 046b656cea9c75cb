namespace Orvantis.Server;

/// <summary>What a player has bought, and how often in the running period; the client keeps the same books.</summary>
public readonly struct Purchases(Call call)
{
    const string Membership = "membership", Pass = "mission_pass", SeasonOfPass = "battle_pass";
    const int DaysOfMembership = 30;

    /// <summary>Exchanges that can be made so many times a season.</summary>
    static readonly string[] OfSeason = ["change_limit1", "change2_limit1"];

    public int Total(string product) => call.Record.Int("purchasedProducts", product);

    /// <summary>0 while none runs.</summary>
    public int InPeriod(string product) => Math.Max(0, call.Record.Int("periodProducts", product));

    public bool HasPeriod(string product) => call.Record.Moment("periodProducts", product) is not null;

    /// <summary>A membership or pass that lasts: paying again would add nothing.</summary>
    public bool StillLasts(string product) => product switch
    {
        Membership => HasPeriod(product) && InPeriod(product) / DaysOfMembership >= LevelOf("attendance", 1) / DaysOfMembership,
        Pass => LevelOf(SeasonOfPass, 0) >= Calendar.SeasonOf(call.Today),
        _ => false,
    };

    int LevelOf(string quest, int unbegun) =>
        call.Record.Json("myQuests", quest) is System.Text.Json.Nodes.JsonObject progress ? progress.Int("level") : unbegun;

    public void Add(Product product, int count)
    {
        var record = call.Record;
        record.Set("purchasedProducts", Total(product.Id) + count, product.Id);
        if (product.Period >= 1)
            Period(product.Period - 1);
        else if (product.Weekday >= 0)
            Period(product.Weekday);
        else if (product.IsLimited || product.Prices.Length > 1)
            Period(InPeriod(product.Id) + count);
        else if (product.Id == Membership)
            Period(LevelOf("attendance", 1));

        void Period(int value) => record.Set("periodProducts", value, product.Id);
    }

    /// <summary>A day has passed: periods run down, day limits are free again, week and month limits with their week and month.</summary>
    public void Age(bool newWeek, bool newMonth)
    {
        var products = call.Server.Tables.Shop.ById;
        foreach (var (id, value) in call.Record.Map("periodProducts"))
        {
            var product = products.GetValueOrDefault(id);
            var left = product?.Period >= 1 ? (int)value - 1 : (int)value;
            if (id == Membership || product is not null && Stays(product, left, newWeek, newMonth))
                call.Record.Set("periodProducts", left, id);
            else
                call.Record.Remove("periodProducts", id);
        }
    }

    public void StartSeason()
    {
        foreach (var id in OfSeason)
            call.Record.Remove("purchasedProducts", id);
    }

    static bool Stays(Product product, int left, bool newWeek, bool newMonth) =>
        product.MonthlyLimit >= 1 ? !newMonth
        : product.WeeklyLimit >= 1 ? !newWeek
        : product.Weekday < 0 && product.PriceType != PriceType.dia && product.Period >= 1 && left >= 0;

    /// <summary>The offers of the random shop can be bought again.</summary>
    public void ClearRandomShop()
    {
        foreach (var id in call.Record.Map("periodProducts").Keys)
            if (id.StartsWith("random") && id.Length > 6 && char.IsDigit(id[6]))
                call.Record.Remove("periodProducts", id);
    }
}
