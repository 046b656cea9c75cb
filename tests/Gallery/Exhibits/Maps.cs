namespace Orvantis.Gallery;

/// <summary>The scenery of every land; a click on a number shows it. On a sheet a map is seen from edge to edge.</summary>
public sealed class Maps : Exhibit
{
    static readonly int[] chapters = [.. Enumerable.Range(0, 19)];

    public override IReadOnlyList<string> Sheets { get; } = [.. chapters.Select(chapter => $"{chapter}")];

    public override SceneObject Build()
    {
        var first = int.TryParse(Sheet, out var asked) ? asked : 1;
        var isSheet = Sheet != "";
        var place = new SceneObject("Place")
        {
            LocalPosition = isSheet ? default : new(9, -5, 0),
            LocalScale = new(isSheet ? 0.5f : 1),
            Children = [Scenery(first)],
        };
        var buttons = new SceneObject("Chapters") { UiRect = UiRect.OnBoard(240, 660, 1030, 50), Components = [new Stack { Spacing = 8 }] };
        foreach (var chapter in isSheet ? [] : chapters)
        {
            buttons.Children.Add(Widgets.Button(out var show, $"{chapter}", width: 46, height: 44).Named($"{chapter}"));
            show.Clicked.Add(() =>
            {
                place.Children[0].Destroy();
                place.Children.Add(Scenery(chapter));
            });
        }
        return new("Maps") { Children = [new("Canvas") { Components = [new Canvas()], Children = [buttons] }, place] };
    }

    static SceneObject Scenery(int chapter) => MapScenery.Build(MapLook.Of(chapter), new(38, 20), [], seed: chapter + 3);
}
