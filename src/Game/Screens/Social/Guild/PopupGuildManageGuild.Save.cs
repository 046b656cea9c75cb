/*
 * Saves the changes made in the guild management popup. OnClickSave lets Refusal compare each
 * field with the present guild and put the differences into the request body, and stops at the
 * first thing that can't be sent. A new name costs gems and needs a confirmation; other changes go
 * out at once. Either way Send passes the body on, and ShowSaved refreshes the popup after the
 * answer.
 */
using JoinType = Orvantis.Game.GuildSetUpPanel.JoinType;

namespace Orvantis.Game;

// Only what differs from the guild as it stands is sent.
public sealed partial class PopupGuildManageGuild
{
    public void OnClickSave()
    {
        if (Player.guildInfo is not { } guild)
            return;

        // The guild's index is always in the body; Refusal counts on it being the only entry
        // before the comparison.
        var body = new JSONObject { ["guildIdx"] = User.instance.GetGuildIdx() };
        if (Refusal(guild, body) is { } refusal)
        {
            AlertUI.instance?.ShowAlert(refusal);
            return;
        }

        // Both are fixed now, because the player may touch the controls before the answer comes.
        // The warning about hiding is meant for a change to JoinHidden, so a guild that was hidden
        // already doesn't bring it up.
        var (name, hides) = (inputGuildName.Text, body.ContainsKey("joinType") && joinType == JoinType.JoinHidden);
        // Without a new name there is nothing to pay and nothing to confirm.
        if (!body.ContainsKey("guildName"))
        {
            Send(body, () => ShowSaved(hides));
            return;
        }
        PopupConfirm.instance?.SetTitleAndDescAndPrice("길드 이름 변경".LC(), "보석을 소모하여\n길드 이름을 변경 하시겠습니까?".LC(),
            GameConst.GuildRenamePrice.ToStringLC("N0"), TextReward.IconOf(QELReward.Type.dia), false, () => Send(body, () =>
            {
                Player.userInfo.SubtractDia(GameConst.GuildRenamePrice, "길드".LC(), "길드 정보".LC(), "길드 관리".LC(), "이름 변경".LC(), "보석안씀".LC(), result: name);
                ShowSaved(hides);
            }));
    }

    /// <summary>One at a time: a new name is paid for with each answer.</summary>
    void Send(JSONObject body, Action saved)
    {
        buttonSave.Interactable = false;
        SocialRequest.Send("/saveGuildInfo", body, _ => saved(), answered: () => buttonSave.Interactable = true);
    }

    /// <summary>Fills the request, or tells why it can't be sent.</summary>
    string? Refusal(GuildInfo guild, JSONObject body)
    {
        if (inputGuildName.Refusal("길드 이름을 입력해주세요.", "길드 이름은 {0}글자 이하여야 합니다.") is { } nameless)
            return nameless;
        // The price matters only if the name differs, so a player without gems can still change
        // the rest.
        if (inputGuildName.Text != guild.guildName)
        {
            if (Player.userInfo.allDia < GameConst.GuildRenamePrice)
                return LocalizeString.Format("보석이 부족합니다.\n길드 이름 변경시에는 {0} 보석이 필요합니다.".LC(), GameConst.GuildRenamePrice);
            body["guildName"] = inputGuildName.Text;
        }
        if (guildMark.curGuildMarkIdx != Player.GetGuildMarkIdx())
            body["guildMarkIdx"] = guildMark.curGuildMarkIdx;

        if (inputDesc.Refusal("설명을 입력해주세요.", "설명은 {0}글자 이하여야 합니다.") is { } undescribed)
            return undescribed;
        if (inputDesc.Text != guild.guildDesc)
            body["guildDesc"] = inputDesc.Text;

        // A notice may be empty, unlike name and description, so only its length is checked, and
        // the text for an empty field is never shown.
        if (inputNotice.Text.Length > 0 && inputNotice.Refusal("", "공지 사항은 {0}글자 이하여야 합니다.") is { } tooLong)
            return tooLong;
        // A missing notice counts as an empty one; otherwise an untouched field would be sent as a
        // change.
        if (inputNotice.Text != (guild.notice ?? ""))
            body["notice"] = inputNotice.Text;

        if ((int)joinType != guild.joinType)
            body["joinType"] = (int)joinType;
        // One entry is the guildIdx alone, so nothing differs. With a new notice there are two,
        // and the request goes out.
        return body.Count == 1 ? "변경할 정보가 없습니다.".LC() : null;
    }

    /// <summary>The answer has already changed the guild that it shows; whoever has closed the popup meanwhile does not see it again.</summary>
    void ShowSaved(bool hides)
    {
        if (InPlay && Player.guildInfo is { } guild)
            SetGuildInfo(guild);
        GuildTexts.Cheer("길드 정보를 변경하였습니다.".LC(), 5);
        if (hides)
            PopupSimpleConfirm.instance?.SetTitleAndDesc("안내".LC(),
                "비공개 설정시, 다른 유저들이 가입하거나\n 가입 신청할 수 없습니다.\n단, 이미 신청한 내역은\n승인하거나 거절할 수 있습니다.".LC());
    }
}
