namespace Orvantis.Game;

public sealed partial class CostumePanel
{
    const float GridLeft = 84 + CostumeEquippedPanel.Width + 12, GridWidth = 390, PaneWidth = 286, CellSize = 104, PictureSize = 208;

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
            GridOf(out panel.costumeParent, CellSize).OnBoardDown(GridLeft, top, GridWidth, height),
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
}
