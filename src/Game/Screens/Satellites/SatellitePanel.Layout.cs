/*
 * Lays out the satellite board: the key balance in the head, the list on the left and the
 * challenge pane on the right. The list is left empty here, and OnStart adds one row per satellite
 * to satelliteParent.
 */
namespace Orvantis.Game;

public sealed partial class SatellitePanel
{
    /// <summary>
    /// List and pane both take top off their height, so they end at 679 whatever top is. The pane
    /// begins 12 beyond the list, at 84 + 780 + 12 = 876.
    /// </summary>
    const float ListWidth = 780, PaneWidth = 320, Height = 679;

    public static SceneObject Build(NoticeChild badge, float top)
    {
        // The badge belongs to the caller's tree and is set at once, since RefreshNotice writes to
        // it.
        var panel = new SatellitePanel { noticeChild = badge };
        return Board("SatellitePanel", panel,
            HeadButtons(Balance(out panel.textSatelliteKey, "Equipment/SatelliteKey").With(ResourceTooltip.Of("SatelliteKey"))),
            ListOf(out panel.satelliteParent).OnBoardDown(84, top, ListWidth, Height - top),
            new SceneObject("Challenge")
            {
                Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") }],
                Children =
                [
                    Picture("Fx/glow:7DFFEE", 260).At(0, 0, 260, 220, Align.Top),
                    Picture(out panel.imageSatellite, "", 150).At(0, 26, Align.Top),
                    Text(out panel.textName, 20, align: Align.Center, ink: true).At(0, 184, PaneWidth - 32, 30, Align.Top),
                    Paragraph(out panel.textDesc, 16, Palette.Second, Align.Top).At(0, 226, PaneWidth - 32, 140, Align.Top),
                    PriceButton(out panel.buttonChallenge, out _, "도전", "Equipment/SatelliteKey", 250, 80).At(0, 18, Align.Bottom),
                ],
            }.OnBoardDown(84 + ListWidth + 12, top + 4, PaneWidth, Height - 4 - top));
    }
}
