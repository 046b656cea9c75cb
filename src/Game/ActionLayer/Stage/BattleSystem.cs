namespace Orvantis.Game;

/// <summary>The battle of two teams in the side view.</summary>
public sealed partial class BattleSystem : Component
{
    public enum BattleState { Ready, WaitForServer, Going, PreEnd, End, Gather }
    public enum BattleType { Normal, Continuous }

    /// <summary>Seconds from the fall of a team to the end, and those of a whole battle.</summary>
    public const float defaultPreEndTime = 1.5f, defaultBattleTime = 120;

    [Manager]
    public static BattleSystem? instance;

    public BattleState battleState;
    public BattleType battleType;
    public float remainBattleTime;

    /// <summary>Who still lives, by team.</summary>
    public readonly int[] currentTeamMemberCount = new int[2];

    /// <summary>How far a continuous battle has come.</summary>
    public int conBattleIdx;

    /// <summary>By fighter; what summons do counts for their summoner.</summary>
    public readonly Dictionary<SceneObject, CharacterStatisticInfo> statisticInfos = [];

    /// <summary>Opponents, in groups.</summary>
    public readonly Dictionary<int, List<BattleUserInfo>> battleInfos = [];

    /// <summary>With the opponent; raised by whoever runs the battle.</summary>
    public readonly EngineEvent<BattleUserInfo> eventPrepareBattle = new(), eventStartBattle = new();
    public delEndBatte? eventEndBattle;

    public delegate void delEndBatte(
        BattleUserInfo battleInfo, int result, double gold, int rewardDia, int rewardItemShopTicket, int rewardPoint, List<ItemInfo> itemDatas);

    /// <summary>The one that is being fought right now.</summary>
    internal static BattleSystem? Going => instance is { battleState: BattleState.Going } battle ? battle : null;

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

    public bool IsBattle() => battleState is BattleState.Going or BattleState.PreEnd;
    public bool IsReady() => battleState == BattleState.Ready;
    public float GetRemainBattleTime() => remainBattleTime;
    public void StartConBattle() => conBattleIdx = 0;
    public Dictionary<int, List<BattleUserInfo>>.Enumerator GetBattleInfosEnumerator() => battleInfos.GetEnumerator();

    public override void OnCreate()
    {
        popupPVPGiveUp?.eventOnConfirm.Add(OnClickGiveUpConfirm);
        buttonPVPGiveUp?.Clicked.Add(OnClickGiveUp);
    }

    public override void OnDestroy()
    {
        popupPVPGiveUp?.eventOnConfirm.Remove(OnClickGiveUpConfirm);
        buttonPVPGiveUp?.Clicked.Clear();
        statisticInfos.Clear();
        (battleCharacterItem0, battleCharacterItem1) = ([], []);
    }
}

/// <summary>What one fighter did in a battle.</summary>
public sealed class CharacterStatisticInfo
{
    public double dealedDamage;

    /// <summary>By kind.</summary>
    public readonly Dictionary<string, DamageStatisticInfo> dealedDamages = [];
}
