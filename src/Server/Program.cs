using System.Runtime.InteropServices;
using Microsoft.Data.Sqlite;
using Orvantis.Server;

const int Ended = 0, CantStart = 1;

var settings = new ConfigurationBuilder()
    .SetBasePath(Directory.GetCurrentDirectory())
    .AddJsonFile("server.json", optional: true)
    .AddEnvironmentVariables("ORVANTIS_")
    .AddCommandLine(args)
    .Build()
    .Get<Settings>() ?? new();

try
{
    if (!Directory.Exists(Path.Combine(settings.Content, "Tables")))
        throw new IOException($"The game's tables are not in \"{settings.Content}\": name the folder with --Content.");
    using var hold = Hold(Path.GetDirectoryName(Path.GetFullPath(settings.Database))!);
    var ownKey = settings.PayloadKey.Length == 0;
    if (ownKey)
        settings = settings with { PayloadKey = PayloadKeyFile.ReadOrMake(settings.Database) };

    await using var server = await ServerHost.Start(settings);
    Console.WriteLine($"The game server listens on {server.Address}.{(ownKey ? $" Clients need the key in {PayloadKeyFile.Beside(settings.Database)}." : "")}");
    await Interrupted();
    return Ended;
}
catch (SqliteException error)
{
    Console.Error.WriteLine($"The database \"{settings.Database}\" cannot be used: {error.Message}");
    return CantStart;
}
catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidOperationException or InvalidDataException)
{
    Console.Error.WriteLine(error.Message);
    return CantStart;
}

// The game holds its folder in the same way.
static FileStream Hold(string folder)
{
    Directory.CreateDirectory(folder);
    try
    {
        return new(Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
    }
    catch (IOException error)
    {
        throw new IOException($"A game or another server already uses the folder \"{folder}\", or it cannot be written to: {error.Message}");
    }
}

static async Task Interrupted()
{
    var end = new TaskCompletionSource();
    using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
    using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
    await end.Task;

    void Stop(PosixSignalContext signal)
    {
        signal.Cancel = true;
        end.TrySetResult();
    }
}
