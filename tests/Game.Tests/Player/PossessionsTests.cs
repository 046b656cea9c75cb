/*
 * Fills a record in many ways, ends the game by quitting or by sudden death, signs in again and
 * compares the record from before with the one found after. GainAndSpend does the playing through
 * User's own methods, and Read turns the record into JSON both times, so that fields can be
 * compared by name.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Game.Tests;

public class PossessionsTests
{
    /// <summary>New with every sign-in, or filled in from the tables.</summary>
    static readonly string[] OfTheDevice = ["httpToken", "myCharacters"];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_comes_back_finds_all_that_he_had(bool gameDied)
    {
        using var road = new Road();
        road.StartGame();
        road.Play();
        road.Host.Run(20);
        GainAndSpend(User.instance);
        road.Host.Run(0.1f);
        // Comes a tenth of a second after the gains and stops the sending, so this case leans on
        // what the device itself has kept.
        if (gameDied)
            HttpNetworkManager.instance.isFinishedNetwork = true;
        else
            road.Quit();
        // Read after quitting, so that changes made on the way out are part of what must come
        // back.
        var left = Read();

        road.StartGame();
        JsonObject? found = null;
        road.Host.RunUntil(() => Road.CanStart, 30);
        // Attached before Start, to catch the record as it was loaded, before further play changes
        // it.
        User.instance.eventLoadSuccess += () => found = Read();
        road.Start();
        Assert.All(left.Where(field => !OfTheDevice.Contains(field.Key)), field =>
            Assert.True(JsonNode.DeepEquals(field.Value, found![field.Key]), $"{field.Key}: {field.Value} became {found[field.Key]}"));
    }

    static JsonObject Read() => JsonNode.Parse(RecordJson.Write(Road.Record))!.AsObject();

    static void GainAndSpend(User user)
    {
        // Costumes and skills are left out here, as AddMyCostume and PickSkill hand them out
        // below.
        foreach (var type in Enum.GetValues<QELReward.Type>().Except([QELReward.Type.costume, QELReward.Type.skill]))
            user.GetReward(new(type, 1000), "퀘스트", null, "완료");
        foreach (var items in EquipmentCsvData.typeListDict.Values.Where(items => items.Count > 1))
        {
            user.PickEquipment(items[0], 1000);
            user.EquipEquipment(items[0]);
            user.UpgradeEquipment(items[0]);
            user.CombineEquipment(items[0], 3);
        }

        var skill = SkillCsvData.dict.Values.Last();
        user.PickSkill(skill, 500, "소환");
        user.UpgradeSkill(skill, -1);
        user.EquipSkill(skill, 3);
        user.AddMyCostume(CostumeCsvData.dict.Values.Last());
        user.AddUpgrade("attack", 5);
        user.AddSummonExp(SummonPanel.Type.drone, 70);
        user.AddSetBonusInfo("setSkill", SetBonusCsvData.typeDictList["setSkill"][0], 1);
        user.AddSatellite(1, 2);
        user.EquipSatellite(1);
        user.userInfo.SubtractDia(30, "상점", "", "");
        // Picks quests not yet claimed whose count reaches the first level. ToArray fixes the
        // choice before the loop, because claiming a reward changes the very levels that the
        // filter reads.
        var done = QuestCsvData.dict.Values.Where(quest =>
            user.GetQuestInfo(quest.uniqueIdStr) is { level: 0 } progress && progress.count >= quest.GetCount(1)).ToArray();
        foreach (var quest in done)
            user.GetQuestReward(quest.uniqueIdStr);
    }
}
