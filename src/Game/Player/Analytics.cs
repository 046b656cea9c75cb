namespace Orvantis.Game;

/// <summary>How far players come; without a service the numbers go to the log.</summary>
public static class Analytics
{
    public static void Log(string name, string parameter, int value = 1) => Engine.Log.Info($"{name}: {parameter} = {value}");
}
