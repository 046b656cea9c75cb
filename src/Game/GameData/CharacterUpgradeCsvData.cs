namespace Orvantis.Game;

public sealed class CharacterUpgradeCsvData
{
    public enum Type { normal, liberation, quantumJump, monster, setMonster, ability, special, pattern }

    public static Dictionary<string, CharacterUpgradeCsvData> dict = [];
    public static Dictionary<Type, List<CharacterUpgradeCsvData>> typeListDict = [];
    public string uniqueId, uniqueIdStr;
    public double minValue;
}
