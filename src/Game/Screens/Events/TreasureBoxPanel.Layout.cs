/*
 * Lays out the grid of boxes and the pane for the chosen one, and fills the fields of a new
 * TreasureBoxPanel on the way. The panel makes no cells later, so this has to provide one for each
 * kind of box.
 */
namespace Orvantis.Game;

public sealed partial class TreasureBoxPanel
{
    const float CellSize = 92, PaneWidth = 336;

    /// <summary>Boxes at the left, the chosen one at the right.</summary>
    public static SceneObject Build(NoticeChild badge, PopupTreasureBox popup)
    {
        var panel = new TreasureBoxPanel { noticeChild = badge, popupTreasureBox = popup };
        var grid = GridOf(out panel.itemParent, CellSize, "가진 상자가 없습니다", "Icons/menu-bag").Filling(new(84, 84 + PaneWidth + 12, 160, 44));
        // OnCreate pairs these cells by index with the same list, so number and order must agree.
        // They start hidden until RefreshInfo finds a count above zero.
        foreach (var _ in EquipmentCsvData.typeListDict.GetValueOrDefault(EquipmentCsvData.Type.treasureBox) ?? [])
            panel.itemParent.Children.Add(Cell(out var _, CellSize, choosable: true).Hidden());

        var name = Text(out panel.textName, 22, align: Align.Center, ink: true).In(UiRect.At(0, 176, PaneWidth - 32, 34, Align.Top));
        var desc = Paragraph(out panel.textDesc, 16, Palette.Second, Align.Top).In(UiRect.At(0, 218, PaneWidth - 48, 170, Align.Top));
        // The hint overlaps the place of the name; the panel shows it only while no box is chosen.
        return Board("TreasureBoxPanel", panel, grid, Well(UiRect.OnBoard(84, 160, PaneWidth, 516, Align.TopRight),
            Cell(out panel.itemChosen, 128).At(0, 32, Align.Top), name, desc,
            Text("어떤 상자를 열까요?", 16, Palette.Second, Align.Center).In(UiRect.At(0, 160, PaneWidth - 48, 40, Align.Top)).As(out panel.hint),
            Button(out panel.buttonUse, "열기", ButtonKind.Aim, width: PaneWidth - 40, height: 60).At(0, 76, Align.Bottom),
            Button(out panel.buttonUseAll, "모두 열기", width: PaneWidth - 40).At(0, 20, Align.Bottom)).OnBoardDown(1196 - PaneWidth, 160, PaneWidth, 516));
    }
}
