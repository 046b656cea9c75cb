namespace Orvantis.Game;

// Buttons start and stop skills; taps, keys and the game itself press the same ones.
public partial class CharacterHandleWeapon
{
    public bool IsInput()
    {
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
        if (_character.isAi || !IsMine || _character.LinkedInputManager is not { } input || !AbilityAuthorized
            || _condition.CurrentState != ConditionStates.Normal || IsInVillage)
            return;

        StartOne(input.SkillButtons);
        if (CurrentSkill is not null)
            StopReleased(input.SkillButtons);
    }

    /// <summary>While one skill runs only a blink may cut in.</summary>
    bool CanCutIn(Weapon skill) => CurrentSkill is null || skill.SceneObject.Name.Contains("Blink");

    void StartOne(InputButton[] buttons)
    {
        var last = 0;
        for (var i = 0; i < buttons.Length; i++)
        {
            if (Skills[i] is not { } skill || !buttons[i].IsHeld || !CanCutIn(skill))
                continue;
            if ((last = skill.CanStart()) <= 0)
                continue;

            StartOnAllSides(i + 1);
            return;
        }
        if (last == -3 && remainEpSoundTime <= 0)
        {
            remainEpSoundTime = BetweenEpSounds;
            AudioClips.PlayForUI(AudioClips.Instance?.needMoreEpSound);
            LevelManager.Instance.Alive()?.ShowEpNotEnough();
        }
    }

    void StartOnAllSides(int slot)
    {
        var seed = RandomMT.Range(0, MostSeeds);
        if (User.IsMulti)
            Send("SkillStart", slot, seed);
        else
            SkillStart(slot, seed);
    }

    void StopReleased(InputButton[] buttons)
    {
        for (var i = 0; i < buttons.Length; i++)
        {
            if (buttons[i].IsHeld || Skills[i] is not { } skill)
                continue;

            if (ReferenceEquals(skill, CurrentSkill))
                Tell("SkillStop", i + 1);
            if (skill.WeaponState.CurrentState == WeaponStates.WeaponDelayBetweenUses && buttons[i].State.CurrentState == ButtonStates.Off)
                Tell("SkillInputStop", i + 1);
        }
    }

    void Tell(string message, int slot)
    {
        if (User.IsMulti)
            Send(message, slot);
        else if (message == "SkillStop")
            SkillStop(slot);
        else
            SkillInputStop(slot);
    }

    [RoomMessage]
    public virtual void SkillStart(int skillNum, int seedForRandomShot)
    {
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
        if (Skills[skillNum - 1] is not { } skill || !AbilityAuthorized)
            return;

        var canStop = skill.WeaponState.CurrentState switch
        {
            WeaponStates.WeaponDelayBeforeUse => skill.DelayBeforeUseReleaseInterruption,
            WeaponStates.WeaponDelayBetweenUses => skill.TimeBetweenUsesReleaseInterruption,
            WeaponStates.WeaponStart or WeaponStates.WeaponStop => true,
            _ => false,
        };
        if (!canStop)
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
        if (shootNum is >= 1 and <= 7 && !IsInVillage && Skills[shootNum - 1] is { } skill && CanCutIn(skill) && skill.CanStart() > 0)
            StartOnAllSides(shootNum);
    }

    public void SkillStopForAI(int shootNum)
    {
        if (shootNum is < 1 or > 6 || IsInVillage || CurrentSkill is null || Skills[shootNum - 1] is not { } skill)
            return;

        if (ReferenceEquals(skill, CurrentSkill))
            Tell("SkillStop", shootNum);
        if (skill.WeaponState.CurrentState == WeaponStates.WeaponDelayBetweenUses)
            Tell("SkillInputStop", shootNum);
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
