namespace Orvantis.Game;

public enum WeaponStates
{
    WeaponIdle, WeaponStart, WeaponDelayBeforeUse, WeaponUse, WeaponDelayBetweenUses, WeaponStop,
    WeaponReloadNeeded, WeaponReloadStart, WeaponReload, WeaponReloadStop, WeaponInterrupted,
}

/// <summary>When the game itself thinks a skill worth its price.</summary>
public enum UseTypeForAuto { needEnemyTarget, always, lifeRate, epRate, allCoolTime }

/// <summary>A skill in its slot: when it starts, how it is used, and when it is ready again.</summary>
public partial class Weapon : Component
{
    public string WeaponName = "";
    public bool WeaponCurrentlyActive = true, CheckWeaponRangeForAuto, ResetCoolEnable = true;

    /// <summary>Its owner turns to his target while he casts it.</summary>
    public bool CanFaceTarget;

    /// <summary>Seconds at the owner's usual haste: before the first use, before each further one, after the last.</summary>
    public float DelayBeforeUse;
    public float[] DelayNextUses = [];
    public float TimeBetweenUses = 1;
    public bool DelayBeforeUseReleaseInterruption = true, TimeBetweenUsesReleaseInterruption = true;
    public Vector3 WeaponAttachmentOffset;
    public bool FlipWeaponOnCharacterFlip = true;
    public Vector3 RightFacingFlipValue = Vector3.One, LeftFacingFlipValue = new(-1, 1, 1);
    public SceneObject? WeaponUseTransform;
    public bool ModifyMovementWhileAttacking, PreventAllMovementWhileInUse, PreventAllAimWhileInUse;
    public float MovementMultiplier, RecoilForce;

    /// <summary>Parameter of the owner's animators.</summary>
    public string StartAnimationParameter = "";
    public FeedbackPlayer? WeaponStartFeedback, WeaponUsedFeedback, WeaponStopFeedback;
    public bool InitializeOnStart, Interruptable;
    public UseTypeForAuto useTypeForAuto;

    /// <summary>Share of life or energy below which it is worth casting.</summary>
    public float useCheckValue;

    public string WeaponID = "";
    public bool isDroneSkill;
    public SkillCsvData? skillCsvData;

    /// <summary>Price of each use in percent of the greatest energy.</summary>
    public float NeedEp100Rate;
    public int SeedForRandomShot;
    public Cooldown Cooldown = new();

    public Character? Owner { get; protected set; }
    public CharacterHandleWeapon? CharacterHandleWeapon { get; protected set; }
    public AIHandleDroneSkill? handleDroneSkill { get; protected set; }
    public bool Flipped { get; protected set; }
    public float Haste { get; protected set; } = 1;
    public StateMachine<WeaponStates> WeaponState { get; private set; } = new();

    public virtual void Initialization() => throw null!;
    public virtual void SetOwner(Character newOwner, CharacterHandleWeapon? handleWeapon) => throw null!;
    public virtual void SetOwner(Character newOwner, AIHandleDroneSkill? handleWeapon) => throw null!;

    /// <summary>1 yes, -1 dead, -2 still cooling down, -3 too little energy.</summary>
    public int CanStart() => throw null!;
    public bool CheckNeedEp() => throw null!;
    public virtual bool CheckUseForAuto(bool haveEnemyTarget) => throw null!;
    public virtual bool CheckRangeForAuto() => true;
    public virtual SceneObject? GetNearestTarget() => null;
    public virtual int GetTargetCount() => 0;
    public virtual void WeaponInputStart() => throw null!;
    public virtual void WeaponInputStop() => throw null!;
    public virtual void TurnWeaponOn() => throw null!;
    public virtual void TurnWeaponOff() => throw null!;
    public virtual void Interrupt() => throw null!;
    protected virtual void WeaponUse() => throw null!;

    public void ResetCool(float needOrUnderCooltime)
    {
        if (ResetCoolEnable && Cooldown.TimeLeft <= needOrUnderCooltime)
            Cooldown.TimeLeft = 0;
    }

    public void ReduceCoolRate(float rate)
    {
        if (Cooldown.TimeLeft > 0)
            Cooldown.TimeLeft *= 1 - rate;
    }
}
