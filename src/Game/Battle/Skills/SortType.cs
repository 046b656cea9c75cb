/*
 * Orders by which a skill ranks the targets it has found.
 */
namespace Orvantis.Game;

/// <summary>Which targets come first.</summary>
public enum SortType { Distance, LifeRate, Random, Power, MaxLife, PhysicalArmor, MagicalArmor, None }

public enum SortOrder { Ascending, Descending }
