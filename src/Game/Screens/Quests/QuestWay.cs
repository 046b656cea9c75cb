/*
 * Leads a quest to the screen where its mission can be worked on. Find is the one table from
 * mission to screen: it returns a delegate without running it, so Leads can ask whether a way
 * exists and Go can take it. Both need GotoUtil.Instance: without it Leads answers false and Go
 * does nothing. Missions that hang on a chapter, skill, costume or running event pass through the
 * small helpers, which look up the row or event before they choose a screen. The class keeps no
 * state, so each call judges afresh.
 */
using EventType = Orvantis.Game.ServerEvent.Type;
using Mission = Orvantis.Game.QuestCsvData.Mission;

namespace Orvantis.Game;

/// <summary>Where a quest's work is done.</summary>
static class QuestWay
{
    /// <summary>Some work is done wherever the hero is, and some events rest: nothing to go to.</summary>
    public static bool Leads(QuestCsvData quest) => GotoUtil.Instance is { } way && Find(way, quest) is not null && !IsDoneBeside(quest);

    /// <summary>It counts the other quests of its own list.</summary>
    static bool IsDoneBeside(QuestCsvData quest) => quest.type switch
    {
        QuestCsvData.Type.daily => quest.mission is Mission.completeDaily or Mission.completeDailyAll,
        QuestCsvData.Type.title => quest.mission is Mission.getTitle,
        _ => false,
    };

    /// <summary>
    /// Looks the way up again instead of relying on an earlier Leads, so an event that has ended in
    /// between gives the sound and not a screen. IsDoneBeside isn't asked here: a daily quest with
    /// completeDaily gets false from Leads, yet still opens the daily frame when it is passed to
    /// Go.
    /// </summary>
    public static void Go(QuestCsvData quest)
    {
        if (GotoUtil.Instance is not { } way)
            return;

        // The sound answers missions without an entry and events that all rest. A delegate that is
        // found may still open nothing, for example when its chapter number isn't in the table,
        // and then there is no sound either.
        if (Find(way, quest) is { } go)
            go();
        else
            AudioClips.PlayForUI(AudioClips.Instance?.costumeSelectSound);
    }

    /// <summary>
    /// The arms with FirstRunning are settled as soon as the table is asked, so a resting event
    /// gives null just like a mission without an arm. The lambdas read missionNum or missionId only
    /// when they are run. The range from summonEquipmentSub1 to summonEquipmentSub6 goes by the
    /// enum's numeric order, so a mission placed between those two would lead to the equipment
    /// summon as well.
    /// </summary>
    static Action? Find(GotoUtil way, QuestCsvData quest) => quest.mission switch
    {
        Mission.clearChapter or Mission.moveChapter => () => GoToChapter(way, quest.missionNum),
        Mission.clearBattle => way.Goto_BattleFrame,
        Mission.clearArcade => () => way.Goto_BattleFrame_Arcade(quest.missionNum),
        Mission.clearVr => () => way.Goto_BattleFrame_VR(quest.missionNum),
        Mission.clearDungeon => () => way.Goto_BattleFrame_Dungeon(quest.missionNum),
        Mission.clearDefense => () => way.Goto_BattleFrame_Defense(quest.missionNum),
        Mission.enterBoss or Mission.damageBoss => way.Goto_BattleFrame_WorldBoss,
        Mission.attack or Mission.life or Mission.armor or Mission.ep or Mission.regenEp or Mission.regenLife or Mission.criticalRatePoint
            or Mission.criticalValue or Mission.criticalResist or Mission.upgradeAny or Mission.mainStat => way.Goto_UpgradeFrame_Upgrade,
        Mission.monster => way.Goto_UpgradeFrame_Monster,
        Mission.setMonster => way.Goto_UpgradeFrame_SetBonus,
        Mission.liberation or Mission.startLiberation => way.Goto_UpgradeFrame_Liberation,
        Mission.quantumJump or Mission.tryQuantumJump => way.Goto_UpgradeFrame_Quantum,
        Mission.ability or Mission.abilityRank => way.Goto_UpgradeFrame_Ability,
        Mission.special => way.Goto_UpgradeFrame_Special,
        Mission.rewardAttendance or Mission.attendanceDay => way.Goto_QuestFrame_Attendance,
        Mission.completeDaily or Mission.completeDailyAll => way.Goto_QuestFrame_Daily,
        Mission.getTitle => way.Goto_QuestFrame_Title,
        Mission.completeMissionEvent or Mission.completeMissionExceptDaily =>
            FirstRunning((EventType.missionEvent, way.Goto_EventFrame_MissionEvent), (EventType.missionEvent2, way.Goto_EventFrame_MissionEvent2)),
        Mission.summon or Mission.summonEquipment or (>= Mission.summonEquipmentSub1 and <= Mission.summonEquipmentSub6) => way.Goto_SummonFrame_Equipment,
        Mission.summonSkill => way.Goto_SummonFrame_Skill,
        Mission.summonDrone => way.Goto_SummonFrame_Drone,
        Mission.summonAmplifier => way.Goto_SummonFrame_Amplifier,
        Mission.upgradeSkill or Mission.equipSkill => () => GoToSkills(way, quest.missionId),
        Mission.setSkill => () => way.Goto_SkillFrame_Skill_SetBonus(),
        Mission.useTreasure => way.Goto_InventoryFrame_Box,
        Mission.equipEquipment or Mission.equipEquipmentMore or Mission.combineEquipment
            or Mission.upgradeEquipment or Mission.allEquipments => way.Goto_EquipmentFrame_Equipment,
        Mission.setBonus or Mission.setEquipment => way.Goto_EquipmentFrame_SetBonus,
        Mission.equipDrone or Mission.combineDrone or Mission.upgradeDrone => way.Goto_EquipmentFrame_Drone,
        Mission.equipNano or Mission.createNano => way.Goto_EquipmentFrame_NanoMachine,
        Mission.createComputer or Mission.upgradeComputer or Mission.useCpu or Mission.makeUncommonCom => way.Goto_EquipmentFrame_Computer,
        Mission.combineAmplifier or Mission.upgradeAmplifier => way.Goto_EquipmentFrame_Amplifier,
        Mission.attackSatellite => way.Goto_EquipmentFrame_Satellite,
        Mission.getCostume => () => GoToCostumes(way, quest.missionId),
        Mission.roulette => FirstRunning((EventType.roulette, way.Goto_EventFrame_Roulette)),
        Mission.rewardEAttendance =>
            FirstRunning((EventType.attendance, way.Goto_EventFrame_Attendance), (EventType.attendance2, way.Goto_EventFrame_Attendance2)),
        Mission.diceRotate => FirstRunning((EventType.dice, way.Goto_EventFrame_Dice)),
        Mission.getSecret =>
            FirstRunning((EventType.changeEvent, way.Goto_EventFrame_ChangeEvent), (EventType.changeEvent2, way.Goto_EventFrame_ChangeEvent2)),
        Mission.useGuildCoin or Mission.buyGuildShop => way.Goto_GuildFrame_Shop,
        Mission.clearGuildBattle => way.Goto_GuildFrame_Battle,
        Mission.clearGuildDefense => way.Goto_GuildFrame_GuildDefense,
        Mission.voteGuildBenefit2 => way.Goto_GuildFrame_Info,
        Mission.buyRandom => way.Goto_ShopFrame_Random,
        Mission.getBuff4 => () => OpenBuffs(way),
        _ => null,
    };

