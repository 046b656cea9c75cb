/*
 * Fills the sheet's layers from a player's record: CalcBaseStat for the user himself,
 * CalcAIUserBaseStat for a stranger. Both turn the record into a StatSource, begin with AddGrowth,
 * which sets the table stats, and then run the Add steps, each looking up table rows and skipping
 * entries without one. The steps write through Layer and neither fold nor send, so CalcValue must
 * be folded afterwards. They add and multiply onto what is there, so running them again counts
 * everything twice unless the layers are put back first.
 */
using System.Globalization;

namespace Orvantis.Game;

// Where a hero's strength comes from, in the order in which it is added up.
public partial class AttributeContainer
{
    public void CalcBaseStat()
    {
        var user = User.instance;
        var record = user.userInfo;
        var source = StatSource.Of(user, BattleModeSlot(CurrentChapter));
        AddGrowth(source);
        AddEquipment(source, levelsCount: true);
        AddDrones(source.Drones, withTableStat: true);
        AddComputers(record.computers);
        AddNanoMachines(source);
        AddAmplifiers(source, levelsCount: true);
        AddCostumes(record.myCostumes);
        AddSatellites(source.Satellites);
        AddTitles(row => user.GetQuestInfo(row.uniqueId) is { level: > 0 });
        AddGuildLevels(source.GuildLevel);
        AddGuildBuffs(user, source.GuildLevel);
        // Has to follow the steps that write Multiply1Fix, because it reads a finished factor from
        // that layer. AddBoosts touches only Multiply1Level, so its place after this doesn't
        // matter.
        AddBattleBonuses(source);
        AddBoosts(user);
    }

    /// <summary>A stranger's hero: his levels of items, computers, costumes and boosts don't count.</summary>
    public void CalcAIUserBaseStat(BattleUserInfo battleUserInfo)
    {
        var source = StatSource.Of(battleUserInfo, BattleModeSlot(CurrentChapter));
        AddGrowth(source);
        AddEquipment(source, levelsCount: false);
        // Without the table stat, a stranger's drones give only their own attack, life and armor
        // factors.
        AddDrones(source.Drones, withTableStat: false);
        AddNanoMachines(source);
        AddAmplifiers(source, levelsCount: false);
        AddSatellites(source.Satellites);
        AddTitles(row => battleUserInfo.titleQuests?.Contains(row.uniqueId) == true);
        AddGuildLevels(source.GuildLevel);
        AddBattleBonuses(source);
    }

