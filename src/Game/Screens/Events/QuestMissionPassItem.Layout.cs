/*
 * Builds the scene objects of one step of the pass, a column with the free reward on top, the step
 * number on a line in the middle and the pass reward below. Build makes the component first, and
 * the helpers hand the objects they create back into its fields through out parameters. What is
 * visible is not decided here: RefreshInfo later switches the glows, shades, checks and buttons by
 * state.
 */
namespace Orvantis.Game;

public sealed partial class QuestMissionPassItem
{
    /// <summary>
    /// Free, Line and Cash are distances from the top; the helpers place their parts relative to
    /// them.
    /// </summary>
    const float Width = 112, CellSize = 80, Free = 80, Line = 198, Cash = 300;

    /// <summary>Free reward above the line of steps, that of the pass below it.</summary>
    public static SceneObject Build()
    {
        // The notice children have to exist already, since the badges of the buttons are written
        // into them below.
        var step = new QuestMissionPassItem { noticeChildFree = new(), noticeChildCash = new() };
        // The free claim button and the gem button share one place, 80 - 54 = 26 from the top.
        // RefreshInfo shows them for different states, so they don't meet.
        return new("Step")
        {
            UiRect = new() { Size = new(Width, 40) },
            Components = [step, step.noticeChildFree, step.noticeChildCash],
            Children =
            [
                Glow(out step.objectCanConfirmFree, Free), Glow(out step.objectCanConfirmCash, Cash),
                Bar("Line", Palette.Value),
                Bar("Dark", Color.Hex("3A4488")).As(out step.objectDarkNum),
                Disc(out step.textNum),
                Cell(out step.freeRewardItem, CellSize).At(0, Free, Align.Top),
                Shade(out step.objectDarkFree, Free), Check(out step.objectConfirmFree, Free),
                Cell(out step.cashRewardItem, CellSize).At(0, Cash, Align.Top),
                Shade(out step.objectDarkCash, Cash), Check(out step.objectConfirmCash, Cash),
                Picture("UI/lock", 28).At(10, Cash - 12, Align.TopRight).As(out step.objectLockedCash),
                Button(out step.buttonGetFree, "받기", ButtonKind.Aim, width: 96).At(0, Free - 54, Align.Top).WithBadge(out step.noticeChildFree.iconNotice),
                PriceLine(out step.buttonOpen, out _, "열기", Width + 14, "Icons/gem").At(0, Free - 54, Align.Top),
                Button(out step.buttonGetCash, "받기", ButtonKind.Aim, width: 96).At(0, Cash + CellSize + 10, Align.Top)
                    .WithBadge(out step.noticeChildCash.iconNotice),
            ],
        };
    }

    /// <summary>
    /// As wide as the step, so the bars of neighbouring steps can join into one line. It spans 217
    /// to 223, centred at 220 like the 44 high disc that starts at 198.
    /// </summary>
    static SceneObject Bar(string name, Color color) => new(name)
    {
        UiRect = UiRect.At(0, Line + 19, Width, 6, Align.Top),
        Components = [new Image { Color = color, TakesPointer = false }],
    };

    static SceneObject Disc(out Label number) => new("Number")
    {
        UiRect = UiRect.At(0, Line, 44, 44, Align.Top),
        Components = [new Image { Sprite = Assets.Get<Sprite>("UI/balance") }],
        Children = [Text(out number, 18, align: Align.Center, ink: true).In(UiRect.Fill())],
    };

    /// <summary>
    /// Stands out 5 on all sides of the cell: for the free reward it spans 75 to 165 around 80 to
    /// 160.
    /// </summary>
    static SceneObject Glow(out SceneObject made, float y) =>
        Chosen().In(UiRect.At(0, y - 5, CellSize + 10, CellSize + 10, Align.Top)).As(out made);

    static SceneObject Shade(out SceneObject made, float y) => made = new("Dark")
    {
        UiRect = UiRect.At(0, y, CellSize, CellSize, Align.Top),
        Components = [new Image { Sprite = Assets.Get<Sprite>("UI/plate"), Color = Color.Hex("140F33") with { A = 0.45f }, TakesPointer = false }],
    };

    /// <summary>
    /// Centred on the cell: 80 + 18 + 22 = 120, the middle of 80 to 160.
    /// </summary>
    static SceneObject Check(out SceneObject made, float y) => Picture("UI/check", 44).At(0, y + 18, Align.Top).As(out made);
}
