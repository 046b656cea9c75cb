/*
 * Builds the event window and the bag window and stores both, with their tab menus, in the shared
 * GotoUtil. Badged takes a name and a builder per tab and gives the builder a badge, while Bag
 * makes its own badge and pins it to a tab by hand.
 */
namespace Orvantis.Game;

// The frames of events and of what they bring home.
static partial class GameCanvas
{
    static SceneObject Events(GotoUtil ways)
    {
        // The seven-day tab's builder fills this captured local. The manager copies the reference
        // in With, so the builders must have run by then, or it would keep this empty array.
        Label[] days = [];
        return Badged("EventFrame", ways.eventFrame = new(), "UI/menu-event", "이벤트", out ways.eventFrame_TabMenu,
        [
            ("배틀 패스", badge => QuestMissionPassPanel.Build(ServerEvent.Type.battlePass, badge)),
            ("배틀 패스", badge => QuestMissionPassPanel.Build(ServerEvent.Type.battlePass2, badge)),
            ("미션", badge => QuestPanel.Build(QuestCsvData.Type.missionEvent, badge, ServerEvent.Type.missionEvent)),
            ("미션", badge => QuestPanel.Build(QuestCsvData.Type.missionEvent, badge, ServerEvent.Type.missionEvent2)),
            ("교환", badge => ChangeEventPanel.Build(ServerEvent.Type.changeEvent, badge)),
            ("교환", badge => ChangeEventPanel.Build(ServerEvent.Type.changeEvent2, badge)),
            ("룰렛", RoulettePanel.Build),
            ("핫타임", _ => PopupHotTime.BuildPanel()),
            ("출석", badge => QuestAttendancePanel.Build(QuestAttendancePanel.Type.starter, badge)),
            ("출석", badge => QuestAttendancePanel.Build(QuestAttendancePanel.Type.starter2, badge)),
            ("주사위", DicePanel.Build),
            ("7일 미션", badge => SevenDays.Build(badge, out days)),
        ], Money("allDia"), EmptySign("진행 중인 이벤트가 없습니다").As(out var empty).Hidden())
            .With(new ServerEventManager { tabMenu = ways.eventFrame_TabMenu, textSevenDayTitles = days, objectEmpty = empty });
    }

    static SceneObject Bag(GotoUtil ways, PopupTreasureBox popup)
    {
        // The same badge goes to the box panel and to tab 0, so the box tab must stay first for
        // the mark to land on it.
        var badge = new NoticeChild();
        var frame = Tabbed("InventoryFrame", ways.inventoryFrame = new(), "Icons/menu-bag", "가방", out ways.inventoryFrame_TabMenu,
            [new("상자", TreasureBoxPanel.Build(badge, popup)), new("자원", ResourceListPanel.Build())]);
        return frame.Marked(badge, ways.inventoryFrame_TabMenu.tabItems[0]);
    }
}
