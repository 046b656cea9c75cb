namespace Orvantis.Game;

/// <summary>When the game itself thinks a skill worth its price.</summary>
public enum UseTypeForAuto { needEnemyTarget, always, lifeRate, epRate, allCoolTime }

// Whether it can start, and whether it should.
public partial class Weapon
{
    public bool ResetCoolEnable = true, CheckWeaponRangeForAuto;
    public UseTypeForAuto useTypeForAuto;

    /// <summary>Share of life or energy below which it is worth casting.</summary>
    public float useCheckValue;
    public Cooldown Cooldown = new();

    /// <summary>His own side of the room has looked whether it can start, and pays; here it only happens too.</summary>
    bool IsEcho => Owner is { IsMine: false } && !isDroneSkill;

    /// <summary>1 yes, -1 dead, -2 still cooling down, -3 too little energy.</summary>
    public int CanStart()
    {
        if (Owner?._health is { } life && life.IsDead())
            return -1;
        if (IsEcho)
            return 1;
        if (!Cooldown.IsReady)
            return -2;
        return CheckNeedEp() ? 1 : -3;
    }

    public bool CheckNeedEp() => Attributes is not { } attributes || NeedEp100Rate <= attributes.GetRemainEpRate() * 100;

    public virtual bool CheckUseForAuto(bool haveEnemyTarget) => CanStart() >= 1 && useTypeForAuto switch
    {
        UseTypeForAuto.needEnemyTarget => haveEnemyTarget,
        UseTypeForAuto.lifeRate => Owner?._health is { } life && life.GetHealthRatio() <= useCheckValue,
        UseTypeForAuto.epRate => Attributes is { } attributes && attributes.GetRemainEpRate() <= useCheckValue,
        UseTypeForAuto.allCoolTime => AreOthersCooling(),
        _ => true,
    };

    bool AreOthersCooling()
    {
        var others = 0;
        foreach (var skill in Owner?._characterHandleWeapon?.Skills ?? [])
        {
            if (skill is null || ReferenceEquals(skill, this) || skill.Cooldown.ConsumptionDuration <= 0)
                continue;
            if (skill.Cooldown.IsReady)
                return false;

            others++;
        }
        return others > 0;
    }

    public virtual bool CheckRangeForAuto() => true;
    public virtual SceneObject? GetNearestTarget() => null;
    public virtual int GetTargetCount() => 0;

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
