/*
 * Shows the player's guild from the record in User and asks the server for a fresh one. OnEnable
 * sets a flag, OnLateFrame turns it into one request, and the redraw comes through the two change
 * events rather than from the reply. RefreshInfo draws the head, the notes and the bonus panels;
 * the member and applicant lists draw themselves.
 */
namespace Orvantis.Game;

/// <summary>The player's own guild. It is asked for anew whenever it is shown, and drawn from what the player's record holds.</summary>
public sealed partial class GuildInfoPanel : Component
{
    public Label textGuildName, textGuildDesc, textNotice, textLevel, textExp, textMasterName, textHumanNum, textMyRank;
    public Image imageExp, imageMark;
    public Button buttonManageGuild;
    public GuildMemberPanel guildMemberPanel;
    public GuildMemberApprovePanel guildMemberApprovePanel;
    public GuildBonusPanel[] guildBonusPanels = [];

    bool reserveReqInfo;

    static User Player => User.instance;

    public override void OnCreate()
    {
        buttonManageGuild.Clicked.Add(OnClickManageGuild);
        Player.eventChangeGuildInfo += OnChangeGuildInfo;
        Player.eventChangeGuildMemberInfos += OnChangeGuildMemberInfos;
    }

    public override void OnEnable()
    {
        // Only reserved here and sent at the end of the frame, while the applicants are asked for
        // at once.
        ReserveReqInfo();
        guildMemberApprovePanel.ReqInfo();
    }

    /// <summary>However often in one frame, it asks once.</summary>
    public void ReserveReqInfo() => reserveReqInfo = true;

    public override void OnLateFrame()
    {
        if (!reserveReqInfo)
            return;

        // Cleared before the request, so that a reservation made during it counts for the next
        // frame.
        reserveReqInfo = false;
        ReqInfo();
    }

    public void ReqInfo()
    {
        // What is already known is drawn first, so the window need not wait for the answer.
        RefreshInfo();
        guildMemberPanel.RefreshInfo();
        // A guildIdx of 0 or less means no guild, and nothing is sent. The reply handler is empty
        // because drawing hangs on the events.
        if (Player.userInfo is { guildIdx: > 0 and var guild })
            SocialRequest.Send("/getGuildInfo", new() { ["guildIdx"] = guild }, static _ => { });
    }

    void OnChangeGuildInfo(GuildInfo? guildInfo) => RefreshInfo();
    void OnChangeGuildMemberInfos(List<GuildMemberInfo>? members) => RefreshInfo();

    public void RefreshInfo()
    {
        // Until the member list is there, the guild counts as missing and its texts stay blank.
        var guild = Player.guildMemberInfos is null ? null : Player.guildInfo;
        var rank = Player.GetMyGuildRank();
        imageMark.ShowMark(guild);
        textGuildName.Text = GuildTexts.Plain(guild?.guildName);
        Write(textGuildDesc, guild is null ? null : GuildTexts.Description(guild));
        Write(textNotice, guild?.notice);
        textLevel.Text = guild is null ? "" : GuildTexts.Level(guild.level);
        textMasterName.Text = guild is null ? "" : GuildTexts.Master(guild);
        textHumanNum.Text = guild is null ? "" : GuildTexts.Members(guild);
        // A negative rank is no rank; it must not reach the array as an index.
        textMyRank.Text = guild is null || rank < 0 ? "" : LocalizeString.Format("<color=#3fc6f7>내 길드 등급 : </color>{0}".LC(), GameConst.GuildRankStrs[rank]);
        GuildTexts.ShowExp(guild, textExp, imageExp);
        foreach (var panel in guildBonusPanels)
            panel.RefreshInfo();
    }

    /// <summary>An empty text takes no room.</summary>
    static void Write(Label label, string? text)
    {
        label.Text = text ?? "";
        // The parent is the plate around the label, so both go. Null and "" are treated alike.
        label.SceneObject.Parent!.Active = label.Text.Length > 0;
    }

    public void OnClickManageGuild()
    {
        if (Player.guildInfo is { } guild)
            PopupGuildManageGuild.instance?.SetGuildInfo(guild);
        else
            AlertUI.instance?.ShowAlert("먼저 길드에 가입해야 합니다.".LC());
    }
}
