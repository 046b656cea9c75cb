/*
 * Exercises treasure boxes, the reward popup, the mission pass, event offers, dice, roulette, the
 * village well and the die itself. The tests give the player boxes, coins or tickets, open a
 * window and raise its buttons; where the server decides, the game runs until the answer shows in
 * the record or a popup appears. Hold makes sure that the wanted event is running before its game
 * is opened. Several tests close a window too early on purpose, because what the server has
 * already counted must stay counted and nothing may stay locked.
 */
namespace Orvantis.Game.Tests.Screens;

/// <summary>Boxes, passes and games of events, by their buttons and with a real server.</summary>
public sealed class EventTests : ScreenTests
{
    static EquipmentCsvData Box(int idx) => EquipmentCsvData.typeListDict[EquipmentCsvData.Type.treasureBox][idx];
    static int Boxes(int idx) => Player.GetEquipmentInfo(Box(idx))?.count ?? 0;

    T Open<T>(BaseFrame frame) where T : Component
    {
        frame.SetOn();
        road.Host.Run(0.1f);
        return Scene.First<T>()!;
    }

    /// <summary>
    /// Raises the click itself, without asking whether the button can be reached on screen. The
    /// condition must still be false beforehand, or the wait is over before the answer has come.
    /// </summary>
    void Press(Button button, Func<bool> isDone)
    {
        button.Clicked.Raise();
        road.Host.RunUntil(isDone);
    }

    void Hold(ServerEvent.Type type, Action way)
    {
        // The events differ by season, so one turn has to bring an event that is not running now.
        if (!Player.IsServerEvent(type))
            TurnSeason();
        way();
        road.Host.Run(0.2f);
    }

    [Fact]
    public void Quests_lead_only_to_events_that_run()
    {
        var tabs = Ways.eventFrame_TabMenu;
        var seen = new HashSet<TabItem>();
        // The query runs again in each season, so it picks the quests that lead somewhere at that
        // time. One quest per mission is enough.
        for (var season = 0; season < 2; season++, TurnSeason())
            foreach (var quest in QuestCsvData.dict.Values.Where(QuestWay.Leads).DistinctBy(static quest => quest.mission))
            {
                // Otherwise a window left open by the previous quest could pass for the goal of
                // this one.
                Ways.CloseAllframes();
                QuestWay.Go(quest);
                road.Host.Run(0.1f);
                if (!Ways.eventFrame.InPlay)
                    continue;

                Assert.True(tabs.currentItem!.InPlay, $"{quest.mission}: {tabs.currentItem.SceneObject.Name}");
                seen.Add(tabs.currentItem);
            }
        // Counting the tabs also keeps the test from passing when no quest leads to an event at
        // all.
        Assert.Equal(8, seen.Count); // missions, calendar and exchange of both seasons, dice and roulette
    }

    [Fact]
    public void Boxes_are_opened_by_number_and_all_at_once_up_to_300()
    {
        var panel = Open<TreasureBoxPanel>(Ways.inventoryFrame);
        Player.PickEquipment(Box(33), 9);
        Player.PickEquipment(Box(34), 200);
        Player.PickEquipment(Box(46), 500); // two rewards each
        var parts = Record.cpu;

        panel.items[33].button.Clicked.Raise();
        panel.buttonUse.Clicked.Raise();
        var popup = panel.popupTreasureBox;
        Assert.Equal(9, popup.count);
        // Half of 9 is rounded up: 5 are opened, 4 stay, and each opened box brings 500 parts.
        popup.sliderCount.Value = 0.5f;
        Press(popup.buttonConfirm!, () => Boxes(33) == 4);
        Assert.Equal(parts + 5 * 500, Record.cpu);

        Press(panel.buttonUseAll, () => Boxes(34) == 0);
        // The limit counts boxes and not rewards: 4 of the first kind and 200 of the second leave
        // room for 96 of the third, 300 in all.
        Assert.Equal((0, 500 - 96), (Boxes(33), Boxes(46)));
        Assert.True(panel.noticeChild.IsNotice());
    }

