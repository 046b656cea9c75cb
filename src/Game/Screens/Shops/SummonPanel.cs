namespace Orvantis.Game;

/// <summary>The summon screen.</summary>
public sealed class SummonPanel : Component
{
    public enum Type
    {
        equipmentSub1, equipmentSub2, equipmentSub3, equipmentSub4, equipmentSub5, equipmentSub6, equipmentSub7,
        skill, drone, amplifier,
    }
}
