/*
 * Plays whole stretches of the game from the title on: the guide for new players, upgrades, buffs,
 * the way back from a stage that is too hard, and the ways between frames. Road starts, plays and
 * quits the game, and Host supplies time, clicks and keys. The guide's frame serves both as the
 * thing under test and as the place to click. Many steps wait for a state with RunUntil and then
 * run a little longer, so that moving parts have come to rest before a position is read or
 * clicked. Gold and quests are written straight into the user where earning them would take too
 * long.
 */
using System.Reflection;
using Orvantis.VisualFx;

namespace Orvantis.Game.Tests.Start;

public sealed class BattleScreenTests : IDisposable
{
    readonly Road road = new();

    Host Host => road.Host;
    static GuideManager Guide => GuideManager.instance!;

    public void Dispose() => road.Dispose();

    [Fact]
    public void A_new_player_is_led_from_his_first_blow_to_his_first_growth()
    {
        road.StartGame();
        road.Play(guided: true);

        // The game stands still until he has sent his hero into the fight and steered him.
        Host.RunUntil(() => Guide.killMonsterStep == 1);
        Assert.Equal((0, true, false), (Clock.Scale, BattleHud.instance!.buttonAuto!.IsManual(), BattleHud.instance!.buttonAutoNext!.IsAutoNextOn()));
        // Clicking the circle sends the hero into the fight. The restart right after it checks
        // that this step is remembered: the guide goes on with step 2.
        Host.Click(Guide.imageHighlightCircle);
        Host.Run(0.1f);
        road.Quit();
        road.StartGame();
        road.Play(guided: true); // what he has learned is not asked for again
        Host.RunUntil(() => Guide.killMonsterStep == 2);
        Assert.True(BattleHud.instance.buttonAuto.IsFullAutoOn());
        // Steering with a key counts as well; the step is then done, the pad fades out and time
        // runs again.
        Host.Press(Key.Right);
        Host.RunUntil(() => Guide.killMonsterStep == 4);
        Host.RunUntil(() => PadComponent.instance!.padOutCanvasGroup.Alpha == 0, 2);
        Assert.Equal(1, Clock.Scale);

        // From now on he may do as he likes, while the guide points at his reward.
        Host.RunUntil(() => Guide.darkPanel.Active, 60);
        Host.Run(2);
        Assert.Equal(0, BattleHud.instance!._mainQuestItemInGame!.Need<Image>().GetFlashAmount()); // the light over it has gone
        // Something other than what the guide points at: the frame must open, and the back key
        // must close it again.
        Host.Click("Tile 장비");
        Assert.False(BackButtonManager.instance!.IsClear());
        Host.Press(Key.Escape);

        // The frame goes where its target goes.
        var quest = BattleHud.instance._mainQuestItemInGame.SceneObject;
        var place = quest.Position;
        // A window of another shape moves the quest item, and the guide's frame has to follow it
        // to within 5 units.
        Screen.SetWindow(2400, 720, fullScreen: false);
        Host.Run(1);
        Assert.NotEqual(place, quest.Position);
        Assert.Equal(0, (Guide.imageHighlight.Position - quest.Position).Length(), 5f);
        Follow(); // takes the reward
        Assert.Equal(1, Road.Record.mainQuestIdx);
        Host.Click(PopupReward.instance!.buttonCancel!.SceneObject);

        User.instance.SetUserInfoDouble("gold", 1000);
        // It takes several steps to get from the battle to the upgrade button, so the guide is
        // followed until the first level is bought.
        while (Road.Record.GetUpgrade("attack") < 1)
            Follow();
        User.instance.SetUserInfoDouble("gold", 0); // the hint says where it comes from, until there is enough
        Host.RunUntil(() => Guide.textGuide.SceneObject.Parent!.Active);
        User.instance.SetUserInfoDouble("gold", 1000);
        Host.RunUntil(() => Guide.imageHighlight.InPlay); // the frame comes back until the quest has all its presses
        Host.Run(0.3f);
        // Stands in for a battle by switching on the object that the guide looks at; RefreshGuide
        // makes it look again.
        Guide.objectForBattleCheck!.Active = true; // in a battle of any mode it waits
        Guide.RefreshGuide();
        Host.RunUntil(static () => !Guide.darkPanel.Active);
        Guide.objectForBattleCheck.Active = false;
        Guide.RefreshGuide();
        Host.RunUntil(() => Guide.imageHighlight.InPlay);
        Host.Run(0.3f);
        var button = Guide.imageHighlight.Position.XY();
        // A drag that ends where it began holds the button for a second.
        Host.Drag(button, button, 1); // held, it presses on
        Host.Press(Key.Escape);
        Follow();
        // One level from following the guide and two from holding, and the last Follow takes the
        // reward, which moves the quest on to 2.
        Assert.Equal((3, 2), (Road.Record.GetUpgrade("attack"), Road.Record.mainQuestIdx));
        Assert.Empty(Host.Errors);

        // One step as the guide shows it: waits for the frame, lets it settle, clicks its middle
        // and gives the click time to work.
        void Follow()
        {
            Host.RunUntil(() => Guide.imageHighlight.InPlay);
            Host.Run(0.3f);
            Host.Click(Guide.imageHighlight);
            Host.Run(0.3f);
        }
    }

