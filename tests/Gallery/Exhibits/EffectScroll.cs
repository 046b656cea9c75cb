using Orvantis.VisualFx;

namespace Orvantis.Gallery;

/// <summary>A list that jumps to one of its rows.</summary>
public sealed class EffectScroll : Exhibit
{
    public override SceneObject Build()
    {
        var list = ListOf(out var rows, gap: 4).In(UiRect.OnBoard(420, 60, 300, 600));
        for (var i = 0; i < 40; i++)
        {
            var row = Widgets.Button(out var jump, $"{i}", width: 280, height: 44).Named($"Row{i}");
            jump.Clicked.Add(() => rows.GetAbove<ScrollView>()!.DOScrollToItem(rows.Children[(rows.Children.Count - row.SiblingIndex) % 40]));
            rows.Children.Add(row);
        }
        return list;
    }

    public override void Try(Host host) => host.Click("Row2");
}
