/*
 * Builds the objects of the result window and hands them to the popup's fields, which the other
 * code of the class relies on. Head, result grid and automatic row form the body, the three price
 * buttons go below, and the notice of a new level and the gate are added once the window exists.
 * The cells are made a single time, all hidden; each summon fills and shows as many as it needs.
 */
namespace Orvantis.Game;

public sealed partial class PopupSummonResult
{
    const int MostResults = 43, FullColumns = 10, HalfColumns = 5;
    const float CellSize = 60, Gap = 8;

    /// <summary>Few results are shown larger.</summary>
    const float FewScale = 1.5f, OneScale = 2.6f, FourRowsScale = 1.16f;
    /// <summary>
    /// Four rows measure 672 by 264, so FourRowsScale makes them about 780 by 306, which fits the
    /// well of 812 by 356. A 41st result needs a fifth row: 332 high, which fits only unscaled.
    /// </summary>
    const int FourRows = 4 * FullColumns;

    public static SceneObject Build(out PopupSummonResult popup)
    {
        popup = new();
        var built = Popup("PopupSummonResult", popup, out popup.textTitle, "소환", 860,
            Column(812, Head(popup), Results(popup), Automatic(popup)),
            Pull(out popup.buttonSummon1, out popup.textPrice1, "1회 소환"), Pull(out popup.buttonSummon11, out popup.textPrice11, "11회 소환"),
            Pull(out popup.buttonSummon34, out popup.textPrice34, "34회 소환"));
        popup.imageSummonBoxPriceIcon11 = PriceIcon(popup.buttonSummon11);
        popup.imageSummonBoxPriceIcon34 = PriceIcon(popup.buttonSummon34);
        // Found by the name that the price button gives its caption; RefreshExpAndLevel rewrites
        // this text later.
        popup.textSummon34 = popup.buttonSummon34.SceneObject.Find("TextPriceTitle")!.Need<Label>();
        popup.Frame = built.Find("Frame")!;
        popup.Frame.Under(Risen(popup));
        // The gate is a child of the window, beside Frame, while gate.results is put on Frame
        // itself.
        built.Children.Add(SummonGate.Build(out popup.gate));
        popup.Frame.Add(popup.gate.results = new());
        return built;
    }

    /// <summary>Tells of a new summon level, over the title.</summary>
    static SceneObject Risen(PopupSummonResult popup) => new SceneObject("Risen")
    {
        UiRect = UiRect.At(0, 2, 620, 58, Align.Top),
        Components = [new Image { Sprite = Assets.Get<Sprite>("UI/toast-good"), TakesPointer = false }, popup.risen = new()],
        Children =
        [
            Text(out popup.textRisen, 22, Palette.Value, Align.Center, ink: true).In(UiRect.At(0, 4, 560, 28, Align.Top)),
            Text(out popup.textRisenGain, 14, align: Align.Center, ink: true).In(UiRect.At(0, 32, 560, 20, Align.Top)),
        ],
    }.Hidden();

    static SceneObject Pull(out Button button, out Label price, string caption) => PriceButton(out button, out price, caption, "Icons/gem", height: 80);

    static Image PriceIcon(Button button) => button.SceneObject.Find("Price/ImagePriceIcon")!.Need<Image>();

    /// <summary>Level at the left, balances at the right.</summary>
    static SceneObject Head(PopupSummonResult popup)
    {
        popup.boxResourceTooltip = new();
        var boxes = Balance(out popup.textSummonBox, "Icons/menu-summon").With(popup.boxResourceTooltip);
        // Found by its first sprite, which works only now: ShowPrice later swaps in the icon of
        // the current kind of box.
        popup.imageSummonBoxIcon = boxes.GetAllBelow<Image>().First(image => image.Sprite == Assets.Get<Sprite>("Icons/menu-summon"));
        return Row(
            Text(out popup.textLevel, 18, Palette.Value, ink: true).Sized(64, 32),
            Gauge(out popup.imageGauge, out popup.textExp, 240, color: GaugeColor.Sun),
            Gauge(out popup.imageGaugeCeiling, out popup.textCeiling, 120),
            Space().Growing(),
            boxes, Balance(out popup.textDia, "Icons/gem"));
    }

    static SceneObject Results(PopupSummonResult popup)
    {
        popup.gridLayoutGroup = new() { Columns = FullColumns, CellSize = new(CellSize), Spacing = new(Gap), Align = Align.Center };
        popup.itemParent = new("Items") { UiRect = new() { FitWidth = true, FitHeight = true }, Components = [popup.gridLayoutGroup] };
        for (var i = 0; i < MostResults; i++)
        {
            // Tag i must lie in the i-th cell: OnCreate collects the cells in the order they are
            // added here, and resultItems and newTags are then used with the same index.
            var tag = Badge(BadgeKind.New, "NEW").At(-6, 2, 44, 19, Align.BottomLeft).As(out popup.newTags[i]).Hidden();
            popup.itemParent.Children.Add(Cell(out _, CellSize).Under(tag).Hidden());
        }
        return new("Well")
        {
            UiRect = new() { Size = new(812, 356) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") }, new Stack { Align = Align.Center }],
            Children = [popup.itemParent],
        };
    }

    static SceneObject Automatic(PopupSummonResult popup) => Row(
        Text("자동 소환", 16).Sized(110, 44), Toggle(out popup.toggleAuto),
        Space().Growing(),
        Arrow("ButtonPrev", out popup.buttonAutoOptionPrev).Flipped(), Text(out popup.textAutoOption, 16, align: Align.Center).Sized(260, 44),
        Arrow("ButtonNext", out popup.buttonAutoOptionNext));
}

static class Flipping
{
    /// <summary>An arrow that points back.</summary>
    public static SceneObject Flipped(this SceneObject arrow)
    {
        // A negative x scale mirrors the arrow. It replaces the whole scale, so one set earlier is
        // lost.
        arrow.LocalScale = new(-1, 1, 1);
        return arrow;
    }
}
