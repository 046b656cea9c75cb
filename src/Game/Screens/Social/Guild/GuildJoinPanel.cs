/*
 * Lists guilds to join at once or by request, depending on joinType, with a search and a refresh
 * button that has to wait. ReqInfo starts the wait and loads the list; OnLateFrame counts the wait
 * down on the button. A click on a row asks first and then goes to JoinNow or AskToJoin, and a
 * refusal from the server loads the list anew.
 */
using JoinType = Orvantis.Game.GuildSetUpPanel.JoinType;

namespace Orvantis.Game;

/// <summary>Guilds that a player may join, or ask to be let in.</summary>
public sealed class GuildJoinPanel : GuildListPanel
{
    /// <summary>
    /// Seconds to wait between two refreshes.
    /// </summary>
    const double RefreshAfter = 10;
    /// <summary>
    /// A number the countdown can't reach, so that the first ShowRefreshTime after a load sees a
    /// change and writes the text.
    /// </summary>
    const int JustLoaded = 99999;

    public JoinType joinType;
    public Label textRemainRefreshTime;
    public TextField inputFieldSearch;
    public Button buttonSearch, buttonRefresh;

    DateTimeOffset lastRefreshTime;

    /// <summary>Seconds as shown last; at 0 the list may be asked for again.</summary>
    int intRemainRefreshTime;

    protected override (string, ButtonKind) Action => (joinType == JoinType.JoinApprove ? "가입 신청" : "가입", ButtonKind.Aim);

    public static SceneObject Build(JoinType type)
    {
        var panel = new GuildJoinPanel { joinType = type };
        return Board("GuildJoinPanel", panel,
            TextField(out panel.inputFieldSearch, "길드 이름").OnBoard(696, 161, 260, 44),
            Button(out panel.buttonSearch, "검색", width: 112).OnBoard(964, 161),
            Button(out panel.buttonRefresh, out panel.textRemainRefreshTime, "갱신", width: 112).OnBoard(1084, 161),
            List(panel, "가입할 수 있는 길드가 없습니다."));
    }

    public override void OnCreate()
    {
        buttonRefresh.Clicked.Add(OnClickRefresh);
        buttonSearch.Clicked.Add(OnClickSearch);
        inputFieldSearch.Submitted.Add(_ => OnClickSearch());
    }

    /// <summary>Only the first time: the screens are made before anybody has signed in.</summary>
    public override void OnEnable()
    {
        // A player with a guild has nothing to join, so no list is asked for.
        if (guildInfos is null && User.instance is { started: true, guildInfo: null })
            ReqInfo();
    }

    public void ReqInfo(string? searchGuildName = null)
    {
        RefreshInfo();
        var now = User.instance.modServerTime;
        // Cut down to the full second, so that the number changes together with the server's
        // second. A load at 5.7 s counts from 5.0 and starts with 9.3 left, shown as 9.
        lastRefreshTime = now.AddTicks(-(now.Ticks % TimeSpan.TicksPerSecond));
        // Must come before ShowRefreshTime, which does nothing while this is below 1.
        intRemainRefreshTime = JustLoaded;
        ShowRefreshTime();

        var body = new JSONObject { ["joinType"] = (int)joinType };
        if (!string.IsNullOrEmpty(searchGuildName))
            body["searchGuildName"] = searchGuildName;
        Load("/getGuildsForJoin", body);
    }

    public override void OnLateFrame() => ShowRefreshTime();

    public double GetRemainRefreshTime() => Math.Max(0, RefreshAfter - (User.instance.modServerTime - lastRefreshTime).TotalSeconds);

    void ShowRefreshTime()
    {
        // Below 1 the wait is over and there is nothing left to count. Otherwise the text is
        // written only when the whole second changes, not every frame.
        if (intRemainRefreshTime < 1 || (int)GetRemainRefreshTime() is var seconds && seconds == intRemainRefreshTime)
            return;

        // The fraction is dropped, so 0.9 seconds left already count as 0 and free the button.
        intRemainRefreshTime = seconds;
        textRemainRefreshTime.Text = seconds > 0 ? TimeHelper.GetTimeString(seconds) : "갱신".LC();
    }

    public void OnClickRefresh()
    {
        // Tests the number last shown, so that button and text agree.
        if (intRemainRefreshTime >= 1)
        {
            AlertUI.instance?.ShowAlert("시간이 더 지나야 할 수 있습니다.".LC());
            return;
        }
        AudioClips.PlayForUI(AudioClips.Instance?.costumeSelectSound);
        ReqInfo();
    }

    public void OnClickSearch()
    {
        // A search doesn't have to wait, but through ReqInfo it starts the wait for the refresh
        // button anew.
        if (inputFieldSearch.Text.Length == 0)
        {
            AlertUI.instance?.ShowAlert("길드 이름을 입력해주세요.".LC());
            return;
        }
        AudioClips.PlayForUI(AudioClips.Instance?.costumeSelectSound);
        ReqInfo(inputFieldSearch.Text);
    }

    protected override void OnClickItem(GuildItem item)
    {
        // Question and action are chosen together, so that the text can't belong to the other way
        // of joining. The cast gives the pair its delegate type.
        var (question, join) = joinType == JoinType.JoinNow
            ? ("가입 요청시 즉시 가입이 되며\n다른 가입 신청중이던 내역은 모두 취소됩니다.\n[{0}] 길드에 가입하시겠습니까?", (Action<int, string>)JoinNow)
            : ("[{0}]에 가입 신청하시겠습니까?\n해당 길드의 길드 마스터 또는 부길드 마스터가\n승인해야 합니다.", AskToJoin);
        var (guild, name) = (item.guildInfo.guildIdx, item.guildInfo.guildName ?? ""); // the row may show another one by the time he answers
        PopupConfirm.instance?.SetTitleAndDesc("길드 가입".LC(), LocalizeString.Format(question.LC(), GuildTexts.Plain(name)), false, () => join(guild, name));
    }

    /// <summary>
    /// The list is left as it is on success. A refusal means it may be out of date, so it is loaded
    /// again, without the search name.
    /// </summary>
    void JoinNow(int guild, string name) => SocialRequest.Send("/joinGuild", new() { ["guildIdx"] = guild }, _ =>
    {
        GuildTexts.Cheer(LocalizeString.Format("[{0}] 길드에 가입하였습니다.".LC(), GuildTexts.Plain(name)), 5);
        SocialRequest.LogGuild("가입", "즉시 가입", name);
    }, refused: () => ReqInfo());

    void AskToJoin(int guild, string name) => SocialRequest.Send("/requestGuild", new() { ["guildIdx"] = guild }, _ =>
    {
        GuildTexts.Cheer("길드 가입을 신청하였습니다.".LC());
        // A guild that has been asked leaves the list at once, without another load.
        Remove(guild);
        SocialRequest.LogGuild("가입", "승인 신청", name);
    }, refused: () => ReqInfo());
}
