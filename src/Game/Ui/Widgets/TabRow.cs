namespace Orvantis.Game;

/// <summary>Dresses the texts and locks of tabs after their state.</summary>
public sealed class TabRow : Component
{
    /// <summary>Off tabs stand that much lower.</summary>
    public float drop;
    public Label[] texts = [];

    readonly List<bool?> shown = [];

    public override void OnLateFrame()
    {
        var tabs = Need<TabMenu>().tabItems;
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

    void Dress(Label text, bool on)
    {
        text.Color = on ? Palette.OnYellow : Palette.Second;
        Widgets.Ink(text, !on && drop > 0);
        text.SceneObject.UiRect!.AnchoredPosition = new(text.SceneObject.UiRect.AnchoredPosition.X, on ? drop : drop / 2);
    }
}
