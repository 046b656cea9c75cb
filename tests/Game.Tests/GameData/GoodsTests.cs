/*
 * Plays rewards and the main quest line through the game's own tables. The constructor first runs
 * the host until the tables are loaded, then adds the player with its network and save components,
 * and finally fills the gaps of the record. Both tests then change User.userInfo and look at that
 * record to see whether the game reacted, and both end by asking the host for errors.
 */
namespace Orvantis.Game.Tests;

/// <summary>A signed-in player with the game's own tables.</summary>
public class GoodsTests : IDisposable
{
    readonly Host host = new(new HostOptions { Seed = 1 });

    static User User => User.instance;

    public GoodsTests()
    {
        var loading = TableBatches.LoadAll();
        host.RunUntil(() => loading.IsCompleted, 10);
        // RunUntil just waits for the end of the task; GetResult throws what made a load fail.
        loading.GetAwaiter().GetResult();
        Scene.Current.Add(new SceneObject("Player") { Components = { new HttpNetworkManager(), new GameSaveDataManager(), new User() } });
        User.userInfo.FillGaps();
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Everything_that_is_promised_can_be_given()
    {
        // Prizes of four tables in one list. Those that differ merely in amount share type and id,
        // so one of them is tried.
        var prizes = ShopCsvData.dict.Values.SelectMany(product => product.rewards)
            .Concat(QuestCsvData.dict.Values.Select(quest => quest.reward))
            .Concat(MissionPassCsvData.list.SelectMany(step => new[] { step.freeReward, step.cashReward }))
            .Concat(ChangeEventCsvData.list.Select(offer => offer.reward))
            .Where(prize => prize.type is not (QELReward.Type.none or QELReward.Type.etc)) // services begin with their purchase
            .DistinctBy(prize => (prize.type, prize.id));
        foreach (var prize in prizes)
        {
            // The whole record is compared as JSON, so a prize may change any written field and
            // still counts as given.
            var before = RecordText();
            User.GetReward(new(prize), "상점", "", "");
            Assert.True(RecordText() != before, $"{prize.type} {prize.id} gives nothing.");
        }
        Assert.Empty(host.Errors);

        static string RecordText() => RecordJson.Write(User.userInfo);
    }

    [Fact]
    public void The_main_line_leads_from_lesson_to_lesson_to_its_end()
    {
        var line = QuestCsvData.typeListDict[QuestCsvData.Type.main];
        // The index must pass the quest just rewarded, which is asserted below; a quest that
        // stayed current would otherwise keep this loop running forever.
        while (User.GetMainQuestCurrentIdx() < line.Count)
        {
            var quest = line[User.GetMainQuestCurrentIdx()];
            var record = User.userInfo;
            switch (quest.mission)
            {
                // Progress of the clear missions is read from the record, so the target number is
                // written there. Other missions are counted up by the amount that GetCount(1) asks
                // for.
                case QuestCsvData.Mission.clearChapter: record.clearedChapterNum = quest.missionNum; break;
                case QuestCsvData.Mission.clearArcade: record.arcadeNum = quest.missionNum; break;
                case QuestCsvData.Mission.clearVr: record.vrNum = quest.missionNum; break;
                case QuestCsvData.Mission.clearDungeon: record.dungeonNum = quest.missionNum; break;
                case QuestCsvData.Mission.clearDefense: record.defenseNum = quest.missionNum; break;
                default: User.AddQuestCount(quest.mission, quest.missionNum, quest.GetCount(1)); break;
            }
            // Checked before the reward is fetched: still level 0, with the count reached.
            Assert.True(User.GetQuestInfo(quest.uniqueId) is { level: 0 } progress && progress.count >= quest.GetCount(1), quest.uniqueId);
            User.GetQuestReward(quest.uniqueId);
            Assert.True(User.GetMainQuestCurrentIdx() > quest.typeIdx, quest.uniqueId);
        }
        Assert.Empty(host.Errors);
    }
}
