using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>What a save may put into a field.</summary>
public static class SavedValue
{
    const int MostCharacters = 64 * 1024, MostOfEntry = 200;

    /// <summary>Of whatever has a name in the game's tables.</summary>
    public const int LongestName = 64;

    /// <summary>The value as it is stored, or null for one that can't be meant: then the field keeps what it has.</summary>
    public static object? Check(FieldKind kind, JsonNode? value) => kind switch
    {
        FieldKind.Int or FieldKind.LevelMap => value.AsNumber() is { } number && Math.Abs(number) <= int.MaxValue ? (long)number : null,
        FieldKind.Number => value.AsNumber(),
        FieldKind.Text => TextOf(value) is { Length: <= LongestName } name ? name : null,
        FieldKind.Json or FieldKind.WholeList => TextOf(value) is { } text && Json.Parse(text) is JsonArray ? text : null,
        FieldKind.JsonMap => TextOf(value) is { Length: <= MostOfEntry } text && Json.Parse(text) is JsonObject ? text : null,
        FieldKind.WholeMap => TextOf(value) is { } text && Json.Parse(text) is JsonObject map ? WithoutDeleted(text, map) : null,
        _ => null,
    };

    /// <summary>A stack of -1 is one that the player no longer has.</summary>
    public static bool IsDeleted(object stored) => stored is string text && text.Contains("-1") && IsDeleted(Json.Parse(text));

    static bool IsDeleted(JsonNode? stack) => stack is JsonObject item && item.Number("count") == -1;

    static string WithoutDeleted(string text, JsonObject map)
    {
        var deleted = map.Where(entry => IsDeleted(entry.Value)).Select(entry => entry.Key).ToList();
        if (deleted.Count == 0)
            return text;
        deleted.ForEach(id => map.Remove(id));
        return Json.Write(map);
    }

    static string? TextOf(JsonNode? value) =>
        value is JsonValue some && some.TryGetValue(out string? text) && text.Length <= MostCharacters ? text : null;
}
