/*
 * Builds the roulette screen around a new RoulettePanel, whose fields are filled through out
 * parameters while the parts are made. The clicks are attached later, in the panel's OnCreate, so
 * each field that it uses must be set here.
 */
using Type = Orvantis.Game.QELReward.Type;

namespace Orvantis.Game;

public sealed partial class RoulettePanel
{
    const string Ticket = "UI/Icon/ui_icon_rouletteTicket";
    /// <summary>
    /// The wheel's well takes what the pane leaves: 1112 - 400 - 12 = 700, so it runs from 84 to
    /// 784 and the pane from 796 to 1196.
    /// </summary>
    const float PaneWidth = 400, ButtonWidth = PaneWidth - 48, WheelSize = 490;

    /// <summary>The wheel at the left, what turns it at the right.</summary>
    public static SceneObject Build(NoticeChild badge)
    {
        var panel = new RoulettePanel();
        var wheel = RewardWheel.Build(out panel.wheel, WheelSize, slots).In(new() { Size = new(WheelSize) });
        var tickets = Balance(out panel.textRouletteTicket, Ticket).With(new ResourceTooltip { type = Type.rouletteTicket });
        // The counts 30, 5 and 1 are only captions here. The click handlers and the notices in the
        // other half hold the same numbers again, so a change has to be made in each place.
        var turns = Well(new(),
            TurnButton.Build(out panel.buttonStart30, out panel.noticeStart30, "{0}회 돌리기", 30, ButtonKind.Aim, Ticket, ButtonWidth, 72).At(0, 28, Align.Top),
            TurnButton.Build(out panel.buttonStart5, out panel.noticeStart5, "{0}회 돌리기", 5, ButtonKind.Other, Ticket, ButtonWidth).At(0, 116, Align.Top),
            TurnButton.Build(out panel.buttonStart1, out panel.noticeStart1, "{0}회 돌리기", 1, ButtonKind.Other, Ticket, ButtonWidth).At(0, 188, Align.Top),
            TurnButton.ByAd(out panel.buttonAdStart30, out panel.noticeAdStart30, out panel.darkCoverAd30, out panel.textAdRemainTime, "무료 {0}회", TurnsByAd,
                ButtonWidth).At(0, 284, Align.Top),
            Text(out panel.textAdDayNum, 15, Palette.Second, Align.Center).In(UiRect.At(0, 350, ButtonWidth, 24, Align.Top)),
            Button(out panel.buttonGotoCostume, "가방 열기", icon: "Icons/menu-bag", width: ButtonWidth).At(0, 24, Align.Bottom));
        // The panel sets just the four notices of its buttons; the tab's badge is joined to them
        // through NoticeObject.
        return new("RoulettePanel")
        {
            UiRect = UiRect.Fill(),
            Components = [panel, new NoticeObject { noticeChildren = [panel.noticeStart1, panel.noticeStart5, panel.noticeStart30, panel.noticeAdStart30],
                noticeChildThis = badge }],
            Children =
            [
                HeadButtons(Text(out panel.textDate, 16, Palette.Second, ink: true), tickets),
                Well(new(), wheel).OnBoardDown(84, 160, 1112 - PaneWidth - 12, 516), turns.OnBoardDown(1196 - PaneWidth, 160, PaneWidth, 516),
            ],
        };
    }
}
