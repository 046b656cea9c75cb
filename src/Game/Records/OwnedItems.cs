namespace Orvantis.Game;

/// <summary>A stack of one item: spare copies, and the level that others paid for.</summary>
public class EquipmentInfo
{
    public int count;
    public int level;

    public EquipmentInfo() { }
    public EquipmentInfo(int count, int level = 0) => (this.count, this.level) = (count, level);
}

public sealed class EquipmentDroneInfo : EquipmentInfo
{
    public int kit;
    public double stat1Value;
    public double[]? statValues;

    /// <summary>Skill mounted on the drone.</summary>
    public string? skillId;

    public EquipmentDroneInfo() { }
    public EquipmentDroneInfo(int count, int level = 0) : base(count, level) { }
    public EquipmentDroneInfo(int count, int level, int kit, double stat1Value, double[]? statValues, string? skillId) : base(count, level) =>
        (this.kit, this.stat1Value, this.statValues, this.skillId) = (kit, stat1Value, statValues, skillId);
}

/// <summary>An owned skill; at level 0 it is not owned.</summary>
public sealed class SkillInfo
{
    public int count;
    public int level;

    public SkillInfo() { }
    public SkillInfo(int count, int level) => (this.count, this.level) = (count, level);
}

/// <summary>A skill of the older design.</summary>
public sealed class SkillInfoDep
{
    public int skillNum;

    public SkillInfoDep() { }
    public SkillInfoDep(Skill skill) => skillNum = skill.skillNum;
}

/// <summary>Level of one stat upgrade.</summary>
public sealed class UpgradeInfo
{
    public int level;

    public UpgradeInfo() { }
    public UpgradeInfo(int level) => this.level = level;
}

public sealed class CraftInfo
{
    public string uniqueId;
    public int count;

    public CraftInfo() { }
    public CraftInfo(string uniqueId, int count = 1) => (this.uniqueId, this.count) = (uniqueId, count);
    public CraftInfo(CraftInfo other) : this(other.uniqueId, other.count) { }
}
