/*
 * Checks the sums of the player's record: gems, rewards, quests, stacks, skill cards and
 * purchases. Each test makes its own PlayerScene, calls the User or the Record directly, and
 * compares the fields right afterwards, with no server or frames in between. Many expected numbers
 * follow from rows of the quest, equipment and skill tables, so a change to those rows can change
 * them too.
 */
namespace Orvantis.Game.Tests;

public class LedgerTests
{
    /// <summary>
    /// In the third row the price is 10 with 4 free gems: those go first and the other 6 come from
    /// the paid ones, leaving 14 of 20.
    /// </summary>
    [Theory]
    [InlineData(10, 30, 20, 20, 20)]
    [InlineData(10, 10, 20, 0, 20)]
    [InlineData(10, 4, 20, 0, 14)]
    [InlineData(10, 0, 20, 0, 10)]
    public void Free_gems_are_spent_first(int price, int free, int paid, int freeLeft, int paidLeft)
    {
        using var scene = new PlayerScene();
        (scene.Record.dia, scene.Record.cashDia) = (free, paid);
        scene.Record.SubtractDia(price, "상점", "", "");
        Assert.Equal((freeLeft, paidLeft), (scene.Record.dia, scene.Record.cashDia));
    }

    /// <summary>
    /// For gold a doubleAmount other than 0 replaces the amount, so 5 and 2.5 give 2.5. For power
    /// coins the larger one counts: 3 and 7.5 give 7.5, but 8 and 7.5 give 8. A guildDefenseTicket
    /// raises nothing.
    /// </summary>
    [Theory]
    [InlineData(QELReward.Type.gold, 5, 0, "gold", 5)]
    [InlineData(QELReward.Type.gold, 5, 2.5, "gold", 2.5)]
    [InlineData(QELReward.Type.powerCoin, 3, 7.5, "powerCoin", 7.5)]
    [InlineData(QELReward.Type.powerCoin, 8, 7.5, "powerCoin", 8)]
    [InlineData(QELReward.Type.moonTicket, 8, 0, "moonTicket", 8)]
    [InlineData(QELReward.Type.guildDefenseTicket, 8, 0, "guildDefenseTicket", 0)]
    public void A_reward_raises_its_own_field(QELReward.Type type, int amount, double doubleAmount, string field, double expected)
    {
        using var scene = new PlayerScene();
        scene.User.GetReward(new() { type = type, amount = amount, doubleAmount = doubleAmount }, "퀘스트", null, "완료");
        // A field is either a double or an int, and the reader that does not know it gives 0, so
        // the sum fits both kinds.
        Assert.Equal(expected, scene.Record.GetDoubleValue(field) + scene.Record.GetIntValue(field));
        // A reward that changed nothing must not ask for a save either.
        Assert.Equal(expected > 0, scene.Saves.CheckSaveDataForServer());
    }

    /// <summary>A currency is a kind of reward with a field of its name; mission coins become steps of the pass, the last two are never given.</summary>
    [Fact]
    public void Every_currency_is_paid_kept_named_and_shown()
    {
        QELReward.Type[] others = [QELReward.Type.missionCoin, QELReward.Type.missionCoin2, QELReward.Type.allDia, QELReward.Type.guildDefenseTicket];
        using var scene = new PlayerScene();
        // The kinds are found by comparing enum names with the fields of UserInfo, so a new
        // currency is checked without being added here. All complaints are gathered, and a failure
        // shows every gap at once.
        Assert.Empty(Enum.GetValues<QELReward.Type>().Except(others)
            .Where(static type => typeof(UserInfo).GetField(type.ToString()) is not null).SelectMany(Lacks));

        // An iterator, so each kind is paid only when Assert.Empty reaches it. The field has to
        // start at 0 for the 3 to match.
        IEnumerable<string> Lacks(QELReward.Type type)
        {
            var name = type.ToString();
            scene.User.GetReward(new(type, 3), "퀘스트", null, "완료");
            if (scene.Record.GetIntValue(name) + scene.Record.GetDoubleValue(name) != 3)
                yield return $"{name} is not paid by User.GetReward, or not read by UserInfo";
            if (!Server.StoredFields.ByName.ContainsKey(name))
                yield return $"{name} is not in StoredFields";
            if (QELReward.GetShopRewardName(type).Length == 0)
                yield return $"{name} has no name in QELReward.Texts";
            if (TextReward.IconOf(type) is null)
                yield return $"{name} has no picture in TextReward";
            if (type != QELReward.Type.cashDia && !ResourceListPanel.currencies.Contains(type))
                yield return $"{name} is not in ResourceListPanel";
        }
    }

