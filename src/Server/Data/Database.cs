using System.Collections.Concurrent;
using System.Reflection;

namespace Orvantis.Server;

/// <summary>The one file that holds all that an answer has promised: many readers, one writer.</summary>
public sealed class Database : IDisposable
{
    /// <summary>Of a server that was killed a moment ago the system may still hold something.</summary>
    const int Tries = 20, BetweenTries = 100;

    readonly string file;
    readonly ConcurrentBag<Connection> readers = [];

    public Writer Writer { get; }

    public Database(string file)
    {
        this.file = file;
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder)
            Directory.CreateDirectory(folder);
        HideFromOthers(file);
        var connection = new Connection(file, readOnly: false);
        Upgrade(connection);
        Writer = new(connection);
    }

    /// <summary>E-mail addresses stand in it. What SQLite writes beside it gets the same rights; whom a host has let in by group stays in.</summary>
    static void HideFromOthers(string file)
    {
        const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        if (OperatingSystem.IsWindows())
            return;

        try
        {
            if (!File.Exists(file))
                new FileStream(file, new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write, UnixCreateMode = OwnerOnly }).Dispose();
            foreach (var part in new[] { file, file + "-wal", file + "-shm" }.Where(File.Exists))
                if (File.GetUnixFileMode(part).HasFlag(UnixFileMode.OtherRead))
                    File.SetUnixFileMode(part, OwnerOnly);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Some disks know no rights; what else is wrong, the database tells.
        }
    }

    /// <summary>For one program at a time: what stands in its memory would not fit a database that another one changes.</summary>
    public static IDisposable Hold(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        for (var tries = 1; ; tries++)
            try
            {
                return new FileStream(Path.ChangeExtension(file, ".in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (tries < Tries)
            {
                Thread.Sleep(BetweenTries);
            }
            catch (IOException error)
            {
                throw new IOException($"The database \"{file}\" is in use, or its folder cannot be written to: {error.Message}");
            }
    }

    /// <summary>Reads a state between two changes.</summary>
    public T Read<T>(Func<Connection, T> work)
    {
        if (!readers.TryTake(out var connection))
            connection = new(file, readOnly: true);
        connection.Run($"begin");
        try
        {
            return work(connection);
        }
        finally
        {
            connection.Run($"commit");
            readers.Add(connection);
        }
    }

    /// <summary>Brings an older file to the newest form, each step whole or not at all.</summary>
    static void Upgrade(Connection connection)
    {
        var version = connection.Value<long>($"pragma user_version");
        var assembly = Assembly.GetExecutingAssembly();
        var steps = assembly.GetManifestResourceNames().Where(name => name.EndsWith(".sql")).Order().ToList();
        if (version > steps.Count)
            throw new InvalidDataException($"The database is of version {version}, this program knows only {steps.Count}: play on with the newer one.");

        for (var step = (int)version; step < steps.Count; step++)
        {
            using var text = new StreamReader(assembly.GetManifestResourceStream(steps[step])!);
            connection.Script($"BEGIN IMMEDIATE;\n{text.ReadToEnd()}\nPRAGMA user_version = {step + 1};\nCOMMIT;");
        }

        // Of a file that may only be read this complains now, and not to each player who signs in.
        connection.Script($"PRAGMA user_version = {steps.Count}");
    }

    public void Dispose()
    {
        Writer.Dispose();
        while (readers.TryTake(out var connection))
            connection.Dispose();
    }
}
