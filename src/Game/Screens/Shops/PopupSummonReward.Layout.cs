/*
 * Builds the reward window: the level with its gauge, a grid of reward steps and the button that
 * claims the next one. Each step holds a cell between a title and a bonus text. SetType later goes
 * from the Item to its parent and finds the title by name, so this nesting and the name
 * TextSummonRewardLevel must stay.
 */
namespace Orvantis.Game;

public sealed partial class PopupSummonReward
{
    const float CellSize = 72;

    public static SceneObject Build(out PopupSummonReward popup)
    {
        popup = new();
        popup.itemParent = new("Items")
        {
            UiRect = new() { Size = new(612, 304) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") },
                new Grid { Columns = 5, CellSize = new(112, 132), Spacing = new(4, 8), Padding = Edges.All(16), Align = Align.Center }],
        };
        // Level 1 has no cell, so cell i stands for level i + 2. The one beyond TopLevel is the
        // repeated reward.
        for (var level = 2; level <= SummonKind.TopLevel + 1; level++)
            popup.itemParent.Children.Add(Step(level));

        return Popup("PopupSummonReward", popup, out popup.textTitle, "소환", 660,
            Column(612,
                Text(out popup.textLevel, 18, Palette.Value, Align.Center, ink: true),
                Gauge(out popup.imageGauge, out popup.textExp, 612, color: GaugeColor.Sun),
                popup.itemParent),
            Button(out popup.buttonGetReward, out popup.textGetReward, "보상 획득", ButtonKind.Aim, height: 60).WithBadge(out popup.iconNotice));
    }

    /// <summary>A reward with its level above it and the pulls that the level adds below.</summary>
    static SceneObject Step(int level)
    {
        var isLast = level > SummonKind.TopLevel;
        // NumberedText below supplies the number for {0}: the step of level 2 adds 1 pull, that of
        // level 3 adds 2. The last step shows no bonus and needs no number.
        var bonus = Text(isLast ? "" : "소환횟수+{0}", 13, Palette.Good, Align.Center).Named("TextBonus").In(UiRect.At(0, 0, 106, 18, Align.Bottom));
        var title = Text(isLast ? "반복" : "{0}레벨", 14, align: Align.Center, ink: true).Named("TextSummonRewardLevel").In(UiRect.At(0, 0, 112, 20, Align.Top));
        if (!isLast)
        {
            title.With(new NumberedText { number = level });
            bonus.With(new NumberedText { number = level - 1 });
        }
        return new("Step")
        {
            UiRect = new() { Size = new(112, 132) },
            Children = [title, Cell(out _, CellSize).In(new() { Size = new(CellSize), AnchoredPosition = new(0, -4) }), bonus]
        };
    }
}
