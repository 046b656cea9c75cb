/*
 * Builds the result window in code, while the popup's fields are filled through out parameters
 * with the pieces that change later. Build stacks a row of two facts, two reward blocks and a
 * satellite picture in one column, then adds confetti as a sibling of the window. Fact and Rewards
 * each make one block and are called twice. The outcome, figures and reward cells stay blank here:
 * SetResult fills them and chooses between the reward blocks and the satellite.
 */
namespace Orvantis.Game;

public sealed partial class PopupBattleResult
{
    const float Inner = 612, CellSize = 64;
    /// <summary>
    /// Eight cells of 64 with seven gaps of 9 take 8 * 64 + 7 * 9 = 575, which fits into Inner; a
    /// ninth would need 648.
    /// </summary>
    const int Columns = 8;

    public static SceneObject Build()
    {
        // Made before the tree, because the out arguments below write straight into its fields.
        var popup = new PopupBattleResult();
        var body = Column(Inner,
            Widgets.Row(new UiRect { Size = new(Inner, 62) },
                Fact(out _, out popup.textTime, "전투 시간").Growing(),
                Fact(out popup.textKillTitle, out popup.textKill, "처치한 몬스터").Growing()),
            Column(Inner,
                Rewards(out popup.textBasicRewardTitle, out popup.basicItemParent),
                Rewards(out popup.textBonusRewardTitle, out popup.bonusItemParent)).Spaced(10).As(out popup.rewards),
            new SceneObject("RewardSatellite")
            {
                UiRect = new() { Size = new(Inner, 212) },
                Children =
                [
                    Picture("Fx/rays:FFC13A", 320).At(0, -74, 320, 320, Align.Top),
                    Picture(out popup.imageSatellite, "", 172).At(0, 0, 172, 172, Align.Top),
                    Text(out popup.textSatellite, 20, Palette.Value, Align.Center, ink: true).At(0, 4, Inner, 30, Align.Bottom),
                ],
            }.As(out popup.rewardSatellite).Hidden()).Spaced(12);
        var made = Popup("PopupBattleResult", popup, out popup.textResult, "", 660,
            body, Button(out popup.buttonConfirm!, "확인", ButtonKind.Aim, width: 216, height: 60));
        made.Children.Add(Confetti.Build(out popup.confetti).As(out var rain));
        rain.SiblingIndex = 0; // behind the window
        return made;
    }

    static SceneObject Fact(out Label title, out Label text, string caption)
    {
        var made = new SceneObject("Fact")
        {
            UiRect = new() { Size = new(300, 62) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/row"), TakesPointer = false }],
            Children =
            [
                Text(caption, 14, Palette.Second, Align.Center).At(8, 6, 284, 22).As(out var head),
                Text(out text, 20, align: Align.Center).At(8, 28, 284, 30),
            ],
        };
        // Handed out because SetResult rewrites the caption of the kill figure for each mode; the
        // caption of the time stays as built, so Build discards it.
        title = head.Need<Label>();
        return made;
    }

    static SceneObject Rewards(out Label title, out SceneObject cells)
    {
        // Starts without cells; Fill adds them when a result needs more than there are.
        cells = new("Items")
        {
            UiRect = new() { FitWidth = true, FitHeight = true },
            Components = [new Grid { Columns = Columns, CellSize = new(CellSize), Spacing = new(9, 12) }],
        };
        // Fill finds "Empty" by name through the parent of the cells, and SetResult hides the
        // bonus block through that same parent, so both must stay direct children of this object.
        return new("Rewards")
        {
            UiRect = new() { Size = new(Inner, 80), FitHeight = true },
            Components =
            [
                new Image { Sprite = Assets.Get<Sprite>("UI/panel") },
                new Stack { Down = true, Spacing = 10, Align = Align.Center, Padding = new(16, 16, 12, 18) },
            ],
            Children = [Text(out title, 15, Palette.Value, Align.Center), cells, Text("-", 18, Palette.Second, Align.Center).Named("Empty").Hidden()],
        };
    }
}