    /// <summary>
    /// Starts a game in which the guide points at the given quest. The quest and what it needs are
    /// set in a first, unguided run; the restart then lets the guide begin from the saved state.
    /// typeIdx without + 1 makes the quest the current one and not a finished one.
    /// </summary>
    void PlayGuidedBy(string quest, Action earn)
    {
        road.StartGame();
        road.Play();
        User.instance.SetUserInfoInt("mainQuestIdx", QuestCsvData.dict[quest].typeIdx);
        earn();
        road.Quit();
        road.StartGame();
        road.Play(guided: true);
        Host.Run(2);
        Host.Press(Key.Escape); // the hot times
        Host.Run(1);
    }

    [Fact]
    public void The_guide_frames_no_button_that_is_scrolled_away()
    {
        PlayGuidedBy("main_monster", static () => User.instance.PickEquipment(EquipmentCsvData.Type.material, 0, 100));
        GotoUtil.Instance!.Goto_UpgradeFrame_Monster();
        Host.Run(1);
        Assert.True(Guide.imageHighlight.InPlay);
        // Three notches down push the framed button out of sight and three up bring it back, and
        // the frame must go and come with it.
        foreach (var (notches, isSeen) in new[] { (-3, false), (3, true) })
        {
            Host.Wheel(new(640, 300), notches);
            Host.Run(0.3f);
            Assert.Equal(isSeen, Guide.imageHighlight.InPlay);
        }
    }

    [Fact]
    public void Each_quick_click_on_the_button_that_the_guide_frames_counts()
    {
        PlayGuidedBy("main_armor", static () => User.instance.SetUserInfoDouble("gold", 1e9));
        // The first click only leads to where armor is raised; the counted ones come after it.
        Host.Click(Guide.imageHighlight);
        Host.Run(1);
        // Seconds held and seconds between clicks, from a short tap to one with no pause after it.
        // Ten clicks must give ten levels at any of these paces.
        foreach (var (held, between) in (ReadOnlySpan<(float, float)>)[(0.05f, 0.15f), (0.1f, 0.1f), (0.2f, 0), (0.3f, 0.2f)])
        {
            BeginAnew();
            var (button, before) = (Guide.imageHighlight.Position.XY(), Road.Record.GetUpgrade("armor"));
            for (var i = 0; i < 10; i++)
            {
                Host.Drag(button, button, held);
                Host.Run(between);
            }
            // Both times are on either side so that a failure names the pace it happened at.
            Assert.Equal((held, between, 10), (held, between, Road.Record.GetUpgrade("armor") - before));
        }

        // Who clicks once and then holds may begin just as the frame comes back.
        for (var wait = 8; wait < 16; wait++)
        {
            BeginAnew();
            var (button, before) = (Guide.imageHighlight.Position.XY(), Road.Record.GetUpgrade("armor"));
            Host.Drag(button, button, 0);
            Host.Run(wait / 60f);
            Host.Drag(button, button, 0.7f);
            Assert.Equal((wait, true), (wait, Road.Record.GetUpgrade("armor") - before > 3));
        }

        // Held, it presses on, and letting go is no further click, also after a look beside it.
        BeginAnew();
        // The pointer's events are sent by hand, as the exit has to come while the button is still
        // held.
        var (frame, pointer, level) = (Guide.imageHighlight.Need<GuideTouch>(), new PointerEvent(), Road.Record.GetUpgrade("armor"));
        frame.OnPointerDown(pointer);
        Host.Run(0.7f);
        frame.OnPointerExit(null);
        frame.OnPointerUp(pointer);
        Assert.True(Road.Record.GetUpgrade("armor") > level && !pointer.IsClick);
        Assert.Empty(Host.Errors);

        // Empties the quest's count so that the guide has something to frame again; adding 0 makes
        // the quest look at its new state. The wait at the end lets the frame come to rest before
        // its position is read.
        void BeginAnew()
        {
            Road.Record.myQuests["main_armor"] = new();
            User.instance.AddQuestCount("main_armor", 0);
            Host.RunUntil(() => Guide.imageHighlight.InPlay);
            Host.Run(0.5f);
        }
    }

