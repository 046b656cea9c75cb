namespace Orvantis.Game;

// How long it lasts.
public partial class SkillEffectDuration
{
    /// <summary>What was left of it on another map, or where a newcomer was not yet there.</summary>
    float? goesOnFor;

    /// <summary>Starts the clock, whoever the target is.</summary>
    public void StartDurationProtected()
    {
        SetRemainTime(goesOnFor ?? GrownTime() * TimeBonus(skillUseInfo.isHarmful
            ? AttributeType.debuffTimeBonusRate : AttributeType.buffTimeBonusRate) * BossCut());
        isStarted = true;
    }

    /// <summary>Struck again by the same; what harms gets no bonus this time.</summary>
    public void ResetRemainTime() =>
        SetRemainTime(GrownTime() * (skillUseInfo.isHarmful ? 1 : TimeBonus(AttributeType.buffTimeBonusRate)));

    public void SetRemainTime(float time) => remainTime = User.IsMulti ? Math.Min(time, LongestTime()) : time;
    public float GetRemainTime() => remainTime;

    float GrownTime()
    {
        var seconds = durationType == DurationType.csvData && creatorAttr != null && SkillRow is { } row ? creatorAttr.GetSkillDuration(row) : durationTime;
        return seconds * Grown(durationUpgrade, skillUseInfo.level);
    }

    /// <summary>
    /// In a room others name the time left, the skill's level and the stats behind it. Nothing that a hero can own lengthens his effects,
    /// so the skill's own time at its last level is the longest.
    /// </summary>
    float LongestTime() => Grown(durationUpgrade, skillUseInfo.level) * (durationType == DurationType.csvData && SkillRow is { } row
        ? row.durationTime + row.addDurationTime * GameConst.SkillUpgradeMaxLevel : durationTime);

    float TimeBonus(AttributeType stat) => creatorAttr == null ? 1 : 1 + (float)creatorAttr.GetStatValue(stat);

    float BossCut() => !reduceBoss || targetAttr is not { isMonster: true, csvData: { } row } ? 1 : row.rank switch
    {
        Rank.rare => 0.3f,
        Rank.epic => 0.2f,
        Rank.legend => 0.1f,
        Rank.mythic => 0,
        _ => 1,
    };

    public override List<string> GetFormatedDesc(int level) =>
        durationUpgrade == UpgradeType.none ? [GetDescStr(durationTime)] : [Marked(durationTime * Grown(durationUpgrade, level))];

    /// <summary>A value that grows with the skill.</summary>
    protected static string Marked(double value) => $"<color=#ff0000ff>{GetDescStr(value)}</color>";
}
