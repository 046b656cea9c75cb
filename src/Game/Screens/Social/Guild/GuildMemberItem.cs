/*
 * Builds one row for a guild member or an applicant and fills it from a GuildMemberInfo. Build
 * makes the controls, with either the manage button or the approve and reject pair, and
 * SetGuildMemberInfo must then supply the member before the manage button has anybody to open.
 * GuildRights compares a member with the player's own identity and rank, and the row takes its
 * button caption and its highlight from those answers.
 */
namespace Orvantis.Game;

/// <summary>A member of the guild, or a player who wants to become one.</summary>
public sealed class GuildMemberItem : Component
{
    const float Height = 68;

    public Label textUserNickName, textPower, textPoint, textRank, textConnect, textManage;
    public Image imageRank, imageConnect;
    public Button buttonManage, buttonApproveJoin, buttonRejectJoin;
    public GuildMemberInfo guildMemberInfo;

    /// <summary>A row of the member list opens the member; one of the applicants decides about him.</summary>
    public static SceneObject Build(out GuildMemberItem item, bool isApplicant = false)
    {
        item = new();
        var numbers = Column(224, Text(out item.textPower, 15), Text(out item.textPoint, 15)).Spaced(2);
        // Just one of the two sets of buttons is made, so the fields of the other stay null. That
        // is why OnCreate and SetGuildMemberInfo check for null before they touch the manage
        // button.
        SceneObject[] buttons = isApplicant
            ? [Button(out item.buttonApproveJoin, "승인", ButtonKind.Aim, width: 92), Button(out item.buttonRejectJoin, "거절", width: 92)]
            : [Button(out item.buttonManage, out item.textManage, "보기", width: 108)];
        var row = Widgets.Row("GuildMemberItem", item, Height, Sign(out item.imageConnect),
            [NameAndBadge(item), Text(out item.textRank, 14, Palette.Second)],
            [numbers, Text(out item.textConnect, 15, align: Align.Right).Sized(84, 30), .. buttons]);
        // The player wrote this name himself, so tags in it must not be read, unlike in textPoint,
        // whose text carries a colour tag.
        item.textUserNickName.Rich = false;
        item.textRank.SceneObject.Active = !isApplicant; // he has none yet
        return row;
    }

    internal static SceneObject Sign(out Image sign)
    {
        sign = new() { Sprite = Assets.Get<Sprite>("UI/disc"), TakesPointer = false };
        return new("ImageConnect") { UiRect = new() { Size = new(16) }, Components = [sign] };
    }

    static SceneObject NameAndBadge(GuildMemberItem item) =>
        Row(new UiRect { Size = new(100, 26) }, Text(out item.textUserNickName, 18), Picture(out item.imageRank, "UI/star", 24)).Spaced(6);

    public override void OnCreate() => buttonManage?.Clicked.Add(OnClickManage);

    public void SetGuildMemberInfo(GuildMemberInfo info, bool showPoint)
    {
        // The reference itself is kept, since GuildMemberPanel finds the row of a changed member
        // by comparing references.
        guildMemberInfo = info;
        textUserNickName.Text = info.userNickName ?? "";
        textPower.Text = GuildTexts.Power(info.power);
        textPoint.SceneObject.Active = showPoint;
        textPoint.Text = LocalizeString.Format("<color=#3fc6f7>길드 점수(주간) : </color>{0}({1})".LC(), info.point.ToStringLC("N0"),
            info.weekPoint.ToStringLC("N0"));
        GuildTexts.ShowRank(info.rank, textRank, imageRank);
        GuildTexts.ShowConnection(info, textConnect, imageConnect);
        // Null in a row for an applicant. A sub-master (rank 1) reads "관리" beside a member of rank
        // 2, but "보기" beside another of rank 1; the click opens the same popup either way.
        if (textManage is not null)
            textManage.Text = (info.MayBeExpelled() ? "관리" : "보기").LC();
        Need<RowLook>().SetChosen(info.IsMe());
    }

    public void OnClickManage() => PopupGuildManageMember.instance?.SetGuildMemberInfo(guildMemberInfo, true);
}

/// <summary>What the player may do with a member.</summary>
static class GuildRights
{
    public static bool IsMe(this GuildMemberInfo member) => member.userIdx == User.instance.userInfo.userIdx;

    /// <summary>By the master anybody else, by a sub-master those below him.</summary>
    public static bool MayBeExpelled(this GuildMemberInfo member) => !member.IsMe() && User.instance.GetMyGuildRank() switch
    {
        0 => true,
        1 => member.rank >= 2,
        _ => false,
    };

    /// <summary>
    /// Narrower than MayBeExpelled: a sub-master may expel a member of rank 2 but not change his
    /// rank.
    /// </summary>
    public static bool MayBeRanked(this GuildMemberInfo member) => !member.IsMe() && User.instance.GetMyGuildRank() == 0;
}
