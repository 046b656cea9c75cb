/*
 * Lists the players who asked to join and sends the decision on each. ReqInfo loads
 * requestMembers, and RefreshInfo brings the rows and the notice in line with it. Both buttons go
 * through Ask, which confirms, sends, tells the result and takes the player off the list. Losing
 * the guild empties everything.
 */
namespace Orvantis.Game;

/// <summary>Players who want to join; the officers decide.</summary>
public sealed class GuildMemberApprovePanel : Component
{
    public SceneObject memberItemParent;
    public ListLook look;

    /// <summary>Lit while somebody waits for an answer.</summary>
    public NoticeChild noticeChild;
    /// <summary>
    /// Null before the first answer and after leaving a guild; an empty list means that nobody is
    /// waiting.
    /// </summary>
    public List<GuildMemberInfo>? requestMembers;

    readonly List<GuildMemberItem> memberItems = [];

    public static SceneObject Build(out GuildMemberApprovePanel panel)
    {
        panel = new() { noticeChild = new() };
        var list = ListOf(out panel.memberItemParent, emptyText: "가입 신청이 없습니다.", emptyIcon: "UI/menu-guild").OnBoardDown(454, 212, 742, 464);
        panel.look = list.Need<ListLook>();
        return Board("GuildMemberApprovePanel", panel, list);
    }

    public override void OnCreate()
    {
        if (User.instance is { } player)
            player.eventChangeGuildInfo += OnChangeGuildInfo;
    }

    public override void OnEnable() => ReqInfo();

    /// <summary>Who leaves a guild has no more to decide there.</summary>
    void OnChangeGuildInfo(GuildInfo? guild)
    {
        // Other changes of the guild don't touch the applicants.
        if (guild is not null)
            return;

        // Null rather than empty, so that the next request shows the loading sign again.
        requestMembers = null;
        RefreshInfo();
    }

    public void ReqInfo()
    {
        // Only ranks 0 and 1 ask the server; for others, or before the start, the call ends
        // without a request.
        if (User.instance is not { started: true } player || player.GetMyGuildRank() is not (0 or 1))
            return;

        look.SetLoading(requestMembers is null);
        SocialRequest.Send("/getRequestMembers", new() { ["guildIdx"] = User.instance.GetGuildIdx() }, reply =>
        {
            requestMembers = reply.GetFieldRecords<GuildMemberInfo>("requestMembers");
            RefreshInfo();
        }, answered: () => look.SetLoading(false));
    }

    public void RefreshInfo()
    {
        memberItems.Fill(requestMembers, static (row, player) => row.SetGuildMemberInfo(player, false), () =>
        {
            memberItemParent.Children.Add(GuildMemberItem.Build(out var row, isApplicant: true));
            // Bound once per row, when it is made. The handler takes the row and not the player,
            // because the row may show somebody else by the time of the click.
            row.buttonApproveJoin.Clicked.Add(() => OnClickApprove(row));
            row.buttonRejectJoin.Clicked.Add(() => OnClickReject(row));
            return row;
        });
        // Off for null as well as for an empty list.
        noticeChild.SetNotice(requestMembers is { Count: > 0 });
    }

    public void OnClickApprove(GuildMemberItem row) => Ask(row, "길드 가입 승인", "[{0}]님의 가입 신청을 <color=#00ff00>승인</color>하시겠습니까?", "/approveMember", name =>
    {
        GuildTexts.Cheer(LocalizeString.Format("[{0}]님의 가입이 승인되었습니다.".LC(), GuildTexts.Plain(name)));
        SocialRequest.LogGuild("길드 정보", "승인", User.instance.GetGuildName(), name);
    });

    public void OnClickReject(GuildMemberItem row) => Ask(row, "길드 가입 거절", "[{0}]님의 가입 신청을 <color=#ff0000>거절</color>하시겠습니까?", "/rejectMember", name =>
    {
        AlertUI.instance?.ShowAlert(LocalizeString.Format("[{0}]님의 가입 신청이 거절되었습니다.".LC(), GuildTexts.Plain(name)));
        SocialRequest.LogGuild("길드 정보", "신청 거절", User.instance.GetGuildName(), name);
    });

    /// <summary>
    /// The common path of both decisions; they differ in texts, server path and what tell does
    /// after the reply.
    /// </summary>
    void Ask(GuildMemberItem row, string title, string question, string path, Action<string> tell)
    {
        // Taken out before the popup opens, since a refresh may give the row to another player
        // before the answer. The decision then still concerns the one named in the question.
        var (user, name) = (row.guildMemberInfo.userIdx, row.guildMemberInfo.userNickName ?? "");
        PopupConfirm.instance?.SetTitleAndDesc(title.LC(), LocalizeString.Format(question.LC(), GuildTexts.Plain(name)), false, () =>
        {
            var body = new JSONObject { ["guildIdx"] = User.instance.GetGuildIdx(), ["guildName"] = User.instance.GetGuildName(), ["otherUserIdx"] = user };
            SocialRequest.Send(path, body, _ =>
            {
                tell(name);
                // Looked up by userIdx only now, as the list may have been loaded anew since the
                // click. If the player or the list is gone, nothing is removed.
                if (requestMembers?.FindIndex(player => player.userIdx == user) is >= 0 and var place)
                    requestMembers.RemoveAt(place);
                // Also puts out the notice when the last applicant is gone.
                RefreshInfo();
            });
        });
    }
}
