/*
 * Builds one row of the hot time list: a clock, the dates, two time windows with their rewards or
 * bonuses, and a week in three columns. What SetHotTimeInfo later fills or hides is stored in the
 * item's fields while the tree is made, so an item must come from Build before it is given data.
 */
namespace Orvantis.Game;

public sealed partial class HotTimeItem
{
    const float Height = 118, CellSize = 56, Hours = 268, Dates = 124;

    /// <summary>Days at the left, then each window with what it gives.</summary>
    public static SceneObject Build(out HotTimeItem item)
    {
        // The local function Day cannot capture an out parameter, so it writes through made, which
        // is the same object.
        var made = item = new HotTimeItem();
        made.rewardRow = Rewards(out made.items);
        made.rewardRow2 = Rewards(out made.items2);
        // The column numbers are the indexes SetHotTimeInfo uses: 0 and 1 for the two groups of
        // weekdays, 2 for Sunday.
        made.week = Row(new UiRect { Size = new(396, 98) }, Day(0, "월 · 수 · 금"), Day(1, "화 · 목 · 토"), Day(2, "일")).Spaced(6).Growing();
        return new("HotTimeItem")
        {
            UiRect = new() { Size = new(400, Height) },
            Components =
            [
                item, new Image { Sprite = Assets.Get<Sprite>("UI/row") },
                new Stack { Spacing = 20, Align = Align.Left, Padding = new(14, 14, 6, 8) },
            ],
            Children =
            [
                Picture("UI/tool-clock", 40),
                Wrapped(Text(out item.textDate, 14, Palette.Second).Sized(Dates, 44)),
                Window(out item.textTime, out item.textBuffs, made.rewardRow),
                Window(out item.textTime2, out item.textBuffs2, made.rewardRow2),
                made.week,
            ],
        };

        SceneObject Day(int column, string name) => new SceneObject("Day")
        {
            UiRect = new() { Size = new(160, 96) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") }],
            Children =
            [
                Text(name, 14, Palette.Second, Align.Center).In(UiRect.Fill(new(8, 8, 10, 64))),
                Wrapped(Text(out made.textBuff[column], 14, align: Align.Center)).In(UiRect.Fill(new(8, 8, 32, 10))),
                Chosen().As(out made.objectTodayBuff[column]).Hidden(),
            ],
        }.Growing();

        static SceneObject Wrapped(SceneObject text)
        {
            var label = text.Need<Label>();
            (label.Wrap, label.Spacing) = (true, new(0, 0, -4, 0)); // three lines have to fit
            return text;
        }
    }

    /// <summary>
    /// The label of the hours must stay a direct child of this column, because SetHotTimeInfo sets
    /// Grow on its parent.
    /// </summary>
    static SceneObject Window(out Label hours, out Label buffs, SceneObject rewards) =>
        Column(new UiRect { Size = new(Hours, 40), FitHeight = true, FitWidth = true },
            Text(out hours, 20, Palette.Value, ink: true), rewards, Text(out buffs, 16)).Spaced(4);

    static SceneObject Rewards(out Item[] cells)
    {
        // Four cells of 56 with three gaps of 8 take 248, which fits in Hours, 268. Fill only goes
        // through these cells, so a fifth reward is not shown.
        cells = new Item[4];
        var row = Row().Spaced(8);
        for (var i = 0; i < cells.Length; i++)
            row.Children.Add(Cell(out cells[i], CellSize).Hidden());
        return row;
    }
}