    [Fact]
    public void Who_falls_too_far_out_is_led_back_by_one_press()
    {
        road.StartGame();
        road.Play();
        var level = LevelManager.Instance;
        User.instance.AddUpgrade("attack", 20); // enough for the first stages
        // Far beyond what 20 levels of attack can win, so the hero falls and the bubble with the
        // advice appears.
        level.TeleportByUI(ChapterCsvData.dict["Chapter3_1"]);
        Host.RunUntil(() => AdviceButton() is not null, 60);
        Host.Run(0.5f);
        road.Click(AdviceButton()!);
        // The chapter changes before teleporting is allowed again, so both are waited for.
        Host.RunUntil(() => level.currentChapterData is { chapter: 1 } && !level.banTeleport);
        Assert.Null(AdviceButton());
        Assert.Empty(Host.Errors);

        static Button? AdviceButton() => Scene.First<SpeechBubbleUI>(activeOnly: true)?.buttonMove is { InPlay: true } button ? button : null;
    }

    [Fact]
    public void Gold_buys_a_step_whole_or_not_at_all()
    {
        road.StartGame();
        road.Play();
        Host.Run(1);
        Host.Click("Tile 성장");
        Host.Run(0.5f);
        var panel = Scene.First<CharacterUpgradePanel>(activeOnly: true)!;
        var attack = panel.characterUpgradeItems[0];
        var sheet = Scene.First<CharacterPanel>(activeOnly: true)!;

        // The second choice buys ten levels at a time, and the price read below is that of all
        // ten.
        road.Click(panel.upgradeLevelTabMenu.radioItems[1].button);
        var price = attack.GetUpgradePrice().Price;
        SetGold(price / 2); // the hero may earn a little meanwhile
        // Half the price might pay for some of the ten levels, but a step is not split for lack of
        // gold: nothing may be bought.
        road.Click(attack.buttonUpgrade);
        Assert.Equal(0, Road.Record.GetUpgrade("attack"));
        Assert.False(attack.iconNotice!.Active);

        var power = sheet.textPower.Text;
        SetGold(price);
        Assert.True(attack.iconNotice.Active);
        road.Click(attack.buttonUpgrade);
        Host.Run(0.1f);
        Assert.Equal((10, "Lv.10"), (Road.Record.GetUpgrade("attack"), attack.textLevel.Text));
        Assert.True(Road.Record.gold < price);
        Assert.NotEqual(power, sheet.textPower.Text);

        // Near the limit it buys only what is left.
        var chance = panel.characterUpgradeItems.First(static row => row.csvData.uniqueId == "criticalRatePoint");
        // Three below the limit with a step of ten: the press must stop at the limit and the price
        // turn into a dash.
        User.instance.AddUpgrade("criticalRatePoint", chance.csvData.maxUpgrade - 3);
        SetGold(1e12);
        road.Click(chance.buttonUpgrade);
        Host.Run(0.1f);
        Assert.Equal((chance.csvData.maxUpgrade, "Lv.Max", "-"), (Road.Record.GetUpgrade("criticalRatePoint"), chance.textLevel.Text, chance.textPrice.Text));

        var newHero = Scene.First<PopupNewHero>()!;
        newHero.Show(User.instance.attrList[0], isInBattle: true);
        Host.Run(0.5f);
        Assert.Equal((true, false), (newHero.textDescBatttle.InPlay, newHero.textDescUnlock.InPlay));
        Assert.Empty(Host.Errors);

        static void SetGold(double gold) => User.instance.SetUserInfoDouble("gold", gold);
    }

