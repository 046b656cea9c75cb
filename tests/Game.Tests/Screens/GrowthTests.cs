/*
 * Checks the panels on which a player grows stronger: monster research, liberation, quantum jumps,
 * abilities, special levels, set bonuses and titles. A test typically opens a panel with Open,
 * gives the player a chosen amount of a currency with Own, presses buttons, and then compares
 * Record, quest progress and Attack with what stood before. Attack has to be read before the press
 * whose effect is measured, because the asserts check a ratio and not a fixed number. Game time
 * passes through road.Host, so an effect that waits for the server needs the host to run first.
 * Several tests end with Return and read the saved values once more.
 */
namespace Orvantis.Game.Tests.Screens;

public sealed class GrowthTests : ScreenTests
{
    static double Attack => User.instance.attrList[0].GetStatBaseValue(AttributeType.attack);
    /// <summary>
    /// A quest without an entry counts as 0, so a test can assert on progress that has not begun.
    /// </summary>
    static int Progress(string quest) => User.instance.GetQuestInfo(quest)?.count ?? 0;
    static void Own(string currency, double amount) => User.instance.SetUserInfoDouble(currency, amount);

    /// <summary>
    /// Takes the zero-based index of a tab and adds one for Goto_UpgradeFrame_Tab, so tab 3 goes
    /// out as 4. The opening itself is left to the inherited overload that takes an action.
    /// </summary>
    T Open<T>(int tab) where T : Component => Open<T>(() => Ways.Goto_UpgradeFrame_Tab(tab + 1));

    [Fact]
    public void Two_samples_of_a_monster_make_a_journal()
    {
        var slime = Open<CharacterMonsterPanel>(3).monsterItems[0];
        var (samples, journal) = (slime.materialData, EquipmentCsvData.dict["Journal"]);
        // Tops the samples up to exactly five, whatever the player starts with. Five is odd on
        // purpose of the sums below: two exchanges at two samples each use four and leave one.
        User.instance.PickEquipment(samples, 5 - (User.instance.GetEquipmentInfo(samples)?.count ?? 0));
        Press(slime.buttonExchangeMaterial);
        // The far end of the slider picks the largest count that can be paid, here 2.
        PopupShopConfirm.instance!.sliderCount.Value = 1;
        Press(PopupShopConfirm.instance.buttonConfirm!);
        Assert.Equal((1, 2), (User.instance.GetEquipmentInfo(samples)!.count, User.instance.GetEquipmentInfo(journal)!.count));
        PopupReward.instance!.SetOff();
        road.Host.Run(0.5f);

        Press(slime.buttonExchangeMaterial);
        // One sample is left and an exchange needs two, so the press must not open the popup.
        Assert.False(PopupShopConfirm.instance.InPlay);
    }

    [Fact]
    public void Who_learns_to_research_sees_the_row_that_the_lesson_speaks_of()
    {
        var panel = Open<CharacterMonsterPanel>(3);
        var list = panel.SceneObject.GetBelow<ScrollView>()!;
        // Puts the list at the end opposite to the expected one. Without this the final assert
        // could pass although reopening the panel had moved nothing.
        list.ScrollPosition = Vector2.Zero;
        Ways.CloseAllframes();
        road.Host.Run(0.5f);
        (GuideManager.instance!.currentGuide, GuideManager.instance.currentCsvData) = (new(), QuestCsvData.dict["main_monster"]);
        Open<CharacterMonsterPanel>(3);
        // A vertical position of 1 is the top of the list, where the guided row is to be seen;
        // smaller values lie further down.
        Assert.Equal(1, list.ScrollPosition.Y, 0.01f);
    }

