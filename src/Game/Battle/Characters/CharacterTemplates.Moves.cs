/*
 * Defines the animation states and the order in which they are tried, one list each for a hero's
 * upper body, his legs, and monsters. Since the first state that holds wins, the order of a list
 * is its priority, and Idle, which has no condition, must stand last. The parameters asked for,
 * such as Dashing, Jumping and Walking, are set by the abilities in UpdateAnimator.
 */
namespace Orvantis.Game;

// Who plays which animation when: the first that holds.
static partial class CharacterTemplates
{
    static readonly AnimatorState die = new("Die") { When = static a => !a.Is("Alive"), Animation = "die", Stays = true };
    static readonly AnimatorState stun = new("Stun") { When = static a => a.Is("Stun"), Animation = "stun", Loop = true };
    static readonly AnimatorState hit = new("Hit") { When = static a => a.Is("Damage"), Animation = "hit" };
    static readonly AnimatorState dash = new("Dash") { When = static a => a.Is("Dashing"), Animation = "dash" };
    static readonly AnimatorState jump = new("Jump") { When = static a => a.Is("Jumping"), Animation = "jump" };
    /// <summary>
    /// Must stand before walk, which holds at any speed: at 3 he runs, at 2 this fails and walk
    /// takes over.
    /// </summary>
    static readonly AnimatorState run = new("Run") { When = static a => a.Is("Walking") && a.Number("Speed") > 2.4f, Animation = "run", Loop = true };
    static readonly AnimatorState walk = new("Walk") { When = static a => a.Is("Walking"), Animation = "walk", Loop = true };
    static readonly AnimatorState idle = new("Idle") { Animation = "idle", Loop = true };

    static readonly AnimatorState[] skills =
    [
        new("Attack") { Trigger = "Attack", Animation = "attack" },
        new("Shoot") { Trigger = "Shoot", Animation = "shoot" },
        new("Cast") { Trigger = "Cast", Animation = "cast" },
        new("Channel") { Trigger = "Channel", Animation = "channel" },
    ];

    /// <summary>
    /// Static fields are filled in the order of the text, so the lists must stay below the states
    /// they name; further up they would pick up nulls.
    /// </summary>
    static readonly AnimatorState[] heroMoves = [die, stun, hit, dash, jump, .. skills, run, walk, idle];

    /// <summary>Legs that walk don't stop for a blow.</summary>
    static readonly AnimatorState[] legMoves = [die, stun, hit, dash, jump, run, walk, .. skills, idle];

    /// <summary>
    /// Attack also holds without its parameter until the clip has played out, so a short signal
    /// does not cut the blow off, and it stands before walk for the same reason.
    /// </summary>
    static readonly AnimatorState[] monsterMoves =
    [
        new("Die") { When = static a => !a.Is("Alive"), Animation = "die", Stays = true },
        new("Spawn") { Trigger = "Spawn", Animation = "spawn" },
        hit,
        new("Attack") { When = static a => a.Is("Attack") || a.State == "Attack" && a.Time < a.Length, Animation = "attack" },
        walk, idle,
    ];
}
