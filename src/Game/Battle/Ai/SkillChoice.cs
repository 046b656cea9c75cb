/*
 * Picks a skill by walking a table of pairs, each a skill type and a test, from the most urgent
 * down. Order builds the tables once, First takes them pair by pair, and Find looks through the
 * slots for each pair. The public methods choose the table that suits the situation. The answer is
 * only an index; using the skill is left to the caller.
 */
namespace Orvantis.Game;

/// <summary>Which skill to use now: what keeps alive first, then what strengthens, then what strikes many. Answers a place among the skills, or -1.</summary>
static class SkillChoice
{
    public const string Blink = "Blink(Clone)";

    delegate bool Test(Weapon skill);

    static readonly Test staysAlive = static skill => IsFree(skill) && skill.CheckUseForAuto(true);
    /// <summary>
    /// The pattern takes in all three use types before the &amp;&amp;, so the use check applies to
    /// each of them.
    /// </summary>
    static readonly Test staysAliveUnseen = static skill =>
        skill.useTypeForAuto is UseTypeForAuto.lifeRate or UseTypeForAuto.epRate or UseTypeForAuto.allCoolTime && skill.CheckUseForAuto(true);
    static readonly Test isReady = static skill => skill.CanStart() > 0;
    static readonly Test needsEnemy = static skill => !IsFree(skill) && skill.CheckUseForAuto(true);
    /// <summary>
    /// For the tables taken when isAi is set: Blink is left out even where its use check would
    /// pass.
    /// </summary>
    static readonly Test needsEnemyButNoBlink = static skill => skill.Name != Blink && needsEnemy(skill);
    static readonly Test needsEnemyInSight = static skill => needsEnemy(skill) && skill.GetNearestTarget() is not null;
    static readonly Test strikes = static skill => skill.CanStart() > 0 && skill.GetNearestTarget() is not null;
    static readonly Test reaches = static skill => skill.CheckRangeForAuto();
    static readonly Test reachesSomebody = static skill => skill.CheckRangeForAuto() && skill.GetNearestTarget() is not null;
    static readonly Test isOfUse = static skill => skill.CheckUseForAuto(true);

    static bool IsFree(Weapon skill) => skill.useTypeForAuto != UseTypeForAuto.needEnemyTarget;

    /// <summary>
    /// These must stay below the tests: static fields are filled from top to bottom, and Order
    /// would otherwise store null tests. The tables differ in whether survive and basic skills also
    /// ask for a nearest target, whether Blink is allowed, and whether satellites take part.
    /// </summary>
    static readonly (SkillCsvData.Type, Test)[]
        fighting = Order(needsEnemy, reaches, satellites: true),
        fightingOfAi = Order(needsEnemyButNoBlink, reaches, satellites: true),
        drone = Order(needsEnemyInSight, reachesSomebody),
        droneOnTheWay = Order(needsEnemy, reachesSomebody),
        droneAtWill = Order(needsEnemy, reaches),
        droneAtWillOfAi = Order(needsEnemyButNoBlink, reaches);

    /// <summary>
    /// Survive stands twice: first the skills that need no enemy, then, after buffs, those that do.
    /// </summary>
    static (SkillCsvData.Type, Test)[] Order(Test survive, Test basic, bool satellites = false) =>
    [
        (SkillCsvData.Type.survive, staysAlive),
        (SkillCsvData.Type.buff, isReady),
        (SkillCsvData.Type.survive, survive),
        .. satellites ? [(SkillCsvData.Type.satellite, strikes)] : Array.Empty<(SkillCsvData.Type, Test)>(),
        (SkillCsvData.Type.aoe, strikes),
        (SkillCsvData.Type.basic, basic),
    ];

    /// <summary>
    /// Among skills of one type the lowest slot wins; empty slots are passed over.
    /// </summary>
    static int Find(Weapon?[] skills, SkillCsvData.Type type, Test test)
    {
        for (var i = 0; i < skills.Length; i++)
            if (skills[i] is { } skill && skill != null && skill.skillCsvData?.type == type && test(skill))
                return i;
        return -1;
    }

    /// <summary>
    /// Type order outranks slot order: with an aoe skill in slot 0 and a survive skill in slot 3,
    /// both passing, the answer is 3.
    /// </summary>
    static int First(Weapon?[] skills, (SkillCsvData.Type, Test)[] order)
    {
        foreach (var (type, test) in order)
            if (Find(skills, type, test) is >= 0 and var found)
                return found;
        return -1;
    }

    public static int Patrolling(Weapon?[] skills) => Find(skills, SkillCsvData.Type.survive, staysAliveUnseen);
    public static int Fighting(Weapon?[] skills, bool isAi) => First(skills, isAi ? fightingOfAi : fighting);

    /// <summary>A drone never uses a satellite's skill.</summary>
    public static int Drone(Weapon?[] skills, bool onTheWay) => First(skills, onTheWay ? droneOnTheWay : drone);
    public static int DroneAtWill(Weapon?[] skills, bool isAi) => First(skills, isAi ? droneAtWillOfAi : droneAtWill);

    /// <summary>Whether anything could be used, whoever stands where.</summary>
    public static bool Any(Weapon?[] skills) =>
        Find(skills, SkillCsvData.Type.survive, isOfUse) >= 0
        || Find(skills, SkillCsvData.Type.buff, isReady) >= 0
        || Find(skills, SkillCsvData.Type.satellite, isReady) >= 0
        || Find(skills, SkillCsvData.Type.aoe, isReady) >= 0
        || Find(skills, SkillCsvData.Type.basic, reaches) >= 0;
}