    [Fact]
    public void A_liberation_is_waited_out_or_finished_with_parts()
    {
        var panel = Open<CharacterLiberationPanel>(1);
        var start = panel.buttonLiberations[0];
        Press(start);
        // Nothing has been given yet, so the press cannot be paid for and no run may be recorded.
        // The "liberation" key in myDateTimes is what marks a run in progress.
        Assert.False(Record.myDateTimes.ContainsKey("liberation"));

        var (price, attack) = (panel.csvData.GetPrice(0), Attack);
        // Exactly the price: enough to light the notice, and down to 0 once the run has started,
        // which puts the notice out again.
        Own("powerCoin", price);
        Assert.True(panel.noticeChild.IsNotice());
        Press(start);
        Assert.Equal((0, 1, false, false), (Record.powerCoin, Progress("main_startLiberation"), start.SceneObject.Active, panel.noticeChild.IsNotice()));

        // Moves the stored time back on the server, so that the run ends sooner than it would by
        // waiting alone.
        road.Operate(static data => data.Run($"update record set value = value - 100 where field = 'myDateTimes'"));
        road.Host.RunUntil(() => Record.GetUpgrade("liberation") > 0, 2 * GameConst.LiberationBaseTime);
        road.Host.Run(1);
        Assert.Equal((1, 1), (Record.GetUpgrade("liberation"), Progress("main_liberation_land3")));
        // The tolerance is one millionth of the old attack, because multiplied doubles need not
        // match to the last digit.
        Assert.Equal(attack * panel.csvData.value, Attack, attack * 1e-6);

        Own("powerCoin", 1e6);
        Press(start);
        Press(panel.buttonCompleteNow);
        // The second run has started, but there are no parts to pay with, so the level stays at 1.
        Assert.Equal(1, Record.GetUpgrade("liberation"));
        // Finishing at once costs half the price of the run in cpu. The price is asked for again
        // at level 1 instead of reusing the one paid at level 0.
        var half = panel.csvData.GetPrice(0) / 2;
        Own("cpu", half);
        Press(panel.buttonCompleteNow);
        Assert.Equal((2, 0), (Record.GetUpgrade("liberation"), Record.cpu));

        // Long runs come later; they take their time whatever the level.
        Assert.False(panel.buttonLiberations[2].SceneObject.Active);
        // Lifts the level from 2 to 8, at which the third button appears. The short run after it
        // lets the panel take notice before the press.
        User.instance.AddUpgrade("liberation", 6);
        road.Host.Run(0.1f);
        Press(panel.buttonLiberations[2]);
        // 86400 seconds are one day. The lower bound leaves room for the time that passes between
        // the press and the check.
        Assert.InRange(User.instance.GetLiberationRemainTime(), 86000, 86400);

        Return();
        // The type is the index of the pressed button, 2, and the level is still 8 because the
        // long run has not ended.
        Assert.Equal((8, 2, true), (Record.GetUpgrade("liberation"), Record.GetUpgrade("liberationType"), Record.myDateTimes.ContainsKey("liberation")));
    }

    [Fact]
    public void Two_screens_never_spend_the_same_money()
    {
        var (liberation, jump) = (Scene.First<CharacterLiberationPanel>()!, Scene.First<CharacterQuantumJumpPanel>()!);
        User.instance.AddUpgrade("quantumJump", 2);
        var (start, better) = (liberation.csvData.GetPrice(0), jump.csvData.GetPrice(0) * 2);
        // One balance is offered to two purchases in a row, without running the host in between.
        // Only the liberation may go through: its price is missing once, and quantumCount stays 0
        // because the better rate was not bought.
        Own("powerCoin", better);
        jump.OnClickRateUp(); // all before the server has answered the first
        liberation.OnClickLiberation(0);
        road.Host.Run(1);
        Assert.Equal((better - start, 0, true), (Record.powerCoin, Record.quantumCount, Record.myDateTimes.ContainsKey("liberation")));

        // The server knows of a run that this device has forgotten, and refuses another.
        Record.myDateTimes.Remove("liberation");
        Own("powerCoin", start);
        liberation.OnClickLiberation(0);
        road.Host.Run(1);
        // A refusal must leave the coins untouched and must not put the forgotten run back into
        // the record.
        Assert.Equal((start, false), (Record.powerCoin, Record.myDateTimes.ContainsKey("liberation")));
    }

    /// <summary>Either before the server hears of it, or before the player hears of the answer.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_liberation_and_its_price_outlive_the_program_together(bool arrives)
    {
        var panel = Scene.First<CharacterLiberationPanel>()!;
        var price = panel.csvData.GetPrice(0);
        // The five extra coins tell the outcomes apart after the restart: 5 with a run if the
        // request arrived, price + 5 without one if it did not. Coins gone without a run, or a run
        // for free, would fail either way.
        Own("powerCoin", price + 5);
        // The new balance has to be stored before the server may stop, since the case without
        // arrival expects to find it again after the restart.
        road.Host.Run(1.5f);
        if (!arrives)
            road.StopServer();
        panel.OnClickLiberation(0);
        // Long enough to send the request, but meant to be too short for the game to act on an
        // answer.
        road.Host.Run(0.02f);
        HttpNetworkManager.instance.isFinishedNetwork = true;
        // Sleeps in real time without running the host, so the server can work on the request
        // while the game hears nothing.
        Thread.Sleep(100);
        if (!arrives)
            road.StartServer();

        road.StartGame();
        road.Play();
        Assert.Equal((arrives ? 5 : price + 5, arrives), (Record.powerCoin, Record.myDateTimes.ContainsKey("liberation")));
    }

