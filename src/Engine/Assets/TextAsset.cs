namespace Orvantis.Engine;

/// <summary>A file of the content folder.</summary>
public sealed class TextAsset : EngineObject
{
    internal TextAsset(byte[] bytes) => Bytes = bytes;

    public string Text => System.Text.Encoding.UTF8.GetString(Bytes).TrimStart('\uFEFF');
    public byte[] Bytes { get; }
}
