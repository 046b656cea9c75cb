/*
 * Counts hits through an event of Health and turns true at NumberOfHits; entering or leaving the
 * state starts the count again.
 */
namespace Orvantis.Game;

/// <summary>He was hit so often; who hits one without a target becomes it.</summary>
public sealed class AIDecisionHit : BrainDecision
{
    public int NumberOfHits = 1;
    int _hitCounter;
    Health? _health;

    public override void Initialization() => _hitCounter = 0;
    public override void OnEnterState() => _hitCounter = 0;
    public override void OnExitState() => _hitCounter = 0;
    public override bool Decide() => _hitCounter >= NumberOfHits;

    public override void OnEnable()
    {
        _health ??= Get<Health>();
        if (_health is not null)
            _health.eventBeforeApplyDamage += CountHit;
    }

    public override void OnDisable()
    {
        // Without this a disabled decision would go on counting, and enabling it again would count
        // each hit twice.
        if (_health is not null)
            _health.eventBeforeApplyDamage -= CountHit;
    }

    double CountHit(SceneObject? sender, Health health, ref double damage, bool isCritical)
    {
        if (Brain.Target.Alive() is null)
            Brain.Target = sender;
        _hitCounter++;
        // This handler only listens, so the damage goes back unchanged.
        return damage;
    }
}
