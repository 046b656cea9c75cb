namespace Orvantis.Gallery;

/// <summary>Pictures of table rows, one folder at a time.</summary>
public sealed class RowPictures : Exhibit
{
    public override SceneObject Build()
    {
        var folder = Environment.GetEnvironmentVariable("FOLDER") ?? "Monster";
        var skip = int.TryParse(Environment.GetEnvironmentVariable("SKIP"), out var asked) ? asked : 0;
        var cells = new SceneObject("Cells") { UiRect = UiRect.OnBoard(236, 10, 1036, 700), Components = [new Grid { CellSize = new(62), Spacing = new(6) }] };
        foreach (var sprite in Assets.All<Sprite>("Icons/" + folder).Skip(skip).Take(150))
            cells.Children.Add(new("Cell") { UiRect = new(), Components = [new Image { Sprite = sprite, KeepAspect = true }] });
        return cells;
    }
}
