using System.Text;

namespace Orvantis.Game;

/// <summary>Records as JSON text and back; what has no record form, or doesn't fit it, goes by its fields.</summary>
public static class FJson
{
    public static readonly Encoding UTF8 = new UTF8Encoding(encoderShouldEmitUTF8Identifier: false);

    public static string Serialize<T>(T record) => TryRecord<T, string>(() => RecordJson.Write(record), out var text) ? text! : FastJson.Serialize(record);

    public static void DebugLogWarn(params object?[] args) => zv.traceWarn(["|-FJSON-|", .. args]);

    public static T? Deserialize<T>(string jsonText) =>
        TryRecord<T, T?>(() => RecordJson.Read<T>(jsonText), out var record) ? record : FastJson.Deserialize<T>(jsonText);

    static bool TryRecord<T, TResult>(Func<TResult> work, out TResult? result)
    {
        result = default;
        if (!RecordJson.Knows<T>())
            return false;
        try
        {
            result = work();
            return true;
        }
        catch (Exception)
        {
            // An infinite number, for one; if the other codec fails too, the caller hears of that.
            return false;
        }
    }
}
