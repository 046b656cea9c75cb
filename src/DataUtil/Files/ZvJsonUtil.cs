using System.Text.Json.Nodes;

namespace Orvantis.DataUtil;

/// <summary>JSON that may be enciphered, and lists whose items name their type.</summary>
public static class ZvJsonUtil
{
    const string TypeField = "__type__";

    public static T? ParseJsonBytes<T>(byte[] bytes) =>
        FastJson.Deserialize<T>(StringUtil.BytesToString(ZvSecurity.InstanceForLocal.DecryptJsonFile(bytes)));

    public static string SerializeTypedList<T>(List<T> list) where T : notnull => GenerateJSONObjectArrayFromTypedList(list).ToJsonString();

    public static JsonArray GenerateJSONObjectArrayFromTypedList<T>(List<T> list) where T : notnull => [.. list.Select(item =>
    {
        var json = FastJson.ParseNode(FastJson.Serialize(item))!.AsObject();
        json.Add(TypeField, item.GetType().FullName);
        return (JsonNode)json;
    })];

    /// <summary>None when the text is no list. A type that is not of the list's kind is refused before anything of it is made.</summary>
    public static List<T?>? DeserializeTypedList<T>(string s) => FastJson.ParseNode(s) is JsonArray array
        ? [.. array.Select(item => (T?)FastJson._Deserialize(TypeOf<T>(item), new(item?.ToJsonString() ?? "null") { HasTextKeys = true }))]
        : null;

    static Type TypeOf<T>(JsonNode? item)
    {
        if (item is not JSONObject json || !json.ContainsKey(TypeField))
            return typeof(T);
        var name = json.GetFieldString(TypeField) ?? "";
        var type = zv.GetGlobalType(name) ?? throw new ArgumentException($"There is no type {name}");
        return typeof(T).IsAssignableFrom(type) ? type : throw new InvalidCastException($"{name} is no {typeof(T).Name}");
    }
}

/// <summary>Files shipped with the game.</summary>
public static class ZvLoadUtil
{
    static readonly HttpClient web = new();

    /// <summary>Texts and bytes as they are; anything else is deciphered if need be, and read as JSON.</summary>
    public static Promise<T> LoadStreamingAsset<T>(string fileNamePath)
    {
        var promise = new Promise<T>();
        Load(fileNamePath, promise).Detach();
        return promise;
    }

    static async Task Load<T>(string path, Promise<T> promise)
    {
        T result;
        try
        {
            var bytes = path.Contains("://") ? await web.GetByteArrayAsync(path) : await File.ReadAllBytesAsync(Path.Combine(App.ContentFolder, path));
            result = typeof(T) == typeof(byte[]) ? (T)(object)bytes
                : typeof(T) == typeof(string) ? (T)(object)StringUtil.BytesToString(bytes)
                : ZvJsonUtil.ParseJsonBytes<T>(bytes)!;
        }
        catch (Exception error)
        {
            promise.Reject(error);
            return;
        }
        promise.Resolve(result);
    }
}
