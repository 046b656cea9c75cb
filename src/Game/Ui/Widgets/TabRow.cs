namespace Orvantis.Game;

/// <summary>Dresses the texts and locks of tabs after their state.</summary>
public sealed class TabRow : Component
{
    internal const float Gap = 4, Width = 136;

    /// <summary>Off tabs stand that much lower; 0 for choices, which share their bed.</summary>
    public float drop;
    public Label[] texts = [];

    readonly List<bool?> shown = [];
    int count;

    public override void OnLateFrame()
    {
        var tabs = Need<TabMenu>().tabItems;
        if (drop > 0)
            ShareRoom(tabs);
        for (var i = 0; i < tabs.Length && i < texts.Length; i++)
        {
            while (shown.Count <= i)
                shown.Add(null);
            if (shown[i] == tabs[i].activated)
                continue;

            shown[i] = tabs[i].activated;
            Dress(texts[i], tabs[i].activated);
        }
    }

    /// <summary>Of one width, but for long names, as far as there is room; tabs that are not shown take none.</summary>
    void ShareRoom(TabItem[] tabs)
    {
        var now = 0;
        foreach (var tab in tabs)
            now += tab.SceneObject.Active ? 1 : 0;
        if (now == count)
            return;

        count = now;
        var wanted = texts.Select(static text => MathF.Max(Width,
            text.PreferredSize.X + text.SceneObject.UiRect!.OffsetMin.X - text.SceneObject.UiRect.OffsetMax.X)).ToArray();
        var room = SceneObject.UiRect!.Size.X - Gap * (count - 1);
        var each = MathF.Min(Width, room / count);
        var more = tabs.Select((tab, i) => tab.SceneObject.Active ? wanted[i] - each : 0).Sum();
        var share = more > 0 ? MathF.Min(1, (room - each * count) / more) : 0;
        for (var i = 0; i < tabs.Length; i++)
            tabs[i].SceneObject.UiRect!.Size = new(each + (wanted[i] - each) * share, 52);
    }

    void Dress(Label text, bool on)
    {
        text.Color = on ? Palette.OnYellow : Palette.Second;
        Widgets.Ink(text, !on && drop > 0);
        text.SceneObject.UiRect!.AnchoredPosition = new(text.SceneObject.UiRect.AnchoredPosition.X, on ? drop : drop / 2);
    }
}
