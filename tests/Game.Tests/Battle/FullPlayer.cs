using Orvantis.Engine;

namespace Orvantis.Game.Tests.Battle;

/// <summary>Plays as somebody who has found everything that the game offers for free, and presses the buttons that others press.</summary>
sealed partial class FullPlayer(Playthrough game)
{
    const float Look = 0.1f, Answer = 5, LookAtGold = 10;
    const double TendEvery = 120, ForModes = 240;

    List<TabMenu> tabs = [];

    static User User => User.instance;
    static UserInfo Record => User.userInfo;
    static GotoUtil Ways => GotoUtil.Instance!;
    static LevelManager Level => LevelManager.Instance;

    /// <summary>After each start of the program: the fight and the way on are left to the hero.</summary>
    public void SitDown()
    {
        tabs = Scene.All<TabMenu>();
        Scene.First<ButtonAuto>()!.SetFullAuto();
        (lastTry, goldUntil, lastProgress) = (double.MinValue, 0, Clock.Now);
    }

    /// <summary>First what waits, then the battle modes, then ahead.</summary>
    /// <param name="keys">Share of the keys that he uses in this visit.</param>
    public void Play(double minutes, double keys)
    {
        var (end, tend) = (Clock.Now + 60 * minutes, Clock.Now + TendEvery);
        Tend();
        PlayModes(ForModes, keys);
        while (Clock.Now < end)
        {
            if (Clock.Now >= tend)
            {
                Tend();
                ChallengeSatellite();
                tend = Clock.Now + TendEvery;
            }
            BuyLevels();
            GoOn();
            game.Host.Run(LookAtGold);
        }
    }

    /// <summary>One round through all windows.</summary>
    void Tend()
    {
        TakeRewards();
        Summon();
        Grow();
        Equip();
        Ways.CloseAllframes();
    }

    static T Panel<T>(Func<T, bool>? isMeant = null) where T : Component => Scene.All<T>().First(panel => isMeant?.Invoke(panel) ?? true);

    /// <summary>Opens its window and the tabs that lead to it.</summary>
    T Open<T>(T panel) where T : Component
    {
        var path = new HashSet<SceneObject>();
        for (var place = panel.SceneObject; place is not null; place = place.Parent)
            path.Add(place);
        var frame = panel.SceneObject.GetAbove<BaseFrame>()!;
        Ways.CloseAllframes();
        Ways.OpenOrSetAsLastSibling(frame);
        foreach (var menu in tabs)
            if (Array.Find(menu.tabItems, tab => tab?.linkedObject is { } place && path.Contains(place)) is { } tab && menu.currentItem != tab)
                tab.Activate();
        game.Host.Run(Look);
        return panel;
    }

    T Open<T>(Func<T, bool>? isMeant = null) where T : Component => Open(Panel(isMeant));

    /// <summary>A button that asks the server is off until the answer.</summary>
    void Press(Button button)
    {
        if (!button.Interactable)
            return;

        button.Clicked.Raise();
        Wait(() => button.Interactable, Answer);
    }

    /// <summary>The server answers in real time, however fast the game is turned.</summary>
    void Wait(Func<bool> holds, float atMost)
    {
        var end = Clock.Now + atMost;
        while (!holds() && Clock.Now < end)
        {
            Thread.Sleep(1);
            game.Host.Run(0.05f);
        }
    }
}
