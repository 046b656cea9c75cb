/*
 * Records which item of each wearable kind the hero has on, and keeps the drone in the level in
 * step with it. EquipEquipment does the work: it checks ownership and the drone's cooldown, writes
 * the index into the record, recalculates the hero, then tells listeners, counts quests and shows
 * the drone. The field for a kind is found by name, so reading and writing go through the same
 * lookup.
 */
namespace Orvantis.Game;

// What the hero wears, and what flies beside him.
public sealed partial class User
{
    /// <summary>Kind, the item worn before, and the one worn now.</summary>
    public event Action<EquipmentCsvData.Type, int, int>? EventEquipEquipments;

    /// <summary>
    /// These names are keys into RecordFields: equipmentSub3 gives "equippedEquipmentSubIdx3". Null
    /// marks a kind that is not worn.
    /// </summary>
    static string? EquippedField(EquipmentCsvData.Type type) => type switch
    {
        EquipmentCsvData.Type.drone => "equippedDroneIdx",
        EquipmentCsvData.Type.nanoMachine => "equippedNanoMachineIdx",
        _ when IsSlot(type) => $"equippedEquipmentSubIdx{(int)type + 1}",
        _ => null,
    };

    int EquippedIdx(EquipmentCsvData.Type type) => EquippedField(type) is { } field ? RecordFields.Ints[field](userInfo) : -1;

    /// <summary>-1 for kinds that are not worn.</summary>
    public int GetEquippedIdx(EquipmentCsvData row) => EquippedIdx(row.type);

    public void EquipEquipment(EquipmentCsvData row)
    {
        // A stack with 0 copies is enough.
        if (GetEquipmentInfo(row) is null)
            return;
        // Only a drone present in the level can block the change; without a level or a drone it
        // goes through.
        if (row.type == EquipmentCsvData.Type.drone && LevelManager.Instance?.curDrone is { IsSkillReady: false })
        {
            Toast("쿨타임 중인 드론은 해제가 불가능 합니다.\n마을로 이동하여 변경해 주세요.".LC());
            return;
        }

        // Must be read before the field is overwritten, as the event carries both indexes.
        var previous = GetEquippedIdx(row);
        if (EquippedField(row.type) is { } field)
            SetUserInfoInt(field, row.idx);
        RecalcHero();
        Raise(ref EventEquipEquipments, row.type, previous, row.idx);
        CountEquipping(row);
        if (row.type == EquipmentCsvData.Type.drone)
            ShowDrone(row);
    }

    void CountEquipping(EquipmentCsvData row)
    {
        if (row.type == EquipmentCsvData.Type.drone)
            AddQuestCount(QuestCsvData.Mission.equipDrone, 1, null);
        else if (row.type == EquipmentCsvData.Type.nanoMachine)
            AddQuestCount(QuestCsvData.Mission.equipNano, 1, null);
        else if (IsSlot(row.type))
        {
            AddQuestCount(QuestCsvData.Mission.equipEquipment, 1, null);
            // Counts every step up to the item, so a better one also satisfies the lower goals:
            // index 2 counts 0, 1, 2 and 3.
            for (var reached = 0; reached <= row.idx + 1; reached++)
                AddQuestCount(QuestCsvData.Mission.equipEquipmentMore, reached, 1);
        }
    }

    /// <summary>
    /// Reuses the drone already flying, and has the level set one up if there is none.
    /// </summary>
    static void ShowDrone(EquipmentCsvData row)
    {
        if (LevelManager.Instance is not { } level)
            return;
        if (level.curDrone is { } drone)
            drone.InitDrone(row);
        else
            level.InitializeDrone();
    }
}
