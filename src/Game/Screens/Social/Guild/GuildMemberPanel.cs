/*
 * Shows the guild's members as rows, sorted by the choice in the radio menu. RefreshInfo does the
 * whole work: it fetches the sorted list from User, builds missing rows and refills the present
 * ones, and it runs when the list or the sort type changes. A change to a single member only
 * refills his row.
 */
namespace Orvantis.Game;

/// <summary>The members of the own guild, in the order that the player chooses.</summary>
public sealed class GuildMemberPanel : Component
{
    public SceneObject memberItemParent;
    public GuildInfoPanel? guildInfoPanel;
    public RadioMenu sortTypeRadioMenu;

    readonly List<GuildMemberItem> memberItems = [];

    public static SceneObject Build(GuildInfoPanel overview)
    {
        var panel = new GuildMemberPanel { guildInfoPanel = overview };
        return Board("GuildMemberPanel", panel,
            Choices(out panel.sortTypeRadioMenu, "점수", "등급", "전투력", "접속", "가입순").OnBoard(766, 161, 430, 44),
            ListOf(out panel.memberItemParent, emptyIcon: "UI/menu-guild").OnBoardDown(454, 212, 742, 464));
    }

    public override void OnCreate()
    {
        var player = User.instance;
        player.eventChangeGuildMemberInfos += OnChangeGuildMemberInfos;
        player.eventChangeGuildMemberInfo += OnChangeGuildMemberInfo;
        sortTypeRadioMenu.eventSelectItem.Add(OnChangeSortType);
    }

    public override void OnEnable() => guildInfoPanel?.ReserveReqInfo();

    void OnChangeGuildMemberInfos(List<GuildMemberInfo>? members) => RefreshInfo();

    /// <summary>
    /// The row keeps its place even if the new values would sort it elsewhere; the order is worked
    /// out anew only in RefreshInfo.
    /// </summary>
    void OnChangeGuildMemberInfo(GuildMemberInfo member)
    {
        foreach (var row in memberItems.Where(row => ReferenceEquals(row.guildMemberInfo, member)))
            row.SetGuildMemberInfo(member, true);
    }

    void OnChangeSortType(int idx)
    {
        guildInfoPanel?.ReserveReqInfo();
        RefreshInfo();
        AudioClips.PlayForUI(AudioClips.Instance?.tabButtonSound);
    }

    public void RefreshInfo()
    {
        // The menu's index is cast straight to the sort type, so the captions in Build must keep
        // the order of that enum. A null list counts as empty and hides all rows.
        var members = User.instance.GetGuildMemberInfosSorted((GuildMemeberSortType)sortTypeRadioMenu.GetCurrentIdx()) ?? [];
        while (memberItems.Count < members.Count)
        {
            memberItemParent.Children.Add(GuildMemberItem.Build(out var row));
            memberItems.Add(row);
        }
        // Rows are reused and never removed: with 30 rows and 12 members, rows 0 to 11 are filled
        // and 12 to 29 switched off.
        foreach (var (i, row) in memberItems.Index())
        {
            row.SceneObject.Active = i < members.Count;
            if (i < members.Count)
                row.SetGuildMemberInfo(members[i], true);
        }
    }
}
