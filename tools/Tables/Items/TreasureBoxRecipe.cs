/*
 * Writes one row of the TreasureBox sheet for each entry of Boxes.All, numbered by its place
 * there, with its slots spread over columns numbered from 1.
 */
namespace Orvantis.Tables;

/// <summary>What the boxes hold.</summary>
public sealed class TreasureBoxRecipe : Recipe
{
    const int Slots = 11, SlotsWithDraws = 3;

    public override string Name => "TreasureBox";

    public override Sheet Make()
    {
        var sheet = new Sheet();
        foreach (var (idx, box) in Boxes.All.Index())
        {
            var cells = new Dictionary<string, object?> { ["idx"] = idx, ["count"] = box.Count, ["desc"] = box.Contents };
            for (var i = 0; i < Slots; i++)
            {
                // Shorter boxes are filled up with slots of type none, so each row gets the same
                // columns; a slot after the eleventh is not written.
                var slot = i < box.Slots.Length ? box.Slots[i] : new("none", 0);
                cells[$"type{i + 1}"] = slot.Type;
                cells[$"amount{i + 1}"] = slot.Amount;
                cells[$"id{i + 1}"] = slot.Id;
                cells[$"rate{i + 1}"] = slot.Weight;
                if (i < SlotsWithDraws)
                    (cells[$"amounts{i + 1}"], cells[$"rates{i + 1}"]) = (slot.Amounts, slot.Chances);
            }
            sheet.Add(cells);
        }
        return sheet;
    }
}