    [Fact]
    public void Of_more_finds_than_have_room_the_best_are_shown()
    {
        var phones = EquipmentCsvData.typeListDict[EquipmentCsvData.Type.equipmentSub1];
        var gloves = EquipmentCsvData.typeListDict[EquipmentCsvData.Type.equipmentSub2];
        PopupReward.instance!.SetRewards([.. phones.Concat(gloves).Select(static row => new QELReward(QELReward.Type.equipment, 1, row.uniqueId)),
            new(QELReward.Type.gold, 5)], "");
        var shown = PopupReward.instance.rewardItems.Select(static cell => cell.equipmentCsvData).ToList();
        // Gold was given last yet comes first; its cell has no equipment row, hence the null. Then
        // the best of both kinds take turns, the end of each list being its best.
        Assert.Equal([null, phones[^1], gloves[^1], phones[^2]], shown[..4]);
    }

    [Fact]
    public void A_pass_pays_its_steps_in_their_order_and_sells_the_next()
    {
        // A step takes 100 coins, so 340 reach step 3 with 40 left over.
        Player.GetReward(new(QELReward.Type.missionCoin, 340), "", null, null);
        Player.SetUserInfoInt("dia", 1000);
        var panel = Open<QuestMissionPassPanel>(Ways.eventFrame);
        Assert.Equal(("3", "40/100"), (panel.textMissionLevel.Text, panel.textMissionCoin.Text));

        // The second step cannot be taken before the first, so the level stays at 0.
        panel.missionPassItems[1].OnClickGetFree();
        Assert.Equal(0, Player.GetQuestLevel("missionPassFree"));
        panel.buttonGetAll.Clicked.Raise();
        // Taking everything pays the three free steps at once; the paid row stays at 0 because it
        // was not bought.
        Assert.Equal((3, 0, false), (Player.GetQuestLevel("missionPassFree"), Player.GetQuestLevel("missionPassCash"), panel.noticeGetAll.Active));

        // allDia covers both kinds of gems, so the check holds whichever of them pays the 200.
        var gems = Record.allDia;
        panel.missionPassItems[3].buttonOpen.Clicked.Raise();
        PopupConfirm.instance!.buttonConfirm!.Clicked.Raise();
        Assert.Equal(gems - 200, Record.allDia);
        Assert.True(panel.missionPassItems[3].noticeChildFree.IsNotice());
    }

    [Fact]
    public void A_finished_pass_takes_no_more_coins()
    {
        Open<QuestMissionPassPanel>(Ways.eventFrame);
        var quest = Scene.All<QuestItem>().First(row => row.csvData is { type: QuestCsvData.Type.battlePass, needEvent: ServerEvent.Type.battlePass });
        Player.AddQuestCount(quest.csvData!.uniqueIdStr, quest.GetTargetCount(1));
        Assert.True(quest.buttonGet.Interactable);

        // Fills every step of the pass. The quest's reward would now be worthless, so the row must
        // stop offering it and stop leading to it.
        Player.GetReward(new(QELReward.Type.missionCoin, 100 * MissionPassCsvData.dictList[ServerEvent.Type.battlePass].Count), "", null, null);
        Assert.Equal((false, false, false), (quest.buttonGet.Interactable, quest.noticeChild!.IsNotice(), quest.buttonGoto!.SceneObject.Active));
    }

    [Fact]
    public void Coins_of_an_event_buy_its_offers_within_their_limits()
    {
        Player.SetUserInfoInt("eventCoin", 1000);
        Open<ChangeEventPanel>(Ways.eventFrame);
        var offers = Scene.All<ChangeEventItem>().Where(offer => offer.eventType == ServerEvent.Type.changeEvent).ToArray();
        // The first offer is the costume, of which only one may be bought; the keys have a limit
        // that the full slider uses up in a single purchase.
        var (costume, keys) = (offers[0], offers.First(offer => offer.csvData!.rewardType == QELReward.Type.arcadeTicket));

        var owned = Record.arcadeTicket;
        keys.buttonGet.Clicked.Raise();
        PopupShopConfirm.instance!.sliderCount.Value = 1;
        Press(PopupShopConfirm.instance.buttonConfirm!, keys.IsSoldOut);
        // The full slider bought 3 tickets for 30 coins in all.
        Assert.Equal((970, owned + 3, false), (Record.eventCoin, Record.arcadeTicket, keys.noticeChild.IsNotice()));

        // What was confirmed counts, whatever becomes of the popup until the answer.
        var others = offers.First(offer => offer != keys && offer.csvData is { dayLimit: 3, price: <= 100 });
        var left = Record.eventCoin;
        others.buttonGet.Clicked.Raise();
        // One piece is confirmed; only then is the slider pushed to its end and the popup closed,
        // before the server has answered. The price of a single piece must be taken.
        PopupShopConfirm.instance.buttonConfirm!.Clicked.Raise();
        PopupShopConfirm.instance.sliderCount.Value = 1;
        PopupShopConfirm.instance.SetOff(false);
        road.Host.RunUntil(() => Record.eventCoin < left);
        Assert.Equal(left - others.GetPrice(), Record.eventCoin);
        // Put back so that the costume's check does not depend on what the offer before it cost:
        // 970 less 800 makes 170.
        Player.SetUserInfoInt("eventCoin", 970);

        costume.buttonGet.Clicked.Raise();
        PopupConfirm.instance!.buttonConfirm!.Clicked.Raise();
        Assert.Equal((170, true, "1/1"), (Record.eventCoin, costume.IsSoldOut(), costume.textCount.Text));
    }