    [Fact]
    public void A_held_jump_is_tried_until_one_succeeds_and_no_longer_than_it_is_held()
    {
        var panel = Open<CharacterQuantumJumpPanel>(2);
        var jump = panel.buttonQuantumJump.SceneObject;
        // So much that a lack of quantum cannot be what ends the repeated tries.
        Own("quantum", 1e300);
        road.Host.Click(jump, held: 3);
        // The button is held for 3, yet the level is only 1: a success ends the repetition even
        // while the button is still down.
        Assert.Equal((1, 1), (Record.GetUpgrade("quantumJump"), Progress("main_tryQuantumJump"))); // the first is certain

        // Level 1 plus maxUpgrade - 2 is one below the highest, so failures are what the held
        // button will meet.
        User.instance.AddUpgrade("quantumJump", panel.csvData.maxUpgrade - 2); // luck is next to nothing
        road.Host.Click(jump, held: 3);
        // Lets a late answer come in before the count is read; otherwise it would look like a try
        // made after the release.
        road.Host.Run(0.5f);
        var tries = Record.quantumCount;
        Assert.InRange(tries, 3, 7);
        road.Host.Run(2);
        Assert.Equal(tries, Record.quantumCount);

        // Pays for one try and no more. The held button therefore adds one to the count, leaves 0
        // quantum and ends with the message that there is too little of it.
        Own("quantum", panel.GetQuantumJumpPrice());
        road.Host.Click(jump, held: 3);
        Assert.Equal((tries + 1, 0, "양자 에너지가 부족합니다.".LC()), (Record.quantumCount, Record.quantum, AlertUI.instance!.textAlert!.Text));
    }

    [Fact]
    public void Failed_jumps_add_up_to_a_certain_one()
    {
        var panel = Open<CharacterQuantumJumpPanel>(2);
        Press(panel.buttonQuantumJump);
        // A press without quantum is not a try, so the quest must not move.
        Assert.Equal(0, Progress("main_tryQuantumJump"));

        Own("quantum", 1e9);
        Own("powerCoin", 1e9);
        var attack = Attack;
        Press(panel.buttonQuantumJump);
        Assert.Equal((1, 1, 1), (Record.GetUpgrade("quantumJump"), Progress("main_tryQuantumJump"), Progress("main_quantumJump_land3")));
        Assert.Equal(attack * panel.csvData.value, Attack, attack * 1e-6);

        Assert.Equal(0.75f, panel.GetQuantumJumpRate());
        Press(panel.buttonRateUp);
        Press(panel.buttonRateUp); // it cannot get better than certain
        // The first press raises the rate from 0.75 to 1 and counts as one in quantumCount. The
        // second must change nothing, or the count would be 2.
        Assert.Equal((1, 1f), (Record.quantumCount, panel.GetQuantumJumpRate()));

        // One below the highest level, luck is next to nothing.
        User.instance.AddUpgrade("quantumJump", panel.csvData.maxUpgrade - 2);
        // One point short of the maximum, so a single failure fills it. That failure lifts
        // quantumCount from 1 to 2, and the full points make the next jump free and certain.
        User.instance.SetUserInfoInt("quantumPoint", panel.GetMaxQuantumPoint() - 1);
        Press(panel.buttonQuantumJump);
        Assert.Equal((0, 1f, 2), (panel.GetQuantumJumpPrice(), panel.GetQuantumJumpRate(), Record.quantumCount));
        Press(panel.buttonQuantumJump);
        // The certain jump reaches the highest level and sets both the points and the count back
        // to 0. With no level left, the button is closed.
        Assert.Equal((panel.csvData.maxUpgrade, 0, 0), (Record.GetUpgrade("quantumJump"), Record.quantumPoint, Record.quantumCount));
        Assert.False(panel.buttonQuantumJump.Interactable);

        Return();
        Assert.Equal((panel.csvData.maxUpgrade, 0), (Record.GetUpgrade("quantumJump"), Record.quantumPoint));
    }

