/*
 * Checks that links, given as methods or as text codes, lead to the right window, tab or stage.
 * Most tests follow a way, let the host run briefly so that the window can open, and then read
 * what is in play. The last one counts open windows through BaseFrame.showCount, which decides
 * whether the battle screen is visible.
 */
namespace Orvantis.Game.Tests.Start;

public sealed class NavigationTests() : ScreenTests(rests: false)
{
    Host Host => road.Host;
    /// <summary>
    /// Joins the names of the open windows with spaces; an empty string means that none is open.
    /// </summary>
    static string Open => string.Join(' ', Ways.allFrames.Where(static frame => frame.InPlay).Select(static frame => frame.Name));

    [Fact]
    public void A_link_that_does_not_fit_opens_the_nearest_tab_or_says_why_not()
    {
        Go(static () => Ways.Goto_QuestFrame_Main());
        // An index past the end falls back to the last tab.
        Go(static () => Ways.Goto_ShopFrame_Tab(99));
        Assert.Equal(("ShopFrame", Ways.shopFrame_TabMenu.tabItems[^1]), (Open, Ways.shopFrame_TabMenu.currentItem));

        // The player has no guild, so the shop stays open and an alert gives the reason.
        Go(static () => Ways.Goto_GuildFrame_Info());
        Assert.Equal("ShopFrame", Open);
        Assert.Equal("먼저 길드에 가입해야 합니다.".LC(), AlertUI.instance!.textAlert!.Text);

        // "second" is no tab number; the link ends with no window open, and the battle screen must
        // be back with it.
        Go(static () => Ways.GotoByCode("Goto_QuestFrame_Tab,second"));
        Assert.Equal("", Open);
        Assert.Equal((0, 1f), (BaseFrame.showCount, BattleHud.instance!.ingameUI!.Alpha));

        void Go(Action way)
        {
            way();
            Host.Run(0.2f);
        }
    }

    /// <summary>
    /// Each entry is the ending of a code and the Korean label of its tab. Splitting at the first
    /// space only keeps labels such as "퀀텀 점프" whole, and LC() turns them into the language in use.
    /// </summary>
    [Theory]
    [InlineData("Upgrade", "Upgrade 능력치, Liberation 해탈, Quantum 퀀텀 점프, Monster 몬스터, SetBonus 세트효과, Ability 어빌리티, Special 특수")]
    [InlineData("Equipment", "Equipment 장비, SetBonus 세트효과, NanoMachine 나노머신, Drone 드론, Computer 컴퓨터, Amplifier 증폭기, Satellite 공격위성")]
    [InlineData("Skill", "Skill_Basic 기본, Skill_Survive 생존, Skill_Aoe 광역, Skill_Buff 버프, Skill_SetBonus 세트효과")]
    [InlineData("Summon", "Equipment 장비, Drone 드론, Amplifier 증폭기, Skill 초능력")]
    [InlineData("Shop", "HotNew 핫앤뉴, Normal 잡화, Dia 보석, Costume 꾸미기, Mileage 마일리지, Random 랜덤")]
    [InlineData("Quest", "Main 메인, Daily 일일, Normal 반복, Attendance 출석, Title 칭호")]
    [InlineData("Event", "BattlePass 배틀 패스, MissionEvent 미션, ChangeEvent 교환, HotTime 핫타임, Attendance 출석, Dice 주사위")]
    [InlineData("Costume", "Head 머리, Cloth 의상, Hat 모자, Weapon 무기, Acc 장신구, Wing 날개, Tail 꼬리, Baloon 풍선")]
    [InlineData("Package", "Limit 한정, Skill 초능력")]
    [InlineData("Inventory", "Box 상자, Resource 자원")]
    [InlineData("Guild", "Join 가입, Shop 상점, Ranking 랭킹")]
    public void A_way_opens_the_tab_that_it_names(string frame, string ways)
    {
        foreach (var way in ways.Split(", ").Select(static way => way.Split(' ', 2)))
        {
            Ways.GotoByCode($"Goto_{frame}Frame_{way[0]}");
            Host.Run(0.1f);
            var tab = Ways.allFrames.Find(static frame => frame.InPlay)!.SceneObject.GetBelow<TabMenu>()!.currentItem!;
            // The code stands on both sides, so it never decides the result but names the tab when
            // the labels differ.
            Assert.Equal((way[0], way[1].LC()), (way[0], tab.SceneObject.GetBelow<Label>()!.Text));
        }
    }

    [Fact]
    public void The_map_has_a_tab_for_each_chapter() => Assert.Equal(ChapterCsvData.FieldChapters, Ways.teleportPanel.tabMenu.tabItems.Length);

    [Fact]
    public void The_stage_that_is_asked_for_lies_in_sight()
    {
        Ways.Goto_TeleportPanel(2, 35);
        Host.Run(1);
        // Stage 35 has index 34.
        Host.Click(Ways.teleportPanel.teleportDrag.buttonChapters[34].SceneObject); // an error, were it outside the strip
    }

    /// <summary>
    /// A number is chapter * 10000 + stage * 100. With 21200 cleared the next stage is 2-13, and
    /// after 24100, the end of chapter 2, it is 3-1. A goal that is already cleared, such as 20500
    /// or 184100, is opened itself: 2-5 and 18-41.
    /// </summary>
    [Theory]
    [InlineData(21200, 30500, 2, 13)]
    [InlineData(24100, 30500, 3, 1)]
    [InlineData(24100, 20500, 2, 5)]
    [InlineData(184100, 184100, 18, 41)]
    public void A_quest_for_a_stage_leads_there_or_to_the_next_one_on_the_way(int cleared, int goal, int chapter, int num)
    {
        Record.clearedChapterNum = cleared;
        QuestWay.Go(QuestCsvData.dict[$"main_clearChapter_{goal}"]);
        Host.Run(1);
        // Both indexes count from zero, hence the + 1.
        Assert.Equal((chapter, num), (Ways.teleportPanel.chapterIdx + 1, Ways.teleportPanel.teleportDrag.currentIdx + 1));
    }

    [Fact]
    public void The_battle_screen_stays_hidden_until_the_last_window_closes()
    {
        Ways.Goto_UpgradeFrame_Monster();
        Host.Run(0.2f);
        Ways.Goto_TeleportPanel(1, 1);
        Host.Run(0.2f);
        Assert.Equal(2, BaseFrame.showCount);

        // Escape closes one window at a time: the count falls from 2 to 1 with the battle screen
        // still hidden, and only at 0 does its alpha return to 1.
        Host.Press(Key.Escape);
        Assert.Equal((1, 0f), (BaseFrame.showCount, BattleHud.instance!.ingameUI!.Alpha));
        Host.Press(Key.Escape);
        Assert.Equal((0, 1f), (BaseFrame.showCount, BattleHud.instance!.ingameUI.Alpha));
    }
}
