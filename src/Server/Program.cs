using System.Runtime.InteropServices;
using Orvantis.Server;

var settings = new ConfigurationBuilder()
    .SetBasePath(Directory.GetCurrentDirectory())
    .AddJsonFile("server.json", optional: true)
    .AddEnvironmentVariables("ORVANTIS_")
    .AddCommandLine(args)
    .Build()
    .Get<Settings>() ?? new();

if (settings.PayloadKey.Length == 0)
    settings = settings with { PayloadKey = PayloadKeyFile.ReadOrMake(settings.Database) };

await using var server = await ServerHost.Start(settings);
Console.WriteLine($"The game server listens on {server.Address}. Clients need the key in {PayloadKeyFile.Beside(settings.Database)}.");

var end = new TaskCompletionSource();
using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
await end.Task;

void Stop(PosixSignalContext signal)
{
    signal.Cancel = true;
    end.TrySetResult();
}
