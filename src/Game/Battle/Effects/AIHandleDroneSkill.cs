namespace Orvantis.Game;

/// <summary>The one skill of a drone, cast with its owner's numbers.</summary>
public partial class AIHandleDroneSkill : Component
{
    public Weapon?[] Skills = new Weapon?[1];
    public virtual Weapon? CurrentSkill { get; set; }

    public virtual void InitDrone(Character ownerCharacter, string? droneSkillIdForMultiUser) => throw null!;
}
