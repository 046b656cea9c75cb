/*
 * Tracks level, experience and unsent results for each kind of summon. The number of a
 * SummonPanel.Type is the index into SummonFields, SummonNews and summonHistories, so these must
 * keep the same order and length. Levels and experience live in fields of userInfo, found in
 * RecordFields by a prefix joined to the kind's ending: "summonExp" and "Skill" give
 * summonExpSkill.
 */
namespace Orvantis.Game;

public sealed partial class User
{
    /// <summary>
    /// From this level on the price of a level stops rising.
    /// </summary>
    const int SummonStepLimit = 10;
    const int SummonExpPerLevel = 100;

    /// <summary>Each kind's fields in the record end like this.</summary>
    static readonly string[] SummonFields = ["Sub1", "Sub2", "Sub3", "Sub4", "Sub5", "Sub6", "Sub7", "Skill", "Drone", "Amplifier"];
    static readonly string[] SummonNews =
    [
        "SmartphoneSummon", "ClothesSummon", "HeadsetSummon", "ProtectiveGearSummon", "GlovesSummon", "AccessorySummon", "VrChipSummon",
        "SuperPowerSummon", "DroneSummon", "AmplifireSummon",
    ];

    /// <summary>Results that the server does not know yet, by kind.</summary>
    public SummonHistory[] summonHistories = [.. SummonFields.Select(_ => new SummonHistory())];

    // The histories shown are out of date.
    public bool needReqTodaySummonHistory = true;
    public bool needReqYesterdaySummonHistory = true;

    /// <summary>Experience of a kind of summon; one call lifts it by one level at most.</summary>
    public void AddSummonExp(SummonPanel.Type type, int exp)
    {
        if (!IsSummonKind(type))
            return;

        var expField = "summonExp" + SummonFields[(int)type];
        var levelField = "summonLevel" + SummonFields[(int)type];
        // Both are references to the record's own fields, so the arithmetic below changes userInfo
        // directly.
        ref var gathered = ref RecordFields.Ints[expField](userInfo);
        ref var level = ref RecordFields.Ints[levelField](userInfo);

        gathered += exp;
        // Level 3 needs 300; level 10 and every level above it need 1000.
        var needed = Math.Min(SummonStepLimit, level) * SummonExpPerLevel;
        // What is left over is kept for later calls. At level 1 with 90 gathered, 250 more make
        // 340: 100 are taken, the level becomes 2 and 240 remain, enough for level 3 at the next
        // call.
        if (gathered >= needed)
        {
            gathered -= needed;
            level++;
            Analytics.Log(SummonNews[(int)type], $"Level{level}");
        }
        GameSaveDataManager.instance?.SetInt(expField, gathered);
        GameSaveDataManager.instance?.SetInt(levelField, level);
    }

    public int GetSummonLevel(SummonPanel.Type type) => SummonField("summonLevel", type);
    public int GetSummonRewardedIdx(SummonPanel.Type type) => SummonField("summonRewarded", type);

    /// <summary>
    /// An unknown kind gives -1, which cannot be confused with a stored 0.
    /// </summary>
    int SummonField(string name, SummonPanel.Type type) => IsSummonKind(type) ? RecordFields.Ints[name + SummonFields[(int)type]](userInfo) : -1;

    static bool IsSummonKind(SummonPanel.Type type) => type >= 0 && (int)type < SummonFields.Length;

    public void AddSummonHistory(SummonPanel.Type type, int dropIdx, int count) => AddSummonHistory(type, dropIdx.ToString(), count);

    public void AddSummonHistory(SummonPanel.Type type, string uniqueId, int count)
    {
        // The kind must be a valid index here, since it is not tested as in AddSummonExp.
        var results = summonHistories[(int)type].results;
        // Repeated results of one id add up in a single entry.
        results[uniqueId] = results.GetValueOrDefault(uniqueId) + count;
        needReqTodaySummonHistory = true;
    }
}
