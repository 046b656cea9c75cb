/*
 * Turns button states into skill starts and stops. OnFixedStep does this for the local player's
 * hero, and SkillStartForAI and SkillStopForAI for heroes the game plays. Both ways end in
 * SkillStart, SkillStop or SkillInputStop, which are called directly when alone and sent as room
 * messages in a room. Slots in these calls count from 1, while Skills and the buttons count from 0
 * and share their order.
 */
namespace Orvantis.Game;

// Buttons start and stop skills; taps, keys and the game itself press the same ones.
public partial class CharacterHandleWeapon
{
    public bool IsInput()
    {
        // The ability's own input manager goes before the character's; with neither there is
        // nothing to hold and the answer is false.
        foreach (var button in _inputManager?.SkillButtons ?? _character.LinkedInputManager?.SkillButtons ?? [])
            if (button.IsHeld)
                return true;
        return false;
    }

    public override void OnFrame()
    {
        if (remainEpSoundTime > 0)
            remainEpSoundTime -= Clock.Delta;
    }

    public override void OnFixedStep()
    {
        if (_character.isAi || !IsMine || _character.LinkedInputManager is not { } input)
            return;

        if (AbilityAuthorized && _condition.CurrentState == ConditionStates.Normal && !IsInVillage)
        {
            // Starting comes before releasing, so a blink can still cut in during the step in
            // which the running skill is let go.
            StartOne(input.SkillButtons);
            if (CurrentSkill is not null)
            {
                StopReleased(input.SkillButtons);
                // Leaves without clearing IsWanted, so a tap made during a skill waits for its
                // end. When no skill runs or skills are not allowed, the loop below drops the taps
                // instead.
                return;
            }
        }
        foreach (var button in input.SkillButtons)
            button.IsWanted = false;
    }

    /// <summary>While one skill runs only a blink may cut in, and not into itself.</summary>
    bool CanCutIn(Weapon skill) => CurrentSkill is null || !ReferenceEquals(CurrentSkill, skill) && skill.SceneObject.Name.Contains("Blink");

    /// <summary>What was tapped while another skill ran comes before what is held all the time.</summary>
    void StartOne(InputButton[] buttons)
    {
        // Keeps the latest answer of CanStart from both passes. Only if nothing started and that
        // answer was -3 does the sound for missing ep play, and then not again until
        // remainEpSoundTime has run out.
        var last = 0;
        if (Start(static button => button.IsWanted) || Start(static button => button.IsHeld))
            return;
        if (last == -3 && remainEpSoundTime <= 0)
        {
            remainEpSoundTime = BetweenEpSounds;
            AudioClips.PlayForUI(AudioClips.Instance?.needMoreEpSound);
            LevelManager.Instance?.ShowEpNotEnough();
        }

        bool Start(Func<InputButton, bool> isAsked)
        {
            for (var i = 0; i < buttons.Length; i++)
            {
                if (Skills[i] is not { } skill || !isAsked(buttons[i]) || !CanCutIn(skill))
                    continue;

                // The tap is spent once the skill is asked, even if it refuses. A skill that may
                // not cut in was skipped above and keeps its tap.
                buttons[i].IsWanted = false;
                if ((last = skill.CanStart()) <= 0)
                    continue;

                buttons[i].Repeat();
                StartOnAllSides(i + 1);
                return true;
            }
            return false;
        }
    }

    void StartOnAllSides(int slot)
    {
        // One seed is drawn here and sent along, so every side gives the skill the same one.
        var seed = RandomMT.Range(0, MostSeeds);
        if (User.IsMulti)
            Send(nameof(SkillStart), slot, seed);
        else
            SkillStart(slot, seed);
    }

    void StopReleased(InputButton[] buttons)
    {
        for (var i = 0; i < buttons.Length; i++)
            if (!buttons[i].IsHeld && Skills[i] is { } skill)
                LetGo(skill, i + 1);
    }

    /// <summary>In a room all hear of it, so it is said only where it changes something.</summary>
    void LetGo(Weapon skill, int slot)
    {
        if (ReferenceEquals(skill, CurrentSkill) && skill.MayStop)
            Tell(nameof(SkillStop), slot);
        if (skill.SlowsOwner && skill.WeaponState.CurrentState == WeaponStates.WeaponDelayBetweenUses)
            Tell(nameof(SkillInputStop), slot);
    }

    /// <summary>
    /// Alone, any name other than SkillStop ends in SkillInputStop, so a third message would need
    /// its own branch here.
    /// </summary>
    void Tell(string message, int slot)
    {
        if (User.IsMulti)
            Send(message, slot);
        else if (message == nameof(SkillStop))
            SkillStop(slot);
        else
            SkillInputStop(slot);
    }

    [RoomMessage]
    public virtual void SkillStart(int skillNum, int seedForRandomShot)
    {
        // Asked again because the state may differ where and when a message arrives. A 0 from
        // CanStart passes here, although the callers that begin a skill want more than 0.
        if (Skills[skillNum - 1] is not { } skill || skill.CanStart() < 0 || !AbilityAuthorized || _condition.CurrentState != ConditionStates.Normal)
            return;

        PlayAbilityStartFeedbacks();
        skill.WeaponInputStart();
        skill.SeedForRandomShot = seedForRandomShot;
        CurrentSkill = skill;
    }

    [RoomMessage]
    public virtual void SkillStop(int skillNum)
    {
        if (Skills[skillNum - 1] is not { MayStop: true } skill || !AbilityAuthorized)
            return;

        StopStartFeedbacks();
        PlayAbilityStopFeedbacks();
        skill.TurnWeaponOff();
    }

    [RoomMessage]
    public void SkillInputStop(int skillNum) => Skills[skillNum - 1]?.WeaponInputStop();

    /// <summary>For heroes that the game plays.</summary>
    public void SkillStartForAI(int shootNum)
    {
        // Slots 1 to 7 are taken here, 1 to 6 in SkillStopForAI; other numbers are ignored before
        // Skills is indexed.
        if (shootNum is >= 1 and <= 7 && !IsInVillage && Skills[shootNum - 1] is { } skill && CanCutIn(skill) && skill.CanStart() > 0)
            StartOnAllSides(shootNum);
    }

    public void SkillStopForAI(int shootNum)
    {
        if (shootNum is >= 1 and <= 6 && !IsInVillage && CurrentSkill is not null && Skills[shootNum - 1] is { } skill)
            LetGo(skill, shootNum);
    }

    public override void OnLateFrame()
    {
        var isStarting = false;
        foreach (var skill in Skills)
            isStarting |= skill?.LateUpdateStartAni() == true;
        if (isStarting)
            return;

        foreach (var skill in Skills)
            skill?.LateUpdateEndAni();
    }
}
