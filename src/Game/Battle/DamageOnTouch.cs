namespace Orvantis.Game;

/// <summary>Turns a touch, or a target that a skill picked, into a hit.</summary>
public partial class DamageOnTouch : DamageCalc
{
    public enum KnockbackStyles { NoKnockback, AddForce, Stun, Stiffen }
    public enum KnockbackDirections { BasedOnOwnerPosition, BasedOnSpeed }

    public int TargetLayerMask;

    /// <summary>Of a monster: percent of its attack.</summary>
    public double DamageCaused = 100;
    public KnockbackStyles DamageCausedKnockbackType = KnockbackStyles.AddForce;
    public KnockbackDirections DamageCausedKnockbackDirection;
    public Vector3 DamageCausedKnockbackForce = new(10, 10, 0);
    public float StunDuration, InvincibilityDuration;
    public CreatedStuff[] DamageCausedSkillEffects = [], SelfSkillEffects = [];
    public FeedbackPlayer? HitDamageableFeedback, HitNonDamageableFeedback, NonHitFeedback;
    public SkillCsvData? skillCsvData;

    /// <summary>Seconds until what it touched can be hit again by touch.</summary>
    public float targetCollisionResetPeriod = float.PositiveInfinity;
    public readonly HashSet<SceneObject> applyedTargets = [];
    public float remainTargetResetTime;

    public void OnCollideWithDamageable(Health health, bool onlySkillEffect) => throw null!;
    public void OnCollideWithSkillEffect(Health health) => throw null!;
    public void OnCollideWithNonDamageable() => throw null!;
    public void CreateSelfEffects() => throw null!;
    public void IgnoreSceneObject(SceneObject newIgnoredObject) => throw null!;
    public void ClearIgnoreList() => throw null!;
}
