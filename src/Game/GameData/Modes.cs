namespace Orvantis.Game;

/// <summary>Chapter numbers of the battle modes; below them are the village (0) and the field (from 1 on).</summary>
public static class Modes
{
    public const int First = 100;

    public const int Arcade = 100, Vr = 101, Dungeon = 102, Defense = 103, Boss = 104, Guild = 105, Satellite = 106, GuildDefense = 107;
}
