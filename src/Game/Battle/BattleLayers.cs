namespace Orvantis.Game;

/// <summary>Who touches whom on the field, and what lies over what.</summary>
public static class BattleLayers
{
    public const string Player = "Player", Enemies = "Enemies", Obstacles = "Obstacles", Loot = "Loot", Areas = "Areas", Zones = "Zones",
        Dashing = "Dashing", Dead = "Jumping", Jumping = "Jumping2", Goals = "Goals", Magnets = "Magnets";

    /// <summary>Sorting layers of the map, back to front.</summary>
    public const string Ground = "Ground", Shadows = "Shadows", Fallen = "CharactersMinusOne", Characters = "Characters", Effects = "Effects", Labels = "Labels";

    public static int PlayerMask => Layers.Mask(Player, Dashing);
    public static int EnemiesMask => Layers.Mask(Enemies);
    public static int ObstaclesMask => Layers.Mask(Obstacles);

    /// <summary>Where feet can go.</summary>
    public static int GroundMask => Layers.Mask(Ground);

    [AtLoad]
    static void StaticInit()
    {
        string[] names = [Player, Enemies, Obstacles, Loot, Areas, Zones, Dashing, Dead, Jumping, Ground, Goals, Magnets];
        for (var i = 0; i < names.Length; i++)
            Layers.Define(8 + i, names[i]);

        foreach (var name in names)
        {
            Layers.SetTouch(Dead, name, false);
            Layers.SetTouch(Ground, name, false);
            Layers.SetTouch(Magnets, name, name == Loot);
            Layers.SetTouch(Goals, name, name == Enemies);
        }

        // Heroes walk through each other, and a dash through the crowd; walls stop everybody alive.
        Layers.SetTouch(Player, Player, false);
        Layers.SetTouch(Dashing, Player, false);
        Layers.SetTouch(Dashing, Enemies, false);
        Layers.SetTouch(Jumping, Player, false);
        Layers.SetTouch(Areas, Areas, false);
        Layers.SetTouch(Areas, Loot, false);
        Layers.SetTouch(Areas, Zones, false);
        Layers.SetTouch(Loot, Loot, false);
        Layers.SetTouch(Loot, Enemies, false);
        Layers.SetTouch(Zones, Enemies, false);
        SortLayers.Define(Ground, Shadows, Fallen, Characters, Effects, Labels);
    }
}
