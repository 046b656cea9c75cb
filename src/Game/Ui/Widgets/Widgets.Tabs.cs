/*
 * Builds the rows a player picks one entry from: window tabs, sub-tabs and radio choices, and the
 * cover for a locked tab. Both kinds of tabs come from NewTabs, which makes each tab with NewTab
 * and fills the menu's array; radio choices make their own entries. NewTabs gives the bar no rect,
 * so its caller has to place it: TabBar does so itself, and the two Choices leave it to Bed. Sizes
 * are set on the finished children, so the entries must be added before that.
 */
namespace Orvantis.Game;

public static partial class Widgets
{
    /// <summary>Tabs that stand on a window; each shows its panel. A closed one keeps its lock until its chapter is cleared.</summary>
    public static SceneObject TabBar(out TabMenu menu, params Tab[] tabs)
    {
        // A drop above 0 makes NewTabs use the wider caption margins of window tabs; sub-tabs pass
        // 0.
        var bar = NewTabs("TabButtons", out menu, tabs, "UI/tab-on", "UI/tab-off", size: 20, drop: 6);
        bar.UiRect = UiRect.OnBoard(84, 52, 1080, 52);
        bar.Add(new Stack { Spacing = TabRow.Gap });
        // NewTab gives each tab an empty rect, which is why it can't be null here, and the size is
        // left to the bar.
        foreach (var tab in bar.Children)
            tab.UiRect!.Size = new(TabRow.Width, 52);
        return bar;
    }

    /// <summary>Sub-tabs side by side on a dark bed, in equal shares.</summary>
    public static SceneObject Choices(out TabMenu menu, params Tab[] tabs)
    {
        var bar = NewTabs("Tabs", out menu, tabs, "UI/segment-on", "UI/segment-off", size: 16, drop: 0);
        return Bed(bar);
    }

    /// <summary>Steps, orders and other choices of which one is on.</summary>
    public static SceneObject Choices(out RadioMenu menu, params string[] names)
    {
        // The sprites are set before the loop, which reads them back for each entry.
        menu = new() { spriteRadioOn = Pic("UI/segment-on"), spriteRadioOff = Pic("UI/segment-off") };
        var bar = new SceneObject("Choices") { Components = [menu, new RadioRow()] };
        // The count is read before the new entry is added, so only the first name gets the picture
        // for on.
        foreach (var name in names)
            bar.Children.Add(new("Radio")
            {
                UiRect = new(),
                Components = [new Image { Sprite = bar.Children.Count == 0 ? menu.spriteRadioOn : menu.spriteRadioOff }, new Button(), new RadioItem()],
                Children = [Text(name, 16, Palette.Second, Align.Center).In(UiRect.Fill(new(6, 6, 0, 4)))],
            });
        return Bed(bar);
    }

    /// <summary>Over the whole content of a closed tab.</summary>
    public static SceneObject LockCover(out ChapterLockPanel panel)
    {
        // Made before the tree, which writes the label into its textChapter. The cover starts
        // inactive and shows only once something activates it.
        panel = new();
        var cover = new SceneObject("ChapterLockPanel")
        {
            UiRect = UiRect.Fill(),
            Active = false,
            Components = [new Image { Sprite = Pic("UI/panel"), Color = new(1, 1, 1, 0.92f) }, panel],
            Children =
            [
                Picture("UI/lock", 44).In(new() { Size = new(44), AnchoredPosition = new(0, 14) }),
                Text(out panel.textChapter, 20, Palette.Value, Align.Center, ink: true).In(new() { Size = new(400, 32), AnchoredPosition = new(0, -28) }),
            ],
        };
        return cover;
    }

    /// <summary>
    /// Call it after the last entry is in: one added later would miss its Grow and take no equal
    /// share. It replaces the bar's rect, and the padding of 4 leaves 388 by 36 for the entries.
    /// </summary>
    static SceneObject Bed(SceneObject bar)
    {
        bar.UiRect = new() { Size = new(396, 44) };
        bar.Add(new Image { Sprite = Pic("UI/segment") });
        bar.Add(new Stack { Stretch = true, Padding = new(4, 4, 4, 4) });
        foreach (var choice in bar.Children)
            choice.UiRect!.Grow = 1;
        return bar;
    }

    static SceneObject NewTabs(string name, out TabMenu menu, Tab[] tabs, string on, string off, float size, float drop)
    {
        // One index means the same tab in tabs, tabItems, texts and the bar's children, so keep
        // their order and length alike.
        var row = new TabRow { drop = drop, texts = new Label[tabs.Length] };
        menu = new() { tabItems = new TabItem[tabs.Length] };
        var bar = new SceneObject(name) { Components = [menu, row] };
        for (var i = 0; i < tabs.Length; i++)
        {
            var tab = NewTab(tabs[i], Pic(on), Pic(off), size, out menu.tabItems[i], out row.texts[i]);
            // Child 0 is the caption, which NewTab puts first. With a drop of 6 the last margin is
            // 2 * 6 - 2 = 10. A tab with a chapter to clear starts its caption at 30, clear of the
            // padlock, which ends at 8 + 20 = 28.
            tab.Children[0].UiRect = UiRect.Fill(drop > 0 ? new(tabs[i].NeedChapter > 0 ? 30 : 12, 16, 0, 2 * drop - 2) : new(6, 6, 0, 4));
            bar.Children.Add(tab);
        }
        return bar;
    }

    static SceneObject NewTab(Tab tab, Sprite? on, Sprite? off, float size, out TabItem item, out Label text)
    {
        // The tree and the item share this Image, so a sprite the item sets on it shows on the
        // tab. It starts as off, whichever tab is to open first.
        var image = new Image { Sprite = off };
        item = new()
        {
            image = image,
            button = new(),
            linkedObject = tab.Panel,
            needChapterNum = tab.NeedChapter,
            preventBattle = tab.PreventBattle,
            spriteActivate = on,
            spriteDeactivate = off,
        };
        var caption = Text(tab.Name, size, Palette.Second, Align.Center);
        text = caption.Need<Label>();
        var notice = BadgeOnTheWay().Hidden();
        item.tabIconNotice = notice.Need<Image>();
        var made = new SceneObject("Tab") { UiRect = new(), Components = [image, item.button, item], Children = [caption] };
        // A tab that needs no chapter gets no padlock, and its textNeedChapterNum is not set here.
        if (tab.NeedChapter > 0)
            made.Under(Padlock(out item.textNeedChapterNum));
        return made.Under(notice.At(11, -9, Align.TopRight));
    }

    /// <summary>A small lock; its label names the chapter that opens it.</summary>
    static SceneObject Padlock(out Label? chapter)
    {
        // The label starts empty and shares one object with the lock picture, so it uses the same
        // 20 by 24 rect.
        chapter = NewLabel("", 11, Palette.Value, Align.Bottom, ink: true);
        return new("Lock")
        {
            UiRect = UiRect.At(8, 12, 20, 24),
            Components = [new Image { Sprite = Pic("UI/lock"), KeepAspect = true, TakesPointer = false }, chapter]
        };
    }
}