    [Fact]
    public void Spare_particles_become_journals()
    {
        var particles = EquipmentCsvData.dict["NanoA"];
        Player.PickEquipment(particles, 7);
        var exchange = Open<ChangeItem>(Ways.equipmentFrame);
        exchange.button.Clicked.Raise();
        PopupShopConfirm.instance!.sliderCount.Value = 1;
        PopupShopConfirm.instance.buttonConfirm!.Clicked.Raise();
        // Two particles make one journal, so the full slider turns 6 of the 7 into 3 and leaves
        // the odd one.
        Assert.Equal((1, 3), (Player.GetEquipmentInfo(particles)!.count, Player.GetEquipmentInfo(EquipmentCsvData.dict["Journal"])!.count));
    }

    [Fact]
    public void Dice_move_the_marker_pay_each_square_and_unlock_the_window()
    {
        Player.SetUserInfoInt("dice", 7);
        Player.SetUserInfoInt("dicePosIdx", 14);
        Hold(ServerEvent.Type.dice, Ways.Goto_EventFrame_Dice);
        var panel = Scene.First<DicePanel>()!;
        // Seven dice are enough for the first two buttons but not for the third.
        Assert.Equal((true, true, false), (panel.noticeStart.IsNotice(), panel.noticeStart10.IsNotice(), panel.noticeStart30.IsNotice()));

        panel.buttonStart10.Clicked.Raise();
        // While the dice roll the window cannot be closed by its button; both unlock when the
        // rewards are shown.
        Assert.False(Ways.eventFrame.buttonClose!.Interactable);
        road.Host.RunUntil(() => PopupReward.instance is { InPlay: true }, 30);
        // buttonStart10 throws five dice here, whatever its name says: 7 become 2, with five
        // rewards. The marker must end where the record has it.
        Assert.Equal((2, 5, Record.dicePosIdx), (Record.dice, panel.resultRewards.Count, panel.currentPosIdx));
        Assert.True(Ways.eventFrame.buttonClose.Interactable && panel.buttonStart.Interactable);

        // Left in the middle: what was rolled counts, the rest stays with the player.
        PopupReward.instance!.SetOff();
        Player.SetUserInfoInt("dice", 30);
        // Waits until at least two of the 30 dice are spent, so the window disappears in the
        // middle of the series.
        Press(panel.buttonStart30, () => Record.dice < 29);
        Ways.eventFrame.SceneObject.Active = false;
        var left = Record.dice;
        // After the window is gone no further die may be taken, though the game runs on.
        road.Host.Run(1);
        Assert.Equal((left, Record.dicePosIdx, true), (Record.dice, panel.currentPosIdx, panel.buttonStart.Interactable));
    }

