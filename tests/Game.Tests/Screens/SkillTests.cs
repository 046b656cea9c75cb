/*
 * Presses buttons on the skill screens of a running game and then reads the player's records,
 * labels and notice badges. Open leads to a tab of the skill frame and hands back its panel. Own
 * then puts a skill at an exact level with one spare copy, from which a test can reckon what a
 * press may buy. The state belongs to the player, so the order within a test matters: what a later
 * press can do depends on what the earlier ones left.
 */
namespace Orvantis.Game.Tests.Screens;

/// <summary>
/// The tests count tabs from zero and the way takes tab + 1, so Open&lt;SkillPanel&gt;(0) goes to
/// tab 1.
/// </summary>
public sealed class SkillTests() : ScreenTests(rests: false)
{
    T Open<T>(int tab) where T : Component => Open<T>(() => Ways.Goto_SkillFrame_Tab(tab + 1));

    /// <summary>At that level, with one spare copy.</summary>
    static void Own(string skill, int level)
    {
        var row = SkillCsvData.dict[skill];
        // The first pick makes sure there is an entry to write to. Its count is then set to 0,
        // whatever the pick left there, so the second pick brings exactly the one spare copy.
        Player.PickSkill(row, 1, null);
        (Player.GetSkillInfo(row)!.level, Player.GetSkillInfo(row)!.count) = (level, 0);
        Player.PickSkill(row, 1, null);
    }

    [Fact]
    public void A_set_of_skills_rises_with_its_lowest()
    {
        var panel = Open<SkillSetBonusPanel>(4);
        var set = panel.setBonusItems[0];
        // The last member is left out, so the lowest of the set is a skill not owned, and the
        // press below must buy nothing.
        foreach (var skill in set.csvData.Members.SkipLast(1))
            Own(skill, 4);
        Press(set.buttonUpgrade);
        Assert.Equal((0, false), (Player.GetSetBonusInfo("setSkill", set.csvData), panel.noticeChild.IsNotice()));

        // Now the lowest stands at 2 and the others at 4, so the set may rise to 2.
        Own(set.csvData.setId4, 2);
        Assert.True(panel.noticeChild.IsNotice());
        var critical = Player.attrList[0].GetStatBaseValue(AttributeType.criticalValue);
        // One press more than the two levels on offer; the third must change nothing.
        for (var i = 0; i < 3; i++)
            Press(set.buttonUpgrade);
        Assert.Equal((2, false), (Player.GetSetBonusInfo("setSkill", set.csvData), panel.noticeChild.IsNotice()));
        Assert.Equal(critical + 2 * set.csvData.stat1Value, Player.attrList[0].GetStatBaseValue(AttributeType.criticalValue), 1e-6);
        // The lock lies over the member at 2, which holds the set back, and not over the three at
        // 4.
        Assert.Equal([false, false, false, true], set.skillSetItems.Select(static skill => skill.objectLock is { SceneObject.Active: true, Color.A: 1 }));

        // A member leads to its row, on the tab of its kind.
        road.Click(set.skillSetItems[2].button);
        road.Host.Run(1);
        Assert.Equal(SkillCsvData.Type.aoe, Scene.First<SkillPanel>(activeOnly: true)!.type);
    }

    [Fact]
    public void Who_turns_to_an_empty_page_hears_that_his_hero_does_not_fight_so()
    {
        road.Rest(); // no power cools down there
        const string word = "초능력이 없으면 영웅은 싸우지 않습니다.";
        var (pages, alert) = (BattleHud.instance!.inGameSkillUsePanel!.slotButtons, AlertUI.instance!);
        Press(pages[1].button);
        Assert.Equal((1, word.LC()), (Player.equippedSkillSlotIdx, alert.textAlert!.Text));

        // Emptied so that text found later can come from the next presses alone: the first page,
        // and the third once "_auto_" is 0.
        alert.textAlert.Text = "";
        Press(pages[0].button);
        Preferences.Set("_auto_", 0);
        Press(pages[2].button);
        Assert.Equal((2, ""), (Player.equippedSkillSlotIdx, alert.textAlert.Text));
    }

    [Fact]
    public void A_press_buys_one_level_and_upgrade_all_what_the_copies_pay_for()
    {
        var panel = Open<SkillPanel>(0);
        var item = panel.skillItems[0];
        Own(item.csvData.uniqueIdStr, 1);
        var price = Player.GetSkillUpgradePrice((int)item.csvData.rank, 1);
        // With a price p the spare copy makes this 4p - 1. The press takes p, and upgrade all
        // takes 2p for levels 3 and 4, which leaves p - 1, one short of another level. With p = 5:
        // 19, 14, then 4.
        Player.PickSkill(item.csvData, price * 4 - 2, null);

        Press(item.buttonUpgrade);
        Assert.Equal(2, Player.GetSkillLevel(item.csvData.uniqueIdStr));
        Press(panel.buttonUpgradeAll);
        Assert.Equal((4, price - 1), (Player.GetSkillLevel(item.csvData.uniqueIdStr), Player.GetSkillInfo(item.csvData)!.count));
        Assert.False(item.iconNoticeUpgrade.Active || panel.iconUpgradeAllNotice.Active);
    }

    [Fact]
    public void Upgrade_all_raises_rows_that_lie_unseen_behind_its_button_as_far_as_the_others()
    {
        var panel = Open<SkillPanel>(0);
        foreach (var item in panel.skillItems)
        {
            Own(item.csvData.uniqueIdStr, 1);
            Player.PickSkill(item.csvData, 10 * Player.GetSkillUpgradePrice((int)item.csvData.rank, 1), null);
        }
        var (scroll, place) = (panel.SceneObject.GetBelow<ScrollView>()!, panel.buttonUpgradeAll.SceneObject.Position.XY());
        bool IsBehind() => panel.skillItems.Any(item => item.buttonUpgrade.SceneObject.UiRect!.Contains(place));
        // Scrolls from one end to the other in steps of 0.005 and stops once a row's button lies
        // under the place of the big one. The layout must run after each step, or the rectangles
        // would be those of the step before.
        for (var at = 1f; at > 0 && !IsBehind(); at -= 0.005f)
        {
            scroll.ScrollPosition = new(0, at);
            Canvas.LayOutAll();
        }
        // The loop also ends when no such place was found, and then the press would prove nothing.
        Assert.True(IsBehind());

        Press(panel.buttonUpgradeAll);
        Assert.False(panel.iconUpgradeAllNotice.Active);
    }
}
