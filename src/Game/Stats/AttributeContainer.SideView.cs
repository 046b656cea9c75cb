/*
 * Looks up the side-view components together, drops them together, and uses them in Reset to bring
 * a fighter to rest.
 */
namespace Orvantis.Game;

// Only fighters of the side view have these.
public partial class AttributeContainer
{
    public Life? life;
    public Mover? mover;
    public SkillUser? skillUser;
    public Eyer? eyer;
    public Forcer? forcer;

    public event Action? eventReset;

    void FindSideView() => (life, mover, skillUser, eyer, forcer) = (Get<Life>(), Get<Mover>(), Get<SkillUser>(), Get<Eyer>(), Get<Forcer>());
    void ForgetSideView() => (life, mover, skillUser, eyer, forcer) = (null, null, null, null, null);

    /// <summary>Stands still and has used nothing yet.</summary>
    public void Reset(bool enableSkillUser)
    {
        if (skillUser.Alive() is { } user)
        {
            user.Reset(true);
            user.Enabled = enableSkillUser;
        }
        if (mover.Alive() is { } walker)
        {
            walker.Enabled = false;
            // Aiming at his own position discards the old destination, so enabling the mover later
            // doesn't resume that walk.
            walker.SetDestination(Position);
        }
        eyer.Alive()?.Reset();
        // Raised last, so listeners find the components already reset.
        eventReset?.Invoke();
    }
}
