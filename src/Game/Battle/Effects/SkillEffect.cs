namespace Orvantis.Game;

/// <summary>Something that a skill does to a character; lives as his child.</summary>
public partial class SkillEffect : Component
{
    /// <summary>Names of the lists by which values grow with the skill's level.</summary>
    public enum UpgradeType
    {
        none, x1_25, x1_5, x1_8, x2, x2_5, x3_5, x5, x6, x13, x1_05For80, x1_05For60, x1_025For50, x1_01For40,
    }

    public Sprite? skillIcon;
    public string skillId = "", skillEffectName = "", description = "";

    /// <summary>The list that was looked up last.</summary>
    public List<float>? upgradeData;

    /// <summary>Whose skill it is, what brought it, and on whom it works.</summary>
    public SceneObject? creator, sender, target;
    public AttributeContainer? creatorAttr, targetAttr;
    public SkillUseInfo skillUseInfo = new();

    public SceneObject? GetCreator() => creator;
    public SceneObject? GetSender() => sender;
    public SceneObject? GetTarget() => target;

    /// <summary>The row of its skill, if it has one.</summary>
    protected SkillCsvData? SkillRow => SkillCsvData.dict.GetValueOrDefault(skillId);

    public virtual void Init(SceneObject creator, SceneObject target, SceneObject sender, CreateInfo createInfo)
    {
        Bind(creator, target, sender);
        skillUseInfo = (SkillUseInfo)createInfo with { };
        SkillEffectSystem.Running.Add(this);
    }

    /// <param name="remainTime">-1 for the effect's own time.</param>
    public virtual void Init(SceneObject creator, SceneObject target, SceneObject sender, int rank, float remainTime)
    {
        Bind(creator, target, sender);
        skillUseInfo = new() { rank = rank };
        SkillEffectSystem.Running.Add(this);
    }

    void Bind(SceneObject creator, SceneObject target, SceneObject sender)
    {
        (this.creator, this.target, this.sender) = (creator, target, sender);
        SceneObject.AttachTo(target);
        SceneObject.LocalPosition = default;
        creatorAttr = creator.Get<AttributeContainer>();
        targetAttr = target.Get<AttributeContainer>();
    }

    /// <summary>One fixed step; false ends it.</summary>
    public virtual bool FixedUpdateBySystem() => false;
    public virtual bool CanApply(SceneObject target) => target.Get<Life>() is not { died: true };

    /// <summary>Null for what never lived; fighters of the side view have a life of their own kind.</summary>
    protected static bool? IsDead(SceneObject target) => target.Get<Health>()?.IsDead() ?? target.Get<Life>()?.died;

    public virtual List<string> GetFormatedDesc(int level) => [];
    public virtual string GetDescription(int rank) => description;

    public static string GetDescStr(double value) => value.ToString(value >= 10 ? "N0" : "N2", LocalizeManager.instance?.localCultureInfo);

    /// <summary>How much a value has grown at that level; lists that nobody wrote change nothing.</summary>
    protected float Grown(UpgradeType upgrade, int level)
    {
        if (upgrade == UpgradeType.none || !SkillUpgradeCsvData.dict.TryGetValue(upgrade.ToString(), out var factors) || factors.Count == 0)
            return 1;

        upgradeData = factors;
        return factors[Math.Clamp(level, 0, factors.Count - 1)];
    }
}
