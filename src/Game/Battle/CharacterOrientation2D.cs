/*
 * Keeps the side a character faces and offers an event for its change; Character reads
 * IsFacingRight each frame to keep the letters over a hero readable.
 */
#pragma warning disable CS0067
namespace Orvantis.Game;

/// <summary>Turns a character to where he goes or aims.</summary>
public partial class CharacterOrientation2D : CharacterAbility
{
    public enum FacingModes { None, MovementDirection, WeaponDirection, Both }

    public FacingModes FacingMode = FacingModes.MovementDirection;
    /// <summary>
    /// East belongs to the first field alone; the second starts at the enum's zero value.
    /// </summary>
    public Character.FacingDirections InitialFacingDirection = Character.FacingDirections.East, CurrentFacingDirection;
    public bool IsFacingRight { get; private set; } = true;

    /// <summary>-1 left, 1 right.</summary>
    public event Action<int>? OnChangeFacingDirection;

    public virtual void Face(Character.FacingDirections facingDirection) => throw null!;
    public virtual void FaceDirection(int direction) => throw null!;
}