    [Fact]
    public void A_roll_keeps_what_is_locked()
    {
        var panel = Open<CharacterAbilityPanel>(5);
        Own("abilityCoin", 1000);
        Press(panel.buttonModify);
        var first = Record.myAbilities[0].First();
        // A roll without locks costs 100 and gives two lines at first.
        Assert.Equal((900, 2, 1), (Record.abilityCoin, Record.myAbilities[0].Count, Progress("main_ability")));
        Assert.False(panel.noticeChild.IsNotice());

        Press(panel.lockButtons[0]);
        // Sets a lock on the sixth line while the slot has only two. The price stays at 200, which
        // is that of one lock, so a lock counts only where a line exists.
        Record.abilityLockedInfos[0][5] = 1; // there is no such line yet
        Assert.Equal(200, panel.GetPrice());
        Press(panel.buttonModify);
        Assert.Equal((first, 700), (Record.myAbilities[0].First(), Record.abilityCoin));

        // The next slot opens with the fourth line.
        Assert.False(panel.characterAbilityButtons[1].button.Interactable);
        Record.myAbilities[0] = new()
        {
            ["ability_attack"] = 2,
            ["ability_life"] = 1.1,
            ["ability_ep"] = 1.1,
            ["ability_armor"] = 1.1,
            ["ability_goldUp"] = 10,
            ["ability_regenEp"] = 1.1,
        };
        // The lines above were written straight into the record, so the attributes have to be
        // worked out again before Attack is read.
        User.instance.attrList[0].RecalcStatWithUpgradeEvent();
        var attack = Attack;
        // With six lines the lock on the sixth counts too, so two locked lines are now paid for.
        Assert.Equal(2400 * 6, panel.GetPrice());
        panel.RefreshInfo();
        road.Host.Run(0.1f);
        Press(panel.characterAbilityButtons[1].button);
        Assert.Equal((1, 100), (Record.equippedAbilityIdx, panel.GetPrice()));
        // The first slot doubled the attack with ability_attack = 2. Changing to the second slot
        // takes that away, which leaves half.
        Assert.Equal(attack / 2, Attack, attack * 1e-6);
        Assert.Equal("Only slot 2 counts now.", AlertUI.instance!.textAlert!.Text);

        Array.Fill(Record.abilityLockedInfos[0], 1);
        Press(panel.characterAbilityButtons[0].button);
        // With each line locked there is nothing to roll: the price is 0 and the press must leave
        // the 700 coins alone.
        Assert.Equal(0, panel.GetPrice());
        Press(panel.buttonModify);
        Assert.Equal(700, Record.abilityCoin);

        // Sigils take gems as well.
        GotoUtil.Instance!.upggradeFrame_TabMenu.tabItems[5].linkedObject!.GetBelow<TabMenu>()!.tabItems[1].Activate();
        road.Host.Run(0.3f);
        // Abilities and sigils use the same panel class, so the search must be limited to the
        // active one.
        var sigils = Scene.First<CharacterAbilityPanel>(activeOnly: true)!;
        Record.dia = 150;
        Press(sigils.buttonModify);
        // The player has gems but the press was on the button for the other currency, so no
        // pattern may appear. The gem button then takes 100 of the 150.
        Assert.Empty(Record.myPatterns);
        Press(sigils.buttonModifyDia!);
        Assert.Equal((50, 2), (Record.dia, Record.myPatterns[0].Count));

        var lines = Record.myPatterns[0];
        Return();
        Assert.Equal(first.Key, Record.myAbilities[0].First().Key);
        Assert.Equal(lines, Record.myPatterns[0]);
    }

