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
        IsChanged |= Get(key) != value;
        values[key] = value;
    }

    public void Remove(string key) => IsChanged |= values.Remove(key);

    public void RemoveAll()
    {
        IsChanged |= values.Count > 0;
        values.Clear();
    }

    public void Save()
    {
        if (!IsChanged)
            return;

        SafeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(values), isPrivate);
        IsChanged = false;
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
            var kept = path + ".broken";
            File.Move(path, kept, overwrite: true);
            Log.Error($"\"{path}\" cannot be read and is now \"{kept}\"; its values start afresh.");
            return [];
        }
    }
}
