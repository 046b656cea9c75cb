namespace Orvantis.Game;

/// <summary>The battle of two teams in the side view.</summary>
public sealed partial class BattleSystem : Component
{
    public enum BattleState { Ready, WaitForServer, Going, PreEnd, End, Gather }
    public enum BattleType { Normal, Continuous }

    public static BattleSystem? instance;

    public BattleState battleState;
    public BattleType battleType;
    public float remainBattleTime;

    /// <summary>By fighter; what summons do counts for their summoner.</summary>
    public readonly Dictionary<SceneObject, CharacterStatisticInfo> statisticInfos = [];

    [AtLoad]
    static void StaticInit() => instance = null;

    /// <summary>The one that is being fought right now.</summary>
    internal static BattleSystem? Going => instance.Alive() is { battleState: BattleState.Going } battle ? battle : null;

    /// <summary>Towards the end every blow weighs more.</summary>
    internal double Pressure => remainBattleTime switch { < 30 => 8, < 60 => 4, < 90 => 2, _ => 1 };

    internal void Note(SceneObject sender, AttributeContainer? attacker, double damage)
    {
        if (battleType != BattleType.Normal && attacker is not { teamIdx: 0 })
            return;

        var fighter = attacker?.summoner.Alive() ?? sender;
        if (!statisticInfos.TryGetValue(fighter, out var statistic))
            statisticInfos[fighter] = statistic = new();
        statistic.dealedDamage += damage;
    }

    public override void OnCreate() => instance = this;

    public override void OnDestroy()
    {
        if (ReferenceEquals(instance, this))
            instance = null;
    }
}

/// <summary>What one fighter did in a battle.</summary>
public sealed class CharacterStatisticInfo
{
    public double dealedDamage;
}
