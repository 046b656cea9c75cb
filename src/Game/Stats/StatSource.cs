/*
 * Gathers what strengthens a hero into one shape, so that stats can be worked out alike for the
 * signed-in player and for a battle record. Each Of overload reads its own kind of record and uses
 * Page to settle which ability and pattern pages count for the battle mode. The choice is made
 * once, at creation, so a change of mode or page needs a new StatSource. Collections are handed on
 * without a copy here, so treat them as read-only.
 */
namespace Orvantis.Game;

/// <summary>What a player owns that makes a hero strong: of the signed-in player, or of a stranger's battle record.</summary>
sealed class StatSource
{
    /// <summary>
    /// Each property is required, so a new one does not compile until both Of overloads fill it.
    /// The nullable ones may be missing from a record, and a reader must allow for that.
    /// </summary>
    public required Dictionary<string, UpgradeInfo>? Upgrades { get; init; }
    public required int SpecialLevel { get; init; }
    public required Dictionary<string, Dictionary<string, int>>? SetBonuses { get; init; }
    public required Dictionary<string, double>? Abilities { get; init; }
    public required List<List<string>>? Patterns { get; init; }

    /// <summary>Worn place and owned pieces of each of the seven kinds.</summary>
    public required (int Equipped, Dictionary<string, EquipmentInfo>? Owned)[] Equipment { get; init; }
    public required Dictionary<string, EquipmentDroneInfo>? Drones { get; init; }
    public required Dictionary<string, EquipmentInfo>? NanoMachines { get; init; }
    public required int EquippedNanoMachine { get; init; }
    public required Dictionary<string, EquipmentInfo>? Amplifiers { get; init; }
    public required int[]? Satellites { get; init; }
    public required int GuildLevel { get; init; }
    public required double BestSkillGradePoint { get; init; }

    /// <summary>Chooses the page of a battle mode; outside the modes the usual one.</summary>
    static T? Page<T>(List<T>? pages, int usual, List<int>? modePages, int modeSlot) where T : class
    {
        // A negative modeSlot means no battle mode. With modePages of [2, 0, 1], slot 0 gives page
        // 2, while slot 5 lies past the end and gives page 0. A mode without an entry thus falls
        // back to the first page, not to the usual one.
        var page = modeSlot < 0 ? usual : modePages is not null && modeSlot < modePages.Count ? modePages[modeSlot] : 0;
        // A page number outside the list gives null instead of throwing, so a record with no pages
        // yet is allowed.
        return pages is not null && page >= 0 && page < pages.Count ? pages[page] : null;
    }

    /// <summary>
    /// Reads the live player: the levels and the grade point are taken at the moment of the call
    /// and do not follow later changes.
    /// </summary>
    public static StatSource Of(User user, int modeSlot)
    {
        var record = user.userInfo;
        // In Equipment the position alone tells the kind: entry 0 holds the first pair and entry 6
        // the seventh. Keep the order the same in both overloads.
        return new()
        {
            Upgrades = record.myUpgrades,
            SpecialLevel = user.GetTotalSpecialLevel(),
            SetBonuses = record.mySetBonuses,
            Abilities = Page(record.myAbilities, record.equippedAbilityIdx, record.battleEquippedAbilities, modeSlot),
            Patterns = Page(record.myPatterns, record.equippedPatternIdx, record.battleEquippedPatterns, modeSlot),
            Equipment =
            [
                (record.equippedEquipmentSubIdx1, record.equipmentSubs1), (record.equippedEquipmentSubIdx2, record.equipmentSubs2),
                (record.equippedEquipmentSubIdx3, record.equipmentSubs3), (record.equippedEquipmentSubIdx4, record.equipmentSubs4),
                (record.equippedEquipmentSubIdx5, record.equipmentSubs5), (record.equippedEquipmentSubIdx6, record.equipmentSubs6),
                (record.equippedEquipmentSubIdx7, record.equipmentSubs7),
            ],
            Drones = record.drones,
            NanoMachines = record.nanoMachines,
            EquippedNanoMachine = record.equippedNanoMachineIdx,
            Amplifiers = record.amplifiers,
            Satellites = record.satellites,
            GuildLevel = user.guildInfo?.level ?? 0,
            BestSkillGradePoint = user.GetEquippedBestSkillInfo().GradePoint,
        };
    }

    /// <summary>
    /// Builds the same shape from a battle record, which carries its guild level itself. Its
    /// Equipment has six entries against seven for the signed-in player, so go by the length of the
    /// array and not by a fixed count.
    /// </summary>
    public static StatSource Of(BattleUserInfo record, int modeSlot) => new()
    {
        Upgrades = record.myUpgrades,
        SpecialLevel = record.GetTotalSpecialLevel(),
        SetBonuses = record.mySetBonuses,
        Abilities = Page(record.myAbilities, record.equippedAbilityIdx, record.battleEquippedAbilities, modeSlot),
        Patterns = Page(record.myPatterns, record.equippedPatternIdx, record.battleEquippedPatterns, modeSlot),
        Equipment =
        [
            (record.equippedEquipmentSubIdx1, record.equipmentSubs1), (record.equippedEquipmentSubIdx2, record.equipmentSubs2),
            (record.equippedEquipmentSubIdx3, record.equipmentSubs3), (record.equippedEquipmentSubIdx4, record.equipmentSubs4),
            (record.equippedEquipmentSubIdx5, record.equipmentSubs5), (record.equippedEquipmentSubIdx6, record.equipmentSubs6),
        ],
        Drones = record.drones,
        NanoMachines = record.nanoMachines,
        EquippedNanoMachine = record.equippedNanoMachineIdx,
        Amplifiers = record.amplifiers,
        Satellites = record.satellites,
        GuildLevel = record.guildLevel,
        BestSkillGradePoint = record.GetEquippedBestSkillInfo().GradePoint,
    };
}
