/*
 * Checks the ranking lists against a server seeded with 60 players. The first test goes from a row
 * of the top list to that player's popup, the second opens each battle ranking, and the third
 * looks at the three stands in the village. Rows are filled by answers from the server, so each
 * test lets the host run before it reads.
 */
namespace Orvantis.Game.Tests.Start;

public sealed class RankingTests() : ScreenTests(rests: false, seededPlayers: 60)
{
    [Fact]
    public void A_row_leads_to_its_player()
    {
        GotoUtil.Instance!.Goto_RankingFrame_Top50();
        road.Host.Run(1);
        var panel = Scene.First<ChapterRankingPanel>(activeOnly: true)!;
        Assert.Equal((Record.userNickName, Record.userIdx), (panel.myRankingItem!.textName!.Text, panel.myRankingItem.userIdx));
        // With 60 seeded players there are more than enough for the list, so exactly 50 active
        // rows show its limit.
        Assert.Equal(50, panel.itemParent.Children.Count(static row => row.Active));

        // Index 1 is the second row, another player than the one at the top.
        var second = panel.itemParent.Children[1].Need<ChapterRankingItem>();
        Assert.Equal("2", second.textRank!.Text);
        road.Click(second.imageMe!.Need<Button>());
        var popup = BattleHud.instance!.popupOtherUserInfo!;
        road.Host.RunUntil(() => popup.InPlay);
        Assert.Equal(second.textName!.Text, popup.otherUserInfo.userNickName);
    }

    [Fact]
    public void Battles_rank_players_guilds_and_times()
    {
        foreach (var (popup, ranked) in Scene.All<PopupBattleRanking>().Select(static popup => (popup, popup.rankingPanelTop)))
        {
            popup.Show(1);
            road.Host.Run(1);
            var first = ranked.itemParent.Children[0].Need<BossRankingItem>();
            Assert.Equal("1", first.textRank.Text);
            // A dash stands where there is no result, so the first row must show something else.
            Assert.NotEqual("-", first.textDamage.Text);
            popup.SetOff();
            road.Host.Run(0.5f);
        }
    }

    [Fact]
    public void The_first_three_stand_in_the_village()
    {
        // The stands belong to the village, so the hero has to be there before they can come into
        // play.
        road.Rest();
        var stands = Scene.First<VillageRankingManager>()!.rankingItems;
        road.Host.RunUntil(() => stands.All(static stand => stand.InPlay));
        Assert.Equal(["1", "2", "3"], stands.Select(static stand => stand.textRank!.Text));
        Assert.All(stands, static stand => Assert.NotEmpty(stand.textNamePro!.Text));
    }
}
