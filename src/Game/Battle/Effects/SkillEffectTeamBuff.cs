/*
 * Spreads teamBuffEffects over the creator's team. StartDuration subscribes to the stage's event
 * for new members and passes each present one through the same handler, OnAddStageAttr.
 * EndDuration stops listening and ends what was created.
 */
namespace Orvantis.Game;

/// <summary>Works on everybody of its creator's side of the stage, and on who joins it later.</summary>
public sealed class SkillEffectTeamBuff : SkillEffectDuration
{
    public SceneObjectCreators teamBuffEffects = new();

    StageSystem? stage;

    public override bool StartDuration()
    {
        if (!base.StartDuration())
            return false;

        var running = StageSystem.instance;
        if (creatorAttr == null || running?.GetTeam(creatorAttr) is not [_, ..] team)
        {
            isFinished = true;
            return false;
        }
        // The creator must be found in the team by id; if not, the effect runs without giving
        // anything, and stage stays null so that the later Remove calls are skipped.
        if (creatorAttr.characterInfo is not { uniqueId: not "" and var id } || !team.Exists(member => member.characterInfo?.uniqueId == id))
            return true;

        stage = running;
        stage.eventAddStageAttr.Add(OnAddStageAttr);
        // Looped over a copy, since creating effects could change the team's list on the way.
        foreach (var member in team.ToArray())
            OnAddStageAttr(member);
        return true;
    }

    void OnAddStageAttr(AttributeContainer member)
    {
        // The event also brings members of other teams, and each creation gets its own copy of the
        // use.
        if (creator != null && member != null && member.teamIdx == creatorAttr!.teamIdx)
            teamBuffEffects.Create(creator, member.SceneObject, creator, member.Position, null, skillUseInfo with { });
    }

    public override void EndDuration()
    {
        if (isStarted && !isFinished)
        {
            stage?.eventAddStageAttr.Remove(OnAddStageAttr);
            teamBuffEffects.EndStuffs();
        }
        base.EndDuration();
    }

    /// <summary>
    /// Covers an effect that is destroyed without EndDuration, which would otherwise stay
    /// subscribed to the stage.
    /// </summary>
    public override void OnDestroy() => stage?.eventAddStageAttr.Remove(OnAddStageAttr);
}
