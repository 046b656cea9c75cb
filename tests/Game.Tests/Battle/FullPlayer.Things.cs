/*
 * Spends what the hero has gathered: Summon draws gear, skills, drones and amplifiers, and Equip
 * then upgrades, combines, builds and wears. Tend calls them in that order, so new draws are put
 * to use in the same round. The fields turn and slot outlive a round, so the rotation goes on
 * where the last one stopped. The work is done through the panels' own buttons, and the loops read
 * notices, counts or costs again after a click to know when to stop.
 */
using Orvantis.Engine;
using Kind = Orvantis.Game.EquipmentCsvData.Type;
using Summons = Orvantis.Game.SummonPanel.Type;

namespace Orvantis.Game.Tests.Battle;

// What he draws, builds and wears.
sealed partial class FullPlayer
{
    const int Of11 = 1, Of34 = 2, SummonsOpen = 10400, AmplifiersOpen = 21900, KitsOfDrone = 3, GearSlots = 6;

    /// <summary>Upgrades of the best piece; lower ones melt.</summary>
    const int LevelsOfBest = 2;

    /// <summary>An old computer grows when that costs little beside the next one.</summary>
    const double ShareForOldComputers = 0.2;

    /// <summary>Mostly gear, a slot after the other.</summary>
    static readonly Summons?[] turns = [null, null, Summons.skill, null, Summons.drone, null, null, Summons.amplifier, null];

    /// <summary>Slots of the skill bar.</summary>
    static readonly SkillCsvData.Type[] page =
        [SkillCsvData.Type.basic, SkillCsvData.Type.aoe, SkillCsvData.Type.survive, SkillCsvData.Type.buff, SkillCsvData.Type.aoe, SkillCsvData.Type.aoe];

    int turn, slot;

    static int Owned(EquipmentCsvData row) => User.GetEquipmentInfo(row)?.count ?? 0;
    /// <summary>
    /// An entry with a count of zero still counts as owned.
    /// </summary>
    static bool Has(EquipmentCsvData row) => User.GetEquipmentInfo(row) is not null;

    /// <summary>
    /// The gear kinds share one panel, which is found by IsGear; any other kind is found by its own
    /// type.
    /// </summary>
    static SummonPanel PanelOf(Summons kind) => Panel<SummonPanel>(panel => kind <= Summons.equipmentSub7 ? panel.Kind.IsGear : panel.type == kind);

    /// <summary>Cubes first, then all gems.</summary>
    void Summon()
    {
        if (Record.clearedChapterNum < SummonsOpen)
            return;

        // Here equipmentSub1 stands for the gear boxes as a whole, and NextSlot spreads them over
        // the slots. A draw that changes nothing ends the loop even if boxes remain.
        foreach (var kind in new[] { Summons.equipmentSub1, Summons.drone, Summons.amplifier, Summons.skill })
            for (var size = Of11; size <= Of34; size++)
                while (SummonKind.Of(kind).Boxes(size) > 0 && Draw(kind == Summons.equipmentSub1 ? NextSlot() : kind, size))
                    continue;
        while (true)
        {
            // Before amplifiers open, their turn goes to gear: turn 7 with slot 8 draws slot 8 % 6
            // = 2.
            var isClosed = turns[turn % turns.Length] == Summons.amplifier && Record.clearedChapterNum < AmplifiersOpen;
            var kind = turns[turn % turns.Length] is { } special && !isClosed ? special : (Summons)(slot % GearSlots);
            // On a break turn stays put, so the same entry of turns is tried first next time.
            if (Record.allDia < SummonKind.Of(kind).Prices[Of34] || !Draw(kind, Of34))
                break;
            turn++;
            if (kind <= Summons.equipmentSub7)
                slot++;
        }
        for (var kind = Summons.equipmentSub1; kind <= Summons.amplifier; kind++)
            TakeLevelRewards(kind);
    }

    /// <summary>
    /// The slot moves on even when the draw that asked for it fails.
    /// </summary>
    Summons NextSlot() => (Summons)(slot++ % GearSlots);

    bool Draw(Summons kind, int size)
    {
        var panel = OpenSummons(kind);
        // Press does nothing on a disabled button, so the sum then stays the same and the draw
        // reports false.
        var before = SummonKind.Of(kind).Exp + SummonKind.Of(kind).Level;
        Press(size == Of11 ? panel.buttonSummon11 : panel.buttonSummon34);
        panel.popupSummonResult.OnClickClose();
        panel.popupSummonResult.OnClickClose();
        return SummonKind.Of(kind).Exp + SummonKind.Of(kind).Level != before;
    }

    SummonPanel OpenSummons(Summons kind)
    {
        var panel = Open(PanelOf(kind));
        // The shared gear panel may stand on another slot; its tabs are indexed by the number of
        // the kind.
        if (panel.type != kind)
            panel.equipmentSubTabMenu!.tabItems[(int)kind].Activate();
        return panel;
    }

    void TakeLevelRewards(Summons kind)
    {
        if (!SummonKind.Of(kind).HasReward)
            return;

        var panel = OpenSummons(kind);
        panel.buttonRewardInfo.Clicked.Raise();
        // No game time is run inside this loop, so it relies on each click updating HasReward at
        // once.
        while (SummonKind.Of(kind).HasReward)
            panel.popupSummonReward.buttonGetReward.Clicked.Raise();
        panel.popupSummonReward.OnClickClose();
    }

    void Equip()
    {
        WearGear();
        WearBest(Kind.drone, int.MaxValue);
        WearBest(Kind.amplifier, int.MaxValue);
        BuildNanoMachines();
        BuildComputers();
        FitKits();
        TrainSkills();
    }

