/*
 * Shows a page of the versus ranking, either the top or the player's surroundings. Build lays out
 * fifty hidden rows in advance and OnCreate collects them into rankingItems. Enabling the panel or
 * clicking a choice leads to RefreshRankings, which asks for the kind held in rankType, and the
 * reply is spread over the rows by the public Show.
 */
namespace Orvantis.Game;

/// <summary>The best in versus battles, or those around the player; asked anew each time it is shown.</summary>
public sealed class BattlePVPRanking : Component
{
    /// <summary>
    /// The request carries the number of the kind, Top 0 and My 1, so reordering these changes what
    /// is asked for.
    /// </summary>
    public enum RankType { Top, My }

    const int Rows = 50;

    public RankType rankType;
    public Button buttonTopRanking, buttonMyRanking;
    public SceneObject rankingItemParent;
    public BattlePVPRankingItem[] rankingItems = [];

    public static SceneObject Build()
    {
        var panel = new BattlePVPRanking();
        var kinds = Choices(out RadioMenu _, "TOP 50", "내 순위").OnBoard(84, 161, 280, 44);
        (panel.buttonTopRanking, panel.buttonMyRanking) = (kinds.Children[0].Need<Button>(), kinds.Children[1].Need<Button>());
        var list = ListOf(out panel.rankingItemParent, emptyText: "아직 순위가 없습니다.", emptyIcon: "UI/menu-ranking").OnBoardDown(84, 217, 1112, 459);
        for (var i = 0; i < Rows; i++)
            panel.rankingItemParent.Children.Add(BattlePVPRankingItem.Build().Hidden());
        return new("BattlePVPRanking") { UiRect = UiRect.Fill(), Components = [panel], Children = [kinds, list] };
    }

    public override void OnCreate()
    {
        rankingItems = [.. rankingItemParent.GetAllBelow<BattlePVPRankingItem>()];
        buttonTopRanking.Clicked.Add(OnClickTopRanking);
        buttonMyRanking.Clicked.Add(OnClickMyRanking);
    }

    public override void OnEnable() => RefreshRankings();

    public void OnClickTopRanking() => Show(RankType.Top);
    public void OnClickMyRanking() => Show(RankType.My);

    public void SetButtonInteractable(bool value) => buttonTopRanking.Interactable = buttonMyRanking.Interactable = value;

    public void RefreshRankings()
    {
        if (User.instance is not { started: true })
            return;

        // Both choices stay locked while a request is under way, so a click cannot start a second
        // one; within this class only the answered callback opens them again.
        SetButtonInteractable(false);
        RankingLook.Ask("/pvpRanking", new() { ["rankType"] = (int)rankType }, Show, rankingItemParent, answered: () => SetButtonInteractable(true));
    }

    public void Show(JSONObject reply) => rankingItems.Fill(reply.GetFieldRecords<BattleRankingInfo>("rankings"), static (row, info) =>
        row.SetRanking(info.rank, info.profileImageId, info.userNickName, info.pvpPoint, info.victory, info.defeat, info.characters));

    void Show(RankType kind)
    {
        // Stored before asking because RefreshRankings reads it, and kept afterwards, so the next
        // enabling asks for the same kind.
        rankType = kind;
        RefreshRankings();
    }
}
