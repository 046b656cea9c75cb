/*
 * Shows the ranking and the history of battles as two tabs of one window, filled with made-up
 * replies. Build sets up the window and hands both lists to a Reply component, whose OnStart loads
 * the tables, writes the JSON and passes it to each list's Show.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Gallery;

/// <summary>The lists of battles between players, as a server would fill them.</summary>
public sealed class Versus : Exhibit
{
    static readonly string[] players = ["새벽노바", "달리는국자", "LumiTheGreat", "푸른곰", "전파사사장", "Kite", "밤의배달부", "우산도둑", "Mintfox", "졸린위성"];

    public override IReadOnlyList<string> Sheets => ["Ranking", "History"];

    public override SceneObject Build()
    {
        var (history, ranking) = (BattlePVPHistoryDay.Build(), BattlePVPRanking.Build());
        Tab[] tabs = [new("랭킹", ranking), new("전투", history)];
        // The tabs are reversed so that the history comes first.
        if (Sheet == "History")
            Array.Reverse(tabs);
        var frame = Window("VersusFrame", new BaseFrame(), "UI/menu-battle", "전투", TabBar(out _, tabs), ranking, history);
        frame.Active = true;
        return frame.With(new LocalizeManager(), new CharacterIconSystem(), new User(),
            new Reply { ranking = ranking.Need<BattlePVPRanking>(), history = history.Need<BattlePVPHistoryDay>() });
    }

    sealed class Reply : Component
    {
        public BattlePVPRanking ranking = null!;
        public BattlePVPHistoryDay history = null!;

        /// <summary>
        /// Starts the filling without waiting for it, so the window stands empty until the tables
        /// are loaded.
        /// </summary>
        public override void OnStart() => Fill().Detach();

        async Task Fill()
        {
            await TableBatches.LoadAll();
            // The user takes the name of the fourth player, so one row in the lists is his own.
            User.instance.userInfo.userNickName = players[3];
            var (places, battles) = (new JsonArray(), new JsonArray());
            foreach (var (i, name) in players.Index())
            {
                // Points fall by 730 a place, from 12840 to 6270. The last player gets rank -1, to
                // show a row without a normal rank, and the teams have 1 to 5 characters.
                places.Add(new JsonObject
                {
                    ["rank"] = i == players.Length - 1 ? -1 : i + 1,
                    ["profileImageId"] = "WarriorR",
                    ["userNickName"] = name,
                    ["pvpPoint"] = 12840 - 730 * i,
                    ["victory"] = 210 - 9 * i,
                    ["defeat"] = 31 + 6 * i,
                    ["characters"] = new JsonArray([.. Enumerable.Repeat("WarriorR", 1 + i % 5)]),
                });
                // Every third battle has result 0 and the others 1, while the type alternates
                // between 0 and 1.
                battles.Add(new JsonObject
                {
                    ["rank"] = 40 + i,
                    ["result"] = i % 3 == 2 ? 0 : 1,
                    ["pvpPoint"] = 8200 - 12 * i,
                    ["type"] = i % 2,
                    ["userNickName"] = name,
                    ["profileImageId"] = "WarriorR",
                    ["otherPvpPoint"] = 8050 + 61 * i,
                });
            }
            ranking.Show(new JsonObject { ["rankings"] = places });
            history.Show(new JsonObject { ["histories"] = battles });
        }
    }
}
