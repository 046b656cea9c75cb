/*
 * Puts together pieces that window builders can share: tabbed windows, tabs with badges, a sign of
 * a faded picture over a line of text, and bars of currency balances. Badged gets its window and
 * tab items from Tabbed, then Marked ties each badge to its tab. Money and TabMoney both run field
 * names through Purses and hand the finished bar to Counted, which attaches the ResourcePanel.
 */
namespace Orvantis.Game;

// What the main frames are put together from.
static partial class GameCanvas
{
    static readonly string[] kinds = ["스마트폰", "옷", "헤드셋", "보호구", "장갑", "장신구", "생체칩"];

    /// <summary>
    /// Each key does three jobs: it finds the icon here, names the balance's text object and is
    /// parsed as a QELReward.Type. It must match an enum member letter for letter, and a field with
    /// no entry here throws while its bar is being built.
    /// </summary>
    static readonly Dictionary<string, string> currencies = new()
    {
        ["gold"] = "Icons/coin-gold",
        ["allDia"] = "Icons/gem",
        ["powerCoin"] = "UI/stone-power",
        ["cpu"] = "UI/part-cpu",
        ["quantum"] = "UI/coin-quantum",
        ["abilityCoin"] = "UI/ticket-ability",
        ["patternCoin"] = "Icons/stone-rune",
        ["darkMatter"] = "UI/orb-dark",
        ["mileage"] = "UI/Icon/ui_icon_mileage",
        ["guildCoin"] = "UI/Icon/ui_icon_guildCoin",
        ["costumeTicket"] = "UI/Icon/ui_icon_costumeTicket",
    };

    static SceneObject Tabbed(string name, BaseFrame rules, string icon, string title, out TabMenu menu, Tab[] tabs, params SceneObject[] parts) =>
        Window(name, rules, icon, title, [TabBar(out menu, tabs), .. parts, .. tabs.Select(tab => tab.Panel!)]);

    /// <summary>A window of tabs with a badge on each, which its panel lights.</summary>
    static SceneObject Badged(
        string name, BaseFrame rules, string icon, string title, out TabMenu menu,
        (string Name, Func<NoticeChild, SceneObject> Build)[] panels, params SceneObject[] parts)
    {
        // ToArray fixes one badge per panel. A lazy query would make new badges on the second
        // pass, and the one a panel holds would not be the one on its tab.
        var badges = panels.Select(static _ => new NoticeChild()).ToArray();
        var frame = Tabbed(name, rules, icon, title, out menu, [.. panels.Select((panel, i) => new Tab(panel.Name, panel.Build(badges[i])))], parts);
        // Badge i went to panel i, so it goes on tab item i; the menu exists only once Tabbed has
        // returned.
        foreach (var (i, badge) in badges.Index())
            frame.Marked(badge, menu.tabItems[i]);
        return frame;
    }

    static SceneObject EmptySign(string text)
    {
        var star = Picture(out var image, "UI/tool-clock", 56);
        image.Color = new(1, 1, 1, 0.5f);
        return new("Empty")
        {
            UiRect = UiRect.Fill(),
            Children =
            [
                star.In(new() { Size = new(56), AnchoredPosition = new(0, 26) }),
                Text(text, 18, Palette.Second, Align.Center).In(new() { Size = new(600, 30), AnchoredPosition = new(0, -28) }),
            ],
        };
    }

    /// <summary>Balances above the window, by the names of their fields.</summary>
    static SceneObject Money(params string[] fields) => Counted(Balances(Purses(fields)));

    /// <summary>What only one tab pays with, in the header.</summary>
    static SceneObject TabMoney(params string[] fields) => Counted(HeadButtons(Purses(fields)));

    static SceneObject Counted(SceneObject bar) => bar.With(new ResourcePanel { textParents = [bar] });

    static SceneObject[] Purses(string[] fields) => [.. fields.Select(static field =>
    {
        var balance = Balance(out _, currencies[field]);
        // For "gold" the icon is Icons/coin-gold, the text object becomes "gold" and the tooltip's
        // type is parsed from the same word.
        balance.Find("Text")!.Name = field;
        return balance.With(new ResourceTooltip { type = Enum.Parse<QELReward.Type>(field) });
    })];

    /// <summary>A tab shows the badge of what its panel holds.</summary>
    static SceneObject Marked(this SceneObject tabs, NoticeChild badge, TabItem tab)
    {
        badge.iconNotice = tab.tabIconNotice!.SceneObject;
        tab.SceneObject.Add(badge);
        return tabs;
    }
}
