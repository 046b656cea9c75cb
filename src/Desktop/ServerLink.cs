using Microsoft.AspNetCore.Connections;
using Microsoft.Data.Sqlite;
using Orvantis.Game;
using Orvantis.Server;

namespace Orvantis.Desktop;

/// <summary>The server that this run plays on: one inside the program, or another that the player has named. Dispose it after the game has ended.</summary>
sealed class ServerLink : IDisposable
{
    const string KeyVariable = "ORVANTIS_PAYLOADKEY";

    readonly Task<ServerHost>? inside;
    readonly IDisposable? hold;
    readonly string folder, database = "";

    ServerLink(string folder) => this.folder = folder;

    ServerLink(Settings settings, string folder) : this(folder)
    {
        database = settings.Database;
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
        catch (SqliteException error) when (error.SqliteErrorCode is SQLitePCL.raw.SQLITE_CORRUPT or SQLitePCL.raw.SQLITE_NOTADB)
        {
            throw Damaged();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException or SqliteException)
        {
            throw CannotStart(error);
        }
    }

    Complaint CannotStart(Exception error) => new($"The game's server cannot start in the folder \"{folder}\": {error.Message}");

    /// <summary>A copy must not lie beside what the database had last written: that would go into it.</summary>
    Complaint Damaged() => new(Telling.InPlayersLanguage(
        en: "The saved game is damaged. Move all its files (game.db*) to another folder: the game begins anew, or goes on from a copy in their place.",
        ko: "저장된 게임이 손상되었습니다. 관련 파일(game.db*)을 모두 다른 폴더로 옮기면 처음부터 시작하고, 그 자리에 사본을 넣으면 이어서 할 수 있습니다.",
        ja: "セーブデータが壊れています。関連ファイル(game.db*)をすべて別のフォルダーに移すと最初から始まり、代わりにコピーを置くとその続きから遊べます。",
        de: "Der Spielstand ist beschädigt. Verschiebe alle seine Dateien (game.db*): Das Spiel beginnt neu oder geht mit einer Kopie an ihrer Stelle weiter.",
        fr: "La partie enregistrée est endommagée. Déplace tous ses fichiers (game.db*) ailleurs : le jeu repart de zéro, ou d'une copie mise à leur place.",
        es: "La partida guardada está dañada. Mueve todos sus archivos (game.db*) a otra carpeta: el juego empezará de nuevo o desde una copia en su lugar.",
        zh: "存档已损坏。请将其所有文件(game.db*)移到其他文件夹：游戏会重新开始；若在原处放入备份，则从备份继续。") + $" ({database})");

    public void Dispose()
    {
        // Waits until it has started, or failed: then that has been told, or what came before it.
        if (inside is not null && Task.WhenAny(inside).GetAwaiter().GetResult().IsCompletedSuccessfully)
            inside.GetAwaiter().GetResult().DisposeAsync().AsTask().GetAwaiter().GetResult();
        hold?.Dispose();
    }

    static void Join(string address, string payloadKey)
    {
        HttpNetworkManager.krHttpServerUrl = HttpNetworkManager.glHttpServerUrl = address.TrimEnd('/');
        ZvCrypto.UseKey(payloadKey);
    }
}
