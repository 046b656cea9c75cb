namespace Orvantis.Game;

/// <summary>The stage of the side view.</summary>
public partial class StageSystem : Component
{
    /// <summary>The shop adds no gold of the stage.</summary>
    public static double GetShopGold() => 0;
}
