namespace Orvantis.Game.Tests;

static class CleanEnd
{
    /// <summary>Ends the run, in which no error may have come up. It ends in any case: the next test needs the place.</summary>
    public static void EndClean(this Host host)
    {
        string[] errors = [.. host.Errors];
        host.Dispose();
        Assert.Empty(errors);
    }
}
