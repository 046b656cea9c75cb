/*
 * Lists players by chapter, with the player's own row below. OnEnable calls RefreshRankings, which
 * sends rankType as a number and passes the reply to Show; Show completes and draws the own row,
 * then fills the list with ChapterRankingItem rows. Nothing is asked until the user has started.
 */
namespace Orvantis.Game;

/// <summary>Players by the farthest chapter that they have cleared; asked anew each time it is shown.</summary>
public sealed class ChapterRankingPanel : Component
{
    public enum RankType { Top3, Top50, My }

    /// <summary>
    /// How many rows of a top list get HighRow.
    /// </summary>
    const int Honoured = 3;
    const float HighRow = 84, Row = 64, OwnRow = 80;

    public RankType rankType;
    public SceneObject itemParent;
    public ChapterRankingItem? myRankingItem;

    readonly List<ChapterRankingItem> rankingItems = [];

    public static SceneObject Build(RankType type)
    {
        var panel = new ChapterRankingPanel { rankType = type };
        var own = ChapterRankingItem.Build(out panel.myRankingItem, OwnRow);
        return new("ChapterRankingPanel")
        {
            UiRect = UiRect.Fill(),
            Components = [panel],
            Children =
            [
                ListOf(out panel.itemParent, emptyText: "아직 순위가 없습니다.", emptyIcon: "UI/menu-ranking").OnBoardDown(84, 160, 1112, 420),
                own.OnBoard(84, 592, 1088, OwnRow, Align.BottomLeft),
            ],
        };
    }

    public override void OnEnable() => RefreshRankings();

    public void RefreshRankings()
    {
        if (User.instance is { started: true })
            RankingLook.Ask("/chapterRanking", new() { ["rankType"] = (int)rankType }, Show, itemParent);
    }

    void Show(JSONObject reply)
    {
        // Name, ids and guild are taken from the local user before drawing, because SetRanking
        // highlights the row by comparing nicknames. Without "myRank" the own row is left alone.
        if (reply.GetFieldRecord<ChapterRankingInfo>("myRank") is { } mine)
        {
            var player = User.instance;
            (mine.userNickName, mine.userIdx, mine.calledTitleKey) = (player.userInfo.userNickName, player.userInfo.userIdx, player.userInfo.calledTitleKey);
            (mine.guildName, mine.guildMarkIdx) = (player.GetGuildName(), player.GetGuildMarkIdx());
            myRankingItem?.SetRanking(mine);
        }

        rankingItems.Fill(reply.GetFieldRecords<ChapterRankingInfo>("rankings"), static (row, info) => row.SetRanking(info), () =>
        {
            // Height is settled when a row is made, from the count at that moment: at 2 it is
            // still 84, at 3 it is 64. In the My list all rows are 64, since its first rows
            // needn't be the best.
            itemParent.Children.Add(ChapterRankingItem.Build(out var row, rankType != RankType.My && rankingItems.Count < Honoured ? HighRow : Row));
            return row;
        });
        // Only this list scrolls to the player, and only after its rows have their ids.
        if (rankType == RankType.My)
            itemParent.ScrollToOwn(rankingItems, static row => row.userIdx == User.instance.userInfo.userIdx);
    }
}
