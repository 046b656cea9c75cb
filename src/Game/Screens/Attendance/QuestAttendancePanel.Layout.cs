namespace Orvantis.Game;

public sealed partial class QuestAttendancePanel
{
    const float Width = 1112, Height = 510, Gap = 7, GreatWidth = 1.7f;

    /// <summary>The last day of each row is a great one.</summary>
    int DaysOfRow => IsEvent ? 7 : 10;

    /// <summary>A calendar for the quest or event frame; its badge lights the tab.</summary>
    public static SceneObject Build(Type type, NoticeChild badge)
    {
        var isEvent = type != Type.attendance;
        var panel = new QuestAttendancePanel { type = type, noticeObjectChild = new() { noticeChildThis = badge } };
        panel.attendanceParent = new("Days")
        {
            UiRect = UiRect.OnBoard(84, 166, Width, Height),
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

    SceneObject AddDay(out QuestAttendanceItem item)
    {
        var (row, column) = Math.DivRem(items.Count, DaysOfRow);
        var width = (Width - Gap * (DaysOfRow - 1)) / (DaysOfRow - 1 + GreatWidth);
        var height = (Height + Gap) / MathF.Ceiling((float)Length / DaysOfRow) - Gap;
        var isGreat = column == DaysOfRow - 1;
        return QuestAttendanceItem.Build(out item, withMembership: !IsEvent, isGreat)
            .At(column * (width + Gap), row * (height + Gap), isGreat ? width * GreatWidth : width, height);
    }

    /// <summary>What the lower cell of each day is for, apart from the button that takes the next reward.</summary>
    static SceneObject Membership(QuestAttendancePanel panel) => Row(UiRect.OnBoard(420, 98, 320, 44),
        Picture("Icons/card-regular", 38), Text(out panel.textMembershipPrice!, 16, Palette.Second, ink: true));
}
