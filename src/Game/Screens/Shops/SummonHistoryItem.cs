/*
 * Shows the results of one kind of summon as a grid of cells under a caption. Build has to run
 * before SetResults, since it makes the parent to which new cells are added. SetResults may be
 * called again and again: it refills the cells it has and adds more when they run short.
 */
using System.Globalization;

namespace Orvantis.Game;

/// <summary>What one kind of summon has brought: a cell for each thing, with its number.</summary>
public sealed class SummonHistoryItem : Component
{
    const float CellSize = 64, Border = 12, NameHeight = 22;

    /// <summary>As the record of a day has them.</summary>
    public static readonly SummonPanel.Type[] Kinds =
    [
        SummonPanel.Type.equipmentSub1, SummonPanel.Type.equipmentSub2, SummonPanel.Type.equipmentSub3, SummonPanel.Type.equipmentSub4,
        SummonPanel.Type.equipmentSub5, SummonPanel.Type.equipmentSub6, SummonPanel.Type.equipmentSub7,
        SummonPanel.Type.drone, SummonPanel.Type.amplifier, SummonPanel.Type.skill,
    ];

    public SummonPanel.Type type;

    readonly List<Item> cells = [];
    SceneObject cellParent;

    /// <summary>
    /// Reads type once for the caption, so type must be set beforehand.
    /// </summary>
    public SceneObject Build() => new("SummonHistoryItem")
    {
        UiRect = new() { Size = new(400, 100), FitHeight = true },
        Components = [this, new Image { Sprite = Assets.Get<Sprite>("UI/row") },
            new Stack { Down = true, Stretch = true, Spacing = 8, Padding = Edges.All(Border) }],
        Children =
        [
            Text(SummonKind.Of(type).Caption, 16, Palette.Second).Sized(200, NameHeight),
            cellParent = new("Cells") { UiRect = new() { Size = new(400, CellSize), FitHeight = true },
                Components = [new Grid { CellSize = new(CellSize), Spacing = new(10) }] },
        ],
    };

    /// <summary>Things by their place in the table, skills by their id.</summary>
    public void SetResults(Dictionary<string, int> results)
    {
        // An empty result hides the whole row, caption included.
        SceneObject.Active = results.Count > 0;
        cells.Fill(results.ToList(), (cell, result) =>
        {
            // A skill's key goes to the cell as it is. For other kinds it is a position counted
            // from 0: key "3" with value 2 shows the fourth of Items with the number 2. A key that
            // is no number, or lies beyond the list, throws.
            if (type == SummonPanel.Type.skill)
                cell.SetSkillCsvData(result.Key, result.Value, 0);
            else
                cell.SetEquipmentCsvData(SummonKind.Of(type).Items[int.Parse(result.Key, CultureInfo.InvariantCulture)], result.Value);
        }, () =>
        {
            cellParent.Children.Add(Cell(out var cell, CellSize));
            return cell;
        });
    }
}
