namespace Orvantis.Game;

/// <summary>The best run on one level of a battle mode.</summary>
public sealed class BattleInfo
{
    /// <summary>Monsters killed, or the wave reached where a goal is defended.</summary>
    public int killNum;
    public double bestReward;

    public BattleInfo() { }
    public BattleInfo(int killNum, double bestReward) => (this.killNum, this.bestReward) = (killNum, bestReward);
}

/// <summary>A dungeon that a party of heroes enters.</summary>
public sealed class DungeonInfo
{
    public enum State { Ready, Complete, Wait }

    public List<BattleCharacterInfo> characterInfos = [];
    public QELReward?[] rewards = new QELReward?[3];
    public State state;
    public int dungeonLevel;
    public int idx;
}

/// <summary>State of a shared defense run.</summary>
public sealed class DefenseInfo
{
    public int waveIdx;
    public int remainLife;

    /// <summary>Monsters of this wave that are gone, by death or through the goal.</summary>
    public int killedOrGoalMonsterCount;
}
