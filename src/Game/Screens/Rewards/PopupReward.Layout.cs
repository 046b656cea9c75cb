/*
 * Builds the reward window and fits its grid to the number of rewards. Board makes the well with a
 * fixed stock of hidden cells and stores their parent in the popup, and PopupOffLineReward builds
 * its own well with it too. Spread can be overridden, and it counts active cells, so it has to run
 * after the cells were filled.
 */
namespace Orvantis.Game;

public partial class PopupReward
{
    const int Columns = 5, Most = 40;
    const float CellSize = 88, Gap = 24;

    public static SceneObject Build()
    {
        var popup = new PopupReward();
        var made = Popup("PopupReward", popup, out popup.textTitle!, "보상 획득", 652,
            Column(604,
                Text(out popup.textRewardTitle!, 16, Palette.Value, Align.Center).Hidden(),
                Board(popup, Columns, Most, CellSize, Gap)),
            Button(out popup.buttonCancel, "확인", ButtonKind.Aim, width: 216, height: 60));
        made.Find("Frame")!.Under(PartySparks.Build());
        return made;
    }

    /// <summary>Many rewards stand closer in a wider window, so that all are in sight.</summary>
    protected virtual void Spread()
    {
        // A popup with fewer cells than the full stock, or without a Frame, keeps the layout it
        // was built with.
        if (rewardItems.Length < Most || SceneObject.Find("Frame")?.UiRect is not { } frame)
            return;

        // 15 rewards make three rows of five, 20 make three rows of eight, and 40 make five rows
        // of nine. Both wide grids take 760: 8 × 88 + 7 × 8, and 9 × 88 - 8 × 4.
        var (width, columns, gap) = rewardItems.Count(static item => item.SceneObject.Active) switch
        {
            <= 15 => (652, Columns, new Vector2(Gap, Gap)),
            <= 32 => (860, 8, new(8, 12)),
            _ => (860, 9, new(-4, 0)),
        };
        // Only the width is chosen here; the height stays as it is.
        frame.Size = new(width, frame.Size.Y);
        var grid = rewardItemParent.Need<Grid>();
        (grid.Columns, grid.Spacing) = (columns, gap);
    }

    /// <summary>A well that grows with its cells.</summary>
    protected static SceneObject Board(PopupReward popup, int columns, int cells, float size, float gap)
    {
        popup.rewardItemParent = new("Items")
        {
            UiRect = new() { FitWidth = true, FitHeight = true },
            Components = [new Grid { Columns = columns, CellSize = new(size), Spacing = new(gap) }],
        };
        // The number of cells is fixed here, so it is the most that this well can show.
        for (var i = 0; i < cells; i++)
            popup.rewardItemParent.Children.Add(Cell(out _, size).Hidden());
        // The well grows with the grid, but the least height of 200 holds with few cells or none.
        return new("Well")
        {
            UiRect = new() { FitHeight = true, MinSize = new(0, 200) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") }, new Stack { Align = Align.Center, Padding = Edges.All(24) }],
            Children = [popup.rewardItemParent],
        };
    }
}
