namespace Orvantis.Game;

/// <summary>
/// Anybody may be master of a shared field and make of it what he likes, so it has to pay. Who is left on auto there has patience for five minutes:
/// time uses it up, and what falls gives it back, measured by what his blows are worth. When it ends, he goes on alone.
/// </summary>
public sealed class Patience : Component
{
    /// <summary>Seconds.</summary>
    const float Longest = 300;

    /// <summary>
    /// What has to fall in that time, as life by the table, where half of the power that is advised lies in his blows. He brings down twice as much
    /// with any single skill, and four to ten times as much with a full set.
    /// </summary>
    const int Least = 2500;

    /// <summary>
    /// Of a boss's whole life, in the same time, by a hero who is far too weak for him, and by one as strong as advised. Those of late lands take him
    /// up to a quarter of an hour.
    /// </summary>
    const float LeastWornOfBoss = 0.05f, WornByStrong = 0.25f;

    float patience = Longest;

    /// <summary>The least that he had whenever patience was at its end.</summary>
    internal float lifeOfBoss = 1;

    static LevelManager Level => LevelManager.Instance;

    public override void OnFrame()
    {
        if (!User.IsMulti || Level is not { IsFighting: true, IsField: true, banTeleport: false })
            return;

        if (!Watchdog.IsLeftOnAuto)
            patience = Longest;
        else if ((patience -= Clock.Delta) <= 0)
        {
            patience = Longest;
            if (!WearsDownBoss())
                User.instance.ForceToggleGameMode();
        }
    }

    /// <summary>Only what reaches his purse counts: blows, kills and the master's word may all be false.</summary>
    internal void OnPaid(double gold)
    {
        var least = WorthOfBlows() * User.instance.GetMonsterRewardGold(Level.currentChapterData!.mobLevel, Least);
        patience = (float)Math.Min(Longest, patience + Longest * gold / least);
        lifeOfBoss = 1;
    }

    /// <summary>1 where half of the power that is advised lies in them. Armour takes most of weak ones: half as strong, they bring down a quarter.</summary>
    static double WorthOfBlows()
    {
        var strength = Level.curPlayer!.attributeContainer!.GetPowerOfBlows() / (Level.currentChapterData!.recommendPower / 2);
        return Math.Min(1, strength * strength);
    }

    /// <summary>Before he falls he pays nothing, and on another map he would be whole again. Who heals as fast as he is hit never gets lower.</summary>
    bool WearsDownBoss()
    {
        if (!Level.currentChapterData!.IsChapterBossField())
            return false;

        var (before, life) = (lifeOfBoss, Level.Monsters().Max(static child => child.Get<Health>()?.GetHealthRatio()) ?? 1);
        lifeOfBoss = Math.Clamp(life, 0, before); // the master may name less than none
        return lifeOfBoss < before - Math.Max(LeastWornOfBoss, WornByStrong * WorthOfBlows());
    }
}
