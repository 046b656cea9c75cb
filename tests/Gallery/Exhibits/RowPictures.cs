/*
 * Lays up to 150 sprites of one folder out in a grid; a number in the sheet's name tells how many
 * to skip.
 */
namespace Orvantis.Gallery;

/// <summary>Pictures of table rows, one folder at a time.</summary>
public sealed class RowPictures : Exhibit
{
    public override IReadOnlyList<string> Sheets =>
        ["Equipment 0", "Equipment 150", "Equipment 300", "Equipment 450", "Monster", "Costume", "UI/Skill", "UI/Icon", "UI", "UI/ShopIcon",
            "UI/Element", "Sprite Assets"];

    public override SceneObject Build()
    {
        // "Equipment 150" gives folder Equipment and skips 150, while "Sprite Assets" also splits
        // in two but has no number, so the whole name is the folder.
        var (folder, skip) = Sheet.Split(' ') is [var name, var number] && int.TryParse(number, out var first)
            ? (name, first) : (Sheet == "" ? "Monster" : Sheet, 0);
        var cells = new SceneObject("Cells") { UiRect = UiRect.OnBoard(236, 10, 1036, 700), Components = [new Grid { CellSize = new(62), Spacing = new(6) }] };
        foreach (var sprite in Assets.All<Sprite>(folder).Skip(skip).Take(150))
            cells.Children.Add(new("Cell") { UiRect = new(), Components = [new Image { Sprite = sprite, KeepAspect = true }] });
        return cells;
    }
}
