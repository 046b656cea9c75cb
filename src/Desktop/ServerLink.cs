using Microsoft.AspNetCore.Connections;
using Orvantis.Game;
using Orvantis.Server;

namespace Orvantis.Desktop;

/// <summary>The server that this run plays on: one inside the program, or another that the player has named. Dispose it after the game has ended.</summary>
sealed class ServerLink : IDisposable
{
    const string KeyVariable = "ORVANTIS_PAYLOADKEY";

    readonly Task<ServerHost>? inside;
    readonly IDisposable? hold;
    readonly string folder;

    ServerLink(string folder) => this.folder = folder;

    ServerLink(Settings settings, string folder) : this(folder)
    {
        try
        {
            hold = Database.Hold(settings.Database);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw CannotStart(error);
        }
        inside = ServerHost.Start(settings);
    }

    /// <summary>What a server knows a player by belongs to that server alone, so each has a save folder of its own.</summary>
    public static string SaveFolderFor(string saveFolder, string? address) =>
        address is null ? saveFolder : Path.Combine(saveFolder, "servers", Uri.EscapeDataString(address));

    public static ServerLink Start(string? address, string saveFolder)
    {
        if (address is null)
            return new(Settings.Inside(saveFolder, Engine.App.FindContent()), saveFolder);

        var key = Environment.GetEnvironmentVariable(KeyVariable) ?? "";
        if (key.Length == 0)
            throw new Complaint($"To play on {address}, put the payload key of that server into the variable {KeyVariable}.");
        if (!Convert.TryFromBase64String(key, new byte[16], out var length) || length != 16)
            throw new Complaint($"The variable {KeyVariable} holds no payload key: it has 24 characters, as the server's key file shows them.");

        Join(address, key);
        return new(saveFolder);
    }

    public bool IsReady => inside is not { IsCompleted: false };

    /// <summary>The game may ask its server from now on.</summary>
    public void WaitUntilReady()
    {
        if (inside is null)
            return;

        try
        {
            var server = inside.GetAwaiter().GetResult();
            Join(server.Address, server.PayloadKey);
        }
        catch (AddressInUseException error)
        {
            throw new Complaint($"The game's server finds its port in use: {error.Message}");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException or Microsoft.Data.Sqlite.SqliteException)
        {
            throw CannotStart(error);
        }
    }

    Complaint CannotStart(Exception error) => new($"The game's server cannot start in the folder \"{folder}\": {error.Message}");

    public void Dispose()
    {
        if (inside is { IsFaulted: false })
            inside.GetAwaiter().GetResult().DisposeAsync().AsTask().GetAwaiter().GetResult();
        hold?.Dispose();
    }

    static void Join(string address, string payloadKey)
    {
        HttpNetworkManager.krHttpServerUrl = HttpNetworkManager.glHttpServerUrl = address.TrimEnd('/');
        ZvCrypto.UseKey(payloadKey);
    }
}
