/*
 * Feeds the ranking and the battle history with answers written by hand and checks how their rows
 * are filled, left blank or hidden. Each test signs in through Online, opens one panel on a canvas
 * of its own with Open, and lets the panel's own request finish before it calls Show. Dispose
 * fails a test whose host has logged errors.
 */
using System.Text.Json.Nodes;
using Orvantis.Game.Tests.Net;

namespace Orvantis.Game.Tests.Screens;

public sealed class VersusTests : IDisposable
{
    readonly Online online = new();

    public VersusTests()
    {
        online.SignIn();
        // Puts one hero into the table, so that "WarriorR" can be found while "Nobody" can't.
        CharacterCsvData.dict["WarriorR"] = new() { uniqueId = "WarriorR", template = "Human" };
    }

    public void Dispose()
    {
        // The errors are copied while the host still lives, and checked after it is disposed of,
        // so that a failure does not leave it open.
        string[] errors = [.. online.Host.Errors];
        online.Dispose();
        Assert.Empty(errors);
    }

    T Open<T>(SceneObject panel) where T : Component
    {
        Scene.Current.Add(new("Canvas") { Components = [new Canvas()], Children = [panel] });
        return panel.Need<T>();
    }

    [Fact]
    public void The_ranking_marks_the_player_and_shows_only_heroes_that_exist()
    {
        var ranking = Open<BattlePVPRanking>(BattlePVPRanking.Build());
        Assert.False(ranking.buttonMyRanking.Interactable);
        // The button opens once the answer is there; waiting for it keeps that answer from writing
        // over the rows shown below.
        online.Host.RunUntil(() => ranking.buttonMyRanking.Interactable);
        Assert.DoesNotContain(ranking.rankingItems, row => row.InPlay);

        User.instance.userInfo.userNickName = "Nova";
        ranking.Show(JsonNode.Parse("""
            {"rankings":[
                {"rank":1,"userNickName":"Nova","pvpPoint":12000,"victory":3,"defeat":1,"characters":["WarriorR","Nobody","WarriorR"]},
                {"rank":-1,"userNickName":"nova"}]}
            """)!.AsObject());

        // The names differ in the case of one letter, and only the exact one is marked as the
        // player's.
        var (own, other) = (ranking.rankingItems[0], ranking.rankingItems[1]);
        Assert.Equal(("1", "12,000", "3승1패", true), (own.textRank.Text, own.textPVPPoint.Text, own.textVictoryDefeat.Text, own.imageMe!.Enabled));
        // The unknown hero leaves its cell empty and the next one does not move up; the last two
        // cells have no hero at all.
        Assert.Equal([true, false, true, false, false], own.characters.Select(cell => cell.iconUI.icon.Sprite != null));
        Assert.Equal(("-", false), (other.textRank.Text, other.imageMe!.Enabled));
        Assert.Equal(2, ranking.rankingItems.Count(row => row.InPlay));
    }

    [Fact]
    public void The_history_shows_as_many_battles_as_it_has_rows_for()
    {
        var history = Open<BattlePVPHistoryDay>(BattlePVPHistoryDay.Build());
        history.buttonYesterdayRanking.Clicked.Raise();
        online.Host.Run(0.5f);
        // Five battles more than there are rows, which must be left out without an error. Result
        // and type alternate 0, 1, so the first two rows show both words of each.
        var battles = Enumerable.Range(0, history.historyItems.Length + 5)
            .Select(i => (JsonNode)new JsonObject { ["rank"] = i, ["result"] = i % 2, ["type"] = i % 2, ["userNickName"] = "<b>Lumi</b>" });
        history.Show(new JsonObject { ["histories"] = new JsonArray([.. battles]) });

        var rows = history.historyItems;
        Assert.All(rows, row => Assert.True(row.InPlay));
        Assert.Equal(("패배", "공격", "승리", "방어"), (rows[0].textResult.Text, rows[0].textType.Text, rows[1].textResult.Text, rows[1].textType.Text));

        // An empty answer must also clear the rows that the last one filled.
        history.Show(new JsonObject { ["histories"] = new JsonArray() });
        Assert.All(rows, row => Assert.False(row.InPlay));
    }
}
