/*
 * Builds the row of one bonus in two sizes: 46 high for a level bonus, 120 high with gauge, vote
 * button and two more lines for a vote buff. The fields of the vote part are filled only in the
 * second case, and the rest of the class tells the two kinds apart by buttonVote being null.
 */
namespace Orvantis.Game;

public sealed partial class GuildBonusItem
{
    public static SceneObject Build(out GuildBonusItem item, bool hasVotes)
    {
        // Made before the tree, because the tree holds it as a component and its out arguments
        // write into its fields.
        item = new();
        var row = new SceneObject("GuildBonusItem")
        {
            UiRect = new() { Size = new(312, hasVotes ? 120 : 46) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/row"), TakesPointer = false }, item],
            Children =
            [
                new("Level")
                {
                    UiRect = UiRect.At(8, 9, 50, 26),
                    Components = [new Image { Sprite = Assets.Get<Sprite>("UI/plate"), Color = Palette.Ink, TakesPointer = false }],
                    Children = [Text(out item.textLevel, 14, Palette.Value, Align.Center).Filling()],
                },
                Text(out item.textBonus, 14, Palette.Good).In(UiRect.At(66, 6, 210, 35)),
                Picture("UI/lock", 24).In(UiRect.At(10, 9, 24, 24, Align.TopRight)).As(out item.objectLock).Hidden(),
                Picture("UI/check", 24).In(UiRect.At(10, 9, 24, 24, Align.TopRight)).As(out item.objectApplyed).Hidden(),
            ],
        };
        (item.textBonus.Wrap, item.textBonus.Spacing) = (true, new(0, 0, -3, 0));
        // A level bonus ends here, with its vote fields left null.
        if (!hasVotes)
            return row;

        row.Children.Add(Gauge(out item.imageVoteGauge, out item.textVoteCount, 184).In(UiRect.At(10, 49, 184, 20)));
        row.Children.Add(Button(out item.buttonVote, "투표", ButtonKind.Aim, width: 100).At(10, 44, Align.TopRight));
        row.Children.Add(Text(out item.textVoteBonus, 13, Palette.Good).In(UiRect.At(8, 91, 298, 24)));
        row.Children.Add(Text(out item.textVoteBonusTime, 13).In(UiRect.At(12, 70, 180, 20)));
        return row;
    }
}
