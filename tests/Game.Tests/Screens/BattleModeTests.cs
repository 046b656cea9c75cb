/*
 * Plays the battle modes from their lobbies: entering for a ticket, sweeping, leaving, choosing a
 * level or loadout, and waiting for a guild's battle. The tests press buttons, let the game run
 * through road.Host and then compare the player's Record with what the screen says. Lobby opens
 * the panel of a mode, and Wait serves the guild's test, whose answers come over a connection that
 * game time alone does not move. Tickets are set before the press that spends them.
 */
using Mode = Orvantis.Game.BattlePanel.Type;

namespace Orvantis.Game.Tests.Screens;

public sealed class BattleModeTests : ScreenTests
{
    /// <summary>
    /// xUnit constructs the class anew for each test, so these chapters and upgrades are set before
    /// every one of them.
    /// </summary>
    public BattleModeTests() : base(rests: false)
    {
        Preferences.Set("_autoNext_", 0); // he stays where he is
        User.instance.SetUserInfoInt("clearedChapterNum", 24100);
        foreach (var (line, level) in new[] { ("attack", 1000), ("life", 1000), ("armor", 1000), ("quantumJump", 80) })
            User.instance.AddUpgrade(line, level);
    }

    static PopupBattleResult Result => PopupBattleResult.instance!;
    static string Toast => AlertUI.instance!.textAlert!.Text;
    static string NoKeys => "입장권이 부족합니다.".LC();
    /// <summary>
    /// Begins with a line break because it is appended to NoKeys; the two together make one toast.
    /// </summary>
    static string KeysInShop => "\n" + "상점의 [핫앤뉴] 탭에 오늘의 무료 열쇠가 있습니다.".LC();

    /// <summary>By the button of the mode's card.</summary>
    T Lobby<T>(Mode mode) where T : Component
    {
        GotoUtil.Instance!.Goto_BattleFrame();
        road.Host.Run(0.3f);
        // The toggles stand in the order of the enum, so the mode is their index. One that is
        // already on has its panel open and is not pressed again, which lets a test call this
        // twice.
        var toggle = GotoUtil.Instance.battleFrame_ToggleFrameButtons[(int)mode];
        if (!toggle.IsToggleOn())
            Press(toggle.Need<BattleInfoItem>().buttonEnter);
        return toggle.frames[0].Need<T>();
    }

    [Fact]
    public void A_battle_won_from_its_lobby_can_be_swept_and_stays_in_the_records()
    {
        User.instance.SetUserInfoInt("arcadeTicket", 9);
        User.instance.SetUserInfoInt("arcadeNum", 2);
        var lobby = Lobby<BattlePanel>(Mode.Arcade);
        // Nothing has been won yet, so the sweep is refused before tickets matter.
        Press(lobby.buttonComplete!);
        Assert.Equal("먼저 클리어해야 소탕할 수 있습니다.".LC(), Toast);

        Press(lobby.buttonStart);
        road.Host.RunUntil(static () => Result.InPlay, 60);
        Assert.Equal((8, 2), (Record.arcadeTicket, Record.arcadeNum)); // an easier level takes nothing back
        Assert.Equal("몬스터 처치 완료!".LC(), Result.textResult.Text);
        Press(Result.buttonConfirm!);
        // Waits for the way back from the arena to a normal chapter, so that the lobby is not
        // opened in the middle of a teleport.
        road.Host.RunUntil(static () => LevelManager.Instance is { banTeleport: false, currentChapterData.chapter: < 100 }, 20);

        // Taken before sweeping, as the expected sum is built on them: each of the eight sweeps
        // adds bestReward once more to cpu.
        var (best, parts) = (Record.myArcades[0].bestReward, Record.cpu);
        Assert.Same(lobby, Lobby<BattlePanel>(Mode.Arcade));
        Press(lobby.buttonComplete!);
        var sweeps = lobby.popupBattleSweep!.battleSweepItems;
        // The second choice asks for more than the 8 tickets left and is refused without taking
        // any. The third spends all 8, after which its own count falls to 0.
        Press(sweeps[1].buttonSweep);
        Assert.Equal((NoKeys + KeysInShop, 8), (Toast, Record.arcadeTicket));
        Press(sweeps[2].buttonSweep);
        Assert.Equal((0, 0, parts + 8 * best), (Record.arcadeTicket, sweeps[2].count, Record.cpu));
        Assert.Equal(LocalizeString.Format("소탕 완료 {0}회".LC(), 8), Result.textResult.Text);
        Press(Result.buttonConfirm!);
        Assert.False(lobby.popupBattleSweep.InPlay); // without keys there is nothing to choose

        // A new start reads the player again, so the values below show what was saved and not
        // merely what was in memory.
        road.Quit();
        road.StartGame();
        road.Play();
        Assert.Equal((0, 2, best, parts + 8 * best), (Record.arcadeTicket, Record.arcadeNum, Record.myArcades[0].bestReward, Record.cpu));
    }

    [Fact]
    public void The_hunt_for_the_boss_is_entered_through_the_servers_question()
    {
        var lobby = Lobby<BattleBossPanel>(Mode.Boss);
        Press(lobby.buttonStart);
        Press(lobby.popupBattleStart.buttonStartChallenge);
        Assert.Equal(NoKeys + KeysInShop, Toast);
        // With the free gift marked as taken, the toast must no longer send the player to the shop
        // for it.
        Record.periodProducts["hot_gift"] = 1; // fetched today
        Press(lobby.popupBattleStart.buttonStartChallenge);
        Assert.Equal(NoKeys, Toast);

        User.instance.SetUserInfoInt("bossTicket", 1);
        Press(lobby.popupBattleStart.buttonStartChallenge);
        road.Host.RunUntil(static () => Result.InPlay, 180);
        Assert.Equal(0, Record.bossTicket);
        // This is the player's first hunt, so today's damage and the best damage have to be the
        // same number.
        Assert.True(Record.bossTodayDamage > 0 && Record.bossTodayDamage == Record.bossBestDamage && Record.darkMatter > 0);
    }

