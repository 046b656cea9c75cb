namespace Orvantis.Game;

public sealed partial class User
{
    /// <summary>Marks a record or collection for the next save.</summary>
    static void Save<T>(string key, T value) => GameSaveDataManager.instance?.SetRecord(key, value);

    static void SaveNow() => GameSaveDataManager.instance?.SaveToServerNow();

    /// <summary>A row for the server's log of what players gain and spend.</summary>
    internal static void Note(string eventName, string? type, string? cause, string? detail = null, string? resourceType = null, double resource = 0,
        double resourceDelta = 0, int level = 0, int count = 0, double rate = 0, double time = 0, string? result = null) =>
        HttpNetworkManager.instance?.ReqInfoUserLog(eventName, type, cause, detail, resourceType, resource, resourceDelta, level, count, rate, time, result);

    static void Toast(string text, float seconds = 3) => AlertUI.instance?.ShowAlert(text, seconds);
}
