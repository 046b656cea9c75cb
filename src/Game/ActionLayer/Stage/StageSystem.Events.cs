/*
 * Gathers the events by which a stage makes its changes known to listeners elsewhere. They are
 * created together with the StageSystem and readonly, so a handler stays hooked to the same event
 * object for as long as the stage exists. The typed ones hand over values, the plain ones only
 * mark the moment.
 */
namespace Orvantis.Game;

// What a stage tells. Most of it is raised by whoever runs the stage.
public sealed partial class StageSystem
{
    public readonly EngineEvent<StageCsvData> eventStartStage = new(), eventStartInfinityMode = new();
    /// <summary>
    /// No argument comes with these, so a listener has to ask the stage itself for details.
    /// </summary>
    public readonly EngineEvent eventChangeStage = new(), eventEnterTown = new(), eventDieTeam0 = new();

    /// <summary>With its index.</summary>
    public readonly EngineEvent<int> eventChangeWave = new();

    /// <summary>With the id of the new one.</summary>
    public readonly EngineEvent<string> eventChangeBackground = new();

    /// <summary>Somebody joined late.</summary>
    public readonly EngineEvent<AttributeContainer> eventAddStageAttr = new();
    /// <summary>
    /// Three kinds of reward come in one call, and a handler has to take all three lists.
    /// </summary>
    public readonly EngineEvent<List<EquipmentInfoDep>, List<SimpleRewardData>, List<QELReward>> eventRewards = new();
    public readonly EngineEvent eventStartFever = new(), eventEndFever = new();
    public readonly EngineEvent eventPrepareReincarnation = new(), eventReincarnation = new();

    // For the scene.
    public readonly EngineEvent eventOnStartRest = new(), eventOnBackgroundRewindInternal = new(), eventEndMoveNextEngine = new();
    public readonly EngineEvent eventCreateStoryEnemiesEngine = new(), eventOnDieTeam0AllEngine = new(), eventOnDieTeam1AllEngine = new();
    public readonly EngineEvent eventReincarnationAniMiddleEngine = new(), eventReincarnationAniPreCompleteEngine = new();
    public readonly EngineEvent eventReincarnationAniCompleteEngine = new(), eventReincarnationAniStartStageEngine = new();
    public readonly InspectorEvent_AttributeContainer eventOpenCharacterSlotEngine = new();
    public readonly InspectorEvent_Int_Int_Int eventRefreshRandomBonusesEngine = new();
    public readonly InspectorEvent_Int eventEngineSoulBodyCodesForIconNotice = new();
}
