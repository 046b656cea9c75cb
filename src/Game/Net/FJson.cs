using System.Text;

namespace Orvantis.Game;

/// <summary>Records as JSON text and back.</summary>
public static class FJson
{
    public static readonly Encoding UTF8 = new UTF8Encoding(encoderShouldEmitUTF8Identifier: false);

    public static string Serialize<T>(T record) => RecordJson.Write(record);
    public static T? Deserialize<T>(string jsonText) => RecordJson.Read<T>(jsonText);
}
