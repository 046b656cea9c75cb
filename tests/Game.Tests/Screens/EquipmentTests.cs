/*
 * Works through the tabs of the equipment window and the costume window: making, upgrading,
 * wearing and claiming, with the costs and the effect on the player's attack. Open brings up a
 * tab, Find puts items into the player's hands, and Stat, Progress and Count read the current
 * state at each call. A value needed for comparison must therefore be stored before the press that
 * changes it. Many tests end with Return and then look things up again instead of trusting objects
 * they already held.
 */
using Type = Orvantis.Game.EquipmentCsvData.Type;

namespace Orvantis.Game.Tests.Screens;

public sealed class EquipmentTests : ScreenTests
{
    static double Stat(AttributeType type) => User.instance.attrList[0].GetStatBaseValue(type);
    static double Attack => Stat(AttributeType.attack);
    /// <summary>
    /// A quest not begun and equipment never found have no info at all; here both count as 0.
    /// </summary>
    static int Progress(string quest) => User.instance.GetQuestInfo(quest)?.count ?? 0;
    static int Count(string id) => User.instance.GetEquipmentInfo(EquipmentCsvData.dict[id])?.count ?? 0;
    static void Find(string id, int count = 1) => User.instance.PickEquipment(EquipmentCsvData.dict[id], count);

    /// <summary>
    /// Tabs are counted from 0 in these tests, but from 1 in the method that opens them.
    /// </summary>
    T Open<T>(int tab) where T : Component => Open<T>(() => Ways.Goto_EquipmentFrame_Tab(tab + 1));

    [Fact]
    public void Nano_machines_grow_copy_by_copy_and_once_more_when_worn()
    {
        var panel = Open<EquipmentSubPanel>(2);
        var nano = (EquipmentNanoItem)panel.equipmentItems[2];
        Find("Nano3", 30);
        // One of the two materials is still missing, so nothing is made and the machine has no
        // info yet.
        Press(nano.buttonCreate);
        Assert.Null(User.instance.GetEquipmentInfo(nano.csvData));
        // The need grows with the number of copies and must stop at the largest int instead of
        // overflowing into a negative, payable amount.
        Assert.Equal(int.MaxValue, EquipmentNanoItem.GetNeed(nano.csvData.materialDataList![0], 10_000));

        Find("NanoA", 10);
        Assert.True(nano.iconNoticeCreate.Active);
        var (attack, row) = (Attack, nano.csvData);
        Press(nano.buttonCreate);
        Press(nano.buttonCreate);
        Press(nano.buttonCreate); // the third would need 30 more
        // Two copies used up all 30 Nano3 and 9 of the 10 NanoA. The refused third press took
        // nothing, and the notice went out with the means to pay.
        Assert.Equal((2, 0, 1, false), (Count("NanoMachine_2"), Count("Nano3"), Count("NanoA"), nano.iconNoticeCreate.Active));
        // The first copy gives its full value and the second adds stat1IncreaseNano of it, so
        // dividing by 1 + increase yields the value of one copy.
        var one = (Attack - attack) / (1 + row.stat1IncreaseNano);
        Assert.True(one > 0 && panel.noticeChild!.IsNotice());

        Press(nano.buttonEquip!);
        // Wearing raises the factor from 1 + increase to 1 + 6 * increase, five further steps on
        // the same base. The tolerance is relative, since these are sums of large doubles.
        Assert.Equal(attack + one * (1 + 6 * row.stat1IncreaseNano), Attack, 1e-6 * Attack);
        Assert.Equal((1, 1, false), (Progress("main_createNano"), Progress("main_equipNano"), panel.noticeChild!.IsNotice()));
        Return();
        Assert.Equal((2, 2), (Count("NanoMachine_2"), Record.equippedNanoMachineIdx));
    }

