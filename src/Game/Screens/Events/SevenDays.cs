/*
 * Builds seven mission panels with a tab and a notice mark for each day, and joins the marks to
 * the badge of the whole event. The labels of the tabs go back to the caller, which can then
 * rename the days.
 */
namespace Orvantis.Game;

/// <summary>The missions of a newcomer's first week, a tab for each day.</summary>
static class SevenDays
{
    const float Top = 216;

    public static SceneObject Build(NoticeChild badge, out Label[] titles)
    {
        // The array matters: a lazy query would make new marks on each pass, and panels, tabs and
        // NoticeObject have to share the same seven.
        var days = Enumerable.Range(0, 7).Select(static _ => new NoticeChild()).ToArray();
        var tabs = days.Select((mark, i) => new Tab($"{i + 1}",
            QuestPanel.Build(QuestCsvData.Type.sevenDay, mark, top: Top, subType: QuestCsvData.SubType.day1 + i))).ToArray();
        var choices = Choices(out var menu, tabs).OnBoard(84, 161, 1112, 44);
        foreach (var (day, mark) in menu.tabItems.Zip(days))
        {
            mark.iconNotice = day.tabIconNotice!.SceneObject;
            day.SceneObject.Add(mark);
        }
        titles = [.. menu.tabItems.Select(static day => day.SceneObject.Children[0].Need<Label>())];
        // Marks the titles as written by code, as ServerEventManager puts the day names in.
        foreach (var title in titles)
            title.Need<ZvLocaleTMPQel>().textFromCode = true;
        return new("SevenDays")
        {
            UiRect = UiRect.Fill(),
            Components = [new NoticeObject { noticeChildren = [.. days], noticeChildThis = badge }],
            Children = [choices, .. tabs.Select(static tab => tab.Panel!)],
        };
    }
}
