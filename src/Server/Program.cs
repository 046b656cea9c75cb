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
    using var hold = Database.Hold(settings.Database);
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
