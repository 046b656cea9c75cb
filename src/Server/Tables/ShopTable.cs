/*
 * Turns the shop's CSV into products that are looked up by id, with the links between them. The
 * constructor goes through the rows once, in file order: the static Read fills in what a row says
 * by itself, and the loop adds what depends on the rows before it, which are the place in a group
 * and the product to be bought first. Moving rows in the table can therefore change both.
 */
namespace Orvantis.Server;

public enum PriceType { dia, cash, powerCoin, quantum, ad, mileage, guildCoin, moonTicket, eventCoin, costumeTicket }

/// <summary>A product with all that decides whether it may be bought.</summary>
public sealed record Product(string Id)
{
    public string Category { get; init; } = "";
    public string Group { get; init; } = "";
    public PriceType PriceType { get; init; }
    /// <summary>
    /// Empty makes PriceAfter return 0. With 10, 20 and 30 the first purchase costs 10, and after
    /// five purchases it is 30, as the index stops at 2.
    /// </summary>
    public int[] Prices { get; init; } = [];
    public long? From { get; init; }
    /// <summary>
    /// One day past the table's untilDate, so that a date without an hour covers the whole of that
    /// day; without a date it stays null.
    /// </summary>
    public long? Until { get; init; }
    public double AchievePower { get; init; }
    public int NeedChapter { get; init; }
    public int SaleDays { get; init; }
    public int LimitCount { get; init; }
    public int Period { get; init; }
    public int Weekday { get; init; }
    public int WeeklyLimit { get; init; }
    public int DayLimit { get; init; }
    public int MonthlyLimit { get; init; }
    public bool PaysGold { get; init; }

    /// <summary>Place in the group of which one is sold at a time; -1 without a group.</summary>
    public int PlaceInGroup { get; internal set; } = -1;

    /// <summary>Has to be bought before this one.</summary>
    public Product? Before { get; internal set; }

    public bool IsLimited => MonthlyLimit > 0 || WeeklyLimit > 0 || DayLimit > 0;

    /// <summary>Prices rise with each purchase of the period; the last one stays.</summary>
    public int PriceAfter(int bought) => Prices.Length == 0 ? 0 : Prices[Math.Min(bought, Prices.Length - 1)];
}

public sealed class ShopTable
{
    public IReadOnlyDictionary<string, Product> ById { get; }

    /// <summary>How many products take turns in a group.</summary>
    public IReadOnlyDictionary<string, int> Groups { get; }

    public ShopTable(string file)
    {
        var products = new Dictionary<string, Product>();
        var groups = new Dictionary<string, int>();
        var (setName, last) = ("", (Product?)null);
        foreach (var row in Csv.Read(file))
        {
            var product = Read(row);
            if (product.Group.Length > 0)
            {
                // A new group begins at 0: three rows of one group get 0, 1 and 2, and its count
                // ends at 3.
                product.PlaceInGroup = groups.GetValueOrDefault(product.Group);
                groups[product.Group] = product.PlaceInGroup + 1;
            }
            var set = row.Text("setName");
            // Only the row directly above counts: sets A, A, B link the second to the first, while
            // A, B, A link none. An empty setName breaks the chain.
            if (set.Length > 0 && set == setName)
                product.Before = last;
            (setName, last) = (set, product);
            // Of rows with the same id the first one stays.
            products.TryAdd(product.Id, product);
        }
        ById = products;
        Groups = groups;
    }

    static Product Read(CsvRow row) => new(row.Text("productId"))
    {
        Category = row.Text("category"),
        Group = row.Text("randomPackage"),
        PriceType = row.Name<PriceType>("priceType"),
        Prices = [.. row.Text("prices").Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)],
        From = row.Moment("fromDate"),
        Until = row.Moment("untilDate") + Moments.Day,
        AchievePower = row.Number("achievePower"),
        NeedChapter = row.Int("needChapterNum"),
        SaleDays = row.Int("saleDay"),
        LimitCount = row.Int("limitCount"),
        Period = row.Int("period"),
        Weekday = row.Int("weeklyIdx"),
        WeeklyLimit = row.Int("weeklyLimit"),
        DayLimit = row.Int("dayLimit"),
        MonthlyLimit = row.Int("monthlyLimit"),
        PaysGold = Enumerable.Range(1, 8).Any(slot => row.Text("type" + slot) == "gold"),
    };
}