    [Fact]
    public void Computers_are_built_in_their_order_and_grow_by_parts()
    {
        var panel = Open<EquipmentComputerPanel>(4);
        Press(panel.equipmentItems[0].buttonUpgrade!);
        Assert.Equal("먼저 제작해야 합니다.".LC(), AlertUI.instance!.textAlert!.Text);
        // One part short of the 250 that the first computer costs: nothing may be built or taken,
        // and no notice may show.
        User.instance.SetUserInfoDouble("cpu", 249);
        Press(panel.buttonCreate);
        Assert.Equal((249, 0, false), (Record.cpu, Count("Computer_0"), panel.noticeChild!.IsNotice()));

        // Exactly the price of building and of two upgrades, so cpu must end at 0. A new computer
        // starts at level 0 and stands at 2 afterwards.
        User.instance.SetUserInfoDouble("cpu", 250 + 250 + 340);
        Assert.True(panel.noticeChild.IsNotice());
        var attack = Attack;
        Press(panel.buttonCreate);
        var built = Attack;
        Assert.True(built > attack);
        Press(panel.equipmentItems[0].buttonUpgrade!);
        Press(panel.equipmentItems[0].buttonUpgrade!);
        var level = User.instance.GetEquipmentInfo(Type.computer, 0)!.level;
        Assert.Equal((0, 2, 1, 2), (Record.cpu, level, Progress("main_createComputer"), Progress("main_upgradeComputer")));
        Assert.True(Attack > built);
        // Once Computer_0 exists, the create button moves on to the next in the order.
        Assert.Equal("Computer_1", panel.GetTargetCreateData()!.uniqueId);
        Return();
        Assert.Equal(2, User.instance.GetEquipmentInfo(Type.computer, 0)!.level);
    }

    [Fact]
    public void The_best_kind_says_by_how_much_a_grown_lesser_one_beats_it()
    {
        var rows = EquipmentCsvData.typeListDict[EquipmentCsvData.Type.equipmentSub1];
        Player.PickEquipment(rows[0], 1);
        Player.PickEquipment(rows[1], 1);
        Player.EquipEquipment(rows[0]);
        var panel = Open<EquipmentSubPanel>(0);
        // While both are fresh, the second kind is better than the worn first and is marked as a
        // gain.
        Assert.Contains("▲", panel.equipmentItems[1].textDesc.Text);

        // Level 9 makes the lesser kind count ten times its base value. The level is written
        // straight into the info, so the change has to be announced by hand before the panel shows
        // it.
        Player.GetEquipmentInfo(rows[0])!.level = 9;
        Player.EventChangeEquipment(rows[0]);
        road.Host.Run(0.1f);
        Assert.Contains($"▼{rows[0].stat1Value * 10 - rows[1].stat1Value}%", panel.equipmentItems[1].textDesc.Text);
        Assert.Contains($"{rows[0].stat1Value * 10}", panel.equipmentItems[0].Cell.Explanation);
    }

    [Fact]
    public void A_whole_set_is_claimed_once()
    {
        var panel = Open<EquipmentSetBonusPanel>(1);
        var set = panel.setBonusItems[1];
        // The first piece is left out, which keeps the set incomplete; it is found further down,
        // after the claim has failed once.
        foreach (var piece in EquipmentSetBonusItem.Members(set.csvData).Skip(1))
            Find(piece.uniqueId);
        Press(set.buttonGet);
        Assert.Equal((0, false), (Progress("main_setBonus"), panel.noticeChild.IsNotice()));

        Find(set.csvData.setId1);
        Assert.True(panel.noticeChild.IsNotice());
        var (attack, gems) = (Attack, Record.dia);
        Press(set.buttonGet);
        Assert.Equal((1, gems + set.csvData.rewardAmount), (Progress("main_setBonus"), Record.dia));
        Assert.False(panel.noticeChild.IsNotice() || set.buttonGet.SceneObject.Active);
        // The bonus multiplies the whole attack instead of adding to it, hence a tolerance in
        // proportion.
        Assert.Equal(attack * set.csvData.stat1Value, Attack, attack * 1e-6);
        Return();
        Assert.True(EquipmentSetBonusItem.IsComplete(SetBonusCsvData.dict["setEquipment_1"]));
    }

