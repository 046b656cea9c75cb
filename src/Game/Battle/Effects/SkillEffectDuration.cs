namespace Orvantis.Game;

/// <summary>An effect that ends after a time.</summary>
public partial class SkillEffectDuration : SkillEffect
{
    public bool isFinished;
    public float remainTime;
    public int applyedSkillLevel;
    public int duplicateCount = 1, maxDuplicateCount = 1;

    public virtual void End() => throw null!;
    public virtual void ResetRemainTime() => throw null!;
    public virtual void SetDuplicateCount(int count) => duplicateCount = count;
}
