namespace Orvantis.Game.Tests.Start;

/// <summary>Lets a person look on: with <c>WATCH=1280x720</c> in the environment the game under test opens a window of that size.</summary>
static class Watched
{
    static readonly int[]? size = Environment.GetEnvironmentVariable("WATCH")?.Split('x').Select(int.Parse).ToArray();

    public static HostOptions Options => size is [var width, var height] ? new() { Window = true, Width = width, Height = height } : new();

    /// <summary>Saves what the window shows; does nothing without one.</summary>
    public static void Photo(string file)
    {
        if (size is not null)
            Screen.Capture().Save(file);
    }
}
