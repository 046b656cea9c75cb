namespace Orvantis.Game;

public sealed partial class HttpNetworkManager
{
    /// <summary>A state that the game can't recover from: logs it, saves, and leads back to the start screen.</summary>
    public void SetNeedRestart(string type, string detail, string error) => throw null!;

    /// <summary>Ends the connection; nothing is sent afterwards.</summary>
    public void StopGame(bool save = true, bool logout = true) => throw null!;

    /// <summary>The server's notice instead of play, with a page to open when it names one.</summary>
    public void SetServerInfo(string message, string? url) => throw null!;

    /// <summary>The same until that moment: then play may begin again.</summary>
    public void SetServerInfo(string message, string? url, DateTimeOffset toDate) => throw null!;

    public void OnDuplicateConnect() => throw null!;
    public void OnKickForMaintenance() => throw null!;
    public void OnGameBlock(JSONObject result, bool ipBanned) => throw null!;
    public void OnOnetimeBan(JSONObject result) => throw null!;
    public void OnConfirmNeedUpdate() => throw null!;

    /// <summary>In the player's browser.</summary>
    public static void OpenURL(string url) => App.OpenPage(url);
}
