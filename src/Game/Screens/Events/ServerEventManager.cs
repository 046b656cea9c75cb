namespace Orvantis.Game;

/// <summary>Shows the tabs of the events that run now, and the days of a newcomer's first week.</summary>
public sealed class ServerEventManager : Component
{
    /// <summary>Shown while no event runs.</summary>
    public SceneObject objectEmpty;

    /// <summary>Its tabs stand in the order of the types of event.</summary>
    public TabMenu tabMenu;
    public Label[] textSevenDayTitles = [];

    static User Player => User.instance;

    public override void OnCreate()
    {
        Player.eventAttendance += OnServerEvents;
        Player.eventChangeServerEvent += OnServerEvents;
        Player.eventChangePassSeason += OnServerEvents;
        Player.eventStartGame += OnServerEvents;
        Player.eventHotTimes += OnServerEvents;
        if (Player.started)
            OnServerEvents();
    }

    public void OnServerEvents()
    {
        tabMenu.Init(); // else it would open its first tab later, whether that is shown or not
        TabItem? first = null;
        var hidActive = false;
        foreach (var (i, tab) in tabMenu.tabItems.Index())
        {
            var shows = IsShown((ServerEvent.Type)(i + 1));
            tab.SceneObject.Active = shows;
            if (tab.linkedObject is { } panel)
                panel.Active = shows && tab.activated;
            hidActive |= !shows && tab.activated;
            if (shows)
                first ??= tab;
        }
        objectEmpty.Active = first is null;
        if (hidActive)
            first?.Activate();
        NameDays();
    }

    static bool IsShown(ServerEvent.Type type) => type switch
    {
        ServerEvent.Type.hotTime => Player.userInfo.hotTimes is { Length: > 0 },
        ServerEvent.Type.sevenDay => Player.userInfo.sevenDayNum > 0,
        _ => Player.IsServerEvent(type),
    };

    void NameDays()
    {
        foreach (var (i, title) in textSevenDayTitles.Index())
        {
            var name = LocalizeString.Format("{0}일차".LC(), i + 1);
            title.Text = i + 1 == Player.userInfo.sevenDayNum ? $"[{name}]" : name;
        }
    }
}
