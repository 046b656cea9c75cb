using System.Collections;
using System.Globalization;
using System.Text.Json.Nodes;

namespace Orvantis.Runtime;

/// <summary>A plain second log without levels and colours.</summary>
public static class Tq
{
    static string _prompt = "", _separator = "";

    [AtLoad]
    public static void StaticInit() => (_prompt, _separator) = ("[V] ", " , ");

    public static void trace(params object?[] args) => Write(_prompt + "[", args);
    public static void traceInfo(params object?[] args) => Write("[I][", args);

    static void Write(string start, object?[] args) => Log.Info(
        start + Clock.Device.ToString("HH:mm:ss", CultureInfo.InvariantCulture) + "] > " + string.Join(_separator, args.Select(arg => I(arg))));

    public static string I(object? o, string separator = ",") => o switch
    {
        null => "null",
        string text => text,
        JsonNode json => json.ToJsonString(),
        IDictionary map => $"[{string.Join(separator, map.Keys.Cast<object>().Select(key => $"{{{I(key)}:{I(map[key])}}}"))}]",
        ICollection and not IList => o.ToString() ?? "",
        IEnumerable values => $"[{string.Join(separator, values.Cast<object?>().Select(value => I(value)))}]",
        _ => Convert.ToString(o, CultureInfo.InvariantCulture) ?? "",
    };
}
