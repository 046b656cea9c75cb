namespace Orvantis.VisualFx;

[Flags]
public enum GroupBit { NONE = 0, A = 1, B = 2, C = 4, D = 8, E = 16, F = 32, G = 64, H = 128 }

/// <summary>Marks its object as a member of groups.</summary>
public sealed class ZvGroupBit : Component
{
    public GroupBit groupBit;

    public void SetGroupBit(GroupBit groupBit) => this.groupBit |= groupBit;
    public void SetOnlyGroupBit(GroupBit groupBit) => this.groupBit = groupBit;
    public void UnsetGroupBit(GroupBit groupBit) => this.groupBit &= ~groupBit;
    public void ClearGroupBit() => groupBit = GroupBit.NONE;

    /// <summary>In all of them; nobody is outside of none.</summary>
    public bool IsInGroupBit(GroupBit groupBit) => this.groupBit.HasFlag(groupBit);
}
