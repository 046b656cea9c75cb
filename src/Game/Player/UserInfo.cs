/*
 * Sets up an empty record and answers questions about it by name. The constructor fills intKeys
 * and doubleKeys, which decide what GetIntValue and GetDoubleValue will answer; the value itself
 * comes from a field accessor in RecordFields. Upgrade levels have their own lookup, in which a
 * missing entry and level 0 are the same.
 */
namespace Orvantis.Game;

public sealed partial class UserInfo
{
    /// <summary>
    /// Joined to a prefix, these must spell the names of fields exactly, since the lookup goes by
    /// text.
    /// </summary>
    static readonly string[] SummonKinds = ["Sub1", "Sub2", "Sub3", "Sub4", "Sub5", "Sub6", "Sub7", "Skill", "Drone", "Amplifier"];
    static readonly string[] BoxKinds = ["Equipment", "Drone", "Amplifier", "Skill"];

    public UserInfo()
    {
        // A name has to be listed here and known to RecordFields.Ints to be read; failing either,
        // it gives 0 without an error. The sum allDia and the unlisted ceilingCount are answered
        // by GetIntValue before this set is asked.
        intKeys =
        [
            "dia", "cashDia", "allDia", "arcadeTicket", "vrTicket", "dungeonTicket", "defenseTicket", "bossTicket", "guildBattleTicket",
            "arcadeDayCount", "vrDayCount", "dungeonDayCount", "defenseDayCount", "bossDayCount",
            .. SummonKinds.Select(kind => "summonRewarded" + kind),
            "mileage", "missionCoin", "missionCoin2", "eventCoin",
            .. BoxKinds.Select(kind => "summonBox11" + kind), .. BoxKinds.Select(kind => "summonBox34" + kind),
            "rouletteTicket", "costumeTicket", "guildCoin", "dice", "dicePosIdx", "moonTicket",
        ];
        doubleKeys = ["gold", "cpu", "powerCoin", "abilityCoin", "darkMatter", "quantum", "patternCoin"];
        // These can be used right after construction. Collections not set here, such as
        // myUpgrades, stay null until the record is filled or FillGaps has run.
        buyCounts = [];
        myAbilities = [];
        myPatterns = [];
        serverEventDict = [];
        eachCharacterStat = [];
        characterStat = EquipmentStats.New();
    }

    /// <summary>Free and paid gems together.</summary>
    public int allDia => dia + cashDia;

    /// <summary>The resource of that name, 0 for any other name.</summary>
    public int GetIntValue(string? name) => name switch
    {
        "allDia" => allDia,
        "ceilingCount" => ceilingCount,
        not null when intKeys.Contains(name) && RecordFields.Ints.TryGetValue(name, out var field) => field(this),
        _ => 0,
    };

    /// <inheritdoc cref="GetIntValue"/>
    public double GetDoubleValue(string? name) =>
        name is not null && doubleKeys.Contains(name) && RecordFields.Doubles.TryGetValue(name, out var field) ? field(this) : 0;

    /// <summary>
    /// The null test lets this be called on a fresh record, where it gives 0.
    /// </summary>
    public int GetUpgrade(string id) => myUpgrades is not null && myUpgrades.TryGetValue(id, out var upgrade) ? upgrade.level : 0;

    /// <summary>Neither marks nor tells: whoever resets saves.</summary>
    public void ResetUpgrade(string id)
    {
        // The map must exist by now. The entry stays in it at level 0, and an id without an entry
        // is ignored.
        if (myUpgrades.TryGetValue(id, out var upgrade))
            upgrade.level = 0;
    }

    /// <summary>
    /// Gives 0 whatever the arguments, so adding it to a sum changes nothing.
    /// </summary>
    public double GetReinBonus(int bonus, int bonusSub) => 0;
}
