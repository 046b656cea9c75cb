namespace Orvantis.Game;

public static class LocalizeStringExtension
{
    /// <summary>A Korean text in the player's language.</summary>
    public static string LC(this string key) => LocalizeManager.instance?.GetString(key) ?? key;
}
