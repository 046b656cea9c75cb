/*
 * Holds a monster's skills and keeps one of them as current. OnFrame shuffles their order, and
 * DetectTarget makes the first one current that can start and finds somebody. TurnSkillOn and
 * TurnSkillOff act on that one, directly or by room message, and death forces it to stop.
 */
namespace Orvantis.Game;

/// <summary>A monster's skills; the first that finds somebody is used, and their order changes now and then.</summary>
public partial class AIHandleSkill : Component
{
    public AISkill[] Skills = [];
    Character? character;
    float remainShuffleTime = 0.1f;

    public AISkill? CurrentSkill { get; set; }

    public override void OnCreate()
    {
        character = Get<Character>();
        foreach (var skill in Skills)
            skill.SetOwner(character, this);
    }

    public override void OnEnable()
    {
        if (Get<Health>() is { } health)
            health.OnDeath += ForceStop;
    }

    public override void OnDisable()
    {
        // Without this, enabling the component again would attach ForceStop a second time.
        if (Get<Health>() is { } health)
            health.OnDeath -= ForceStop;
    }

    public override void OnFrame()
    {
        if ((remainShuffleTime -= Clock.Delta) > 0)
            return;

        // Added instead of set, so that an overshoot shortens the next wait: -0.02 and a draw of 3
        // give 2.98.
        remainShuffleTime += Chance.Range(1f, 6f);
        if (Skills.Length > 1)
            Skills.Shuffle();
    }

    public bool DetectTarget()
    {
        if (character is null || character.ConditionState.CurrentState is ConditionStates.Dead or ConditionStates.Frozen)
            return false;

        foreach (var skill in Skills)
            if (skill.CanStart() > 0 && skill.DetectTarget() is { } target)
            {
                CurrentSkill = skill;
                // A living target stays, even if the skill has found somebody else.
                if (character.CharacterBrain is { } brain && brain.Target.Alive() is null)
                    brain.Target = target;
                return true;
            }
        return false;
    }

    public void TurnSkillOn() => Tell(nameof(StartSkill), StartSkill);
    public void TurnSkillOff() => Tell(nameof(StopSkill), StopSkill);

    void Tell(string message, Action<string> call)
    {
        // Nothing happens before a skill was made current. In a multiplayer game only the owner of
        // the view sends, and the message goes to all.
        if (CurrentSkill is not { } skill)
            return;

        if (!User.IsMulti)
            call(skill.Name);
        else if (Get<RoomView>() is { IsMine: true } view)
            PhotonNetworkManager.instance.RPCForRoom(view, message, RoomTarget.All, skill.Name);
    }

    [RoomMessage]
    public void StartSkill(string name)
    {
        Choose(name);
        CurrentSkill?.TurnSkillOn();
    }

    [RoomMessage]
    public void StopSkill(string name)
    {
        Choose(name);
        CurrentSkill?.TurnSkillOff();
    }

    void Choose(string name)
    {
        // Goes by name because the order in Skills keeps changing, so an index could mean another
        // skill by the time a message arrives. An unknown name leaves CurrentSkill as it was.
        foreach (var skill in Skills)
            if (skill.Name == name)
                CurrentSkill = skill;
    }

    public virtual void ForceStop()
    {
        if (CurrentSkill is not null)
            TurnSkillOff();
    }
}
