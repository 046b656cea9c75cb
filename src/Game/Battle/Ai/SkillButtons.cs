namespace Orvantis.Game;

/// <summary>A mind's finger on the skill buttons: the hero's are those that a player taps, a stranger's hero has slots alone.</summary>
sealed class SkillButtons(Character character)
{
    /// <summary>Seconds that a button is held for a skill that does not start.</summary>
    const float Patience = 0.5f;

    int shootNum;
    Weapon? _currentSkill;
    double pressedAt;

    public Weapon? Current => _currentSkill.Alive();

    public bool IsPressing => shootNum > 0;

    /// <summary>Also lets go of a skill that has done its work. In a room only one side presses for him.</summary>
    public bool IsBusy
    {
        get
        {
            if (!character.IsMine)
                return true;

            var state = Current?.WeaponState.CurrentState;
            var rests = state is WeaponStates.WeaponIdle or WeaponStates.WeaponStop;
            if (shootNum > 0 && (state is null or WeaponStates.WeaponDelayBetweenUses || rests && Clock.Now - pressedAt > Patience))
                Release();
            return state is not null && (shootNum != 0 || !rests);
        }
    }

    public void Press(Weapon skill, int slot)
    {
        TurnOff();
        (shootNum, pressedAt) = (slot, Clock.Now);
        if (character.isAi && character._characterHandleWeapon is { } slots)
            slots.SkillStartForAI(slot);
        else
        {
            LevelManager.Instance.SimulateSkillButtonDown(slot);
            LevelManager.Instance.SimulateSkillButtonPressed(slot);
        }
        _currentSkill = skill;
    }

    void Release()
    {
        if (character.isAi && character._characterHandleWeapon is { } slots)
            slots.SkillStopForAI(shootNum);
        else
            LevelManager.Instance?.SimulateSkillButtonUp(shootNum);
        shootNum = 0;
    }

    public void TurnOff()
    {
        Current?.TurnWeaponOff();
        if (shootNum > 0)
            Release();
        Forget();
    }

    public void Forget() => _currentSkill = null;
}
