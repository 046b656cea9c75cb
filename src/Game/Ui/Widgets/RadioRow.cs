/*
 * Looks after each frame whether the menu's current item is another object than last time, and
 * only then recolours the labels.
 */
namespace Orvantis.Game;

/// <summary>Dresses the texts of choices after the chosen one.</summary>
public sealed class RadioRow : Component
{
    RadioItem? shown;

    public override void OnLateFrame()
    {
        var menu = Need<RadioMenu>();
        // While nothing was ever chosen, both are null and no text is touched.
        if (ReferenceEquals(shown, menu.currentItem))
            return;

        shown = menu.currentItem;
        foreach (var item in menu.radioItems)
            if (item.SceneObject.GetBelow<Label>() is { } text)
                text.Color = ReferenceEquals(item, shown) ? Palette.OnYellow : Palette.Second;
    }
}