    void WearGear()
    {
        for (var kind = Kind.equipmentSub1; kind <= Kind.equipmentSub7; kind++)
            WearBest(kind, LevelsOfBest);
    }

    void WearBest(Kind kind, int levels)
    {
        if (!EquipmentCsvData.typeListDict[kind].Exists(Has))
            return;

        var panel = Open<EquipmentSubPanel>(panel => panel.type == kind);
        if (panel.GetMostEnableItem() is { } best)
            while (best.iconNoticeUpgrade is { Active: true } && User.GetEquipmentInfo(best.csvData)!.level < levels)
                Upgrade(best);
        // With unlimited levels, as for drones and amplifiers, the best piece is kept out of
        // combining. It is looked up anew for each item in case a combine has changed which one it
        // is.
        foreach (var item in panel.equipmentItems)
            if (item.iconNoticeCombine is { Active: true } && !(levels == int.MaxValue && item == panel.GetMostEnableItem()))
                item.OnClickCombine();
        if (panel.GetMostEnableItem() is { buttonEquip.Interactable: true } now && panel.noticeChild is { } badge && badge.IsNotice())
            Press(now.buttonEquip!);

        static void Upgrade(EquipmentItem item)
        {
            item.buttonUpgrade!.Clicked.Raise();
            // The loop above reads the notice icon right after this, so the icon has to be up to
            // date.
            item.RefreshNoticeCombineAndUpgrade();
        }
    }

    void BuildNanoMachines()
    {
        var panel = Open<EquipmentSubPanel>(static panel => panel.type == Kind.nanoMachine);
        foreach (var item in panel.equipmentItems.Cast<EquipmentNanoItem>())
            while (item.CheckMaterials())
                item.buttonCreate.Clicked.Raise();
        if (panel.equipmentItems.Where(static item => Has(item.csvData)).MaxBy(static item => item.csvData.stat1Value) is { } best
            && Record.equippedNanoMachineIdx != best.csvData.idx)
            Press(best.buttonEquip!);
    }

    void BuildComputers(double shareForOld = ShareForOldComputers)
    {
        var panel = Panel<EquipmentComputerPanel>();
        while (panel.noticeChild!.IsNotice())
            panel.buttonCreate.Clicked.Raise();

        Open(panel);
        var next = panel.GetTargetCreateData();
        // With the next computer at 1000 the limit is 200: an upgrade for 150 is bought if cpu
        // covers it, one for 250 is not. With no next computer only cpu limits.
        var most = next is null ? double.MaxValue : shareForOld * next.price;
        while (panel.equipmentItems.Where(static item => Has(item.csvData))
            .MinBy(static item => EquipmentComputerItem.GetComputer(item.csvData)) is { } cheapest
            && EquipmentComputerItem.GetComputer(cheapest.csvData) <= Math.Min(most, Record.cpu))
            cheapest.buttonUpgrade!.Clicked.Raise();
    }

    /// <summary>Kits go to drones in their order: a skill first, then stats.</summary>
    void FitKits()
    {
        var kit = EquipmentCsvData.dict["DroneKit"];
        foreach (var row in EquipmentCsvData.typeListDict[Kind.drone].TakeWhile(Has))
        {
            var drone = (EquipmentDroneInfo)User.GetEquipmentInfo(row)!;
            if (drone.kit == KitsOfDrone)
                continue;
            // Returning instead of going on saves the kits for this drone; a later, cheaper one
            // does not get ahead of it.
            if (Owned(kit) < row.materialCount1)
                return;

            var item = Open<EquipmentSubPanel>(static panel => panel.type == Kind.drone).equipmentItems[row.idx];
            ((EquipmentDroneItem)item).buttonSkill.Clicked.Raise();
            var popup = PopupDroneSkill.instance!;
            game.Host.Run(Look);
            // A new drone passes through kit 0, 1 and 2: the first unlock, then modifyItems[1] and
            // modifyItems[2]. The loop reads kit from the info object fetched above, which has to
            // follow the unlocks.
            while (drone.kit < KitsOfDrone && Owned(kit) >= row.materialCount1)
            {
                Press(drone.kit == 0 ? popup.buttonFirstUnlock : popup.modifyItems[drone.kit].buttonUnlock);
                if (string.IsNullOrEmpty(drone.skillId) && popup.skillItems.LastOrDefault(static cell => cell.button.Interactable) is { } skill)
                    skill.button.Clicked.Raise();
                game.Host.Run(Answer / 10);
            }
            popup.OnClickClose();
        }
    }

    public void TrainSkills()
    {
        // The page has three places for aoe; this set keeps one skill from being chosen for all of
        // them.
        var worn = new HashSet<SkillCsvData>();
        foreach (var panel in Scene.All<SkillPanel>())
            if (panel.iconUpgradeAllNotice.Active)
                Press(Open(panel).buttonUpgradeAll);
        // Upgrades come before this because the grade point depends on the level. A place for
        // which no learned, unused skill is left keeps what it has.
        for (var place = 0; place < page.Length; place++)
            if (SkillCsvData.typeListDict[page[place]].Where(row => User.GetSkillLevel(row.uniqueIdStr) > 0 && !worn.Contains(row))
                .MaxBy(static row => row.GetSkillGradePoint(User.GetSkillLevel(row.uniqueIdStr))) is { } best)
            {
                worn.Add(best);
                if (User.GetEquippedSkillIdx(best) != place)
                    User.EquipSkill(best, place);
            }
    }
}
