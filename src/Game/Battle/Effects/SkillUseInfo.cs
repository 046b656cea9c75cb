namespace Orvantis.Game;

/// <summary>What a creator hands to the things that it makes.</summary>
public record CreateInfo;

[Flags]
public enum RangeType { Melee = 1, Range = 2, Any = 65535 }

/// <summary>Kinds of skills of the side-view fights.</summary>
public enum SkillType { Basic, Special, Passive, Unique, Equipment }

/// <summary>The numbers of one use of a skill; whoever keeps it keeps a copy.</summary>
public sealed record SkillUseInfo : CreateInfo
{
    public string? skillName;
    public SkillType skillTypeNotUse;
    public SkillCsvData.Type skillEPType;
    public Element element;
    public RangeType rangeType;

    /// <summary>Place in the lists of factors.</summary>
    public int level = 1;

    /// <summary>Place in the value lists of effects.</summary>
    public int rank;
    public double valueRate = 1;
    public double epDamage;
    public double epValueRate = 1;
    public float haste = 1;
    public bool canReflex;
    public bool isHarmful;
    public bool canParry;
    public bool canDodge;
    public bool canSplash;
    public bool canEvent = true;
    public bool isCritical;
    public bool isPassive;
    public bool isReflexed;
    public bool isDrain;
    public bool isPeriodic;

    /// <summary>Effects start when they are bound, not with the next step.</summary>
    public bool isInstantApply;
    public bool ignoreArmor;
    public bool applyPeriodicHaste;
    public int duplicateCount = 1;
    public double damagedValue;
    public float additionalCriticalRate;
    public int createIdx;
    public float shotAngle;
    public bool isFever;
    public string? eventSkillName;
}
