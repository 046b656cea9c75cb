/*
 * Keeps level and experience and rebuilds the stats when the level changes. AddExp lets CalcExp
 * turn experience into levels at the prices of GetNeedExp, then goes through AddLevel to SetLevel,
 * where LevelUpInTime also ends.
 */
namespace Orvantis.Game;

public partial class AttributeContainer
{
    /// <summary>Where experience ends.</summary>
    public static int maxLevel = 1000;

    /// <summary>Levels whose experience is a wall: every fourth from 5 on.</summary>
    static readonly double[] expWalls =
    [
        7.18, 18.05, 27.78, 35.33, 35.83, 35.38, 34.62, 33.56, 32.24, 30.68, 29.06, 27.39, 25.57, 23.65, 21.65, 19.73, 17.98, 16.3, 14.78, 13.4,
        12.15, 11.02, 9.99, 9.06, 8.21, 7.45, 6.75, 6.12, 5.55, 5.03, 4.56, 4.14, 3.75, 3.4, 3.08, 2.8, 2.54, 2.3, 2.08, 1.89, 1.73, 1.59, 1.45,
        1.33, 1.22, 1.11, 1.02,
    ];

    /// <summary>Seconds after which a monster grows in a fight; 0 never.</summary>
    public float levelUpTime;
    public float remainLevelUpTime;

    public void SetLevel(int level)
    {
        // Both copies must agree: AddLevel counts from characterInfo.level, LevelUpInTime from
        // level. The stats are rebuilt before the event, so listeners read the new ones.
        characterInfo.level = this.level = level;
        UpdateAttributes();
        eventChangeLevel?.Invoke();
    }

    public void AddLevel(int addLevel) => SetLevel(characterInfo.level + addLevel);
    public void SetRemainLevelUpTime(float t) => remainLevelUpTime = t;

    void LevelUpInTime()
    {
        if (remainLevelUpTime <= 0)
            return;

        remainLevelUpTime -= Clock.Delta;
        if (remainLevelUpTime > 0)
            return;

        // Starts the next wait; a levelUpTime of 0 stops the growth after this step.
        remainLevelUpTime = levelUpTime;
        SetLevel(level + User.guildBattleIncreaseLevel);
    }

    /// <summary>Experience from that level to the next.</summary>
    public static double GetNeedExp(int level)
    {
        var exp = 2.5 * Math.Pow(GameConst.ShopPriceRate, level - 1);
        // Level 1 costs 2, since Math.Round takes 2.5 to the even number.
        if (level <= 36)
            exp = Math.Round(exp);

        // Level 5 gives wall 0 and the factor 7.18, level 9 gives wall 1; the 47 factors end at
        // level 189. Level 7 also divides to 0 but fails the remainder test.
        var wall = (level - 5) / 4;
        return level >= 5 && (level - 5) % 4 == 0 && wall < expWalls.Length ? exp * expWalls[wall] : exp;
    }

    public static (int Level, double Exp) CalcExp(int currentLevel, double currentExp, double addExp)
    {
        var level = currentLevel;
        var exp = currentExp + addExp;
        // One gain can pass several levels, each paid at its own price. The loop may step to one
        // above maxLevel, which marks the end as passed: the result is then maxLevel with its
        // experience full.
        for (var need = GetNeedExp(level); exp >= need && level <= maxLevel; need = GetNeedExp(level))
        {
            level++;
            exp -= need;
        }
        return level > maxLevel ? (maxLevel, GetNeedExp(maxLevel)) : (level, exp);
    }

    /// <summary>Answers the levels gained.</summary>
    public int AddExp(double addExp)
    {
        // Kept because AddLevel changes characterInfo.level. The remaining experience is stored
        // before that call, so listeners to the level event already see it.
        var old = characterInfo.level;
        (var reached, characterInfo.exp) = CalcExp(old, characterInfo.exp, addExp);
        if (reached != old)
            AddLevel(reached - old);
        eventChangeExp?.Invoke();
        return reached - old;
    }

    public float GetExpRatio() => (float)(characterInfo.exp / GetNeedExp(characterInfo.level));
}
