/*
 * Holds the player's items as stacks, one dictionary per kind, keyed by the item's index as text.
 * StacksOf finds the dictionary for a kind, and the other methods go through it. PickEquipment is
 * the way to gain or spend copies: it changes the stack, then EventChangeEquipment saves it and
 * tells listeners, and log, hero and quests follow. Code that edits a stack directly must call
 * EventChangeEquipment itself afterwards, or the change is neither saved nor shown.
 */
using System.Collections;

namespace Orvantis.Game;

// Stacks of items, thirteen kinds of them.
public sealed partial class User
{
    /// <summary>Counted apart: it is the secret one.</summary>
    const int SecretBox = 49;

    /// <summary>
    /// Built by counting up from equipmentSub1, so the seven slot kinds must stay consecutive in
    /// the enum.
    /// </summary>
    static readonly EquipmentCsvData.Type[] SlotKinds = [.. Enumerable.Range(0, 7).Select(slot => EquipmentCsvData.Type.equipmentSub1 + slot)];

    /// <summary>Kind of item, and its place in the kind.</summary>
    public event Action<EquipmentCsvData.Type, int>? EventChangeEquipments;

    /// <summary>
    /// Returned without its value type, because drones have a stack class of their own. Read this
    /// way, a missing key gives null instead of throwing.
    /// </summary>
    IDictionary? StacksOf(EquipmentCsvData.Type type) => type switch
    {
        EquipmentCsvData.Type.equipmentSub1 => userInfo.equipmentSubs1,
        EquipmentCsvData.Type.equipmentSub2 => userInfo.equipmentSubs2,
        EquipmentCsvData.Type.equipmentSub3 => userInfo.equipmentSubs3,
        EquipmentCsvData.Type.equipmentSub4 => userInfo.equipmentSubs4,
        EquipmentCsvData.Type.equipmentSub5 => userInfo.equipmentSubs5,
        EquipmentCsvData.Type.equipmentSub6 => userInfo.equipmentSubs6,
        EquipmentCsvData.Type.equipmentSub7 => userInfo.equipmentSubs7,
        EquipmentCsvData.Type.drone => userInfo.drones,
        EquipmentCsvData.Type.nanoMachine => userInfo.nanoMachines,
        EquipmentCsvData.Type.amplifier => userInfo.amplifiers,
        EquipmentCsvData.Type.computer => userInfo.computers,
        EquipmentCsvData.Type.material => userInfo.materials,
        EquipmentCsvData.Type.treasureBox => userInfo.treasureBoxes,
        _ => null,
    };

    /// <summary>
    /// A comparison of enum order: a kind placed before equipmentSub7 would count as a slot.
    /// </summary>
    static bool IsSlot(EquipmentCsvData.Type type) => type <= EquipmentCsvData.Type.equipmentSub7;

    public EquipmentInfo? GetEquipmentInfo(EquipmentCsvData row) => GetEquipmentInfo(row.type, row.idx);
    /// <summary>
    /// Null when the player has never had the item. A stack spent down to 0 stays in the dictionary
    /// and is still returned, with its level.
    /// </summary>
    public EquipmentInfo? GetEquipmentInfo(EquipmentCsvData.Type type, int idx) => StacksOf(type)?[idx.ToString()] as EquipmentInfo;

    public void PickEquipment(EquipmentCsvData row, int count, string? cause = null, string? resourceType = null, double resource = 0,
        double resourceDelta = 0, string? result = null) =>
        PickEquipment(row.type, row.idx, count, cause, resourceType, resource, resourceDelta, result);

