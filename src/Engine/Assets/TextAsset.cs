using System.Text;

namespace Orvantis.Engine;

/// <summary>A file of the content folder.</summary>
public sealed class TextAsset : EngineObject
{
    internal TextAsset(byte[] bytes) => Bytes = bytes;

    public string Text => field ??= Encoding.UTF8.GetString(Bytes).TrimStart('\uFEFF');
    public byte[] Bytes { get; }
}

internal sealed class TextKind : AssetKind<TextAsset>
{
    static readonly string[] endings = [".txt", ".csv", ".json", ".bytes"];

    public override TextAsset? Load(string path) =>
        endings.Select(ending => Path.Combine(App.ContentFolder, path + ending)).FirstOrDefault(File.Exists) is { } file ? new(File.ReadAllBytes(file)) : null;

    public override IEnumerable<string> PathsIn(string folder) => FilesIn(folder, endings);
}
