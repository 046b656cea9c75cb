namespace Orvantis.Game;

public partial class Character
{
    /// <summary>Rooms speak to the character; his figure wears it.</summary>
    [RoomMessage]
    public void RefCostume(int[] intEquippedCostumes) => SceneObject.GetBelow<CostumeComponent>()?.RefCostume(intEquippedCostumes);
}
