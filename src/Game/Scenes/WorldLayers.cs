namespace Orvantis.Game;

/// <summary>The layers that scenery is made of; all of them are defined with <see cref="BattleLayers"/>.</summary>
public static class WorldLayers
{
    public const string Ground = BattleLayers.Ground, Obstacles = BattleLayers.Obstacles, Characters = BattleLayers.Characters;
}
