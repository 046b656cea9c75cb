namespace Orvantis.Game;

/// <summary>Tabs of which one is open.</summary>
public class TabMenu : Component
{
    /// <summary>Covers the content of a tab that a chapter still closes.</summary>
    public ChapterLockPanel? chapterLockPanel;
    public TabItem[] tabItems = [];
    public readonly EngineEvent<TabItem> eventActivate = new();
    public TabItem? currentItem;

    public override void OnCreate()
    {
        foreach (var item in tabItems)
            item.eventActivate.Add(OnActivate);
        if (tabItems.Length > 0)
            tabItems[0].Activate(silent: true);
    }

    public virtual void OnActivate(TabItem item)
    {
        foreach (var other in tabItems)
            if (other != item)
                other.Deactivate(item.linkedObject);
        eventActivate.Raise(item);
        currentItem = item;
    }
}
