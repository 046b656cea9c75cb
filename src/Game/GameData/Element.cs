/*
 * Lists the elements with none first, so an unset field means none.
 */
namespace Orvantis.Game;

public enum Element { none, fire, water, nature, dark, light }