    [Fact]
    public void Special_abilities_open_one_another_and_can_be_taken_back()
    {
        var panel = Open<CharacterSpecialPanel>(6);
        Assert.Equal([100, 550, 677, 1764], new[] { 0, 9, 10, 25 }.Select(CharacterSpecialPanel.GetPrice));
        // Exactly enough for three levels, as 100 + 150 + 200 makes 450; the fourth press in the
        // loop finds nothing to pay with.
        Own("darkMatter", 450);
        var attack = Attack;
        for (var i = 0; i < 4; i++)
            Press(panel.buttonUpgrade);
        Assert.Equal((3, 0, 1, 3), (User.instance.GetTotalSpecialLevel(), Record.darkMatter, Progress("main_special"), Progress("normal_special")));
        // Levels multiply instead of adding up: three of them give 1.01 × 1.01 × 1.01, about
        // 1.0303.
        Assert.Equal(attack * Math.Pow(1.01, 3), Attack, attack * 1e-6);

        // Plenty of dark matter, so a refusal of the second ability can only come from its still
        // being locked.
        Own("darkMatter", 1e6);
        Press(panel.characterSpecialItems[1].button);
        Press(panel.buttonUpgrade);
        Assert.Equal(3, User.instance.GetTotalSpecialLevel());

        // Emptied first, so that the 450 found after the reset is the refund alone. The reset
        // itself takes the 1000 gems.
        Own("darkMatter", 0);
        Record.dia = 1000;
        Press(panel.buttonReset);
        Press(PopupConfirm.instance!.buttonConfirm!);
        Assert.Equal((0, 450, 0), (User.instance.GetTotalSpecialLevel(), Record.darkMatter, Record.dia));
        Assert.Equal(attack, Attack, attack * 1e-6);
        Return();
        Assert.Equal((0, 450), (User.instance.GetTotalSpecialLevel(), Record.darkMatter));
    }

    [Fact]
    public void A_set_of_monsters_rises_with_its_least_known()
    {
        var panel = Open<MonsterSetBonusPanel>(4);
        var set = panel.setBonusItems[0];
        // Leaves the first member unknown while the others stand at 2. The lowest level sets the
        // limit, so the bonus stays at 0 and there is no notice.
        foreach (var monster in set.csvData.Members.Skip(1))
            User.instance.AddUpgrade(monster, 2);
        Press(set.buttonUpgrade);
        Assert.Equal((0, false), (User.instance.GetSetBonusInfo(SetBonusCsvData.MonsterSet, set.csvData), panel.noticeChild.IsNotice()));

        User.instance.AddUpgrade(set.csvData.setId1, 1);
        Assert.True(panel.noticeChild.IsNotice());
        var attack = Attack;
        Press(set.buttonUpgrade);
        // The least known monster is at 1, so the second press must not lift the bonus to 2.
        Press(set.buttonUpgrade);
        var owned = User.instance.GetSetBonusInfo(SetBonusCsvData.MonsterSet, set.csvData);
        Assert.Equal((1, 1, false), (owned, Progress("main_setMonster_land3"), panel.noticeChild.IsNotice()));
        Assert.Equal(attack * set.csvData.stat1Value, Attack, attack * 1e-6);

        // A monster leads to its research, far down in the list.
        road.Click(panel.setBonusItems[3].monsterItems[0].button);
        road.Host.Run(1);
        Assert.True(Scene.First<CharacterMonsterPanel>(activeOnly: true)!.SceneObject.GetBelow<ScrollView>()!.ScrollPosition.Y < 0.9f);
        Return();
        Assert.Equal(1, User.instance.GetSetBonusInfo(SetBonusCsvData.MonsterSet, SetBonusCsvData.dict["setMonster_0"]));
    }
    [Fact]
    public void Titles_strengthen_as_soon_as_they_are_claimed_together()
    {
        Open<QuestPanel>(Ways.Goto_QuestFrame_Title);
        // There are several panels of this class, one for each type of quest, so the one for
        // titles is picked by its type.
        var panel = Scene.All<QuestPanel>().First(static panel => panel.type == QuestCsvData.Type.title);
        QuestCsvData[] titles = [.. QuestCsvData.typeListDict[QuestCsvData.Type.title].Where(static row => row.stat1 == AttributeType.mainStats).Take(2)];
        // Gives each title the count its first step asks for, so that both are ready to be claimed
        // with one press.
        foreach (var title in titles)
            User.instance.AddQuestCount(title.uniqueIdStr, title.GetCount(1));
        var attack = Attack;
        Press(panel.buttonGetAll!);
        // Both bonuses must be in force and multiply: two titles of 1.1 would give 1.21 times the
        // attack.
        Assert.Equal(attack * titles[0].stat1Value * titles[1].stat1Value, Attack, attack * 1e-6);
    }
}
