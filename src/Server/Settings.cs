namespace Orvantis.Server;

/// <summary>What a server starts with: from server.json, the environment, the command line, or the program that embeds it.</summary>
public sealed record Settings
{
    /// <summary>For a server inside the game: on a free port of this machine, with a new key at each start.</summary>
    public static Settings Inside(string saveFolder, string content) =>
        new() { Address = "http://127.0.0.1:0", Database = Path.Combine(saveFolder, "server", "game.db"), Content = content, ServerId = "home" };

    /// <summary>Port 0 takes a free one.</summary>
    public string Address { get; init; } = "http://127.0.0.1:5009";

    /// <summary>The file of the database, made when missing; logs lie beside it.</summary>
    public string Database { get; init; } = "data/game.db";

    /// <summary>The folder of the game's content, with Tables and World; without a word from anybody the one beside or above the program.</summary>
    public string Content { get; init; } = FindContent();

    /// <summary>16 bytes as Base64 that clients need too; a new one is made at each start when it is empty.</summary>
    public string PayloadKey { get; init; } = "";

    /// <summary>"kr" or "gl" for a public server; players see it beside the version.</summary>
    public string ServerId { get; init; } = "dev";

    /// <summary>Where the rooms are, as players see it.</summary>
    public string Region { get; init; } = "kr";

    /// <summary>A PFX file; without one only this machine may connect, or a proxy that brings its own.</summary>
    public string Certificate { get; init; } = "";
    public string CertificatePassword { get; init; } = "";
    public bool BehindProxy { get; init; }

    /// <summary>Players that fill an empty world.</summary>
    public int SeededPlayers { get; init; } = 240;

    static string FindContent()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, "content", "Tables")))
                return Path.Combine(folder.FullName, "content");
        return "content";
    }
}
