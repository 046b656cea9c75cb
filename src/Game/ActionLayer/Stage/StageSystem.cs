namespace Orvantis.Game;

/// <summary>The stage of the side view. Fighters ask the running one; where there is none, nothing special holds.</summary>
public sealed partial class StageSystem : Component
{
    public enum StageState { Ready, WaitForServer, Going, Gather, MoveNext, PreEnd, End, Story }

    /// <summary>Whoever runs a stage puts it here.</summary>
    [Manager(ByHand = true)]
    public static StageSystem? instance;

    public StageState stageState, prevStageForStoryMode;

    /// <summary>The row of the running stage.</summary>
    public StageCsvData? currentStageData;

    /// <summary>Below 1 none runs.</summary>
    public int currentDungeonNum = -1, currentRaidNum = -1;
    public bool isStory, isRest;

    /// <summary>Seconds of this frame.</summary>
    public float diffTime;

    /// <summary>Who fights, by team.</summary>
    public readonly List<AttributeContainer>[] battleCharacters = [[], []];

    /// <summary>Who of them lives.</summary>
    public readonly int[] currentTeamMemberCount = new int[2];
    public readonly Dictionary<SceneObject, CharacterStatisticInfo> statisticInfos = [];
    public double[] dealedDamageForDPSMeters = [];

    public Effect? effectStartSkillTemplate, fxHitYellowTemplate, fxHitBlueTemplate;
    public CreatedStuff? damageSkillEffectTemplate, physicalProtectSkillEffectTemplate, magicalProtectSkillEffectTemplate;

    /// <summary>Shown when a big enemy grows.</summary>
    public SceneObject? templateFXLevelUpBig;

    [AtLoad]
    public static void StaticInit() => monsterPools = [];

    public override void OnFrame()
    {
        diffTime = Clock.Delta;
        elapsedWaveTime += diffTime;
    }

    public void SetStageStage(StageState state) => (prevStageForStoryMode, stageState) = (state, state);

    public bool IsBattleState() => stageState is StageState.Going or StageState.Gather or StageState.MoveNext;
    public bool IsSpreadState() => stageState is StageState.Going or StageState.MoveNext;

    public bool IsFever() => User.instance?.userInfo.remainFeverTime > 0;
    public bool IsFeverAttr(AttributeContainer attributeContainer) => IsFever() && attributeContainer.teamIdx == 0;

    /// <summary>Stays on a stage that is done already.</summary>
    public bool IsInfinityMode() =>
        !isStory && currentDungeonNum < 1 && User.instance?.userInfo is { } record && record.clearedChapterNum >= record.currentChapterNum;

    /// <summary>His side; empty for who belongs to none.</summary>
    public List<AttributeContainer> GetTeam(AttributeContainer fighter) => battleCharacters.ElementAtOrDefault(fighter.teamIdx) ?? [];

    /// <summary>Where the own team stands on average, and how many that are.</summary>
    public (Vector3 Place, int Count) GetAveragePos(bool liveCheck)
    {
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var fighter in battleCharacters[0])
            if (!liveCheck || !IsDead(fighter))
                (sum, count) = (sum + fighter.Position, count + 1);
        return (count > 0 ? sum / count : sum, count);
    }

    static bool IsDead(AttributeContainer fighter) => fighter.life is { died: true };

    /// <summary>The stages begin anew after the last; each row stands for twenty levels.</summary>
    public StageCsvData? GetStageCsvData(int stageNum)
    {
        const int AllStages = 280, LevelsOfRow = 20;
        return StageCsvData.dict.Values.Select(static group => group[0]).FirstOrDefault(stage => stage.level + LevelsOfRow > stageNum % AllStages);
    }

    public void ResetDPS() => Array.Clear(dealedDamageForDPSMeters);
}
