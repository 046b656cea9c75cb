/*
 * Toggles report their clicks to OnToggle, which closes the other toggles and the active tabs;
 * tabs report to OnActivate, which closes the toggles. The start of a battle locks the buttons of
 * both, and its end closes what is open and unlocks them. Tabs join through AddTabItems, and
 * OnDestroy takes the handlers off again.
 */
namespace Orvantis.Game;

/// <summary>Keeps a set of toggles and tabs exclusive; while a side-view battle runs they cannot be switched.</summary>
public sealed class ToggleSyncor : Component
{
    public ToggleFrameButton[] buttons = [];
    public List<TabItem> tabButtons = [];

    public override void OnCreate()
    {
        // The list starts empty here, so tabs have to be added after this has run.
        tabButtons = [];
        foreach (var button in buttons)
            button.eventOnClickToggle.Add(OnToggle);
        if (BattleSystem.instance is not { } battle)
            return;

        battle.eventStartBattle.Add(OnStartBattle);
        battle.eventEndBattle += OnEndBattle;
    }

    public override void OnDestroy()
    {
        foreach (var button in buttons)
            button?.eventOnClickToggle.Remove(OnToggle);
        foreach (var tab in tabButtons)
            tab?.eventActivate.Remove(OnActivate);
        tabButtons = [];
        if (BattleSystem.instance is not { } battle)
            return;

        battle.eventStartBattle.Remove(OnStartBattle);
        battle.eventEndBattle -= OnEndBattle;
    }

    /// <summary>
    /// Runs after the clicked toggle has switched, whether it opened or closed. The others are
    /// switched by Toggle, not OnClickToggle, so no event is raised and this handler is not entered
    /// again.
    /// </summary>
    public void OnToggle(ToggleFrameButton toggleButton)
    {
        foreach (var other in buttons)
            if (other != toggleButton && other.IsToggleOn())
                other.Toggle();
        foreach (var tab in tabButtons)
            if (tab.IsActivated())
                tab.Deactivate(null);
    }

    /// <summary>
    /// Other tabs are left as they are.
    /// </summary>
    public void OnActivate(TabItem tabItem) => CloseToggles();

    public void AddTabItems(List<TabItem> tabItems)
    {
        foreach (var tab in tabItems)
        {
            tab.eventActivate.Add(OnActivate);
            tabButtons.Add(tab);
        }
    }

    /// <summary>Switched off, they leave open frames as they are; switched on again, they close them.</summary>
    public void ToggleInteractables(bool value)
    {
        if (value)
        {
            CloseToggles();
            foreach (var tab in tabButtons)
                if (tab.IsActivated())
                    tab.Deactivate(null);
        }
        foreach (var button in buttons)
            button.button.Interactable = value;
        foreach (var tab in tabButtons)
            tab.button.Interactable = value;
    }

    public void OnStartBattle(BattleUserInfo battleInfo) => ToggleInteractables(false);

    /// <summary>
    /// The result and the rewards play no part: won or lost, the buttons are unlocked.
    /// </summary>
    public void OnEndBattle(
        BattleUserInfo battleInfo, int result, double gold, int rewardDia, int rewardItemShopTicket, int rewardPoint, List<ItemInfo> itemDatas) =>
        ToggleInteractables(true);

    /// <summary>
    /// Unlike the battle pair, this one is not subscribed in OnCreate. Each call needs its
    /// OnEndDungeon, or the buttons stay locked.
    /// </summary>
    public void OnStartDungeon(DungeonInfo dungeonInfo) => ToggleInteractables(false);
    public void OnEndDungeon(int result, JSONObject? addValues, double exp) => ToggleInteractables(true);

    void CloseToggles()
    {
        // Toggle only flips, so without the check closed frames would open.
        foreach (var button in buttons)
            if (button.IsToggleOn())
                button.Toggle();
    }
}
