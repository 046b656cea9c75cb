/*
 * Lays out the liberation board, with the hero and its effects in one part and the preview, the
 * remaining time and the buttons in the other. Build makes the panel first, because the helpers
 * write what they create into its fields and arrays. The start buttons and the one for finishing
 * at once share a centred row.
 */
namespace Orvantis.Game;

public sealed partial class CharacterLiberationPanel
{
    const float Top = 161;

    public static SceneObject Build(NoticeChild badge)
    {
        var panel = new CharacterLiberationPanel { noticeChild = badge };
        var starts = Row(UiRect.At(0, 24, 700, 80, Align.Bottom)).Spaced(16).Centered();
        // priceRates sets how many start buttons there are, so the arrays written here must be at
        // least as long. The index is also the kind that OnClickLiberation takes.
        for (var kind = 0; kind < priceRates.Length; kind++)
            starts.Children.Add(PriceButton(out panel.buttonLiberations[kind], out panel.textPrices[kind], "시작", "UI/stone-power", 216, 80)
                .WithBadge(out panel.iconNoticeButtons[kind])
                .Under(TimeLabel(out panel.textRunTimes[kind], 110).Named("TextTime").At(0, -34, Align.Top)));
        starts.Children.Add(PriceButton(out panel.buttonCompleteNow, out panel.textCompleteNowPrice, "즉시완료", "UI/part-cpu", 280, 80));

        return Board("LiberationPanel", panel,
            GrowthBoard.Hero(Top, out panel.textLevel, out panel.characterImgObj,
                GrowthBoard.RisingLight().As(out panel.fxStartAndIng),
                CharacterUpgradePanel.Sparks(40, 3, 0.34f).In(new() { AnchoredPosition = new(0, -10) }).As(out panel.fxComplete)),
            GrowthBoard.Next(Top, out panel.preview,
                Text(out panel.textRemainTimeTitle, 18, Palette.Second, Align.Center).In(UiRect.At(0, 150, 400, 28, Align.Bottom)),
                Gauge(out panel.gaugeLiberationRemainTime, out panel.textRemainTime, 680, 26).At(0, 114, Align.Bottom).As(out panel.objectTimeGauge),
                starts));
    }
}
