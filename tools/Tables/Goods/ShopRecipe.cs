/*
 * Turns the list of products into the shop table, one row for each product. Make first lays the
 * prizes out in a fixed number of numbered columns, then adds them between two groups of columns
 * taken from the product or filled with constants.
 */
namespace Orvantis.Tables;

/// <summary>Writes all products; what they are stands in <see cref="Products"/>.</summary>
public sealed class ShopRecipe : Recipe
{
    /// <summary>
    /// A product can show at most this many prizes; the loop does not read any beyond the eighth.
    /// </summary>
    const int Slots = 8;

    public override string Name => "Shop";

    public override Sheet Make()
    {
        var sheet = new Sheet();
        foreach (var product in Products.All)
        {
            var rewards = new Dictionary<string, object?>();
            for (var i = 0; i < Slots; i++)
            {
                // Every row gets the same columns: a product with two prizes fills type1 and
                // type2, and type3 to type8 come from Prize.None.
                var prize = i < product.Prizes.Length ? product.Prizes[i] : Prize.None;
                rewards[$"type{i + 1}"] = prize.Type;
                rewards[$"id{i + 1}"] = prize.Id;
                rewards[$"amount{i + 1}"] = prize.Amount;
                rewards[$"subType{i + 1}"] = 0;
            }
            // The id also serves as the icon name. Sale is 1 only for a product that has a tab
            // other than "none" and is not hidden; the others keep their row with 0. Several
            // prices go into one cell, parted by commas.
            sheet.Add(
                new
                {
                    productId = product.Id,
                    name = product.Name,
                    nameNum = product.NameNum,
                    randomPackage = product.Group,
                    setName = product.Set,
                    achievePower = product.Power,
                    iconName = product.Id,
                    flag = product.Flag,
                    needChapterNum = product.NeedChapter,
                    desc = product.Text,
                    fromDate = "",
                    untilDate = product.Until,
                    showNotice = product.IsNoticed,
                    eventNotice = false,
                    sale = product.Tab == "none" || product.IsHidden ? 0 : 1,
                    saleDay = product.SaleDays,
                    category = product.Tab,
                },
                rewards,
                new
                {
                    priceType = product.PriceType,
                    prices = string.Join(',', product.Prices),
                    applePrice = 0,
                    limitCount = product.Limit,
                    period = 0,
                    weeklyIdx = product.Weekday,
                    weeklyLimit = product.Weekly,
                    dayLimit = product.Daily,
                    monthlyLimit = product.Monthly,
                });
        }
        return sheet;
    }
}
