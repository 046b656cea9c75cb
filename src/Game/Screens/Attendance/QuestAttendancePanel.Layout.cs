namespace Orvantis.Game;

public sealed partial class QuestAttendancePanel
{
    const int Columns = 10;

    /// <summary>A calendar for the quest or event frame; its badge lights the tab.</summary>
    public static SceneObject Build(Type type, NoticeChild badge)
    {
        var isEvent = type != Type.attendance;
        var panel = new QuestAttendancePanel { type = type, noticeObjectChild = new() { noticeChildThis = badge } };
        panel.attendanceParent = new("Days")
        {
            UiRect = UiRect.OnBoard(84, 166, 1112, 510),
            Components = [new Grid { Columns = Columns, CellSize = new(104, isEvent ? 104 : 160), Spacing = new(7, 9) }],
        };
        var note = Text(out var text, 16, Palette.Second, ink: true);
        var buttons = isEvent
            ? HeadButtons(note, PriceLine(out panel.buttonOpen!, out _, "열기"), Button(out panel.buttonGet, "받기", ButtonKind.Aim))
            : HeadButtons(note, Button(out panel.buttonGet, "받기", ButtonKind.Aim));
        if (isEvent)
            panel.textDate = text;
        else
            panel.textMembershipPrice = text;
        return new("QuestAttendancePanel") { UiRect = UiRect.Fill(), Components = [panel, panel.noticeObjectChild], Children = [panel.attendanceParent, buttons] };
    }
}
