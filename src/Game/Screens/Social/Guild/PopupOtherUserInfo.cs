/*
 * Shows another player's guild, name, power and figure. Ask requests the player by number and
 * opens the popup through SetOtherUserInfo only if the reply holds a record, so unlike the guild
 * popup it never opens empty that way. Confirming closes it.
 */
namespace Orvantis.Game;

/// <summary>Another player, as the rankings lead to him.</summary>
public sealed class PopupOtherUserInfo : BaseFrame
{
    public Label textGuildName;
    public PlayerProfile profile;
    public OtherUserInfo otherUserInfo;

    public static SceneObject Build(out PopupOtherUserInfo popup)
    {
        popup = new();
        return Popup("PopupOtherUserInfo", popup, "플레이어 정보", 600,
            PlayerProfile.Build(out popup.profile, 552, Text(out popup.textGuildName, 16, Palette.Good)),
            Button(out popup.buttonConfirm, "확인", ButtonKind.Aim, height: 60));
    }

    public void SetOtherUserInfo(OtherUserInfo info)
    {
        otherUserInfo = info;
        // A player without a guild mark has a null index, passed on as -1.
        textGuildName.Text = User.GuildNameStr(info.guildName, info.guildMarkIdx ?? -1, "", "");
        profile.textUserNickName.Text = info.userNickName ?? "";
        profile.textPower.Text = GuildTexts.Power(info.power);
        // The labels are filled before the popup opens; the profile's Show comes after, once it is
        // on.
        SetOn();
        profile.Show(info);
    }

    /// <summary>Ready to be filled, even if it was never open.</summary>
    public void CheckAwaked() => RefreshSetup();

    public override void OnClickConfirm()
    {
        base.OnClickConfirm();
        SetOff();
    }

    /// <summary>Asks for a player and shows him.</summary>
    public static void Ask(int userIdx) => SocialRequest.Send("/getOtherUserInfo", new() { ["otherUserIdx"] = userIdx }, static reply =>
    {
        if (reply.GetFieldRecord<OtherUserInfo>("otherUserInfo") is { } info)
            BattleHud.instance?.popupOtherUserInfo?.SetOtherUserInfo(info);
    });
}
