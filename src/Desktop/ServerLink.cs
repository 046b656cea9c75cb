using Orvantis.Game;
using Orvantis.Server;

namespace Orvantis.Desktop;

/// <summary>The server that this run plays on: one inside the program, or another that the player has named.</summary>
static class ServerLink
{
    /// <summary>What a server knows a player by belongs to that server alone, so each has a save folder of its own.</summary>
    public static string SaveFolderFor(string saveFolder, string? address) =>
        address is null ? saveFolder : Path.Combine(saveFolder, "servers", Uri.EscapeDataString(address));

    /// <summary>Dispose it after the game has ended.</summary>
    public static async Task<ServerHost> StartInside(string saveFolder, string content)
    {
        var server = await ServerHost.Start(Settings.Inside(saveFolder, content));
        Join(server.Address, server.PayloadKey);
        return server;
    }

    public static void Join(string address, string payloadKey)
    {
        HttpNetworkManager.krHttpServerUrl = HttpNetworkManager.glHttpServerUrl = address.TrimEnd('/');
        ZvCrypto.UseKey(payloadKey);
    }
}
