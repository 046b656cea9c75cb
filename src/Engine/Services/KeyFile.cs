/*
 * Keeps a table of texts in memory and mirrors it to one JSON file. The file is read once, at
 * construction; after that, changes touch only memory and raise IsChanged, and nothing reaches the
 * disk until Save is called. There is no lock here, so threads that share an instance must take
 * turns.
 */
using System.Text.Json;

namespace Orvantis.Engine;

/// <summary>Texts by key in one file.</summary>
internal sealed class KeyFile(string path, bool isPrivate)
{
    readonly Dictionary<string, string> values = Read(path);

    public bool IsChanged { get; private set; }
    public string? Get(string key) => values.GetValueOrDefault(key);

    public void Set(string key, string value)
    {
        // Compared before the value is stored, so setting an equal text causes no write; |= keeps
        // an earlier unsaved change marked.
        IsChanged |= Get(key) != value;
        values[key] = value;
    }

    public void Remove(string key) => IsChanged |= values.Remove(key);

    public void RemoveAll()
    {
        IsChanged |= values.Count > 0;
        values.Clear();
    }

    /// <summary>False on a full or locked disk: the values stay in memory, and the next save tries again.</summary>
    public bool Save()
    {
        if (!IsChanged)
            return true;

        try
        {
            SafeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(values), isPrivate);
            IsChanged = false;
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"\"{path}\" cannot be written: {error.Message}");
            return false;
        }
    }

    static Dictionary<string, string> Read(string path)
    {
        if (!File.Exists(path))
            return [];

        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(path)) ?? [];
        }
        catch (JsonException)
        {
            // Moved aside so that the next Save can't overwrite it; a second broken file replaces
            // the first.
            var kept = path + ".broken";
            File.Move(path, kept, overwrite: true);
            Log.Error($"\"{path}\" cannot be read and is now \"{kept}\"; its values start afresh.");
            return [];
        }
    }
}
