namespace Orvantis.Game;

public sealed partial class QuestAttendancePanel
{
    const float Width = 1112, Gap = 8, GreatWidth = 1.7f;

    /// <summary>The last day of each row is a great one.</summary>
    int DaysOfRow => IsEvent ? 7 : 10;

    /// <summary>A calendar for the quest or event frame; its badge lights the tab.</summary>
    public static SceneObject Build(Type type, NoticeChild badge)
    {
        var isEvent = type != Type.attendance;
        var panel = new QuestAttendancePanel { type = type, noticeObjectChild = new() { noticeChildThis = badge } };
        panel.attendanceParent = new SceneObject("Days").OnBoardDown(84, 166, Width, 518);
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

    /// <summary>Rows share the height, also that of a higher window.</summary>
    SceneObject AddDay(out QuestAttendanceItem item)
    {
        var (row, column) = Math.DivRem(items.Count, DaysOfRow);
        var rows = MathF.Ceiling((float)Length / DaysOfRow);
        var width = (Width - Gap * (DaysOfRow - 1)) / (DaysOfRow - 1 + GreatWidth);
        var isGreat = column == DaysOfRow - 1;
        return QuestAttendanceItem.Build(out item, withMembership: !IsEvent, isGreat).In(new()
        {
            AnchorMin = new(0, 1 - (row + 1) / rows),
            AnchorMax = new(0, 1 - row / rows),
            OffsetMin = new(column * (width + Gap), Gap),
            OffsetMax = new(column * (width + Gap) + (isGreat ? width * GreatWidth : width), 0),
        });
    }

    /// <summary>What the lower cell of each day is for, apart from the button that takes the next reward.</summary>
    static SceneObject Membership(QuestAttendancePanel panel) => Row(UiRect.OnBoard(420, 98, 320, 44),
        Picture("Icons/card-regular", 38), Text(out panel.textMembershipPrice!, 16, Palette.Second, ink: true));
}
