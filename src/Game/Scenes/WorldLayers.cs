namespace Orvantis.Game;

/// <summary>Names of the layers of the world: who touches whom, and what is drawn over what.</summary>
public static class WorldLayers
{
    public const string Ground = "Ground", Obstacles = "Obstacles", Living = "Living", Enemies = "Enemies", Loot = "Loot";
    public const string CharactersMinusOne = "CharactersMinusOne", Characters = "Characters", Effects = "Effects";

    [AtLoad]
    static void Define()
    {
        Layers.Define(8, Obstacles);
        Layers.Define(9, Ground);
        Layers.Define(10, Living);
        Layers.Define(13, Enemies);
        Layers.Define(14, "Jumping");
        Layers.Define(15, "Jumping2");
        Layers.Define(16, "Dashing");
        Layers.Define(17, Loot);
        SortLayers.Define(Ground, CharactersMinusOne, Characters, Effects);
    }
}
