namespace Orvantis.Game;

/// <summary>Dresses a hero.</summary>
public partial class CostumeComponent : Component
{
    /// <summary>Costume index of each slot.</summary>
    public virtual void RefCostume(int[] costumeIdxs) { }
}
