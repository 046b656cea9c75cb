/*
 * Numbers the grades from 0 to 5; RankHelper casts plain numbers to them.
 */
namespace Orvantis.Game;

public enum Rank { common, uncommon, rare, epic, legend, mythic }