    [Fact]
    public void Mission_coins_open_steps_of_the_pass_and_stop_at_its_end()
    {
        using var scene = new PlayerScene();
        // 30 and 200 make 230: two steps of 100 and 30 left. Another 250 make 280, but only one
        // step remains, so 100 open it and the other 180 are dropped.
        scene.Record.missionCoin = 30;
        scene.User.GetReward(new(QELReward.Type.missionCoin, 200), "이벤트", null, "완료");
        Assert.Equal((30, 2), (scene.Record.missionCoin, scene.User.GetQuestCount("missionPassFree")));
        scene.User.GetReward(new(QELReward.Type.missionCoin, 250), "이벤트", null, "완료");
        Assert.Equal((0, 3), (scene.Record.missionCoin, scene.User.GetQuestCount("missionPassFree")));
    }

    [Fact]
    public void A_quest_counts_what_it_names_up_to_its_last_target()
    {
        using var scene = new PlayerScene();
        // A summon that names nothing does not count for the fox quest; only the second one does.
        scene.User.AddQuestCount(QuestCsvData.Mission.summon, 1, null);
        scene.User.AddQuestCount(QuestCsvData.Mission.summon, 1, "fox");
        Assert.Equal(1, scene.User.GetQuestCount("summonFox"));

        // 29 and 3 would be 32, but the count stops at the last target, 30.
        scene.User.AddQuestCount(QuestCsvData.Mission.killMonster, 29, null);
        scene.User.AddQuestCount(QuestCsvData.Mission.killMonster, 3, null);
        Assert.Equal(30, scene.User.GetQuestCount("kill"));
    }

    [Fact]
    public void A_batch_pays_every_reached_level()
    {
        using var scene = new PlayerScene();
        scene.User.AddQuestCount(QuestCsvData.Mission.killMonster, 25, null);
        // GetQuestRewardStart opens the batch and must come before GetQuestRewardIng. The 25 kills
        // reach two levels, and both are paid in the one call.
        scene.User.GetQuestRewardStart();
        Assert.Equal(2, scene.User.GetQuestRewardIng(new QuestItem { csvData = QuestCsvData.dict["kill"] }));
        Assert.Equal((200, 2), (scene.Record.gold, scene.User.GetQuestLevel("kill")));
    }

    [Fact]
    public void A_main_quest_is_reached_by_the_stage_itself_and_its_random_key_stays_random()
    {
        using var scene = new PlayerScene();
        Assert.Null(scene.User.GetQuestInfo("stage"));
        scene.User.ClearChapter(ChapterCsvData.chapterNumDict[10300]);
        Assert.Equal(1, scene.User.GetQuestInfo("stage")!.count);

        scene.User.GetQuestReward("stage");
        // Which tickets come is random, so only the sum over the five kinds is certain.
        Assert.Equal(2, scene.Record.arcadeTicket + scene.Record.vrTicket + scene.Record.dungeonTicket + scene.Record.defenseTicket + scene.Record.bossTicket);
        // The row in the table must still say ticket. Writing the drawn kind into that shared row
        // would give the same kind at every later claim.
        Assert.Equal((1, QELReward.Type.ticket), (scene.Record.mainQuestIdx, QuestCsvData.dict["stage"].reward.type));
    }

