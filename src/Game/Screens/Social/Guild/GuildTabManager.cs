/*
 * Decides which tabs of the guild window can be seen, from whether the player has a guild and from
 * his rank in it. Changes of guild, remote config, cleared chapters and game start lead to
 * RefreshGuildTab, while changes of members lead to RefreshSubTab. Both move the player off a tab
 * that he may no longer see before they hide it. Losing the guild also closes the popups that
 * manage it.
 */
namespace Orvantis.Game;

/// <summary>The guild window has other tabs for a player with a guild than for one without.</summary>
public sealed partial class GuildTabManager : Component
{
    /// <summary>
    /// Positions in guildTabMenu.tabItems, so they must follow the order of the tabs in the menu.
    /// </summary>
    const int Join = 0, Info = 1, Battle = 4, Defense = 5;
    const int Officers = 1;

    /// <summary>From here on the game reminds a player that guilds exist.</summary>
    const int ChapterOfReminder = 11100;

    /// <summary>
    /// Changing it shows nothing by itself; RefreshGuildTab has to run afterwards.
    /// </summary>
    public static bool showGuildBattle = true;

    public TabMenu guildTabMenu, guildInfoSubTab;
    public NoticeChild noticeChildForJoin;

    [AtLoad]
    public static void StaticInit() => showGuildBattle = true;

    public override void OnCreate()
    {
        var player = User.instance;
        player.eventChangeGuildInfo += OnChangeGuildInfo;
        player.eventChangeGuildMemberInfos += OnChangeGuildMemberInfos;
        player.eventChangeGuildMemberInfo += OnChangeGuildMemberInfo;
        player.eventChangeRemoteConfig += RefreshGuildTab;
        player.eventClearedChapter += RefreshGuildTab;
        player.eventStartGame += RefreshGuildTab;
        guildTabMenu.Init();
        guildInfoSubTab.Init();
        RefreshGuildTab();
    }

    void OnChangeGuildInfo(GuildInfo? guildInfo)
    {
        RefreshGuildTab();
        if (guildInfo is null)
            CloseGuildPopups();
    }

    /// <summary>Whoever has just left, or was expelled, has nothing to manage any more.</summary>
    static void CloseGuildPopups()
    {
        foreach (var popup in new BaseFrame?[] { PopupGuildManageGuild.instance, PopupGuildManageMember.instance })
            if (popup is { InPlay: true })
                popup.SetOff(false);
    }

    /// <summary>
    /// The player is a member too, so a change here may be his own promotion or demotion.
    /// </summary>
    void OnChangeGuildMemberInfos(List<GuildMemberInfo>? members) => RefreshSubTab();
    void OnChangeGuildMemberInfo(GuildMemberInfo member) => RefreshSubTab();

    public void RefreshGuildTab()
    {
        var (player, tabs) = (User.instance, guildTabMenu.tabItems);
        var hasGuild = player.guildInfo is not null;
        // It is -1 when no tab is current, and then neither branch switches.
        var current = Array.IndexOf(tabs, guildTabMenu.currentItem);
        // Only tabs that are about to disappear are left. A player without a guild who stands on
        // tab 4 goes to tab 0, whereas one on tab 2 or 3 stays there.
        if (hasGuild && current == Join)
            tabs[Info].Activate();
        else if (!hasGuild && current is Info or Battle or Defense)
            tabs[Join].Activate();

        tabs[Join].SceneObject.Active = !hasGuild;
        tabs[Info].SceneObject.Active = hasGuild;
        tabs[Battle].SceneObject.Active = tabs[Defense].SceneObject.Active = hasGuild && showGuildBattle;
        // A missing userInfo compares as false and gives no notice. Chapter 11100 itself already
        // counts.
        noticeChildForJoin.SetNotice(!hasGuild && player.userInfo?.clearedChapterNum >= ChapterOfReminder);
    }

    /// <summary>Applicants are the officers' business.</summary>
    public void RefreshSubTab()
    {
        var tabs = guildInfoSubTab.tabItems;
        // A lower number is a higher rank: 0 and 1 pass, 2 and above do not.
        var isOfficer = User.instance.GetMyGuildRank() <= Officers;
        if (!isOfficer && guildInfoSubTab.currentItem == tabs[1])
            tabs[0].Activate();
        tabs[1].SceneObject.Active = isOfficer;
    }
}
