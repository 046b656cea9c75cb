namespace Orvantis.Game.Tests.Start;

/// <summary>What tests of screens begin with: a new player in the game, with a real server. At their end no error may have come up.</summary>
public abstract class ScreenTests : IDisposable
{
    private protected readonly Road road;

    /// <param name="rests">In the village, where no fight pays while a test counts.</param>
    protected ScreenTests(bool rests = true, int seededPlayers = 0)
    {
        road = new(seededPlayers);
        try
        {
            road.StartGame();
            road.Play();
            if (rests)
                road.Rest();
        }
        catch
        {
            road.Dispose(); // else no later test could start
            throw;
        }
    }

    public void Dispose()
    {
        string[] errors = [.. road.Host.Errors];
        road.Dispose();
        Assert.Empty(errors);
    }

    protected static User Player => User.instance;
    protected static UserInfo Record => Player.userInfo;
    protected static GotoUtil Ways => GotoUtil.Instance!;

    /// <summary>Goes there, and hands out the panel that it finds.</summary>
    protected T Open<T>(Action way) where T : Component
    {
        way();
        road.Host.Run(0.5f);
        return Scene.First<T>(activeOnly: true)!;
    }

    protected void Press(Control control)
    {
        road.Click(control);
        road.Host.Run(0.5f);
    }

    /// <summary>Events take turns: those that rested run now, and the others rest.</summary>
    protected static void TurnSeason()
    {
        Record.serverEvent!.season++;
        Record.passSeason!.season++;
        Scene.First<ServerEventManager>()!.OnServerEvents();
    }

    /// <summary>The player quits once all is saved, and comes back.</summary>
    protected void Return()
    {
        road.Host.Run(1.5f);
        road.Quit();
        road.StartGame();
        road.Play();
    }
}
