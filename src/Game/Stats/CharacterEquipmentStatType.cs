namespace Orvantis.Game;

/// <summary>Kinds of equipment whose stats can be raised together.</summary>
public enum CharacterEquipmentStatType
{
    all, couple, water, fire, nature, light, dark,
    weapon, helmet, armor, guntlet, accessory,
    sword, dagger, staff, bow, hammer, shield, ring, earring, necklace, clothing, leather, heavy,
    element, element5, fever,
}

/// <summary>How a value of such a kind is applied.</summary>
public enum CalcType { add, multiply, set }
