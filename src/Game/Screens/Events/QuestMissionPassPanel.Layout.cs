/*
 * Lays out the pass screen: two tabs, one with the steps and one with the missions, under a
 * progress row both share. Build creates the panel component first, and Steps and Progress fill
 * its fields while they make the objects. Notices climb in stages, from the steps to the badge of
 * their tab and from both tabs to the badge the caller passes in. The row of steps starts out
 * empty, and the panel adds the steps later.
 */
namespace Orvantis.Game;

public sealed partial class QuestMissionPassPanel
{
    const float LaneNames = 124, Top = 232, Lanes = 444;

    /// <summary>Rewards of the pass, and the missions that bring its coins.</summary>
    public static SceneObject Build(ServerEvent.Type type, NoticeChild badge)
    {
        var (ofSteps, ofMissions) = (new NoticeChild(), new NoticeChild());
        // The notice object of the steps reports to ofSteps, the same object that marks the first
        // tab.
        var panel = new QuestMissionPassPanel { type = type, noticeObjectChild = new() { noticeChildThis = ofSteps } };
        var choices = new[] { new Tab("패스 보상", Steps(panel)), new Tab("패스 미션", QuestPanel.Build(QuestCsvData.Type.battlePass, ofMissions, type, Top)) };
        var tabs = Choices(out var menu, choices).OnBoard(84, 168, 340, 44);
        // Pairs by position, so the marks must stand in the order of the choices.
        foreach (var (part, mark) in menu.tabItems.Zip(new[] { ofSteps, ofMissions }))
        {
            mark.iconNotice = part.tabIconNotice!.SceneObject;
            part.SceneObject.Add(mark);
        }
        return new("QuestMissionPass")
        {
            UiRect = UiRect.Fill(),
            Components = [new NoticeObject { noticeChildren = [ofSteps, ofMissions], noticeChildThis = badge }],
            Children = [tabs, Progress(panel), .. choices.Select(static choice => choice.Panel!)],
        };
    }

    /// <summary>
    /// Lies outside the tabs and stays visible in both, though its labels belong to the panel of
    /// the first.
    /// </summary>
    static SceneObject Progress(QuestMissionPassPanel panel) => Row(UiRect.OnBoard(444, 168, 752, 44),
        Picture("UI/Icon/ui_icon_missionCoin2", 40),
        Text("패스 레벨", 17, Palette.Second),
        Text(out panel.textMissionLevel, 26, Palette.Value, ink: true),
        Gauge(out panel.imageGauge, out panel.textMissionCoin, 220, 24, GaugeColor.Sun).Growing(),
        Text(out panel.textSeason, 17, align: Align.Right, ink: true),
        Text(out panel.textDate, 15, Palette.Second, Align.Right));

    static SceneObject Steps(QuestMissionPassPanel panel)
    {
        var all = Button(out panel.buttonGetAll, "모두 받기").WithBadge(out panel.noticeGetAll);
        // Has no width of its own; FitWidth lets it grow with the steps added to it.
        panel.missionPassParent = new("Content")
        {
            UiRect = new() { AnchorMin = Vector2.Zero, AnchorMax = new(0, 1), Pivot = new(0, 0.5f), SizeDelta = Vector2.Zero, FitWidth = true },
            Components = [new Stack { Stretch = true, Padding = Edges.Of(8, 0) }],
        };
        panel.missionScrollRect = new() { Content = panel.missionPassParent, Horizontal = true, Vertical = false };
        // The left inset of LaneNames keeps the names beside the scrolled part, so they stay put
        // while the steps move and Clip cuts them off at the edge.
        var lanes = new SceneObject("Lanes")
        {
            UiRect = UiRect.Fill(new(LaneNames, 8, 0, 0)),
            Components = [new Image { Color = Color.Clear }, panel.missionScrollRect],
            Children = [new("View") { UiRect = UiRect.Fill(), Components = [new Clip()], Children = [panel.missionPassParent] }],
        };
        return new("QuestMissionPassPanel")
        {
            UiRect = UiRect.Fill(),
            Components = [panel, panel.noticeObjectChild],
            Children = [HeadButtons(Button(out panel.buttonDetail, "?", width: 44), all),
                Well(new(), LaneName("무료", 108, Palette.Main), LaneName("패스", 330, Palette.Value), lanes).OnBoardDown(84, Top, 1112, Lanes)],
        };
    }

    /// <summary>
    /// From 4 to 120, which leaves 4 free before the lanes begin at 124.
    /// </summary>
    static SceneObject LaneName(string name, float y, Color color) => Text(name, 20, color, Align.Center, ink: true).In(UiRect.At(4, y, LaneNames - 8, 32));
}
