using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>What a save may put into a field.</summary>
public static class SavedValue
{
    const int MostCharacters = 64 * 1024;

    /// <summary>The value as it is stored, or null for one that can't be meant: then the field keeps what it has.</summary>
    public static object? Check(FieldKind kind, JsonNode? value) => kind switch
    {
        FieldKind.Int or FieldKind.LevelMap => value.AsNumber() is { } number && Math.Abs(number) <= int.MaxValue ? (long)number : null,
        FieldKind.Number => value.AsNumber(),
        FieldKind.Text => TextOf(value),
        FieldKind.Json or FieldKind.WholeList => TextOf(value) is { } text && Json.Parse(text) is JsonArray ? text : null,
        FieldKind.JsonMap or FieldKind.WholeMap => TextOf(value) is { } text && Json.Parse(text) is JsonObject ? text : null,
        _ => null,
    };

    /// <summary>A stack of -1 is one that the player no longer has.</summary>
    public static bool IsDeleted(object stored) =>
        stored is string text && text.Contains("-1") && Json.Parse(text) is JsonObject stack && stack.Number("count") == -1;

    static string? TextOf(JsonNode? value) =>
        value is JsonValue some && some.TryGetValue(out string? text) && text.Length <= MostCharacters ? text : null;
}
