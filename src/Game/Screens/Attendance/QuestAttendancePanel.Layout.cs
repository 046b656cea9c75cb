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
        var get = Button(out panel.buttonGet, "받기");
        SceneObject[] head = isEvent
            ? [HeadButtons(Text(out panel.textDate!, 16, Palette.Second, ink: true), PriceLine(out panel.buttonOpen!, out _, "열기", 156, "Icons/gem"), get)]
            : [Membership(panel), HeadButtons(get)];
        return new("QuestAttendancePanel")
        {
            UiRect = UiRect.Fill(),
            Components = [panel, panel.noticeObjectChild],
            Children = [panel.attendanceParent, .. head],
        };
    }

    /// <summary>What the lower cell of each day is for, apart from the button that takes the next reward.</summary>
    static SceneObject Membership(QuestAttendancePanel panel) => Row(UiRect.OnBoard(420, 98, 320, 44),
        Picture("Icons/card-regular", 38), Text(out panel.textMembershipPrice!, 16, Palette.Second, ink: true));
}
