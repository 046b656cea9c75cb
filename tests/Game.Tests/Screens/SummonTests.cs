/*
 * Summons with gems and cubes on the summon frame and checks what was paid, what was gained and
 * what the result popup shows. The constructor opens the frame and keeps its first panel; Result
 * and Shown read that panel's popup. Press carries a summon through to the end of its show, while
 * tests that need a moment in between click or call ReqSummon themselves. Gems, levels and
 * experience are written into the record first, as they decide what a summon costs and brings.
 */
namespace Orvantis.Game.Tests.Screens;

public sealed class SummonTests : ScreenTests
{
    readonly SummonPanel panel;

    public SummonTests()
    {
        Scene.First<GotoUtil>()!.summonFrame.SetOn();
        road.Host.Run(0.3f);
        panel = Scene.First<SummonPanel>()!;
    }

    PopupSummonResult Result => panel.popupSummonResult;
    int Shown => Result.resultItems.Count(item => item.SceneObject.Active);

    void Press(Button button)
    {
        road.Click(button);
        // The button opens again when the summon has been answered. The short run gives the show
        // time to begin, as otherwise the last wait could pass before it had; that one then lasts
        // until the show is over, 10 seconds at most.
        road.Host.RunUntil(() => panel.buttonSummon1.Interactable);
        road.Host.Run(0.2f);
        road.Host.RunUntil(() => !Result.showedAni, 10);
    }

    [Fact]
    public void One_tap_skips_the_gate_and_shows_all_that_is_new()
    {
        (Record.dia, Record.summonExpSub1) = (100, 95);
        road.Click(panel.buttonSummon11);
        // Press would wait for the end of the show, and the tap has to fall while the gate is
        // still there.
        road.Host.RunUntil(() => Result.gate.InPlay);
        road.Host.Run(0.2f);
        Assert.True(Result.showedAni);

        road.Click(Result.gate.skip);
        Assert.Equal((false, false, 11), (Result.gate.InPlay, Result.showedAni, Shown));
        // Two of a kind among the eleven share one entry in the record, so there may be fewer tags
        // than items.
        Assert.Equal(Record.equipmentSubs1.Count, Result.newTags.Count(static tag => tag.InPlay));
        // The experience began at 95, so that this one summon lifts the level to 2 and the sign of
        // it appears.
        Assert.Equal((2, true), (Record.summonLevelSub1, Result.risen.InPlay));
    }

    [Fact]
    public void A_cube_pays_before_gems_do_and_levels_add_pulls()
    {
        (Record.dia, Record.summonBox34Equipment, Record.summonLevelSub1) = (300, 1, 3);
        Press(panel.buttonSummon34);
        // Level 3 adds two pulls to the 34. The cube is gone and the 300 gems are untouched.
        Assert.Equal((36, 0, 300, 15, 30), (Shown, Record.summonBox34Equipment, Record.dia, Record.mileage, Record.summonExpSub1));
        Assert.Equal(36, Record.equipmentSubs1.Values.Sum(stack => stack.count));

        Press(Result.buttonSummon34);
        Assert.Equal((36, 0), (Shown, Record.dia));
        // Neither cube nor gems are left, so this press must do nothing: the mileage stays at the
        // 15 + 15 of the two paid summons.
        Press(Result.buttonSummon34);
        Assert.Equal(30, Record.mileage);
    }

    [Fact]
    public void Summoning_by_itself_ends_when_the_gems_do()
    {
        // At 100 gems a summon the press leaves 250, the two that follow by themselves leave 150
        // and 50, and then the toggle must go off.
        Record.dia = 350;
        Press(panel.buttonSummon11);
        Result.toggleAuto.On = true;
        road.Host.RunUntil(() => !Result.toggleAuto.On, 20);
        Assert.Equal((50, 11), (Record.dia, Shown));
    }

    [Fact]
    public void The_same_gems_pay_one_summon_only_and_for_the_slot_that_was_open()
    {
        Record.dia = 300;
        var drones = Scene.All<SummonPanel>().First(static other => other.type == SummonPanel.Type.drone);
        panel.equipmentSubTabMenu!.tabItems[^1].Activate();
        panel.ReqSummon(2);
        // The tab changes and the drones ask before any frame has run, so both requests are under
        // way with gems for one. The items must still go to the slot that was open when the first
        // was sent.
        panel.equipmentSubTabMenu.tabItems[0].Activate();
        drones.ReqSummon(2);
        road.Host.RunUntil(() => panel.buttonSummon1.Interactable && drones.buttonSummon1.Interactable);
        Assert.Equal((0, 34, 0), (Record.allDia, Record.equipmentSubs7.Values.Sum(static stack => stack.count), Record.drones.Count));
    }

    [Fact]
    public void The_promised_skill_is_a_mythic_one_however_many_skills_there_are()
    {
        // Ten more rows at the front shift the place of all the others, so a promised skill that
        // was looked up by a fixed place in the list would be the wrong one.
        SkillCsvData.list.InsertRange(0, Enumerable.Repeat(SkillCsvData.dict["FireBall"], 10));
        (Record.dia, Record.summonLevelSkill, Record.ceilingCount) = (20, 6, GameConst.MaxCeilingCount - 1);
        Ways.Goto_SummonFrame_Skill();
        road.Host.Run(0.3f);
        Press(Scene.First<SummonPanel>(activeOnly: true)!.buttonSummon1);
        // The count began one short of the ceiling; this pull reaches it and sets it back to 0.
        Assert.Equal((0, 0), (Record.dia, Record.ceilingCount));
    }

    [Fact]
    public void The_history_tells_what_today_has_brought()
    {
        Record.dia = 1000;
        Press(panel.buttonSummon11);
        Result.SetOff();
        var history = panel.popupSummonResult.SceneObject.Parent!.GetBelow<PopupSummonHistory>()!;
        history.SetOn();
        // The rows come some time after the popup opens, so the cells can't be read at once.
        road.Host.RunUntil(() => history.SceneObject.GetAllBelow<SummonHistoryItem>(activeOnly: true).Count > 0, 5);
        var cells = history.SceneObject.GetAllBelow<Item>(activeOnly: true);
        // Copies of one item share a cell, so the counts are added up and not the cells.
        Assert.Equal(11, cells.Sum(static cell => int.Parse(cell.textCount.Text)));
        Assert.Empty(road.Host.Errors);
    }

    [Fact]
    public void Level_rewards_come_one_by_one()
    {
        var reward = panel.popupSummonReward;
        Record.summonLevelSkill = 3;
        reward.SetType(SummonPanel.Type.skill);
        var before = Record.dia;
        // Totals since the start: 100 for the first level, 150 more for the second, and nothing
        // for the third call, as level 3 has just two rewards to give.
        foreach (var expected in new[] { 100, 250, 250 })
        {
            reward.OnClickGetReward();
            Assert.Equal(before + expected, Record.dia);
        }
        Assert.Equal(2, Record.summonRewardedSkill);
    }
}
