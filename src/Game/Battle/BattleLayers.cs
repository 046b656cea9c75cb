namespace Orvantis.Game;

/// <summary>Who touches whom on the field, and what lies over what.</summary>
public static class BattleLayers
{
    /// <summary>Forms that are hit: heroes and monsters. Bodies are the feet with which they push each other.</summary>
    public const string Player = "Living", Enemies = "Enemies", Bodies = "Bodies";

    /// <summary>The room that monsters leave each other, and nobody else.</summary>
    public const string Elbows = "Elbows";

    /// <summary>Shots and struck areas; what lies about to be picked up; places that do something; drones, who only pick up.</summary>
    public const string Areas = "Areas", Loot = "Loot", Zones = "Zones", Drones = "Drones";

    /// <summary>Pulls loot to its owner.</summary>
    public const string Magnets = "Magnets";

    public const string Obstacles = "Obstacles", Floor = "Ground", Dashing = "Dashing", Dead = "Jumping", Jumping = "Jumping2";

    /// <summary>Seen only by cameras that film a single character.</summary>
    public const string Hide = "Hide";

    /// <summary>Sorting layers of the map, back to front.</summary>
    public const string Ground = "Ground", Shadows = "Shadows", Fallen = "CharactersMinusOne", Characters = "Characters",
        Effects = "Effects", Labels = "Labels";

    static readonly string[] names = [Obstacles, Floor, Player, Enemies, Bodies, Areas, Loot, Zones, Drones, Dashing, Dead, Jumping, Magnets, Hide, Elbows];

    static readonly (string, string)[] touching =
    [
        (Elbows, Elbows), (Bodies, Bodies), (Bodies, Obstacles), (Dashing, Obstacles), (Jumping, Obstacles),
        (Areas, Player), (Areas, Enemies), (Areas, Dashing), (Loot, Player), (Loot, Drones), (Loot, Dashing), (Loot, Magnets), (Zones, Player),
        (Zones, Enemies), (Zones, Bodies),
    ];

    public static int PlayerMask => Layers.Mask(Player, Dashing);
    public static int EnemiesMask => Layers.Mask(Enemies);
    public static int ObstaclesMask => Layers.Mask(Obstacles);

    [AtLoad]
    static void StaticInit()
    {
        for (var i = 0; i < names.Length; i++)
            Layers.Define(8 + i, names[i]);
        foreach (var one in names)
            foreach (var other in names)
                Layers.SetTouch(one, other, touching.Contains((one, other)) || touching.Contains((other, one)));
        SortLayers.Define(Ground, Shadows, Fallen, Characters, Effects, Labels);
    }
}
