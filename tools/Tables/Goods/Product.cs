namespace Orvantis.Tables;

/// <summary>A product of the shops. Without a tab ("none") it only keeps count for another screen.</summary>
/// <param name="Prices">One for each purchase of the period; the last one stays.</param>
public sealed record Product(string Id, string Tab, string Name, string PriceType, params int[] Prices)
{
    /// <summary>Put into {0} of the name.</summary>
    public string NameNum { get; init; } = "";
    public string Text { get; init; } = "";
    public Prize[] Prizes { get; init; } = [];

    /// <summary>Products that take turns.</summary>
    public string Group { get; init; } = "";

    /// <summary>Products that come one after the other.</summary>
    public string Set { get; init; } = "";
    public string Flag { get; init; } = "";
    public double Power { get; init; }
    public int NeedChapter { get; init; }
    public int SaleDays { get; init; }
    public int Limit { get; init; }
    public int Weekly { get; init; }
    public int Daily { get; init; }
    public int Monthly { get; init; }

    /// <summary>Sunday is 0; -1 for every day.</summary>
    public int Weekday { get; init; } = -1;
    public string Until { get; init; } = "";
    public bool IsNoticed { get; init; }

    /// <summary>Kept back until a store is connected.</summary>
    public bool IsHidden { get; init; }
}
