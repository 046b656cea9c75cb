/*
 * Shows a table of summon chances, one row for each entry of GameConst.SubRankStrs and one column
 * for each of six levels. Build lays out the rows with empty labels under itemParent; OnCreate
 * then gathers them and fills in the rates, so the rows must have been added before it runs. The
 * position of a row is its grade index, and name, colour and rates are all looked up by it.
 */
namespace Orvantis.Game;

/// <summary>Chances of the 32 grades at each summon level: gear, drones and amplifiers share them.</summary>
public sealed class PopupSummonRateInfo : BaseFrame
{
    const float NameWidth = 90, RateWidth = 84, LineHeight = 26;

    public SceneObject itemParent;
    public SummonRateItem[] summonRateItems = [];

    public override void OnCreate()
    {
        summonRateItems = [.. itemParent.GetAllBelow<SummonRateItem>()];
        var rows = EquipmentRateCsvData.typeListDict.GetValueOrDefault(EquipmentRateCsvData.Type.equipmentSub) ?? [];
        // Without an equipmentSub list no row is filled. Take keeps a longer table from running
        // past the rows; a shorter one leaves the last rows as they were built.
        foreach (var (i, row) in rows.Take(summonRateItems.Length).Index())
            summonRateItems[i].SetItem(i, row.summonRate1, row.summonRate2, row.summonRate3, row.summonRate4, row.summonRate5, row.summonRate6);
    }

    public static SceneObject Build(out PopupSummonRateInfo popup)
    {
        popup = new();
        var list = ListOf(out popup.itemParent, gap: 2).Sized(612, 420);
        for (var i = 0; i < GameConst.SubRankStrs.Length; i++)
            popup.itemParent.Children.Add(Line());
        return Popup("PopupSummonRateInfo", popup, "소환 확률", 660, Column(612, Levels(), list));
    }

    /// <summary>
    /// The blank of NameWidth keeps the headings over their columns in Line: 90 + 6 × 84 = 594 of
    /// the 612.
    /// </summary>
    static SceneObject Levels() => new("Levels")
    {
        UiRect = new() { Size = new(612, LineHeight) },
        Components = [new Stack()],
        Children = [Space(NameWidth), .. Enumerable.Range(1, 6)
            .Select(level => Text($"Lv.{level}{(level == 6 ? "+" : "")}", 15, Palette.Second, Align.Center).Sized(RateWidth, LineHeight))],
    };

    static SceneObject Line()
    {
        // The label array has to exist before the loop below, which writes each label straight
        // into its slot.
        var item = new SummonRateItem { textRates = new Label[6] };
        var line = new SceneObject("SummonRateItem")
        {
            UiRect = new() { Size = new(600, LineHeight) },
            Components = [item, new Stack()],
            Children = [Text(out item.textRank, 16, align: Align.Center, ink: true).Sized(NameWidth, LineHeight)],
        };
        for (var i = 0; i < item.textRates.Length; i++)
            line.Children.Add(Text(out item.textRates[i], 14, align: Align.Center).Sized(RateWidth, LineHeight));
        return line;
    }
}

/// <summary>The chances of one grade.</summary>
public sealed class SummonRateItem : Component
{
    public Label textRank;
    public Label[] textRates;

    /// <summary>
    /// Needs at least as many rates as there are labels, six here.
    /// </summary>
    public void SetItem(int rankIdx, params float[] rates)
    {
        textRank.Text = GameConst.SubRankStrs[rankIdx];
        textRank.Color = Palette.Ranks[(int)GameConst.SubRankRanks[rankIdx]];
        for (var i = 0; i < textRates.Length; i++)
            textRates[i].Text = TextOf(rates[i]);
    }

    public static string TextOf(float rate) => $"{(rate == 0 ? "0" : CharacterPanel.ToStringForMultiplyForSummonInfo(rate))}%";
}
