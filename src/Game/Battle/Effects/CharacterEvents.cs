/*
 * Gives the many events of a fighter one common shape, so that a caller can name a CharacterEvent
 * and get one kind of callback. Listen picks the source by kind: deaths come from Life, the rest
 * from SkillUser. Small adapters drop the first argument of the event and pass on the other side,
 * with the SkillUseInfo or the skill where the event brings one. A successful call returns an
 * action that takes the listener off again; the caller must keep it, as nothing else here can end
 * the listening.
 */
namespace Orvantis.Game;

/// <summary>What can happen to a character in a fight.</summary>
public enum CharacterEvent
{
    /// <summary>
    /// RegenLife has no source in Listen, so listening for it gives null.
    /// </summary>
    Kill, Killed, Hit, Hitted, Heal, Healed, Damage, Damaged, Dodge, Dodged, CriticalHit, CriticalHitted, UseSkill, TryHarmful, TryHarmfuled,
    PeriodicDamage, PeriodicDamaged, RegenLife, HarmfulHit, HarmfulHitted, UseBasic, PhysicalDamage, PhysicalDamaged, MagicalDamage,
    MagicalDamaged, MeleeDamage, MeleeDamaged, RangeDamage, RangeDamaged, UsefulHit, UsefulHitted, DamageWithStun, DamagedWithStun,
}

/// <summary>One ear for all that fighters of the side view tell of a fight.</summary>
static class CharacterEvents
{
    /// <param name="other">The other side; nobody, when a skill is used on a place.</param>
    public delegate void Heard(SceneObject? other, SkillUseInfo? use, Skill? skill);

    /// <summary>Done to him, not by him.</summary>
    public static bool IsSuffered(CharacterEvent kind) => IsWound(kind) || kind is CharacterEvent.Hitted or CharacterEvent.Healed or CharacterEvent.Dodged
        or CharacterEvent.CriticalHitted or CharacterEvent.TryHarmfuled or CharacterEvent.HarmfulHitted or CharacterEvent.UsefulHitted;

    /// <summary>The dead don't hear of these.</summary>
    static bool IsWound(CharacterEvent kind) => kind is CharacterEvent.Damaged or CharacterEvent.PeriodicDamaged or CharacterEvent.PhysicalDamaged
        or CharacterEvent.MagicalDamaged or CharacterEvent.MeleeDamaged or CharacterEvent.RangeDamaged or CharacterEvent.DamagedWithStun;

