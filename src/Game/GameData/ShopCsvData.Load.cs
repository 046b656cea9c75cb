/*
 * Reads the products, makes their texts and typed values, and links and groups them. Load sets the
 * untranslated texts aside before Describe overwrites them, so ReloadDesc can start from them
 * again without a new read. Fill turns the numbered columns and the price texts into lists. The
 * links between products of a set rest on the order of the rows.
 */
using System.Globalization;

namespace Orvantis.Game;

public sealed partial class ShopCsvData
{
    [AtLoad]
    public static void StaticInit() => (dict, randomPackageDict, categoryListDict) = ([], [], []);

    public static async Task<bool> Load()
    {
        randomPackageDict.Clear();
        categoryListDict.Clear();
        (var success, dict) = await CsvReader.ReadObjectAsync<ShopCsvData>("productId", "Tables/Orvantis - Shop");
        if (!success)
            return false;

        ShopCsvData? before = null;
        foreach (var product in dict.Values)
        {
            (product.nameOri, product.descOri) = (product.name, product.desc);
            product.Describe();
            product.Fill();
            // Only neighbours are linked: of three rows in a set, the second points to the first
            // and the third to the second. A product of another set in between breaks the chain.
            if (!string.IsNullOrEmpty(product.setName) && before?.setName == product.setName)
                product.prevSetData = before;
            before = product;

            if (!string.IsNullOrEmpty(product.randomPackage))
            {
                var group = randomPackageDict.GetOrAddDefault(product.randomPackage, static () => []);
                // The count before adding, so places start at 0; products outside a group keep -1.
                product.randomPackageIdx = group.Count;
                group.Add(product);
            }
            categoryListDict.GetOrAddDefault(product.category, static () => []).Add(product);
        }
        return true;
    }

    void Describe()
    {
        name = nameOri.Contains("{0}") ? string.Format(nameOri.LC(), nameNum) : nameOri.LC();
        // Puts the translated word wherever the translated text still has the Korean one.
        desc = descOri.LC().Replace("보석", "보석".LC());
    }

    void Fill()
    {
        (QELReward.Type type, int amount, string id, int subType)[] slots =
        [
            (type1, amount1, id1, subType1), (type2, amount2, id2, subType2), (type3, amount3, id3, subType3), (type4, amount4, id4, subType4),
            (type5, amount5, id5, subType5), (type6, amount6, id6, subType6), (type7, amount7, id7, subType7), (type8, amount8, id8, subType8),
        ];
        // Empty slots drop out, so rewards[0] is the first filled slot, which need not be slot 1.
        rewards = [.. from slot in slots where slot.type != QELReward.Type.none select new QELReward(slot.type, slot.amount, slot.id, slot.subType)];
        // Such a product needs at least two filled slots, or the index throws. With rewards A and
        // B the list is A, A, B: only the first is doubled.
        if (category == Category.dia && priceType == PriceType.cash)
            rewardsOnePlusOneForDia = [rewards[0], rewards[0], rewards[1]];

        weeklyIntIdx = string.IsNullOrEmpty(weeklyIdx) ? 0 : int.Parse(weeklyIdx, CultureInfo.InvariantCulture);
        // "10,20,30" gives three prices and an empty text gives none; a part that is not a whole
        // number throws and so ends Load with an exception, not with false.
        intPrices = string.IsNullOrEmpty(prices) ? [] : [.. prices.Split(',').Select(price => int.Parse(price, CultureInfo.InvariantCulture))];
    }

    /// <summary>Takes all texts anew from the language in use.</summary>
    public static void ReloadDesc()
    {
        foreach (var product in dict.Values)
            product.Describe();
    }
}
