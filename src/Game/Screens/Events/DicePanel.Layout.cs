/*
 * Builds the object tree of the dice event: a ring of sixteen squares, the die in its middle and a
 * column of buttons at the right. Build creates the panel, and the helper calls fill its fields
 * through out parameters, so that the behaviour code finds its labels and buttons there. The
 * buttons are built before the tree, because the notice component reads their badges while the
 * tree is made.
 */
using Type = Orvantis.Game.QELReward.Type;

namespace Orvantis.Game;

public sealed partial class DicePanel
{
    const string DiceIcon = "UI/Etc/ui_icon_dice";
    /// <summary>
    /// Four sides of Side - 1 squares give 16, one for each entry of board, which OnCreate pairs
    /// with them; another size needs a board of equal length.
    /// </summary>
    const int Side = 5;
    const float CellSize = 90, Pitch = 99, PaneWidth = 400, ButtonWidth = PaneWidth - 48;

    /// <summary>Sixteen squares around the die; what throws it stands at the right.</summary>
    public static SceneObject Build(NoticeChild badge)
    {
        var panel = new DicePanel();
        panel.itemParent = new("Squares") { UiRect = UiRect.Fill() };
        for (var i = 0; i < 4 * (Side - 1); i++)
            panel.itemParent.Children.Add(WinLight.Cell(out _, CellSize, choosable: true).In(new() { Size = new(CellSize), AnchoredPosition = PlaceOf(i) }));

        // The numbers shown here must match what the click handlers roll and what
        // OnUpdateUserInfoInt compares with: buttonStart10 stands for 5 rolls, not 10.
        var throws = Well(new(),
            TurnButton.Build(out panel.buttonStart30, out panel.noticeStart30, "{0}회 굴리기", LongBatch, ButtonKind.Aim, DiceIcon, ButtonWidth, 72)
                .At(0, 28, Align.Top),
            TurnButton.Build(out panel.buttonStart10, out panel.noticeStart10, "{0}회 굴리기", 5, ButtonKind.Other, DiceIcon, ButtonWidth).At(0, 116, Align.Top),
            TurnButton.Build(out panel.buttonStart, out panel.noticeStart, "{0}회 굴리기", 1, ButtonKind.Other, DiceIcon, ButtonWidth).At(0, 188, Align.Top),
            TurnButton.ByAd(out panel.buttonAdStart, out panel.noticeAdStart, out panel.darkCoverAd, out panel.textAdRemainTime, "무료 {0}회", 1, ButtonWidth)
                .At(0, 284, Align.Top),
            Text(out panel.textAdDayNum, 15, Palette.Second, Align.Center).In(UiRect.At(0, 350, ButtonWidth, 24, Align.Top)),
            Button(out panel.buttonGotoCostume, "교환소 열기", icon: "UI/Icon/ui_icon_eventcoin", width: ButtonWidth).At(0, 24, Align.Bottom));
        // The two wells share a width of 1112 from 84 on: 700 for the board up to 784, a gap of
        // 12, then 400 for the buttons up to 1196.
        return new("DicePanel")
        {
            UiRect = UiRect.Fill(),
            Components = [panel, new NoticeObject { noticeChildren = [panel.noticeStart, panel.noticeStart10, panel.noticeStart30, panel.noticeAdStart],
                noticeChildThis = badge }],
            Children =
            [
                HeadButtons(Text(out panel.textDate, 16, Palette.Second, ink: true),
                    Balance(out panel.textDice, DiceIcon, width: 110).With(new ResourceTooltip { type = Type.dice }),
                    Balance(out panel.textMoonTicket, "UI/Icon/ui_icon_moonTicket", width: 124).With(new ResourceTooltip { type = Type.moonTicket })),
                Well(new(), Die(panel), panel.itemParent).OnBoardDown(84, 160, 1112 - PaneWidth - 12, 516),
                throws.OnBoardDown(1196 - PaneWidth, 160, PaneWidth, 516),
            ],
        };
    }

    /// <summary>Clockwise from the upper left corner.</summary>
    static Vector2 PlaceOf(int square)
    {
        const int last = Side - 1;
        // Each side owns its first corner and leaves the last to the next side. Square 5 is side
        // 1, step 1, so column 4, row 1, placed at (198, 99).
        var along = square % last;
        var (column, row) = (square / last) switch { 0 => (along, 0), 1 => (last, along), 2 => (last - along, last), _ => (0, last - along) };
        return new((column - last / 2f) * Pitch, (last / 2f - row) * Pitch);
    }

    static SceneObject Die(DicePanel panel)
    {
        const float size = 250, shadow = 150;
        // The die must exist with its image and shadow before the tree below, which hangs all
        // three into its objects.
        panel.dice = new()
        {
            img = new() { KeepAspect = true },
            diceShadow = new()
            {
                Sprite = Assets.Get<Sprite>("UI/plate"),
                Color = Palette.Dark with { A = 0.4f },
                TakesPointer = false
            },
        };
        // With Pitch 99 and CellSize 90 the ring leaves 2 * (198 - 45) = 306 inside, so this panel
        // of 285 keeps 10.5 free at each side.
        return new("DiceParent")
        {
            UiRect = new() { Size = new(3 * Pitch - 12) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") }],
            Children =
            [
                new SceneObject("Goal") { UiRect = new() { Size = new(300) },
                    Components = [new Image { Sprite = Assets.Get<Sprite>("Fx/glow"), Color = Palette.Value, TakesPointer = false }, new WinLight()] }
                    .As(out panel.diceGoalEffect).Hidden(),
                new("Shadow") { UiRect = new() { Size = new(shadow), AnchoredPosition = new(5, -5) }, Components = [panel.dice.diceShadow] },
                new("Dice") { UiRect = new() { Size = new(size) }, Components = [panel.dice.img, new Button { ShowsState = false }, panel.dice] },
            ],
        };
    }
}
