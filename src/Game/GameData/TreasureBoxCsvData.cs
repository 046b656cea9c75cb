/*
 * Turns the treasure box table into rewards that can be given out. Load reads the rows and lets
 * Fill work on each: it settles the description, gathers the numbered columns into arrays and
 * builds one QELReward for each slot in use. Draws parses the lists of amounts and chances that
 * the first three slots may have, and Contents writes a description where the table has none.
 * ReloadDesc later renews the descriptions alone, from the untranslated text that Fill kept.
 */
using System.Globalization;

namespace Orvantis.Game;

/// <summary>What a treasure box holds. The box that is number i of its kind is entry i here.</summary>
public sealed class TreasureBoxCsvData
{
    /// <summary>This box has weights although its first one is 0.</summary>
    const int BoxWithoutFirst = 57;

    public static List<TreasureBoxCsvData> list = [];

    public int idx;

    /// <summary>How many slots a box without weights gives.</summary>
    public int count;

    /// <summary>An empty one is made of the names of the rewards.</summary>
    public string desc = "", descOri = "";
    public float rate1, rate2, rate3, rate4, rate5, rate6, rate7, rate8, rate9, rate10, rate11;
    public QELReward.Type type1, type2, type3, type4, type5, type6, type7, type8, type9, type10, type11;
    public int amount1, amount2, amount3, amount4, amount5, amount6, amount7, amount8, amount9, amount10, amount11;
    public string id1 = "", id2 = "", id3 = "", id4 = "", id5 = "", id6 = "", id7 = "", id8 = "", id9 = "", id10 = "", id11 = "";

    /// <summary>Amounts to draw from, and their chances in percent.</summary>
    public string amounts1 = "", amounts2 = "", amounts3 = "", rates1 = "", rates2 = "", rates3 = "";

    public float[]? rates;
    public int[]? amount1Array, amount2Array, amount3Array;
    public float[]? rate1Array, rate2Array, rate3Array;
    public List<QELReward> rewards = [];

    [AtLoad]
    public static void StaticInit() => list = [];

    public static async Task<bool> Load()
    {
        // Empties the list in use before the wait, so old boxes can't be found while the table is
        // read.
        list.Clear();
        (var success, list) = await CsvReader.ReadListAsync<TreasureBoxCsvData>("Tables/Orvantis - TreasureBox");
        foreach (var box in list)
            box.Fill();
        return success;
    }

    void Fill()
    {
        QELReward.Type[] types = [type1, type2, type3, type4, type5, type6, type7, type8, type9, type10, type11];
        // Kept untranslated, because desc is overwritten with its translation and couldn't be
        // translated again into another language.
        descOri = string.IsNullOrEmpty(desc) ? Contents(types) : desc;
        desc = descOri.LC();
        // rates stays null for a box without weights, so test for null before drawing by weight.
        // With weights it has 11 entries, zeros included, in slot order.
        if (rate1 > 0 || idx == BoxWithoutFirst)
            rates = [rate1, rate2, rate3, rate4, rate5, rate6, rate7, rate8, rate9, rate10, rate11];

        (amount1Array, rate1Array) = Draws(type1, amounts1, rates1);
        (amount2Array, rate2Array) = Draws(type2, amounts2, rates2);
        (amount3Array, rate3Array) = Draws(type3, amounts3, rates3);
        (int[]?, float[]?)[] draws = [(amount1Array, rate1Array), (amount2Array, rate2Array), (amount3Array, rate3Array)];
        int[] fixedAmounts = [amount1, amount2, amount3, amount4, amount5, amount6, amount7, amount8, amount9, amount10, amount11];
        string[] ids = [id1, id2, id3, id4, id5, id6, id7, id8, id9, id10, id11];
        // Slots of type none are left out. A slot among the first three that has parsed amounts
        // draws from them, and its fixed amount is ignored; all others use the fixed amount. With
        // amounts1 "10,20" and rates1 "70,30", slot 0 gets the amounts [10, 20] with the chances
        // [70, 30].
        rewards = [.. from slot in Enumerable.Range(0, types.Length)
                      where types[slot] != QELReward.Type.none
                      select slot < draws.Length && draws[slot] is ({ } amounts, { } chances)
                          ? new QELReward(types[slot], amounts, chances, ids[slot])
                          : new QELReward(types[slot], fixedAmounts[slot], ids[slot])];
    }

    /// <summary>
    /// Amounts without rates throw a FormatException, since an empty text splits into one empty
    /// part that is no number. The two lists aren't checked for equal length.
    /// </summary>
    static (int[]?, float[]?) Draws(QELReward.Type type, string amounts, string rates) =>
        type == QELReward.Type.none || string.IsNullOrEmpty(amounts) ? (null, null)
        : ([.. amounts.Split(',').Select(amount => int.Parse(amount, CultureInfo.InvariantCulture))],
           [.. rates.Split(',').Select(rate => float.Parse(rate, CultureInfo.InvariantCulture))]);

    static string Contents(QELReward.Type[] types)
    {
        var text = types[0] == QELReward.Type.none ? "" : QELReward.GetShopRewardName(types[0]);
        // The comma depends on the text so far, not on the slot, so an empty first slot doesn't
        // leave one at the front.
        foreach (var type in types.Skip(1).Where(type => type != QELReward.Type.none))
            text += $"{(text.Length == 0 ? "" : ",")} {QELReward.GetShopRewardName(type)}";
        return text;
    }

    /// <summary>Takes all texts anew from the language in use.</summary>
    public static void ReloadDesc()
    {
        foreach (var box in list)
            box.desc = box.descOri.LC();
    }
}