    [Fact]
    public void A_battle_is_left_only_after_a_question_whichever_button_was_pressed()
    {
        var (level, question) = (LevelManager.Instance, PopupConfirm.instance!);
        level.TeleportByUI(ChapterCsvData.dict["Arcade"], 1);
        road.Host.RunUntil(() => level is { banTeleport: false, currentChapterData.uniqueId: "Arcade" });
        var (home, mode) = (Scene.First<ButtonVillage>(activeOnly: true)!.button, BattleHud.instance!.modeIndicator!.SceneObject.GetAbove<Button>()!);
        // Cancelling has to close the question and leave the battle as it was, or the second
        // button could not raise it again.
        foreach (var button in new[] { home, mode })
        {
            Press(button);
            Assert.True(question.InPlay);
            Press(question.buttonCancel!);
        }
        Assert.Equal(("Arcade", false), (level.currentChapterData!.uniqueId, User.IsMulti));
    }

    [Fact]
    public void Old_levels_of_a_defense_are_no_longer_ranked()
    {
        User.instance.SetUserInfoInt("defenseNum", 20);
        User.instance.SetUserInfoInt("defenseTicket", 1);
        var lobby = Lobby<BattlePanel>(Mode.Defense);
        // With 20 reached, the border lies between 15 and 16: five levels below is only practice,
        // four below still counts. The normal start stays open for both.
        foreach (var (level, isRanked) in new[] { (15, false), (16, true) })
        {
            lobby.GotoNum(level);
            lobby.popupBattleStart!.SetNum(lobby.currentNum);
            Assert.Equal((isRanked, true), (lobby.popupBattleStart.buttonStartChallenge.Interactable, lobby.popupBattleStart.buttonStartNormal.Interactable));
        }
        // A number too high is cut to the one after the 20 reached, not refused.
        lobby.GotoNum(99);
        Assert.Equal(21, lobby.currentNum);
    }

    [Fact]
    public void Each_mode_keeps_the_pages_that_were_chosen_for_it()
    {
        var rows = CharacterUpgradeCsvData.typeListDict[CharacterUpgradeCsvData.Type.ability];
        var row = rows[0];
        // Two pages exist, the first with four abilities and the second with one. That is why the
        // third button is off, and why exactly one line shows once the second page is chosen.
        Record.myAbilities = [rows.Take(4).ToDictionary(line => line.uniqueIdStr, line => line.maxValue), new() { [row.uniqueIdStr] = 3 }];
        var loadout = Lobby<BattlePanel>(Mode.Vr).loadout;
        Assert.Equal([true, true, false], loadout.abilities.characterButtons.Take(3).Select(page => page.button.Interactable));

        Press(loadout.abilities.characterButtons[1].button);
        Assert.Equal((1, 1), (Record.battleEquippedAbilities[(int)Mode.Vr], loadout.abilities.textStats.Count(line => line.InPlay)));
        // The choice is stored by mode, so Vr's new page must leave Arcade's at 0.
        Assert.Equal(0, Record.battleEquippedAbilities[(int)Mode.Arcade]);
        Press(loadout.buttonChangeAP.radioItems[1].button);
        Assert.True(loadout.patterns.openInfo.InPlay && !loadout.abilities.InPlay);
    }

    [Fact]
    public void Who_waits_for_a_guilds_battle_has_a_seat_and_stays_until_he_closes()
    {
        User.instance.SetUserInfoInt("dia", 9000);
        HttpNetworkManager.instance.ReqInfo("/setUpGuild", new() { ["guildName"] = "Dawn", ["guildMarkIdx"] = 0, ["guildDesc"] = "", ["joinType"] = 0 });
        // The guild is founded by the server and the push connection follows in its own time; the
        // lobby needs both.
        Wait(static () => User.instance.guildInfo is not null && SocketIOManager.instance.IsConnected);
        GotoUtil.Instance!.Goto_GuildFrame_Battle();
        road.Host.Run(0.5f);
        var (lobby, window) = (Scene.First<BattleBossPanel>(activeOnly: true)!, GotoUtil.Instance.guildFrame);
        User.instance.SetUserInfoInt("guildBattleTicket", 0);
        Press(lobby.buttonStart);
        Assert.Equal("길드 입장권이 부족합니다.".LC(), Toast);

        User.instance.SetUserInfoInt("guildBattleTicket", 1);
        Press(lobby.buttonStart);
        // Having joined is not enough: the first seat must also show the player's name, which
        // arrives with the room's list of members.
        Wait(() => lobby.joinedRoom && lobby.guildBattleMemberItems[0].textName!.Text == Record.userNickName);
        Assert.False(lobby.buttonStart.Interactable || window.buttonClose!.Interactable);

        // The close button is locked while he waits, so the frames are closed by code. That has to
        // leave the room and unlock the button again.
        GotoUtil.Instance.CloseAllframes();
        road.Host.Run(0.5f);
        Assert.True(!lobby.joinedRoom && window.buttonClose.Interactable);
    }

    /// <summary>The push channel keeps real time.</summary>
    void Wait(Func<bool> holds)
    {
        // Up to 1000 rounds of 5 ms real sleep and 0.02 of game time, so at least five real
        // seconds before giving up. The condition is asked once more at the end, which makes a
        // timeout fail here; it must therefore be free of side effects.
        for (var tries = 0; !holds() && tries < 1000; tries++)
        {
            Thread.Sleep(5);
            road.Host.Run(0.02f);
        }
        Assert.True(holds());
    }
}
