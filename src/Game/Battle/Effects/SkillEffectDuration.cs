namespace Orvantis.Game;

/// <summary>An effect that starts once, lasts for a time and is then taken back.</summary>
public partial class SkillEffectDuration : SkillEffect
{
    public enum DurationType { timeValue, csvData }
    public enum DuplicateType { Add, Multiply }

    /// <summary>Seconds, where no table gives them.</summary>
    public float durationTime;
    public DurationType durationType;
    public UpgradeType durationUpgrade;

    /// <summary>A cleansing may end it.</summary>
    public bool canRemove = true;
    public int duplicateCount = 1;
    public DurationEffetCreator[] durationEffectCreators = [];
    public Sprite? durationIcon;

    /// <summary>Word that flies up when it starts.</summary>
    public string textMeshStr = "";
    public bool isFixedTextMeshStr;
    public TextMeshValue? textMesh;
    public DuplicateType duplicateType;
    public int maxDuplicateCount = 1;
    public bool applyDeadBody;

    /// <summary>The higher the rank of a monster, the sooner it is free of it.</summary>
    public bool reduceBoss;
    public SceneObject?[]? createdEffects;
    public float remainTime;
    public bool isStarted, isFinished, isPassive;

    /// <summary>Level of the creator's skill at the start; a better skill replaces the effect.</summary>
    public int applyedSkillLevel;

    public override void Init(SceneObject creator, SceneObject target, SceneObject sender, CreateInfo createInfo)
    {
        base.Init(creator, target, sender, createInfo);
        duplicateCount = skillUseInfo.duplicateCount;
        Begin();
    }

    public override void Init(SceneObject creator, SceneObject target, SceneObject sender, int rank, float remainTime)
    {
        base.Init(creator, target, sender, rank, remainTime);
        goesOnFor = remainTime == -1 ? null : remainTime;
        duplicateCount = 1;
        Begin();
    }

    void Begin()
    {
        (isStarted, isFinished, isPassive) = (false, false, skillUseInfo.isPassive);
        if (isPassive)
            canRemove = false;
        if (isPassive || skillUseInfo.isInstantApply)
            Start();
    }

    bool Start()
    {
        if (!StartDuration())
            return false;

        CreateStartEffects();
        return true;
    }

    public override bool FixedUpdateBySystem()
    {
        if (isFinished)
            return false;
        if (!isStarted)
            return Start();

        remainTime -= Clock.Step;
        if (remainTime > 0)
            return true;

        EndDuration();
        return false;
    }

    public override bool CanApply(SceneObject target) => applyDeadBody || IsDead(target) == false;

    public virtual void SetDuplicateCount(int count) => duplicateCount = count;

    /// <summary>Kinds add what they do, after this.</summary>
    public virtual bool StartDuration()
    {
        if (target == null || !CanApply(target))
        {
            isFinished = true;
            return false;
        }
        StartDurationProtected();
        return true;
    }

    public virtual void CreateStartEffects()
    {
        if (target == null || isFinished)
            return;

        if (durationEffectCreators.Length > 0)
            createdEffects = Array.ConvertAll(durationEffectCreators, ShowOnTarget);
        if (durationIcon is not null)
        {
            target.Get<Health>()?.AddBuffIcon(this, durationIcon);
            targetAttr?.life?.AddBuffIcon(this, durationIcon);
        }
    }

    SceneObject? ShowOnTarget(DurationEffetCreator rule)
    {
        if (rule.duraitonEffectTemplate is not { } template)
            return null;

        var shown = template.Copy();
        shown.LocalPosition = rule.effectOffSet + GetDurationEffectBodyPos(rule.bodyType, target!);
        target!.Children.Add(shown);
        return shown;
    }

    /// <summary>Kinds take back what they did, before this.</summary>
    public virtual void EndDuration()
    {
        if (!isStarted || isFinished)
            return;

        if (durationIcon is not null && target != null)
        {
            target.Get<Health>()?.RemoveBuffIcon(this);
            targetAttr?.life?.RemoveBuffIcon(this);
        }
        foreach (var shown in createdEffects ?? [])
            shown?.Destroy();
        createdEffects = null;
        isFinished = true;
    }

    public void End()
    {
        EndDuration();
        isFinished = true;
    }

    /// <summary>Ends so many effects on him, at least one, in the order in which they came.</summary>
    internal static void Cleanse(SceneObject bearer, bool harmful, int count)
    {
        foreach (var child in bearer.Children)
            foreach (var component in child.Components)
                if (component is SkillEffectDuration { canRemove: true, isFinished: false } effect && effect.skillUseInfo.isHarmful == harmful)
                {
                    effect.End();
                    if (--count < 1)
                        return;
                }
    }

    /// <summary>Height of that part of a body over its feet.</summary>
    public static Vector3 GetDurationEffectBodyPos(EffectCreator.BodyType bodyType, SceneObject bodyObject)
    {
        var height = bodyObject.Get<Collider>()?.Bounds.Height ?? bodyObject.Get<Solid>()?.Height ?? 0;
        return new(0, bodyType switch { EffectCreator.BodyType.Center => height / 2, EffectCreator.BodyType.Top => height, _ => 0 }, 0);
    }
}