    [Fact]
    public void A_satellite_is_won_from_its_guard_and_lends_its_skill()
    {
        var panel = Open<SatellitePanel>(6);
        Find("SatelliteKey", 100);
        // The keys suffice but the needed chapter is not cleared, so neither button may do
        // anything; -1 means that no satellite is worn.
        Press(panel.buttonChallenge);
        Press(panel.satelliteItems[0].buttonEquip);
        Assert.Equal((-1, false), (Record.equippedSatellite, panel.noticeChild.IsNotice()));

        Record.clearedChapterNum = SatelliteCsvData.list[0].needChapter;
        // The chapter was set directly in the record, which the open panel does not learn by
        // itself.
        panel.RefreshInfo();
        Assert.True(panel.noticeChild.IsNotice());
        Press(panel.buttonChallenge);
        var level = LevelManager.Instance;
        // Three things must hold before the guard is looked for: the teleport is over, the chapter
        // is a satellite's and the player's character exists.
        road.Host.RunUntil(() => level is { teleporting: false, currentChapterData: { } chapter }
            && chapter.IsChapterSatellite() && level.curPlayer != null, 30);
        road.Host.RunUntil(() => Scene.All<Character>().Any(static fighter => fighter.attributeContainer?.csvData?.uniqueId == "SatelliteBoss"), 30);
        foreach (var guard in Scene.All<Character>().Where(static fighter => fighter.attributeContainer?.csvData?.uniqueId == "SatelliteBoss"))
            guard._health!.Kill_();
        // The win is recorded some time after the guard's death. The 100 keys are gone by then.
        road.Host.RunUntil(() => Record.satellites[0] == 1, 30);
        Assert.Equal((0, 1), (Count("SatelliteKey"), Progress("main_attackSatellite_land3")));

        road.Host.RunUntil(static () => PopupBattleResult.instance is { InPlay: true }, 30);
        road.Host.Run(0.5f);
        Press(PopupBattleResult.instance!.buttonConfirm!);
        road.Rest();
        // The way to the arena and back lies between, so the panel is looked up again.
        panel = Open<SatellitePanel>(6);
        Press(panel.satelliteItems[0].buttonEquip);
        Assert.Equal(0, Record.equippedSatellite);
        // Wearing the satellite places its skill in slot 6 of the hero's weapon.
        Assert.NotNull(User.instance.attrList[0].Get<CharacterHandleWeapon>()!.Skills[6]);
        Return();
        Assert.Equal((0, 1), (Record.equippedSatellite, Record.satellites[0]));
    }

    [Fact]
    public void The_list_of_drones_opens_where_its_badge_leads()
    {
        Find("Drone_0");
        Find("Drone_20");
        Find("DroneKit");
        var panel = Open<EquipmentSubPanel>(3);
        Press(panel.equipmentItems[20].buttonEquip!); // an error, were it out of sight

        Ways.CloseAllframes();
        // Now that drone 20 is worn, the list has to open at the other end, at drone 0, or the
        // press on its skill button would fail in the same way.
        panel = Open<EquipmentSubPanel>(3);
        Press(((EquipmentDroneItem)panel.equipmentItems[0]).buttonSkill);
    }

