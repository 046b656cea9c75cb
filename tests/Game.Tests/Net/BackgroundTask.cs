namespace Orvantis.Game.Tests.Net;

static class BackgroundTask
{
    /// <summary>It ends with an error when its test is over, and no later test may hear of that.</summary>
    public static void EndUnheard(this Task task) => task.ContinueWith(static ended => ended.Exception);
}
