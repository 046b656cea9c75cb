using System.Text;

namespace Orvantis.Game;

/// <summary>Records as JSON text and back; types without a record form go by their fields.</summary>
public static class FJson
{
    public static readonly Encoding UTF8 = new UTF8Encoding(encoderShouldEmitUTF8Identifier: false);

    public static string Serialize<T>(T record) => RecordJson.Knows<T>() ? RecordJson.Write(record) : FastJson.Serialize(record);

    public static void DebugLogWarn(params object?[] args) => zv.traceWarn(["|-FJSON-|", .. args]);

    public static T? Deserialize<T>(string jsonText) =>
        RecordJson.Knows<T>() ? RecordJson.Read<T>(jsonText) : FastJson.Deserialize<T>(jsonText);
}
