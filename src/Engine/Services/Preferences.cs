using System.Globalization;

namespace Orvantis.Engine;

/// <summary>Small values by key that survive the game; Save swaps in a whole new file.</summary>
public static class Preferences
{
    static KeyFile? file;

    static KeyFile Values => file ?? throw new InvalidOperationException("No host runs: there are no preferences yet.");

    internal static void Start(string folder) => (file, SaveFailed) = (new(Path.Combine(folder, "preferences.json"), isPrivate: false), null);

    public static int GetInt(string key, int otherwise = 0) =>
        int.TryParse(Values.Get(key), CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public static float GetFloat(string key, float otherwise = 0) =>
        float.TryParse(Values.Get(key), CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public static string GetText(string key, string otherwise = "") => Values.Get(key) ?? otherwise;
    public static void Set(string key, int value) => Values.Set(key, value.ToString(CultureInfo.InvariantCulture));
    public static void Set(string key, float value) => Values.Set(key, value.ToString("R", CultureInfo.InvariantCulture));
    public static void Set(string key, string value) => Values.Set(key, value);
    public static bool Has(string key) => Values.Get(key) != null;
    public static void Remove(string key) => Values.Remove(key);
    public static void RemoveAll() => Values.RemoveAll();

    /// <summary>A full or locked disk, also for <see cref="Secrets"/>: play goes on, but the next start will not know.</summary>
    public static event Action? SaveFailed;

    /// <summary>Also happens at the end of the program.</summary>
    public static void Save() => Save(Values);

    internal static void Save(KeyFile file)
    {
        if (!file.Save())
            Guard.Raise(SaveFailed);
    }
}

/// <summary>Credentials, apart from the preferences and readable by this user only; written at once.</summary>
public static class Secrets
{
    static KeyFile? file;

    static KeyFile Values => file ?? throw new InvalidOperationException("No host runs: there are no secrets yet.");

    internal static void Start(string folder) => file = new(Path.Combine(folder, "secrets.json"), isPrivate: true);

    public static string? Get(string key) => Values.Get(key);

    public static void Set(string key, string value)
    {
        Values.Set(key, value);
        Preferences.Save(Values);
    }

    public static void Remove(string key)
    {
        Values.Remove(key);
        Preferences.Save(Values);
    }
}