    /// <summary>Gains copies of an item, or spends them when the count is below 0.</summary>
    public void PickEquipment(EquipmentCsvData.Type type, int idx, int count, string? cause = null, string? resourceType = null, double resource = 0,
        double resourceDelta = 0, string? result = null)
    {
        var row = EquipmentCsvData.typeDictDict[type][idx];
        var stack = GetEquipmentInfo(type, idx);
        // Asked before anything is touched, so a refusal leaves stack, save and quests as they
        // were.
        if (!MayHold(stack?.count ?? 0, count, row.name))
            return;

        // Must be read before the next line, which fills in the missing stack.
        var isNew = stack is null;
        // The drone dictionary accepts nothing but drone stacks; a plain one would throw when
        // stored.
        stack ??= type == EquipmentCsvData.Type.drone ? new EquipmentDroneInfo() : new EquipmentInfo();
        stack.count += count;
        StacksOf(type)![idx.ToString()] = stack;
        EventChangeEquipment(type, idx);

        // Logged for kinds before material in the enum, when the rank is above rare or the cause
        // is one of these two, whatever the rank.
        if (type < EquipmentCsvData.Type.material && (row.rank > Rank.rare || cause is "소환보상" or "제작"))
            Note("장비", GetTypeKoStr(type), cause, row.name, resourceType, resource, count, stack.level, stack.count, result: result);
        // "isNew" belongs to the whole second pattern: drones and amplifiers recalculate the hero
        // with their first stack, nano machines and computers with every change of count.
        if (type is EquipmentCsvData.Type.nanoMachine or EquipmentCsvData.Type.computer
            || isNew && type is EquipmentCsvData.Type.drone or EquipmentCsvData.Type.amplifier)
            RecalcHero();
        // Spending has a count below 0 and must not lower the quest.
        if (type == EquipmentCsvData.Type.treasureBox && idx == SecretBox && count > 0)
            AddQuestCount(QuestCsvData.Mission.getSecret, count, null);
    }

    public void EventChangeEquipment(EquipmentCsvData row) => EventChangeEquipment(row.type, row.idx);

    /// <summary>Saves and tells; for whoever has changed a stack himself.</summary>
    public void EventChangeEquipment(EquipmentCsvData.Type type, int idx)
    {
        // The stack must hold its final values by now, since this writes what the dictionary
        // contains.
        SaveEquipment(type, idx.ToString());
        Raise(ref EventChangeEquipments, type, idx);
    }

    /// <summary>Worn items, materials and boxes are saved one by one, the other kinds as a whole.</summary>
    public void SaveEquipment(EquipmentCsvData.Type type, string idx)
    {
        if (StacksOf(type) is not { } stacks)
            return;

        // Drones are told by the type of their dictionary, which the cast in the next branch could
        // not take.
        if (stacks is Dictionary<string, EquipmentDroneInfo> drones)
            Save("drones", drones);
        else if (type is EquipmentCsvData.Type.nanoMachine or EquipmentCsvData.Type.amplifier or EquipmentCsvData.Type.computer)
            Save(type + "s", (Dictionary<string, EquipmentInfo>)stacks);
        else if (stacks[idx] is EquipmentInfo stack)
            Save($"{SavedName(type)}_{idx}", stack);

        // Runs on every save of a slot item, level changes included, and a stack with 0 copies
        // counts as owned. The key must be a whole number, or parsing throws.
        if (IsSlot(type) && OwnsInAllSlots(idx))
            AddQuestCount(QuestCsvData.Mission.allEquipments, int.Parse(idx), 1);
    }

    /// <summary>
    /// The default branch numbers the slots from the enum's value, so equipmentSub1 has to be 0.
    /// </summary>
    static string SavedName(EquipmentCsvData.Type type) => type switch
    {
        EquipmentCsvData.Type.material => "materials",
        EquipmentCsvData.Type.treasureBox => "treasureBoxes",
        _ => $"equipmentSubs{(int)type + 1}",
    };

    /// <summary>The same item of each slot but the last.</summary>
    bool OwnsInAllSlots(string idx) => SlotKinds.Take(6).All(kind => StacksOf(kind)!.Contains(idx));

    /// <summary>
    /// Korean as it goes into the log, not passed through LC; null for materials and boxes.
    /// </summary>
    public static string? GetTypeKoStr(EquipmentCsvData.Type type) => type switch
    {
        EquipmentCsvData.Type.equipmentSub1 => "스마트폰",
        EquipmentCsvData.Type.equipmentSub2 => "옷",
        EquipmentCsvData.Type.equipmentSub3 => "헤드셋",
        EquipmentCsvData.Type.equipmentSub4 => "보호구",
        EquipmentCsvData.Type.equipmentSub5 => "장갑",
        EquipmentCsvData.Type.equipmentSub6 => "장신구",
        EquipmentCsvData.Type.equipmentSub7 => "생체칩",
        EquipmentCsvData.Type.drone => "드론",
        EquipmentCsvData.Type.nanoMachine => "나노머신",
        EquipmentCsvData.Type.amplifier => "증폭기",
        EquipmentCsvData.Type.computer => "컴퓨터",
        _ => null,
    };
}
