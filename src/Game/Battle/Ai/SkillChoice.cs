namespace Orvantis.Game;

/// <summary>Which skill to use now: what keeps alive first, then what strengthens, then what strikes many. Answers a place among the skills, or -1.</summary>
static class SkillChoice
{
    public const string Blink = "Blink(Clone)";

    delegate bool Test(Weapon skill);

    static readonly Test staysAlive = static skill => IsFree(skill) && skill.CheckUseForAuto(true);
    static readonly Test staysAliveUnseen = static skill =>
        skill.useTypeForAuto is UseTypeForAuto.lifeRate or UseTypeForAuto.epRate or UseTypeForAuto.allCoolTime && skill.CheckUseForAuto(true);
    static readonly Test isReady = static skill => skill.CanStart() > 0;
    static readonly Test needsEnemy = static skill => !IsFree(skill) && skill.CheckUseForAuto(true);
    static readonly Test needsEnemyButNoBlink = static skill => skill.Name != Blink && needsEnemy(skill);
    static readonly Test needsEnemyInSight = static skill => needsEnemy(skill) && skill.GetNearestTarget() is not null;
    static readonly Test strikes = static skill => skill.CanStart() > 0 && skill.GetNearestTarget() is not null;
    static readonly Test reaches = static skill => skill.CheckRangeForAuto();
    static readonly Test reachesSomebody = static skill => skill.CheckRangeForAuto() && skill.GetNearestTarget() is not null;
    static readonly Test isOfUse = static skill => skill.CheckUseForAuto(true);

    static bool IsFree(Weapon skill) => skill.useTypeForAuto != UseTypeForAuto.needEnemyTarget;

    static int Find(Weapon?[] skills, SkillCsvData.Type type, Test test)
    {
        for (var i = 0; i < skills.Length; i++)
            if (skills[i] is { } skill && skill != null && skill.skillCsvData?.type == type && test(skill))
                return i;
        return -1;
    }

    public static int Patrolling(Weapon?[] skills) => Find(skills, SkillCsvData.Type.survive, staysAliveUnseen);

    public static int Fighting(Weapon?[] skills, bool isAi)
    {
        var found = Find(skills, SkillCsvData.Type.survive, staysAlive);
        if (found < 0)
            found = Find(skills, SkillCsvData.Type.buff, isReady);
        if (found < 0)
            found = Find(skills, SkillCsvData.Type.survive, isAi ? needsEnemyButNoBlink : needsEnemy);
        if (found < 0)
            found = Find(skills, SkillCsvData.Type.satellite, strikes);
        if (found < 0)
            found = Find(skills, SkillCsvData.Type.aoe, strikes);
        return found >= 0 ? found : Find(skills, SkillCsvData.Type.basic, reaches);
    }

    /// <summary>A drone never uses a satellite's skill.</summary>
    public static int Drone(Weapon?[] skills, bool onTheWay)
    {
        var found = Find(skills, SkillCsvData.Type.survive, staysAlive);
        if (found < 0)
            found = Find(skills, SkillCsvData.Type.buff, isReady);
        if (found < 0)
            found = Find(skills, SkillCsvData.Type.survive, onTheWay ? needsEnemy : needsEnemyInSight);
        if (found < 0)
            found = Find(skills, SkillCsvData.Type.aoe, strikes);
        return found >= 0 ? found : Find(skills, SkillCsvData.Type.basic, reachesSomebody);
    }

    public static int DroneAtWill(Weapon?[] skills, bool isAi)
    {
        var found = Find(skills, SkillCsvData.Type.survive, staysAlive);
        if (found < 0)
            found = Find(skills, SkillCsvData.Type.buff, isReady);
        if (found < 0)
            found = Find(skills, SkillCsvData.Type.survive, isAi ? needsEnemyButNoBlink : needsEnemy);
        if (found < 0)
            found = Find(skills, SkillCsvData.Type.aoe, strikes);
        return found >= 0 ? found : Find(skills, SkillCsvData.Type.basic, reaches);
    }

    /// <summary>Whether anything could be used, whoever stands where.</summary>
    public static bool Any(Weapon?[] skills) =>
        Find(skills, SkillCsvData.Type.survive, isOfUse) >= 0
        || Find(skills, SkillCsvData.Type.buff, isReady) >= 0
        || Find(skills, SkillCsvData.Type.satellite, isReady) >= 0
        || Find(skills, SkillCsvData.Type.aoe, isReady) >= 0
        || Find(skills, SkillCsvData.Type.basic, reaches) >= 0;
}
