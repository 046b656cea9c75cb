namespace Orvantis.Game;

// Whom the player means when he presses a button.
public partial class Weapon
{
    const float NearEnough = 6;

    readonly List<Collider> seen = [];

    /// <summary>A hero who stands turns to the nearest enemy; who plays by himself has chosen already.</summary>
    void TurnToNearest()
    {
        if (!CanFaceTarget || isDroneSkill || skillCsvData?.type is not (SkillCsvData.Type.basic or SkillCsvData.Type.aoe)
            || Owner is not { CharacterType: Character.CharacterTypes.Player, IsMine: true } owner
            || owner.CharacterBrain is { Enabled: true }
            || movement is { } legs && legs.IsMoving())
            return;

        Physics.OverlapCircle(owner.Position.XY(), NearEnough, BattleLayers.EnemiesMask, seen);
        Collider? nearest = null;
        foreach (var other in seen)
            if (other.Get<Health>() is { } life && !life.IsDead()
                && (nearest is null || Vector3.DistanceSquared(other.Position, owner.Position) < Vector3.DistanceSquared(nearest.Position, owner.Position)))
                nearest = other;
        if (nearest is not null)
            AiFacing.Turn(owner, nearest.Position.X < owner.Position.X);
    }
}
