using Microsoft.Data.Sqlite;

namespace Orvantis.Server;

/// <summary>One connection to the database, for one thread at a time; it keeps its statements prepared.</summary>
public sealed class Connection : IDisposable
{
    readonly SqliteConnection connection;
    readonly Dictionary<string, SqliteCommand> prepared = [];

    public Connection(string file, bool readOnly)
    {
        connection = new(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
        Script("PRAGMA busy_timeout = 5000; PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; PRAGMA foreign_keys = ON; PRAGMA temp_store = MEMORY;");
        if (readOnly)
            Script("PRAGMA query_only = ON;");
    }

    /// <summary>Several statements at once, without values.</summary>
    public void Script(string sql)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }

    /// <summary>The number of changed rows.</summary>
    public int Run(Sql sql) => Prepare(sql).ExecuteNonQuery();

    /// <summary>The new row's own number.</summary>
    public int Insert(Sql sql)
    {
        Run(sql);
        return (int)Value<long>($"select last_insert_rowid()");
    }

    public List<T> All<T>(Sql sql, Func<SqliteDataReader, T> read)
    {
        var rows = new List<T>();
        using var reader = Prepare(sql).ExecuteReader();
        while (reader.Read())
            rows.Add(read(reader));
        return rows;
    }

    public T? First<T>(Sql sql, Func<SqliteDataReader, T> read)
    {
        using var reader = Prepare(sql).ExecuteReader();
        return reader.Read() ? read(reader) : default;
    }

    /// <summary>The first column of the first row; the default for null or no row.</summary>
    public T? Value<T>(Sql sql) => First(sql, row => row.IsDBNull(0) ? default : row.GetFieldValue<T>(0));

    public bool Any(Sql sql) => First(sql, _ => true);

    SqliteCommand Prepare(Sql sql)
    {
        var text = sql.Text;
        if (!prepared.TryGetValue(text, out var command))
        {
            prepared[text] = command = connection.CreateCommand();
            command.CommandText = text;
            for (var i = 0; i < sql.Values.Count; i++)
                command.Parameters.Add(new() { ParameterName = "@" + i });
        }
        for (var i = 0; i < sql.Values.Count; i++)
            command.Parameters[i].Value = sql.Values[i] ?? DBNull.Value;
        return command;
    }

    public void Dispose()
    {
        foreach (var command in prepared.Values)
            command.Dispose();
        connection.Dispose();
    }
}

static class Columns
{
    /// <summary>What players have added up, as far as the whole numbers of their games go.</summary>
    public static int GetSum(this SqliteDataReader row, int column) => (int)Math.Clamp(row.GetInt64(column), int.MinValue, int.MaxValue);
}
