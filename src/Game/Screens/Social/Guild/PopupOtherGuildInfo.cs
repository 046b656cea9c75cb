/*
 * Shows a guild's mark, name, level, experience, master, members, way of joining and description,
 * for reading only. Ask sends the guild's number to the server and passes the record in the reply
 * to SetOtherGuildInfo of the popup held by the battle HUD; without a HUD or popup the reply is
 * dropped. SetOtherGuildInfo opens the popup and fills it, and confirming closes it.
 */
namespace Orvantis.Game;

/// <summary>Another guild, as the rankings lead to it.</summary>
public sealed class PopupOtherGuildInfo : BaseFrame
{
    public Label textGuildName, textGuildDesc, textLevel, textExp, textMasterName, textHumanNum, textJoinType;
    public Image imageExp, imageMark;
    public GuildInfo? otherGuildInfo;

    public static SceneObject Build(out PopupOtherGuildInfo popup)
    {
        const float width = 432;
        popup = new();
        var made = Popup("PopupOtherGuildInfo", popup, "길드 정보", 480,
            Column(width,
                Row(new UiRect { Size = new(width, 64) },
                    Picture(out popup.imageMark, "UI/menu-guild", 60),
                    Column(new UiRect { Size = new(100, 60), Grow = 1 },
                        Text(out popup.textGuildName, 22, ink: true),
                        Text(out popup.textJoinType, 15, Palette.Second)).Spaced(2)),
                Row(new UiRect { Size = new(width, 28) },
                    Text(out popup.textLevel, 18, Palette.Value).Sized(72, 26),
                    Gauge(out popup.imageExp, out popup.textExp).Growing()),
                Text(out popup.textMasterName, 16), Text(out popup.textHumanNum, 16),
                Paragraph(out popup.textGuildDesc, 15, Palette.Second)),
            Button(out popup.buttonConfirm, "확인", ButtonKind.Aim, height: 60));
        // Tags inside a description are thus shown as plain characters; the name goes through
        // GuildTexts.Plain for its display instead.
        popup.textGuildDesc.Rich = false;
        return made;
    }

    /// <summary>Null shows it empty.</summary>
    public void SetOtherGuildInfo(GuildInfo? info)
    {
        otherGuildInfo = info;
        SetOn();
        // ShowMark and ShowExp take the null themselves. The labels between them are blanked here,
        // or the text of the guild shown before would remain.
        imageMark.ShowMark(info);
        textGuildName.Text = GuildTexts.Plain(info?.guildName);
        textGuildDesc.Text = info is null ? "" : GuildTexts.Description(info);
        textLevel.Text = info is null ? "" : GuildTexts.Level(info.level);
        textMasterName.Text = info is null ? "" : GuildTexts.Master(info);
        textHumanNum.Text = info is null ? "" : GuildTexts.Members(info);
        // joinType is used as the key as it comes, so each type the server sends needs an entry in
        // GuildJoinTypeStrs.
        textJoinType.Text = info is null ? "" : GameConst.GuildJoinTypeStrs[info.joinType];
        GuildTexts.ShowExp(info, textExp, imageExp);
    }

    /// <summary>Ready to be filled, even if it was never open.</summary>
    public void CheckAwaked() => RefreshSetup();

    public override void OnClickConfirm()
    {
        base.OnClickConfirm();
        SetOff();
    }

    /// <summary>Asks for a guild and shows it.</summary>
    public static void Ask(int guildIdx) => SocialRequest.Send("/getOtherGuildInfo", new() { ["otherGuildIdx"] = guildIdx }, static reply =>
        BattleHud.instance?.popupOtherGuildInfo?.SetOtherGuildInfo(reply.GetFieldRecord<GuildInfo>("otherGuildInfo")));
}