    [Fact]
    public void A_kit_opens_a_drone_for_a_skill_and_for_stats()
    {
        Find("Drone_0");
        Find("Drone_1");
        Find("DroneKit", 2);
        var panel = Open<EquipmentSubPanel>(3);
        var drones = panel.equipmentItems.Cast<EquipmentDroneItem>().ToArray();
        Press(drones[0].buttonEquip!);
        // Called directly instead of pressed, because the refusal itself is tested: no popup may
        // open.
        drones[1].OnClickButtonSkill(); // not before the first has its kit
        road.Host.Run(0.3f);
        Assert.False(PopupDroneSkill.instance is { InPlay: true });

        Press(drones[0].buttonSkill);
        var popup = PopupDroneSkill.instance!;
        Press(popup.buttonFirstUnlock);
        var skill = popup.skillItems.First(static cell => cell.skillCsvData!.uniqueIdStr == "FireBall");
        var attack = Attack;
        Press(skill.button);
        var drone = (EquipmentDroneInfo)User.instance.GetEquipmentInfo(Type.drone, 0)!;
        // Choosing the skill, not merely opening the popup, leaves the first kit spent: 2 become
        // 1.
        Assert.Equal((1, "FireBall", 1), (drone.kit, drone.skillId, Count("DroneKit")));
        // The value is rolled by chance, so only its range can be foretold; the next check uses
        // the rolled number itself as the factor on attack.
        Assert.InRange(drone.stat1Value, 1.02, 1.08);
        Assert.Equal(attack * drone.stat1Value, Attack, attack * 1e-6);

        // The rows are shifted by one against the data: row 0 changes stat1Value, row 1 changes
        // statValues[0]. The second kit pays for it.
        Press(popup.modifyItems[1].buttonUnlock);
        Assert.InRange(drone.statValues![0], 1.02, 1.08);
        Assert.Equal((2, 0, 0), (drone.kit, drone.statValues[1], Count("DroneKit")));

        Record.dia = 150;
        Press(popup.modifyItems[0].buttonModify);
        // A new roll costs 100, so 150 pay for one; the second press is refused and leaves 50.
        Press(popup.modifyItems[0].buttonModify);
        Assert.Equal(50, Record.dia);
        var rolled = drone.stat1Value;
        road.Host.Press(Key.Escape);
        road.Host.Run(0.3f);
        Press(drones[1].buttonEquip!);
        // A drone without a kit can still be worn, but the player is told that it has no power.
        Assert.Equal((1, "This drone has no power yet."), (Record.equippedDroneIdx, AlertUI.instance!.textAlert!.Text));
        Return();
        drone = (EquipmentDroneInfo)User.instance.GetEquipmentInfo(Type.drone, 0)!;
        Assert.Equal((2, "FireBall", rolled), (drone.kit, drone.skillId, drone.stat1Value));
    }

    [Fact]
    public void Costumes_are_tried_on_before_they_are_bought_and_worn()
    {
        GotoUtil.Instance!.Goto_CostumeFrame_Hat();
        road.Host.Run(0.5f);
        var panel = Scene.First<CostumePanel>(activeOnly: true)!;
        var hat = panel.costumeItems.First(static item => item.csvData?.saleType == CostumeCsvData.SaleType.dia);
        var (id, price) = (hat.csvData!.uniqueId, hat.csvData.price);
        // One gem short: the hat may be tried on, but neither worn nor bought.
        Record.dia = price - 1;
        Press(hat.cell.button);
        Press(panel.buttonEquip);
        Press(panel.buttonBuy);
        Assert.Equal((null, 0), (Record.myEquippedCostumes[3], User.instance.GetMyCostume(id)));

        Record.dia = price;
        Press(panel.buttonBuy);
        Press(PopupConfirm.instance!.buttonConfirm!);
        Assert.Equal((0, 1), (Record.dia, User.instance.GetMyCostume(id)));
        Press(PopupReward.instance!.buttonClose!);
        // Reset takes off what was only tried on. Wearing after it leaves the slot empty although
        // the hat is now owned; it has to be chosen again first.
        Press(panel.buttonReset);
        Press(panel.buttonEquip);
        Assert.Null(Record.myEquippedCostumes[3]);
        Press(hat.cell.button);
        Press(panel.buttonEquip);

        // What the shop sells for mileage is found there.
        GotoUtil.Instance.Goto_CostumeFrame_Cloth();
        road.Host.Run(0.5f);
        panel = Scene.First<CostumePanel>(activeOnly: true)!;
        Press(panel.costumeItems.First(static item => item.csvData?.saleType == CostumeCsvData.SaleType.mileage).cell.button);
        Press(panel.buttonGo);
        Assert.Equal(GotoUtil.Instance.shopFrame_TabMenu.tabItems[4], GotoUtil.Instance.shopFrame_TabMenu.currentItem);
        Return();
        // Index 3 is the hat's place, and visiting the clothes and the shop must not have changed
        // it.
        Assert.Equal(id, Record.myEquippedCostumes[3]);
    }
}