    /// <summary>
    /// Opens a popup inside BuffFrame, which has to be looked up below the scene object first.
    /// </summary>
    static void OpenBuffs(GotoUtil way)
    {
        // Closing comes before the lookup, so the frames are closed even if BuffFrame or its popup
        // is missing and nothing opens after them.
        way.CloseAllframes();
        way.SceneObject.GetBelow<BuffFrame>()?.popupBuffs?.SetOn();
    }

    /// <summary>To the next stage that he can clear, for as long as that one is still closed.</summary>
    static void GoToChapter(GotoUtil way, int chapterNum)
    {
        // The smaller number wins. With a quest for chapter number 30 and a next target of 12 he
        // goes to 12; with a quest for 5 and the same target he goes to 5. Without a target the
        // quest's own number stands.
        if (User.instance.GetTargetChapterDataWithoutPower() is { } next)
            chapterNum = Math.Min(chapterNum, next.chapterNum);
        // The dictionary turns the single running number into the pair that the teleport panel
        // takes. A number without a row opens nothing.
        if (ChapterCsvData.chapterNumDict.TryGetValue(chapterNum, out var row))
            way.Goto_TeleportPanel(row.chapter, row.num);
    }

    /// <summary>Events of one kind take turns; none while all of them rest.</summary>
    static Action? FirstRunning(params ReadOnlySpan<(EventType Event, Action Go)> ways)
    {
        // The order of the pairs is their precedence: if missionEvent and missionEvent2 both run,
        // the first one is opened.
        foreach (var (type, go) in ways)
            if (User.instance.IsServerEvent(type))
                return go;

        // Null travels back through Find, where it makes Leads answer false and Go play its sound.
        return null;
    }

    static void GoToSkills(GotoUtil way, string skillId)
    {
        // An empty id opens the skill frame with no kind chosen, and a known id opens the page of
        // its kind. An unknown id, or a kind without an arm, opens nothing. The switch is run only
        // for its calls; its value is thrown away.
        if (string.IsNullOrEmpty(skillId))
            way.Goto_SkillFrame();
        else if (SkillCsvData.dict.TryGetValue(skillId, out var skill))
            _ = skill.type switch
            {
                SkillCsvData.Type.basic => way.Goto_SkillFrame_Skill_Basic(),
                SkillCsvData.Type.survive => way.Goto_SkillFrame_Skill_Survive(),
                SkillCsvData.Type.aoe => way.Goto_SkillFrame_Skill_Aoe(),
                SkillCsvData.Type.buff => way.Goto_SkillFrame_Skill_Buff(),
                _ => null,
            };
    }

    static void GoToCostumes(GotoUtil way, string costumeId)
    {
        // A costume that isn't in the table gives a null type and so the general frame, where
        // GoToSkills would open nothing. The last arm takes every type not named above it, so a
        // new costume type lands on the Baloon page until it gets its own arm.
        Action go = CostumeCsvData.dict.GetValueOrDefault(costumeId)?.type switch
        {
            null => way.Goto_CostumeFrame,
            CostumeCsvData.Type.head => way.Goto_CostumeFrame_Head,
            CostumeCsvData.Type.cloth => way.Goto_CostumeFrame_Cloth,
            CostumeCsvData.Type.acc => way.Goto_CostumeFrame_Acc,
            CostumeCsvData.Type.hat => way.Goto_CostumeFrame_Hat,
            CostumeCsvData.Type.weapon => way.Goto_CostumeFrame_Weapon,
            CostumeCsvData.Type.wing => way.Goto_CostumeFrame_Wing,
            CostumeCsvData.Type.tail => way.Goto_CostumeFrame_Tail,
            _ => way.Goto_CostumeFrame_Baloon,
        };
        go();
    }
}