    void AddGrowth(StatSource source)
    {
        SetTableStats();
        AddUpgrades(source.Upgrades);
        if (source.SpecialLevel > 0)
            MultiplyMainStats(ValueType.Multiply1Fix, Math.Pow(GameConst.SpecialLevelIncrease, source.SpecialLevel));
        AddSetBonuses(source.SetBonuses);
        foreach (var (id, value) in source.Abilities ?? [])
            AddPageEntry(id, value);
        foreach (var entry in source.Patterns ?? [])
        {
            // An entry needs at least an id and a number; shorter or unreadable ones are skipped.
            // The invariant culture makes "1.5" read the same on every device.
            if (entry is [var id, var text, ..] && double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value))
                AddPageEntry(id, value);
        }
    }

    /// <summary>
    /// Covers all six of MainStats, regenLife and regenEp included. A row whose stat is mainStats
    /// stands for this whole group and is spread out here, not stored under its own index.
    /// </summary>
    void MultiplyMainStats(ValueType layer, double factor)
    {
        foreach (var type in MainStats)
            Layer(layer, type) *= factor;
    }

    void AddUpgrades(Dictionary<string, UpgradeInfo>? upgrades)
    {
        foreach (var (id, upgrade) in upgrades ?? [])
        {
            if (!CharacterUpgradeCsvData.dict.TryGetValue(id, out var row))
                continue;

            // Here the level is an exponent: 1.1 at level 2 gives 1.21. Other rows add their
            // amount, even to a factor layer, where 0.2 on the starting 1 makes 1.2.
            if (row.stat == AttributeType.mainStats && row.calcType == CalcType.multiply)
                MultiplyMainStats(row.valueType, Math.Pow(row.value, upgrade.level));
            else
                Layer(row.valueType, row.stat) += row.GetUpgradeValue(upgrade.level);
        }
    }

    void AddSetBonuses(Dictionary<string, Dictionary<string, int>>? setBonuses)
    {
        foreach (var (set, counts) in setBonuses ?? [])
        {
            if (!SetBonusCsvData.typeDictList.TryGetValue(set, out var rows))
                continue;

            // The inner key is the row's place in its set, as text; the number is how often the
            // bonus counts.
            foreach (var (place, count) in counts)
            {
                if (count >= 1 && RowAt(rows, place) is { } row)
                    AddSetBonus(row, count);
            }
        }
    }

    void AddSetBonus(SetBonusCsvData row, int count)
    {
        // With a count of 2, a value of 5 adds 0.1 to MultiplyA2Fix, while a factor of 1.1
        // multiplies by 1.21. Apart from this first case, any layer but Base ends up in
        // Multiply1Fix, whatever layer the row names.
        if (row.stat1 == AttributeType.mainStats && row.stat1ValueType == ValueType.MultiplyA2Fix)
        {
            foreach (var type in MainStats)
                Layer(ValueType.MultiplyA2Fix, type) += row.stat1Value * count * 0.01;
        }
        else if (row.stat1 == AttributeType.mainStats)
            MultiplyMainStats(ValueType.Multiply1Fix, Math.Pow(row.stat1Value, count));
        else if (row.stat1ValueType != ValueType.Base)
            Layer(ValueType.Multiply1Fix, row.stat1) *= Math.Pow(row.stat1Value, count);
        else
            Layer(ValueType.Base, row.stat1) += row.stat1Value * count;
    }

    /// <summary>
    /// The row only says which stat and layer are meant; the amount comes finished from the entry,
    /// with no level applied.
    /// </summary>
    void AddPageEntry(string id, double value)
    {
        if (!CharacterUpgradeCsvData.dict.TryGetValue(id, out var row))
            return;

        if (row.valueType == ValueType.Multiply1Fix)
            Layer(row.valueType, row.stat) *= value;
        else
            Layer(row.valueType, row.stat) += value;
    }

    void AddEquipment(StatSource source, bool levelsCount)
    {
        for (var kind = 0; kind < source.Equipment.Length; kind++)
        {
            var (equipped, owned) = source.Equipment[kind];
            // The equipped number is both the key among the owned pieces and the row's place in
            // its table. A negative one means an empty slot.
            if (equipped < 0 || owned is null || !owned.TryGetValue(equipped.ToString(CultureInfo.InvariantCulture), out var piece))
                continue;
            if (RowAt(EquipmentKind(kind), equipped) is not { } row)
                continue;

            // Bio-chips, the last kind, give whole numbers; all others percents.
            var value = row.stat1Value * (levelsCount ? piece.level + 1 : 1);
            // A value of 10 on a level 4 piece counts five times: 50 for a bio-chip, 0.5 for the
            // other kinds.
            Layer(row.stat1ValueType, row.stat1) += kind == 6 ? value : value * 0.01;
        }
    }

    /// <summary>
    /// Counts on from equipmentSub1, so the enum's order must match the order of
    /// StatSource.Equipment.
    /// </summary>
    static List<EquipmentCsvData> EquipmentKind(int kind) => Rows(EquipmentCsvData.Type.equipmentSub1 + kind);
    static List<EquipmentCsvData> Rows(EquipmentCsvData.Type type) => EquipmentCsvData.typeListDict.GetValueOrDefault(type) ?? [];
    /// <summary>
    /// A place outside the table gives null instead of throwing, so callers can pass over entries
    /// that the tables don't know.
    /// </summary>
    static T? RowAt<T>(List<T> rows, int place) where T : class => place >= 0 && place < rows.Count ? rows[place] : null;

    static T? RowAt<T>(List<T> rows, string place) where T : class =>
        int.TryParse(place, NumberStyles.Integer, CultureInfo.InvariantCulture, out var index) ? RowAt(rows, index) : null;

    void AddDrones(Dictionary<string, EquipmentDroneInfo>? drones, bool withTableStat)
    {
        foreach (var (place, drone) in drones ?? [])
        {
            if (RowAt(Rows(EquipmentCsvData.Type.drone), place) is not { } row)
                continue;

            if (withTableStat)
                Layer(row.stat1ValueType, row.stat1) += row.stat1Value * (drone.level + 1);
            // Only a factor above 1 counts, so an unset 0 can't wipe out attack.
            if (drone.stat1Value > 1)
                Layer(ValueType.Multiply1Fix, AttributeType.attack) *= drone.stat1Value;
            // The first value goes to life and any later one to armor. Zeros are skipped, as
            // multiplying by them would clear the stat.
            for (var i = 0; i < (drone.statValues?.Length ?? 0); i++)
            {
                if (drone.statValues![i] > 0)
                    Layer(ValueType.Multiply1Fix, i == 0 ? AttributeType.life : AttributeType.armor) *= drone.statValues[i];
            }
        }
    }

    void AddComputers(Dictionary<string, EquipmentInfo>? computers)
    {
        foreach (var (place, computer) in computers ?? [])
        {
            // Each level adds a tenth of the row's value: level 5 gives 1.5 times.
            if (RowAt(Rows(EquipmentCsvData.Type.computer), place) is { } row)
                Layer(row.stat1ValueType, row.stat1) += row.stat1Value * (1 + computer.level * 0.1);
        }
    }

    void AddNanoMachines(StatSource source)
    {
        foreach (var (place, machine) in source.NanoMachines ?? [])
        {
            if (RowAt(Rows(EquipmentCsvData.Type.nanoMachine), place) is not { stat1ValueType: ValueType.Base } row)
                continue;

            // The equipped machine counts as extra copies. The first copy gives the plain value
            // and each further one adds stat1IncreaseNano of it: 3 copies at 0.1 give 1.2 times.
            var count = machine.count + (source.EquippedNanoMachine == row.idx ? EquipmentNanoItem.EquippedCopies : 0);
            Layer(ValueType.Base, row.stat1) += row.stat1Value * (1 + row.stat1IncreaseNano * (count - 1));
        }
    }

    void AddAmplifiers(StatSource source, bool levelsCount)
    {
        foreach (var (place, amplifier) in source.Amplifiers ?? [])
        {
            if (RowAt(Rows(EquipmentCsvData.Type.amplifier), place) is not { } row)
                continue;

            // An amplifier raises owned pieces that share its idx, equipped or not. With value 20
            // at level 1 the rate is 0.4; a piece of value 10 at level 4 then adds 0.4 * 10 * 5 *
            // 0.01 = 0.2.
            var rate = row.stat1Value * (amplifier.level + 1) * 0.01;
            // Stops before kind 6, the bio-chips. The source must hold at least six kinds, or the
            // index throws.
            for (var kind = 0; kind < 6; kind++)
            {
                if (FirstOwned(source.Equipment[kind].Owned, EquipmentKind(kind), row.idx) is { } raised)
                    Layer(raised.Row.stat1ValueType, raised.Row.stat1) += rate * raised.Row.stat1Value * (levelsCount ? raised.Piece.level + 1 : 1) * 0.01;
            }
        }
    }

    /// <summary>
    /// Matches by the row's idx, not by its place, and takes the first hit in the dictionary's
    /// order.
    /// </summary>
    static (EquipmentCsvData Row, EquipmentInfo Piece)? FirstOwned(Dictionary<string, EquipmentInfo>? owned, List<EquipmentCsvData> rows, int idx)
    {
        foreach (var (place, piece) in owned ?? [])
        {
            if (RowAt(rows, place) is { } row && row.idx == idx)
                return (row, piece);
        }
        return null;
    }

    void AddCostumes(Dictionary<string, int>? costumes)
    {
        // Only the keys are read, so a costume counts whatever number is stored with it.
        foreach (var id in costumes?.Keys ?? Enumerable.Empty<string>())
        {
            if (!CostumeCsvData.dict.TryGetValue(id, out var row))
                continue;

            Layer(row.stat1ValueType, row.stat1) += row.stat1Value;
            if (row.stat2 != AttributeType.none)
                Layer(row.stat2ValueType, row.stat2) *= row.stat2Value;
        }
    }

    void AddSatellites(int[]? satellites)
    {
        for (var i = 0; i < (satellites?.Length ?? 0); i++)
        {
            // The position is the satellite's row and the number its level, with 0 or less meaning
            // none.
            if (satellites![i] <= 0 || RowAt(SatelliteCsvData.list, i) is not { } row)
                continue;

            // Level 1 gives the plain factor. At level 3, a value of 1.2 with an upgrade of 1.1
            // gives 1.2 * 1.1 * 1.1 = 1.452. It goes to all main stats, whatever stat1 says.
            MultiplyMainStats(row.stat1ValueType, row.stat1Value * Math.Pow(row.stat1UpgradeValue, satellites[i] - 1));
            AddRow(row.stat2, row.stat2ValueType, row.stat2Value);
        }
    }

    /// <summary>
    /// Shared by satellites, titles and the guild. For mainStats the layer is ignored and the value
    /// is a factor; elsewhere only Base adds, and any other layer multiplies into Multiply1Fix.
    /// </summary>
    void AddRow(AttributeType stat, ValueType layer, double value)
    {
        if (stat == AttributeType.mainStats)
            MultiplyMainStats(ValueType.Multiply1Fix, value);
        else if (layer != ValueType.Base)
            Layer(ValueType.Multiply1Fix, stat) *= value;
        else
            Layer(ValueType.Base, stat) += value;
    }

    void AddTitles(Func<QuestCsvData, bool> reached)
    {
        foreach (var row in QuestCsvData.typeListDict.GetValueOrDefault(QuestCsvData.Type.title) ?? [])
        {
            if (reached(row))
                AddRow(row.stat1, row.stat1ValueType, row.stat1Value);
        }
    }

    void AddGuildLevels(int guildLevel)
    {
        // Takes one row per guild level from the top, so the table's order matters; a level of 0
        // takes none.
        foreach (var row in GuildBonuses(1).Take(guildLevel))
            AddRow(row.stat1, row.stat1ValueType, row.stat1Value);
    }

    void AddGuildBuffs(User user, int guildLevel)
    {
        if (guildLevel <= 0)
            return;

        // Filtering first means that an inactive buff doesn't end the walk. The first active one
        // above the guild's level does, so rows must be sorted by level.
        foreach (var row in GuildBonuses(2).Where(user.IsActiveGuildBuff).TakeWhile(row => row.level <= guildLevel))
            AddRow(row.stat1, row.stat1ValueType, row.stat1Value);
    }

    static List<GuildBonusCsvData> GuildBonuses(int type) => GuildBonusCsvData.typeDictList.GetValueOrDefault(type) ?? [];

    void AddBattleBonuses(StatSource source)
    {
        // A best grade point of 2 halves the damage received. The floor of 1 prevents division by
        // 0 and keeps a low grade from raising damage.
        Layer(ValueType.Multiply1Fix, AttributeType.receivedDamage) *= 1 / Math.Max(1, source.BestSkillGradePoint);

        // The mode's own bonus stat, gathered in Multiply1Fix by earlier steps, becomes a factor
        // on all main stats. It lands in Multiply1Level, which GetStatBaseValue leaves out, so it
        // doesn't show in combat power.
        if (BattleMode.Find(CurrentChapter?.uniqueId)?.StatBonus is { } bonus && Layer(ValueType.Multiply1Fix, bonus) is > 0 and var factor)
            MultiplyMainStats(ValueType.Multiply1Level, factor);
    }

    void AddBoosts(User user)
    {
        // With this item all three boosts hold without a running timer. They also go to
        // Multiply1Level and so stay out of combat power.
        var always = user.HasAdRemoveItem();
        if (always || user.GetRemainSeconds("attack", 0) > 0)
            Layer(ValueType.Multiply1Level, AttributeType.damage) *= 2;
        if (always || user.GetRemainSeconds("epRegen", 0) > 0)
            Layer(ValueType.Multiply1Level, AttributeType.regenEp) *= 2;
        if (always || user.GetRemainSeconds("lifeArmor", 0) > 0)
            Layer(ValueType.Multiply1Level, AttributeType.receivedDamage) *= 0.5;
    }
}
