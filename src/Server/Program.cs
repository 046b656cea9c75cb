/*
 * Starts the server from its settings and keeps it running until the process is told to stop. It
 * checks the arguments, merges the sources of settings, takes hold of the database, finds or makes
 * a key, and then starts the host. Faults that the operator can mend become one sentence and exit
 * code 1; others pass through unhandled.
 */
using System.Net.Sockets;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Configuration.EnvironmentVariables;
using Orvantis.Server;

const int Ended = 0, CantStart = 1;

// Taken from the properties themselves, so a new setting is known here without another list to
// change.
string[] names = [.. typeof(Settings).GetProperties().Select(static setting => setting.Name)];

// Has its defaults before the try, because the sentences for errors name settings even when
// reading them has failed.
var settings = new Settings();
try
{
    if (NotUnderstood(args) is { } word)
        throw new InvalidOperationException($"\"{word}\" is no setting with its value, as in --SeededPlayers 0.");
    // A later source wins over an earlier one: the command line over the environment, and that
    // over server.json.
    var given = new ConfigurationBuilder()
        .SetBasePath(Directory.GetCurrentDirectory())
        .AddJsonFile("server.json", optional: true)
        .AddEnvironmentVariables("ORVANTIS_")
        .AddCommandLine(args)
        .Build();
    foreach (var name in Unknown(given))
        Console.Error.WriteLine($"There is no setting \"{name}\": it changes nothing.");
    // A known setting without a value of its own is a list or an object in the JSON file. It is
    // refused here, before it is bound.
    if (given.GetChildren().FirstOrDefault(setting => setting.Value is null && IsKnown(setting.Key)) is { } unfit)
        throw new InvalidOperationException($"The setting \"{unfit.Key}\" needs one value, and no list.");
    settings = given.Get<Settings>() ?? settings;
    if (!Directory.Exists(Path.Combine(settings.Content, "Tables")))
        throw new IOException($"The game's tables are not in \"{settings.Content}\": name the folder with --Content.");
    if (settings.Database.Length == 0)
        throw new IOException("The database is a file, and needs a name: give it with --Database.");
    // Declared before the server, so it is let go only after the server has been disposed.
    using var hold = Database.Hold(settings.Database);
    var ownKey = settings.PayloadKey.Length == 0;
    // Only an empty PayloadKey leads to the key file; a given key is used as it is, and no file is
    // read or made.
    if (ownKey)
        settings = settings with { PayloadKey = PayloadKeyFile.ReadOrMake(settings.Database) };

    await using var server = await ServerHost.Start(settings);
    Console.WriteLine($"The game server listens on {server.Address}.{(ownKey ? $" Clients need the key in {PayloadKeyFile.Beside(settings.Database)}." : "")}");
    await Interrupted();
    return Ended;
}
catch (Exception error) when (InOneSentence(error) is { } sentence)
{
    Console.Error.WriteLine(sentence);
    return CantStart;
}

// Null for a fault of the program, which ends it with all that helps to find it.
string? InOneSentence(Exception error) => error switch
{
    SqliteException => $"The database \"{settings.Database}\" cannot be used: {error.Message}",
    CryptographicException or NotSupportedException when settings.Certificate.Length > 0 =>
        $"The certificate \"{settings.Certificate}\" cannot be used as a PFX file: {error.Message}",
    SocketException => $"The server cannot listen on {settings.Address}: {error.Message}",
    InvalidDataException { InnerException: not null } => $"{error.Message} {error.GetBaseException().Message}",
    IOException or UnauthorizedAccessException or InvalidOperationException or InvalidDataException => error.Message,
    _ => null,
};

// A name without a value, or without its two dashes, would be passed over without a word.
static string? NotUnderstood(string[] args)
{
    // Steps over one argument for "--SeededPlayers=0" and over two for "--SeededPlayers 0", so a
    // value is not itself checked as a name. "SeededPlayers 0" and a last "--SeededPlayers" are
    // both handed back as not understood.
    for (var i = 0; i < args.Length; i += args[i].Contains('=') ? 1 : 2)
        if (args[i] is ['-', not '-', ..] || (!args[i].Contains('=') && (i + 1 == args.Length || args[i] is not ['-' or '/', ..])))
            return args[i];
    return null;
}

// The environment may hold words for other programs of the game.
IEnumerable<string> Unknown(IConfigurationRoot given) => given.Providers
    .Where(static provider => provider is not EnvironmentVariablesConfigurationProvider)
    .SelectMany(static provider => provider.GetChildKeys([], null))
    .Where(name => !IsKnown(name));

bool IsKnown(string name) => names.Contains(name, StringComparer.OrdinalIgnoreCase);

static async Task Interrupted()
{
    // Completed by the first signal; TrySetResult lets a second one pass without an exception.
    var end = new TaskCompletionSource();
    using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
    using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
    await end.Task;

    void Stop(PosixSignalContext signal)
    {
        // Keeps the signal from ending the process at once, so that the main code goes on and
        // disposes the server.
        signal.Cancel = true;
        end.TrySetResult();
    }
}
