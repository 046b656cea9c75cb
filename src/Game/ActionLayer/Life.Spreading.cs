namespace Orvantis.Game;

// Two who stand in each other step apart, more in depth than sideways.
public sealed partial class Life
{
    const float Push = 0.08f, Sideways = 0.25f;

    /// <summary>Who stands in him.</summary>
    public Life? spreadObject;

    public bool CanSpread() => !died && mover is { isSkillMoving: false } && mover.force == default;

    void Spread()
    {
        if (spreadObject.Alive() is not { died: false } other || StageSystem.instance?.IsSpreadState() != true || !CanSpread())
            return;

        var (mine, his) = (capsuleCollider?.Radius ?? 0, other.capsuleCollider?.Radius ?? 0);
        if (mine + his <= 0)
            return;

        var (here, there) = (Position, other.Position);
        var way = new Vector3(here.X >= there.X ? Sideways : -Sideways, 0, here.Z >= there.Z ? 1 : -1) * Push / (mine + his);
        var isMutual = other.spreadObject == null || other.spreadObject == this;
        Step(here + way * mine * Haste, stays: true);
        if (isMutual && other.CanSpread())
            other.Step(there - way * his * other.Haste, stays: other.spreadObject == this);
    }

    /// <summary>Who walks is pushed harder.</summary>
    float Haste => mover is { Enabled: true } ? 2 : 1;

    /// <param name="stays">So that he does not walk back.</param>
    void Step(Vector3 place, bool stays)
    {
        mover!.SetPosition(place);
        if (stays && !mover.Enabled)
            mover.SetDestination(Position);
    }
}
