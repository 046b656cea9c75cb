using System.Collections.Concurrent;
using System.Reflection;

namespace Orvantis.Server;

/// <summary>The one file that holds all that an answer has promised: many readers, one writer.</summary>
public sealed class Database : IDisposable
{
    readonly string file;
    readonly ConcurrentBag<Connection> readers = [];

    public Writer Writer { get; }

    public Database(string file)
    {
        this.file = file;
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder)
            Directory.CreateDirectory(folder);
        var connection = new Connection(file, readOnly: false);
        Upgrade(connection);
        Writer = new(connection);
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
    }

    public void Dispose()
    {
        Writer.Dispose();
        while (readers.TryTake(out var connection))
            connection.Dispose();
    }
}
