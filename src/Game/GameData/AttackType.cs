/*
 * Names the kinds of attack; none is the default value, 0.
 */
namespace Orvantis.Game;

public enum AttackType { none, physical, magical }
