/*
 * Words the drop bonus of a hot time: each id in the set becomes a localized name, and the names
 * go into a sentence made for one or for two of them. A null set counts as empty and gives the
 * word for none.
 */
namespace Orvantis.Game;

/// <summary>One row of the hot times.</summary>
public sealed partial class HotTimeItem : Component
{
    /// <summary>What drops twice as often.</summary>
    public static string GetBuffStr(HashSet<string>? set)
    {
        var names = (set ?? []).Select(GetLocalBattleNameStr).ToArray();
        return names.Length switch
        {
            1 => string.Format("{0} 드랍율 2배".LC(), names[0]),
            2 => string.Format("{0}, {1} 드랍율 2배".LC(), names[0], names[1]),
            _ => "없음".LC(),
        };
    }

    public static string GetLocalBattleNameStr(string? uniqueId) => (uniqueId switch
    {
        "Gold" => "골드",
        "Material" => "재료",
        "Equipment" => "장비",
        _ => LevelManager.GetKoStr(uniqueId) ?? "없음",
    }).LC();
}