    [Fact]
    public void A_full_stack_loses_nothing()
    {
        using var scene = new PlayerScene();
        var (phone, better) = (EquipmentCsvData.dict["phone0"], EquipmentCsvData.dict["phone1"]);
        // Near the top of an int, 2147483647, so adding to these stacks can run over.
        scene.Record.equipmentSubs1 = new() { ["0"] = new(2000000000), ["1"] = new(2000000000) };

        scene.User.AddQuestCount("gift", 1);
        scene.User.GetQuestReward("gift");
        // A reward that does not fit is not taken as claimed: the level stays 0. Combining is
        // refused likewise, and the source stack keeps its count.
        Assert.Equal(0, scene.User.GetQuestLevel("gift"));
        Assert.False(scene.User.CombineEquipment(phone, 1));
        Assert.Equal(2000000000, scene.User.GetEquipmentInfo(phone)!.count);

        // A negative number takes away, even from a full stack. For something he does not own it
        // leaves no entry behind.
        scene.User.PickEquipment(better, -5);
        Assert.Equal(1999999995, scene.User.GetEquipmentInfo(better)!.count);
        scene.User.PickEquipment(EquipmentCsvData.dict["phone2"], -1);
        Assert.Null(scene.User.GetEquipmentInfo(EquipmentCsvData.dict["phone2"]));
    }

    [Fact]
    public void Spare_cards_buy_as_many_levels_as_they_pay_for()
    {
        using var scene = new PlayerScene();
        var ice = SkillCsvData.dict["Ice"];
        // The first card gives the skill itself at level 1, the other 100 stay as spares.
        scene.User.PickSkill(ice, 101, "소환");
        Assert.Equal((1, 100), (scene.User.GetSkillInfo(ice)!.level, scene.User.GetSkillInfo(ice)!.count));

        scene.User.GetSkillInfo(ice)!.level = 499;
        // The -1 names no number of levels. From 499 it reaches 500 for 40 of the 100 cards, and
        // 60 remain.
        scene.User.UpgradeSkill(ice, -1);
        Assert.Equal((500, 60), (scene.User.GetSkillInfo(ice)!.level, scene.User.GetSkillInfo(ice)!.count));
    }

    [Fact]
    public void A_skill_moves_to_its_new_slot()
    {
        using var scene = new PlayerScene();
        var ice = SkillCsvData.dict["Ice"];
        var heard = new List<string>();
        // Both events write into one list, so their order is checked too: slot 4 must be left
        // before slot 2 is filled.
        scene.User.EventUnEquipSkill += slot => heard.Add($"-{slot}");
        scene.User.EventEquipSkill += (slot, id) => heard.Add($"+{slot}{id}");
        scene.User.PickSkill(ice, 1, null);
        scene.User.EquipSkill(ice, 4);
        scene.User.EquipSkill(ice, 2);
        Assert.Equal(["+4Ice", "-4", "+2Ice"], heard);
        Assert.Equal(2, scene.User.GetEquippedSkillIdx(ice));
    }

    [Fact]
    public void Purchases_keep_their_periods()
    {
        using var scene = new PlayerScene();
        scene.User.PurchaseProduct("week", -1, 1);
        scene.User.PurchaseProduct("week", -1, 1);
        Assert.Equal((6, 2), (scene.User.GetPeriodProduct("week"), scene.User.GetPurchasedProductCount("week")));

        scene.User.PurchaseProduct("gems", -1, 1);
        scene.User.PurchaseProduct("gems", -1, 1);
        // The total covers both "week" and both "gems" purchases, while the gems quest stays at 1
        // after the second.
        Assert.Equal((40000, 1), (scene.Record.totalPurchasedCash, scene.User.GetQuestCount("gems")));

        // The membership is measured in days of attendance. Bought at a count of 12, it holds up
        // to and including 30.
        scene.Record.myQuests["attendance"] = new(12, 12);
        scene.User.PurchaseProduct("membership", -1, 1);
        Assert.True(scene.User.IsPurchasedMembership(30));
        Assert.False(scene.User.IsPurchasedMembership(31));
    }
}
