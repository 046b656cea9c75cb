/*
 * Init hooks OnActivate to each tab's event and opens the first tab. A tab raises that event
 * inside its own Activate, before its panel shows, so OnActivate can first close the other tabs,
 * then tell this menu's listeners, record currentItem and bring the lock panel up to date.
 */
namespace Orvantis.Game;

/// <summary>Tabs of which one is open.</summary>
public class TabMenu : Component
{
    /// <summary>Covers the content of a tab that a chapter still closes.</summary>
    public ChapterLockPanel? chapterLockPanel;
    public TabItem[] tabItems = [];
    public readonly EngineEvent<TabItem> eventActivate = new();
    public TabItem? currentItem;

    public override void OnCreate() => Init();

    public void Init()
    {
        // Once a tab is current a further call ends here, so handlers are not added twice.
        if (currentItem != null)
            return;

        foreach (var item in tabItems)
        {
            item?.Init();
            item?.eventActivate.Add(OnActivate);
        }
        if (chapterLockPanel != null)
        {
            chapterLockPanel.SetVisible(false, "");
            if (User.instance != null)
                User.instance.eventClearedChapter += OnClearChapter;
        }
        currentItem = tabItems.FirstOrDefault();
        currentItem?.Activate(silent: true);
    }

    /// <summary>Takes other tabs; none of them is activated.</summary>
    public void Init(TabItem[] tabItems)
    {
        foreach (var item in this.tabItems)
            item?.eventActivate.Remove(OnActivate);
        this.tabItems = tabItems;
        // currentItem still names the earlier tab until one of these is activated.
        foreach (var item in tabItems)
            item?.eventActivate.Add(OnActivate);
    }

    public virtual void OnActivate(TabItem item)
    {
        // A panel shared with the opening tab is passed along, so that closing its old tab leaves
        // it shown.
        foreach (var other in tabItems)
            if (other != null && other != item)
                other.Deactivate(item.linkedObject);
        eventActivate.Raise(item);
        currentItem = item;
        // Must follow the assignment, since the lock is judged by currentItem.
        SetChapterLock();
    }

    public void SetChapterLock()
    {
        if (chapterLockPanel == null)
            return;

        var closed = currentItem != null && ChapterLock.IsClosed(currentItem.needChapterNum);
        chapterLockPanel.SetVisible(closed, closed ? ChapterLock.TextOf(currentItem!.needChapterNum) : "");
    }

    /// <summary>The tab whose panel holds it.</summary>
    public TabItem TabOf<T>(T content) where T : class => tabItems.First(tab => tab.linkedObject?.GetAllBelow<T>().Contains(content) == true);

    public void OnClearChapter() => SetChapterLock();
}