    /// <summary>Answers what ends it; null where he has no such event.</summary>
    public static Action? Listen(SceneObject bearer, CharacterEvent kind, Heard heard)
    {
        // Fetched for every kind, not just for deaths: Pass later asks it whether the bearer has
        // died.
        var life = bearer.Get<Life>();
        if (kind is CharacterEvent.Kill or CharacterEvent.Killed)
            return life is null ? null : ListenToDeath(life, kind, heard);
        // Without a SkillUser there is nothing to listen to, and the caller must be ready for
        // null.
        if (bearer.Get<SkillUser>() is not { } user)
            return null;

        // UseSkill and UseBasic go straight to heard, past the test for the dead in Pass. Only
        // UseSkill hands over a skill, and only the WithUse kinds hand over a SkillUseInfo.
        return kind switch
        {
            CharacterEvent.Hit => Pair(user.eventHitSkill),
            CharacterEvent.Hitted => Pair(user.eventHittedSkill),
            CharacterEvent.Heal => WithUse(user.eventHealSkill),
            CharacterEvent.Healed => WithUse(user.eventHealedSkill),
            CharacterEvent.Damage => WithUse(user.eventDamageSkill),
            CharacterEvent.Damaged => WithUse(user.eventDamagedSkill),
            CharacterEvent.Dodge => Pair(user.eventDodgeSkill),
            CharacterEvent.Dodged => Pair(user.eventDodgedSkill),
            CharacterEvent.CriticalHit => Pair(user.eventCriticalHitSkill),
            CharacterEvent.CriticalHitted => Pair(user.eventCriticalHittedSkill),
            CharacterEvent.UseSkill => Hear(user.eventUseSkill, (_, on, skill) => heard(on, null, skill)),
            CharacterEvent.TryHarmful => Pair(user.eventTryHarmfulSkill),
            CharacterEvent.TryHarmfuled => Pair(user.eventTryHarmfuledSkill),
            CharacterEvent.PeriodicDamage => Pair(user.eventPeriodicDamageSkill),
            CharacterEvent.PeriodicDamaged => Pair(user.eventPeriodicDamagedSkill),
            CharacterEvent.HarmfulHit => Pair(user.eventHarmfulHitSkill),
            CharacterEvent.HarmfulHitted => Pair(user.eventHarmfulHittedSkill),
            CharacterEvent.UseBasic => Hear(user.eventUseBasic, (_, on) => heard(on, null, null)),
            CharacterEvent.PhysicalDamage => Pair(user.eventPhysicalDamageSkill),
            CharacterEvent.PhysicalDamaged => Pair(user.eventPhysicalDamagedSkill),
            CharacterEvent.MagicalDamage => Pair(user.eventMagicalDamageSkill),
            CharacterEvent.MagicalDamaged => Pair(user.eventMagicalDamagedSkill),
            CharacterEvent.MeleeDamage => Pair(user.eventMeleeDamageSkill),
            CharacterEvent.MeleeDamaged => Pair(user.eventMeleeDamagedSkill),
            CharacterEvent.RangeDamage => Pair(user.eventRangeDamageSkill),
            CharacterEvent.RangeDamaged => Pair(user.eventRangeDamagedSkill),
            CharacterEvent.UsefulHit => Pair(user.eventUsefulHitSkill),
            CharacterEvent.UsefulHitted => Pair(user.eventUsefulHittedSkill),
            CharacterEvent.DamageWithStun => WithUse(user.eventDamageWithStunSkill),
            CharacterEvent.DamagedWithStun => WithUse(user.eventDamagedWithStunSkill),
            _ => null,
        };

        // For events that tell only of the two sides; use stays null, so a listener for Hit can't
        // count on it.
        Action Pair(EngineEvent<SceneObject, SceneObject> source) => Hear(source, (_, other) => Pass(other, null));
        Action WithUse(EngineEvent<SceneObject, SceneObject, SkillUseInfo> source) => Hear(source, (_, other, use) => Pass(other, use));

        void Pass(SceneObject other, SkillUseInfo? use)
        {
            // Asked when the event comes, not when the listening starts. Once died is set, Damaged
            // and the other wounds are dropped, while Hitted or Dodged still get through; a bearer
            // without Life hears them all.
            if (life is not { died: true } || !IsWound(kind))
                heard(other, use, null);
        }
    }

    static Action ListenToDeath(Life life, CharacterEvent kind, Heard heard)
    {
        if (kind == CharacterEvent.Kill)
        {
            // Adding and removing name the same local function of the same call, so the two
            // delegates are equal and the removal finds its mark.
            life.eventKill += OnKill;
            return () => life.eventKill -= OnKill;
        }
        life.eventKilled += OnKilled;
        return () => life.eventKilled -= OnKilled;

        // The two differ in who is told of: Kill names the victim, Killed names the killer.
        void OnKill(Life victim) => heard(victim.SceneObject, null, null);
        void OnKilled(Life mine, SceneObject killer) => heard(killer, null, null);
    }

    static Action Hear<TListener>(EngineEventBase<TListener> source, TListener listener) where TListener : Delegate
    {
        // The returned action holds the very delegate that was added, so Remove gets the same
        // instance even though Listen builds its lambdas anew for each call.
        source.Add(listener);
        return () => source.Remove(listener);
    }
}