    [Fact]
    public void Tickets_turn_the_wheel_and_an_advertisement_does_it_once()
    {
        Player.SetUserInfoInt("rouletteTicket", 6);
        Player.AddQuestCount(QuestCsvData.Mission.adRemove, 1, null); // advertisements pay at once
        Hold(ServerEvent.Type.roulette, Ways.Goto_EventFrame_Roulette);
        var panel = Scene.First<RoulettePanel>()!;
        Press(panel.buttonStart5, () => PopupReward.instance is { InPlay: true });
        Assert.Equal((1, 5, true), (Record.rouletteTicket, panel.wheel.resultRewards.Count, panel.buttonStart1.Interactable));

        // The popup must be gone first, since the next wait ends as soon as one is in play.
        PopupReward.instance!.SetOff();
        road.Host.Run(1);
        Press(panel.buttonAdStart30, () => PopupReward.instance is { InPlay: true });
        // The advertisement pays for 30 turns and leaves the last ticket alone; afterwards its
        // button is covered for good measure of the one use.
        Assert.Equal((1, 30), (Record.rouletteTicket, panel.wheel.resultRewards.Count));
        Assert.True(panel.darkCoverAd30.Active && !panel.noticeAdStart30.IsNotice());
    }

    [Fact]
    public void Games_whose_window_closes_before_the_answer_leave_it_unlocked()
    {
        Player.SetUserInfoInt("dice", 5);
        Player.SetUserInfoInt("rouletteTicket", 5);
        Hold(ServerEvent.Type.dice, Ways.Goto_EventFrame_Dice);
        var dice = Scene.First<DicePanel>()!;
        dice.OnClickStart10();
        Ways.CloseAllframes();
        road.Host.RunUntil(() => Record.dice < 5);
        // Only one of the five dice is gone: they are thrown one request at a time, and closing
        // the window stops the rest.
        Assert.Equal((4, true), (Record.dice, dice.buttonStart.Interactable));

        Hold(ServerEvent.Type.roulette, Ways.Goto_EventFrame_Roulette);
        var roulette = Scene.First<RoulettePanel>()!;
        roulette.OnClickStart(5);
        Ways.CloseAllframes();
        // The wheel, in contrast, takes all five tickets with its single request, so closing the
        // window cannot save any.
        road.Host.RunUntil(() => Record.rouletteTicket == 0);
        Assert.True(roulette.buttonStart1.Interactable && Ways.eventFrame_TabMenu.tabItems.All(static tab => tab.button.Interactable));
    }

    [Fact]
    public void The_well_grants_a_wish_a_day_and_keeps_count_on_the_server()
    {
        LevelManager.Instance.OnVillageRewardWellZoneActivation();
        road.Host.Run(0.2f);
        var well = Scene.First<PopupVillageReward>()!;
        Assert.Equal(1, well.GetRemainCount());
        Press(well.buttonStart, () => PopupReward.instance is { InPlay: true });
        Assert.Equal((1, 0, false), (well.wheel.resultRewards.Count, well.GetRemainCount(), well.buttonStart.Interactable));
        Assert.InRange((Player.modServerTime - Record.lastVillageRewardDate).TotalMinutes, -5, 5); // or tomorrow's wish stays away
        // The wish must still count as used after a new start, which shows that it was saved and
        // not merely remembered by the popup.
        road.Quit();

        road.StartGame();
        road.Start();
        Assert.Equal(0, Scene.First<PopupVillageReward>()!.GetRemainCount());
    }

    [Fact]
    public void A_die_shows_the_face_it_names_and_a_free_throw_ends_on_one()
    {
        var die = Scene.First<Dice>()!;
        for (var face = 1; face <= 6; face++)
        {
            die.SetToNum(face);
            Rest();
            Assert.Equal(face, die.Face);
        }

        var ends = new List<int>();
        // Removes the listeners the game has set, so only this test hears of the throws.
        die.eventDiceRollEnd.Clear();
        die.eventDiceRollEnd.Add(ends.Add);
        for (var i = 0; i < 20; i++)
        {
            die.Roll();
            Rest();
        }
        // Twenty throws must report exactly twenty ends: none missing, none reported twice.
        Assert.Equal(20, ends.Count);
        Assert.All(ends, face => Assert.InRange(face, 1, 6));

        void Rest()
        {
            // Moves only the die, frame by frame, without the rest of the game. It relies on a new
            // throw setting diced back to false; otherwise the loop would end at once and the old
            // face be read. The limit of 5000 frames turns a die that never settles into a failure
            // instead of an endless loop.
            for (var i = 0; !die.diced; i++)
            {
                Assert.True(i < 5000);
                die.OnFrame();
            }
        }
    }
}