    [Fact]
    public void A_bought_buff_ends_with_its_time()
    {
        road.StartGame();
        road.Play();
        // Outside the fight nothing else changes the stats, so they can be compared exactly.
        road.Rest();
        // In the order of the buffs below: attack doubles damage, epRegen doubles the
        // regeneration, and lifeArmor halves the damage received.
        AttributeType[] stats = [AttributeType.damage, AttributeType.regenEp, AttributeType.receivedDamage];
        var usual = Stats();
        foreach (var buff in new[] { "attack", "epRegen", "lifeArmor" })
            User.instance.SetMyDateTime(buff, User.instance.modServerTime.AddSeconds(3.4));
        Assert.Equal([usual[0] * 2, usual[1] * 2, usual[2] / 2], Stats());
        // Longer than the 3.4 seconds the buffs were given, with time for the stats to be reckoned
        // again.
        Host.Run(5);
        Assert.Equal(usual, Stats());

        double[] Stats() => [.. stats.Select(User.instance.attrList[0].GetStatValue)];
    }

    [Fact]
    public void The_first_time_of_each_buff_is_free_and_its_button_says_so()
    {
        road.StartGame();
        road.Play();
        var popup = Scene.First<PopupBuffs>()!;
        QuestWay.Go(QuestCsvData.dict["main_getBuff4"]);
        Host.Run(0.5f);
        foreach (var (key, button) in new[] { ("attack", popup.buttonAttack), ("lifeArmor", popup.buttonLifeArmor), ("epRegen", popup.buttonEpRegen) })
        {
            Assert.Equal("Free", Caption());
            road.Click(button);
            // The buff runs and the popup has finished with this type; before that, the next
            // button could be pressed too early.
            Host.RunUntil(() => User.instance.GetRemainSeconds(key, 0) > 0 && popup.currentType is null);
            Host.Run(1);
            Assert.Equal("Watch ad", Caption());

            // Looks the label up anew on each call, since the text changes between the two checks.
            string Caption() => button.SceneObject.GetBelow<Label>()!.Text;
        }
    }

    [Fact]
    public void Every_way_leads_somewhere_and_the_back_key_leads_home()
    {
        road.StartGame();
        road.Play();
        Host.Run(1);
        var ways = GotoUtil.Instance!;
        // Finds the ways by reflection, so a new one is tested without being listed here. Those
        // with no argument or a single int are taken, and the int is given as 2, as in
        // "Goto_QuestFrame_Tab, 2".
        var names = typeof(GotoUtil).GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .Where(static way => way.Name.StartsWith("Goto_") && way.Name is not ("Goto_Village" or "Goto_PreviousChapter"))
            .Where(static way => way.GetParameters().All(static argument => argument.ParameterType == typeof(int)) && way.GetParameters().Length < 2)
            .Select(static way => way.GetParameters().Length == 0 ? way.Name : way.Name + ", 2");
        foreach (var name in names)
        {
            ways.GotoByCode(name);
            Host.Run(0.1f);
            var isForMembers = name is "Goto_GuildFrame_Info" or "Goto_GuildFrame_Battle" or "Goto_GuildFrame_GuildDefense";
            // One of the two must hold and not both: a way opens some frame, unless it is for
            // guild members, which this player isn't. The name tells which way failed.
            Assert.True(isForMembers != ways.allFrames.Any(static frame => frame.InPlay), name);
        }

        ways.GotoByCode("Goto_QuestFrame_Tab, 2");
        Host.Run(0.1f);
        // The ways count tabs from one, so 2 is the item at index 1.
        Assert.True(ways.questFrame_TabMenu.tabItems[1].activated);
        ways.Goto_ShopFrame_Random();
        Host.Run(0.1f);
        // The shop was opened from the quests, so the first press leads back there and the second
        // closes the last frame.
        Host.Press(Key.Escape);
        Assert.Equal((true, false), (ways.questFrame.InPlay, ways.shopFrame.InPlay));
        Host.Press(Key.Escape);
        Assert.DoesNotContain(ways.allFrames, static frame => frame.InPlay);

        // An unknown way must be passed over, with no exception and no error in the log.
        ways.GotoByCode("Goto_Nowhere");
        Assert.Equal("Chapter1_1", User.instance.GetTargetChapterDataWithPower(true).uniqueId); // though a beginner is too weak for it
        Assert.Empty(Host.Errors);
    }
}
