namespace Orvantis.Game;

partial class BattlePanel
{
    /// <summary>The battle modes; each has its place in the lists of the record, and its chapter is named like it.</summary>
    public enum Type { Arcade, Vr, Dungeon, Defense, Boss, Guild, Satellite, GuildDefense }
}
