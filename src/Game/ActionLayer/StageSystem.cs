namespace Orvantis.Game;

/// <summary>The stage of the side view. Fighters ask the running one; where there is none, nothing special holds.</summary>
public partial class StageSystem : Component
{
    public enum StageState { Ready, WaitForServer, Going, Gather, MoveNext, PreEnd, End, Story }

    public static StageSystem? instance;

    public StageState stageState;

    /// <summary>Below 1 none runs.</summary>
    public int currentDungeonNum = -1;
    public bool isStory;

    /// <summary>Seconds of this frame.</summary>
    public float diffTime;
    public Effect? effectStartSkillTemplate, fxHitYellowTemplate, fxHitBlueTemplate;
    public CreatedStuff? damageSkillEffectTemplate, physicalProtectSkillEffectTemplate, magicalProtectSkillEffectTemplate;

    /// <summary>Who fights, by team.</summary>
    public readonly List<AttributeContainer>[] battleCharacters = [[], []];
    public readonly EngineEvent<AttributeContainer> eventAddStageAttr = new();

    [AtLoad]
    public static void StaticInit() => instance = null;

    /// <summary>His side; empty for who belongs to none.</summary>
    public List<AttributeContainer> GetTeam(AttributeContainer fighter) => battleCharacters.ElementAtOrDefault(fighter.teamIdx) ?? [];

    public bool IsSpreadState() => stageState is StageState.Going or StageState.MoveNext;

    public bool IsFever() => User.instance.Alive()?.userInfo.remainFeverTime > 0;
    public bool IsFeverAttr(AttributeContainer attributeContainer) => IsFever() && attributeContainer.teamIdx == 0;

    /// <summary>Stays on a stage that is done already.</summary>
    public bool IsInfinityMode() =>
        !isStory && currentDungeonNum < 1 && User.instance.Alive()?.userInfo is { } record && record.clearedChapterNum >= record.currentChapterNum;

    /// <summary>The shop adds no gold of the stage.</summary>
    public static double GetShopGold() => 0;
}
