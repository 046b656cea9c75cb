/*
 * Lists the player's versus battles of today or yesterday. Build makes a fixed set of hidden rows,
 * which OnCreate gathers into historyItems. Enabling the panel or clicking a day leads to
 * RefreshHistories, which asks the server for dayType and hands the reply to Show to fill the
 * rows.
 */
namespace Orvantis.Game;

/// <summary>The player's versus battles of a day; asked anew each time it is shown.</summary>
public sealed class BattlePVPHistoryDay : Component
{
    /// <summary>
    /// Sent to the server as a number, Today as 0 and Yesterday as 1, so the order matters.
    /// </summary>
    public enum DayType { Today, Yesterday }

    const int Rows = 30;

    public DayType dayType;
    public Button buttonTodayRanking, buttonYesterdayRanking;
    public SceneObject itemParent;
    public BattlePVPHistoryItem[] historyItems = [];

    public static SceneObject Build()
    {
        var panel = new BattlePVPHistoryDay();
        // The radio menu itself isn't kept; the two buttons are taken by position, in the order of
        // the texts.
        var days = Choices(out RadioMenu _, "오늘", "어제").OnBoard(84, 161, 280, 44);
        (panel.buttonTodayRanking, panel.buttonYesterdayRanking) = (days.Children[0].Need<Button>(), days.Children[1].Need<Button>());
        var list = ListOf(out panel.itemParent, emptyText: "전투 기록이 없습니다.", emptyIcon: "UI/menu-battle").OnBoardDown(84, 217, 1112, 459);
        for (var i = 0; i < Rows; i++)
            panel.itemParent.Children.Add(BattlePVPHistoryItem.Build().Hidden());
        return new("BattlePVPHistoryDay") { UiRect = UiRect.Fill(), Components = [panel], Children = [days, list] };
    }

    public override void OnCreate()
    {
        historyItems = [.. itemParent.GetAllBelow<BattlePVPHistoryItem>()];
        buttonTodayRanking.Clicked.Add(OnClickTodayRanking);
        buttonYesterdayRanking.Clicked.Add(OnClickYesterdayRanking);
    }

    public override void OnEnable() => RefreshHistories();

    public void OnClickTodayRanking() => Show(DayType.Today);
    public void OnClickYesterdayRanking() => Show(DayType.Yesterday);

    public void SetButtonInteractable(bool value) => buttonTodayRanking.Interactable = buttonYesterdayRanking.Interactable = value;

    public void RefreshHistories()
    {
        // Asks nothing until the user has started. Show here is the overload that takes the reply.
        if (User.instance is { started: true })
            RankingLook.Ask("/pvpHistory", new() { ["day"] = (int)dayType }, Show, itemParent, "전투 기록 가져오기 실패.");
    }

    /// <summary>More battles than rows stay unseen.</summary>
    public void Show(JSONObject reply) =>
        historyItems.Fill(reply.GetFieldRecords<BattlePVPHistoryInfo>("histories"), static (row, battle) => row.SetHistory(battle));

    void Show(DayType day)
    {
        // Set before the refresh, which reads it for the request.
        dayType = day;
        RefreshHistories();
    }
}
