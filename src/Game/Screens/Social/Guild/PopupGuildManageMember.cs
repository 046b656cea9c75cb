/*
 * Shows one guild member's profile, score, rank and connection, and offers to expel him or change
 * his rank as far as the member's own checks allow. Build makes the widgets, OnCreate ties the
 * buttons, and SetGuildMemberInfo fills the popup and keeps the member in guildMemberInfo, which
 * both button handlers read. Each handler holds on to that member before it asks or sends, since
 * the popup may show another when the reply comes. Ranks change and the popup closes only in the
 * success callbacks, after the server has agreed.
 */
namespace Orvantis.Game;

/// <summary>A member of the own guild; officers expel him here, and the master gives him his rank.</summary>
public sealed class PopupGuildManageMember : BaseFrame
{
    const float Width = 552;
    /// <summary>
    /// Ranks double as positions in modifyRankRadioMenu: 0 is the first choice in Build, 1 the
    /// second, 2 the third. Reordering the choices would save wrong ranks.
    /// </summary>
    const int Master = 0;

    [Manager]
    public static PopupGuildManageMember? instance;

    public Label textTitle, textPoint, textRank, textConnect;
    public Image imageRank, imageConnect;
    public Button buttonOut, buttonSave;
    public RadioMenu modifyRankRadioMenu;
    public PlayerProfile profile;
    public GuildMemberInfo guildMemberInfo;

    /// <summary>
    /// Whole blocks of the layout, kept so that SetGuildMemberInfo can hide them for viewers
    /// without the right.
    /// </summary>
    SceneObject ranks, buttons;

    public static SceneObject Build()
    {
        var popup = new PopupGuildManageMember();
        return Popup("PopupGuildManageMember", popup, out popup.textTitle, "길드원 보기", 600,
            Column(Width,
                PlayerProfile.Build(out popup.profile, Width,
                    Text(out popup.textPoint, 16),
                    Row(new UiRect { Size = new(100, 26) }, Text(out popup.textRank, 16), Picture(out popup.imageRank, "UI/star", 24)).Spaced(6),
                    Row(new UiRect { Size = new(100, 24) }, GuildMemberItem.Sign(out popup.imageConnect), Text(out popup.textConnect, 15)).Spaced(6)),
                Choices(out popup.modifyRankRadioMenu, "길드 마스터", "부길드 마스터", "일반 길드원").Sized(Width).As(out popup.ranks),
                Row(new UiRect { Size = new(Width, 60) },
                    Button(out popup.buttonOut, "추방", height: 60).Growing(),
                    Button(out popup.buttonSave, "저장", ButtonKind.Aim, height: 60).Growing()).As(out popup.buttons)).Spaced(12));
    }

    public override void OnCreate()
    {
        RefreshSetup();
        buttonOut.Clicked.Add(OnClickOut);
        buttonSave.Clicked.Add(OnClickSave);
        modifyRankRadioMenu.eventSelectItem.Add(static _ => AudioClips.PlayForUI(AudioClips.Instance?.costumeSelectSound));
    }

    /// <param name="refreshCostume">Opens it and asks for the member's profile.</param>
    public void SetGuildMemberInfo(GuildMemberInfo info, bool refreshCostume)
    {
        guildMemberInfo = info;
        profile.textUserNickName.Text = info.userNickName ?? "";
        profile.textPower.Text = GuildTexts.Power(info.power);
        textPoint.Text = LocalizeString.Format("<color=#3fc6f7>길드 점수 : </color>{0}".LC(), info.point.ToStringLC("N0"));
        GuildTexts.ShowRank(info.rank, textRank, imageRank);
        GuildTexts.ShowConnection(info, textConnect, imageConnect);

        // The row in buttons holds both buttons, so save is seen only where mayExpel holds as well
        // as mayRank; mayExpel alone leaves just the expel button.
        var (mayExpel, mayRank) = (info.MayBeExpelled(), info.MayBeRanked());
        textTitle.Text = (mayRank ? "길드원 관리" : "길드원 보기").LC();
        ranks.Active = buttonSave.SceneObject.Active = mayRank;
        buttons.Active = buttonOut.SceneObject.Active = mayExpel;
        modifyRankRadioMenu.SetSelectItemByIdx(info.rank);
        // Save passes false to redraw a popup that is already filled, without opening it or asking
        // for the profile again.
        if (!refreshCostume)
            return;

        // The figure waits for the reply, so the one of the member shown before doesn't stand
        // under the new name.
        profile.ShowFigure(false);
        SetOn();
        SocialRequest.Send("/getOtherUserInfo", new() { ["otherUserIdx"] = info.userIdx }, reply =>
        {
            // Replies may come late: if member 7 was opened and then member 9, the answer for 7 no
            // longer matches guildMemberInfo and is dropped.
            if (reply.GetFieldRecord<OtherUserInfo>("otherUserInfo") is { } other && other.userIdx == guildMemberInfo.userIdx)
                profile.Show(other);
        }, failure: "getEquippedCostume 실패.");
    }

