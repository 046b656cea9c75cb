/*
 * Shows the tab of each event the server runs and hides the others, at creation if the game has
 * started and again when the user raises eventStartGame or eventChangeServerEvent. Refresh pairs
 * events with menu.tabItems by index, then sees to it that the current tab is a visible one.
 */
namespace Orvantis.Game;

/// <summary>Shows the tabs of the events that run now.</summary>
sealed class EventTabs : Component
{
    /// <summary>
    /// Has to keep the order of menu.tabItems; GotoUtil counts its event places alike, with
    /// roulette at 6.
    /// </summary>
    static readonly ServerEvent.Type[] events =
    [
        ServerEvent.Type.battlePass, ServerEvent.Type.battlePass2, ServerEvent.Type.missionEvent, ServerEvent.Type.missionEvent2,
        ServerEvent.Type.changeEvent, ServerEvent.Type.changeEvent2, ServerEvent.Type.roulette, ServerEvent.Type.hotTime,
        ServerEvent.Type.attendance, ServerEvent.Type.attendance2, ServerEvent.Type.dice,
    ];

    public TabMenu menu;

    public override void OnCreate()
    {
        if (User.instance == null)
            return;

        User.instance.eventChangeServerEvent += Refresh;
        User.instance.eventStartGame += Refresh;
        if (User.instance.started)
            Refresh();
    }

    void Refresh()
    {
        // The hotTime tab stays on whatever the server says.
        for (var i = 0; i < events.Length; i++)
            menu.tabItems[i].SceneObject.Active = events[i] == ServerEvent.Type.hotTime || User.instance.IsServerEvent(events[i]);
        // Replaces only a missing or hidden current tab; with no tab shown nothing is chosen.
        if (menu.currentItem is not { SceneObject.Active: true } && menu.tabItems.FirstOrDefault(tab => tab.SceneObject.Active) is { } first)
            first.Activate(silent: true);
    }
}
