/*
 * Keeps progress on a stage together with the heroes placed on it. StageInfo has its five places
 * twice, as numbered pairs of fields and as the characters array, and nothing here copies one to
 * the other. StageInfoDep is a separate record, built on battle characters.
 */
namespace Orvantis.Game;

/// <summary>Progress on one stage of the side view.</summary>
public sealed class StageInfo
{
    const int Places = 5;

    public string uniqueId;
    public int remainCount;
    public int bonusCount;
    public int clearedNum;
    public string? characterId1;
    public int characterPos1;
    public string? characterId2;
    public int characterPos2;
    public string? characterId3;
    public int characterPos3;
    public string? characterId4;
    public int characterPos4;
    public string? characterId5;
    public int characterPos5;
    public DateTimeOffset startTime;
    public Dictionary<string, int> usedCharacters = [];
    public StageCharacterInfo[] characters = new StageCharacterInfo[Places];

    /// <summary>
    /// Leaves characters with five null entries; the constructor below puts an object in each.
    /// </summary>
    public StageInfo() { }

    public StageInfo(string uniqueId)
    {
        this.uniqueId = uniqueId;
        // Each place gets its own object, so filling one leaves the others empty.
        for (var i = 0; i < Places; i++)
            characters[i] = new StageCharacterInfo(null, 0);
    }
}

/// <summary>A hero on a stage, or an empty place.</summary>
public sealed class StageCharacterInfo(string? uniqueId, int pos)
{
    public string? uniqueId = uniqueId;
    public int pos = pos;
}

public sealed class StageInfoDep
{
    public enum State { Ready, Complete, Wait }

    public List<BattleCharacterInfo> characterInfos = [];
    public QELReward?[] rewards = new QELReward?[3];
    public State state;
    public int stageLevel;
    public int idx;
}