    JSONObject About(GuildMemberInfo member) => new() { ["guildIdx"] = User.instance.GetGuildIdx(), ["otherUserIdx"] = member.userIdx };

    public void OnClickOut()
    {
        // Taken now, not in the callbacks: the question and the request both take time, and
        // guildMemberInfo may have changed by then.
        var (member, name) = (guildMemberInfo, GuildTexts.Plain(guildMemberInfo.userNickName));
        PopupConfirm.instance?.SetTitleAndDesc("길드원 추방".LC(), LocalizeString.Format("정말로 [{0}]님을 길드에서 추방하시겠습니까?".LC(), name), false, () =>
            SocialRequest.Send("/kickOutGuildMember", About(member), _ =>
            {
                // Closes only if the expelled member is still the one shown; the alert and the log
                // come either way.
                if (guildMemberInfo == member)
                    SetOff(false);
                AlertUI.instance?.ShowAlert(LocalizeString.Format("[{0}]님을 길드에서 추방하였습니다.".LC(), name));
                SocialRequest.LogGuild("길드 정보", "추방", User.instance.GetGuildName());
            }));
    }

    public void OnClickSave()
    {
        // The rank is fixed at the click, so a choice made while the question stands doesn't alter
        // what is saved.
        var (member, rank) = (guildMemberInfo, modifyRankRadioMenu.GetCurrentIdx());
        // An unchanged rank sends nothing. For a member of rank 2, choosing 1 saves at once, while
        // choosing 0 asks first, because the player gives up his own mastership with it.
        if (rank == member.rank)
            AlertUI.instance?.ShowAlert("변경할 정보가 없습니다.".LC());
        else if (rank != Master)
            Save(member, rank, "길드원 등급을 변경하였습니다.", 3, $"{GameConst.GuildRankStrs[rank]}: {member.userNickName}");
        else
            PopupConfirm.instance?.SetTitleAndDesc("길드 마스터 변경".LC(),
                LocalizeString.Format("정말로 길드 마스터를\n[{0}]님으로 변경 하시겠습니까?\n자신은 부길드 마스터가 됩니다.".LC(), GuildTexts.Plain(member.userNickName)), false,
                () => Save(member, rank, "길드 마스터를 변경하였습니다.", 5,
                    LocalizeString.Format("길드 마스터: {0}, 부길드 마스터 : {1}".LC(), member.userNickName, User.instance.userInfo.userNickName)));
    }

    void Save(GuildMemberInfo member, int rank, string done, float seconds, string result)
    {
        // About makes a new object on each call, so the rank added here doesn't reach other
        // requests.
        var body = About(member);
        body["rank"] = rank;
        SocialRequest.Send("/saveGuildMember", body, _ =>
        {
            // Written only on success, so a refused change leaves the old rank for OnClickSave to
            // compare with. The redraw after it also works out anew which buttons may be seen.
            member.rank = rank;
            if (guildMemberInfo == member)
                SetGuildMemberInfo(member, false);
            GuildTexts.Cheer(done.LC(), seconds);
            SocialRequest.LogGuild("길드 정보", "등급 조정", User.instance.GetGuildName(), result);
        });
    }
}
