namespace Orvantis.Game;

/// <summary>Layers that the scenery stands on; <see cref="BattleLayers"/> tells who touches whom.</summary>
public static class WorldLayers
{
    public const string Ground = "Ground", Obstacles = "Obstacles", Living = "Living", Enemies = "Enemies", Loot = "Loot";
    public const string CharactersMinusOne = "CharactersMinusOne", Characters = "Characters", Effects = "Effects";
}
