/*
 * Turns spare copies into levels or into the next item of the same kind, and computer parts into
 * levels of computers. Each method checks price and ownership first and returns false with nothing
 * changed if either fails. After that it changes the stack, saves and tells through
 * EventChangeEquipment, and lets log, quests and hero follow as the case needs.
 */
namespace Orvantis.Game;

// Spare copies pay for levels, or melt into the next better item.
public sealed partial class User
{
    const int MythicCopies = 32;
    const int LevelsPerPriceStep = 500;

    /// <summary>Copies for the next level.</summary>
    public int GetUpgradeEquipmentPrice(EquipmentCsvData row)
    {
        // An item not owned is priced as level 0.
        var level = GetEquipmentInfo(row)?.level ?? 0;
        // Mythic slot items get cheaper with a higher index: index 28 takes 32 - 28 = 4 copies as
        // its base.
        var copies = IsSlot(row.type) && row.rank == Rank.mythic ? MythicCopies - row.idx : GameConst.EquipmentUpgradeCount;
        // The last factor is a whole-number division, so it jumps every 500 levels. With a base of
        // 4, level 499 costs 4 * 500 * 1 = 2000 and level 500 costs 4 * 501 * 2 = 4008.
        return copies * (level + 1) * (level / LevelsPerPriceStep + 1);
    }

    public bool UpgradeEquipment(EquipmentCsvData row)
    {
        // Read before the level goes up, since the price depends on it.
        var price = GetUpgradeEquipmentPrice(row);
        if (GetEquipmentInfo(row) is not { } stack || stack.count < price)
            return false;

        stack.count -= price;
        stack.level++;
        // Called after both changes, so that one save holds the new count and level together.
        EventChangeEquipment(row);
        if (LogNameOfUpgrade(row) is { } name)
            Note("장비", name, "강화", row.name, row.name, stack.count, -price, stack.level, stack.count);
        RecalcHero();
        return true;
    }

    /// <summary>
    /// Null means no log entry. Drones and amplifiers are matched first and so logged at any rank;
    /// slot items need legend or better, and other kinds give null.
    /// </summary>
    static string? LogNameOfUpgrade(EquipmentCsvData row) => row.type switch
    {
        EquipmentCsvData.Type.drone or EquipmentCsvData.Type.amplifier => GetTypeKoStr(row.type),
        _ when !IsSlot(row.type) || row.rank < Rank.legend => null,

        // The log has always spelt it this way.
        EquipmentCsvData.Type.equipmentSub3 => "해드셋",
        _ => GetTypeKoStr(row.type),
    };

    /// <summary>A computer grows by parts, not by copies.</summary>
    public bool UpgradeEquipmentComputer(EquipmentCsvData row)
    {
        var cost = EquipmentComputerItem.GetComputer(row);
        // Checked before ownership, so a player short of parts sees the message in either case.
        if (cost > userInfo.cpu)
        {
            Toast("컴퓨터 부품이 부족합니다.".LC());
            return false;
        }
        if (GetEquipmentInfo(row) is not { } stack)
            return false;

        stack.level++;
        Spend(nameof(UserInfo.cpu), cost);
        EventChangeEquipment(row);
        AddQuestCount(QuestCsvData.Mission.useCpu, 1, null);
        Note("장비", "컴퓨터", "강화", row.name, "컴퓨터 부품", userInfo.cpu, -cost, stack.level, stack.count);
        RecalcHero();
        return true;
    }

    /// <param name="targetCombineCount">-1 for as many as there are copies.</param>
    public bool CombineEquipment(EquipmentCsvData row, int targetCombineCount)
    {
        var stack = GetEquipmentInfo(row);
        var owned = stack?.count ?? 0;
        // Rounds down: if a combination took 5 copies, 23 would make 4 and leave 3.
        if (targetCombineCount == -1)
            targetCombineCount = owned / GameConst.EquipmentCombineCount;
        var used = targetCombineCount * GameConst.EquipmentCombineCount;
        // Ends without a message when there is nothing to combine or the item is the last of its
        // kind. The next item is found by list position, so positions must match indexes.
        if (used <= 0 || EquipmentCsvData.typeListDict[row.type].ElementAtOrDefault(row.idx + 1) is not { } next)
            return false;
        if (stack is null || owned < used)
        {
            Toast("합성 재료가 부족합니다.".LC());
            return false;
        }
        // PickEquipment asks the same and gives up silently. Asking here first keeps the used
        // copies from being lost without a result.
        if (!MayHold(GetEquipmentInfo(next)?.count ?? 0, targetCombineCount, next.name))
            return false;

        stack.count -= used;
        EventChangeEquipment(row);
        // The copies are already taken, so the log shows what is left of the source item.
        PickEquipment(next, targetCombineCount, "합성", row.name, stack.count);
        CountCombining(row.type, targetCombineCount);
        if (next.rank == Rank.mythic)
            AnnounceCombined(next);
        return true;
    }

    /// <summary>
    /// Counts combinations made, not copies used; other kinds have no quest here.
    /// </summary>
    void CountCombining(EquipmentCsvData.Type type, int count)
    {
        if (IsSlot(type))
            AddQuestCount(QuestCsvData.Mission.combineEquipment, count, null);
        else if (type == EquipmentCsvData.Type.drone)
            AddQuestCount(QuestCsvData.Mission.combineDrone, count, null);
        else if (type == EquipmentCsvData.Type.amplifier)
            AddQuestCount(QuestCsvData.Mission.combineAmplifier, count, null);
    }

    /// <summary>
    /// Sends nothing when there is no FirebaseManager.
    /// </summary>
    void AnnounceCombined(EquipmentCsvData item) =>
        FirebaseManager.instance?.SendSystemMessage(string.Format("<color=#3EA8FF>{0}</color>님이 <color={3}>{1}</color>{2} 합성으로 획득하였습니다.".LC(),
            userInfo.userNickName, item.name, KoreanUtil.GetComleteWordByJongsung(item.name, "을", "를"), RankHelper.GetHexColor(item.rank)), userInfo.userIdx);
}
