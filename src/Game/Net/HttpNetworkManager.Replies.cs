namespace Orvantis.Game;

public sealed partial class HttpNetworkManager
{
    /// <summary>Overwrites fields of the player's record by name.</summary>
    public void OnUpdateUserInfo(JSONObject updateUserInfo) => throw null!;

    public void OnMyDateTime(JSONObject dateTimeInfo) => throw null!;

    /// <summary>What happened in the guild while the player was away.</summary>
    public void OnReservedGuildInfos(Dictionary<string, string> reservedGuildInfos) => throw null!;

    /// <summary>"equipmentSubs3" to "equipmentSub3"; empty for names that are no inventory.</summary>
    public static string GetPluralToSingular(string? plural) => plural switch
    {
        "materials" or "nanoMachines" or "amplifiers" or "computers" or "drones" => plural[..^1],
        "treasureBoxes" => "treasureBox",
        ['e', 'q', 'u', 'i', 'p', 'm', 'e', 'n', 't', 'S', 'u', 'b', 's', >= '1' and <= '7' and var slot] => "equipmentSub" + slot,
        _ => "",
    };
}
