/*
 * Lists the guilds that the player has applied to and lets him withdraw an application. Opening
 * the panel loads the list, a click on an entry asks for confirmation, and the answer to the
 * cancel request takes the entry out without loading again.
 */
namespace Orvantis.Game;

/// <summary>Where the player has asked to be let in; he may think again.</summary>
public sealed class GuildRequestPanel : GuildListPanel
{
    protected override (string, ButtonKind) Action => ("신청 취소", ButtonKind.Other);

    public static SceneObject Build()
    {
        var panel = new GuildRequestPanel();
        return Board("GuildRequestPanel", panel, List(panel, "신청한 길드가 없습니다."));
    }

    public override void OnEnable()
    {
        // Nothing is requested before the game has started, nor for a player who already has a
        // guild.
        if (User.instance is { started: true, guildInfo: null })
            ReqInfo();
    }

    public void ReqInfo() => Load("/getGuildsJoinRequest", null);

    protected override void OnClickItem(GuildItem item)
    {
        // Held in a local, so the confirmation still cancels this guild if the item shows another
        // one by then.
        var guild = item.guildInfo;
        PopupConfirm.instance?.SetTitleAndDesc("길드 신청 취소".LC(),
            LocalizeString.Format("[{0}]에 가입 신청한 내역을 취소하시겠습니까?".LC(), GuildTexts.Plain(guild.guildName)), false, () => Cancel(guild.guildIdx));
    }

    void Cancel(int guild) => SocialRequest.Send("/cancelRequestGuild", new() { ["guildIdx"] = guild }, _ =>
    {
        GuildTexts.Cheer("길드 가입 신청을 취소하였습니다.".LC());
        Remove(guild);
    });
}
