/*
 * A popup with tabs of BossRankingPanel for one battle mode: the top fifty, those around the
 * player and, for the world boss, his guild members too. Build makes the panels, and Show sets the
 * level before it opens the popup.
 */
namespace Orvantis.Game;

/// <summary>The best of a battle mode, and those around the player.</summary>
public sealed class PopupBattleRanking : BaseFrame
{
    public BossRankingPanel rankingPanelTop, rankingPanelMy;

    public static SceneObject Build(out PopupBattleRanking popup, BossRankingPanel.BossRankType type, string title)
    {
        popup = new();
        var body = new SceneObject("Body") { UiRect = new() { Size = new(812, 500) } };
        var made = Popup($"PopupRanking{type}", popup, out var textTitle, title, 860, body);
        var (top, own) = (BossRankingPanel.Build(out popup.rankingPanelTop, type, BossRankingPanel.RankType.Top50, textTitle),
            BossRankingPanel.Build(out popup.rankingPanelMy, type, BossRankingPanel.RankType.My, textTitle));
        List<Tab> tabs = [new("TOP 50", top), new("내 순위", own)];
        // This panel gets no title label and isn't kept in a field, so Show doesn't pass it a
        // level.
        if (type == BossRankingPanel.BossRankType.Boss)
            tabs.Add(new("길드원", BossRankingPanel.Build(out _, BossRankingPanel.BossRankType.GuildMember, BossRankingPanel.RankType.Top50, null)));
        body.Children.Add(Choices(out TabMenu _, [.. tabs]).At(0, 0, 812, 44));
        foreach (var tab in tabs)
            body.Children.Add(tab.Panel!.Filling(new(0, 0, 56, 0)));
        return made;
    }

    public void Show(int battleNum)
    {
        rankingPanelTop.SetBattleNum(battleNum);
        rankingPanelMy.SetBattleNum(battleNum);
        // Once is enough, since both panels write to the same title label.
        rankingPanelTop.RefreshTitle();
        // Comes last, because the panels ask for their rankings when they are enabled and the
        // request needs the new level.
        SetOn(false);
    }
}
