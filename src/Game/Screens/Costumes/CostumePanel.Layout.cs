/*
 * Builds the panel's three columns, which are the worn outfit's buttons, the grid of pieces and
 * the detail pane, and works out the cell size of the grid. Build only creates and places the
 * parts and leaves the grid empty. OnStart later calls LayOutGrid with the number of pieces and
 * makes each cell in the size it returns.
 */
namespace Orvantis.Game;

public sealed partial class CostumePanel
{
    const float GridLeft = 84 + CostumeEquippedPanel.Width + 12, PaneWidth = 264, PictureSize = 208;
    /// <summary>
    /// The grid ends at 1196 - 264 - 12 = 920, and the detail pane starts at 1196 - 264 = 932,
    /// which leaves the same gap of 12 as on the left side.
    /// </summary>
    const float GridWidth = 1196 - PaneWidth - 12 - GridLeft, GridHeight = CostumeEquippedPanel.Foot - CostumeEquippedPanel.Top;

    public static SceneObject Build(CostumeCsvData.Type type, CostumeEquippedPanel outfit)
    {
        const float top = CostumeEquippedPanel.Top, height = CostumeEquippedPanel.Foot - top, inner = PaneWidth - 32;
        var panel = new CostumePanel { type = type, costumeEquippedPanel = outfit };
        return Board("CostumePanel", panel,
            new SceneObject("Wearing")
            {
                Children =
                [
                    Row(new UiRect(), Button(out panel.buttonReset, "초기화", height: 60).Growing(),
                        Button(out panel.buttonEquip, "장착", ButtonKind.Aim, height: 60).Growing())
                        .At(0, 14, CostumeEquippedPanel.Width - 28, 60, Align.Bottom),
                ],
            }.OnBoardDown(84, top, CostumeEquippedPanel.Width, height),
            GridOf(out panel.costumeParent).OnBoardDown(GridLeft, top, GridWidth, height),
            new SceneObject("Detail")
            {
                Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") }],
                Children =
                [
                    Column(UiRect.Fill(new(16, 16, 16, 88)),
                        Area(new() { Size = new(PictureSize) }, Picture("Fx/glow:8FA8FF").Filling(Edges.All(-24)), Picture(out panel.imagePiece).Filling()),
                        Paragraph(out panel.textName, 21, align: Align.Center), Paragraph(out panel.textDesc, 17, Palette.Second, Align.Center),
                        Paragraph(out panel.textInfo, 15, Palette.Second, Align.Center)).Centered(),
                    PriceButton(out panel.buttonBuy, out panel.textPrice, "구입", "Icons/gem", inner, 60).At(0, 14, Align.Bottom).Hidden(),
                    Button(out panel.buttonGo, out panel.textGo, "-", width: inner, height: 60).At(0, 14, Align.Bottom).Hidden(),
                ],
            }.OnBoardDown(1196 - PaneWidth, top, PaneWidth, height));
    }

    /// <summary>Few pieces stand large, so that they fill their place.</summary>
    void LayOutGrid(int pieces, out float size)
    {
        const float smallest = 100, gap = 12, border = 10;
        // Two columns win only if their cells come out larger; a tie goes to three. With 7 pieces,
        // two columns need 4 rows and three need 3.
        var columns = SizeIn(2) > SizeIn(3) ? 2 : 3;
        size = MathF.Max(smallest, SizeIn(columns));
        var grid = costumeParent.Need<Grid>();
        (grid.Columns, grid.CellSize) = (columns, new(size));
        // Half of the width that the cells leave over, so that they stand centred. Three cells of
        // 100 take 3 * 112 - 12 = 324.
        grid.Padding = new((GridWidth + gap - columns * (size + gap)) / 2, 0, border, border);

        // n cells have n - 1 gaps between them, so one gap is added to the room before dividing
        // and taken off each share. The tighter of width and height decides.
        float SizeIn(int columns) => MathF.Min(
            (GridWidth - BarRoom - 2 * border + gap) / columns,
            (GridHeight - 2 * border + gap) / MathF.Ceiling((float)pieces / columns)) - gap;
    }
}
