using JoinType = Orvantis.Game.GuildSetUpPanel.JoinType;

namespace Orvantis.Game;

public sealed partial class GuildTabManager
{
    /// <summary>For a player without a guild: guilds to choose from, those that he has asked, and one of his own.</summary>
    public static SceneObject BuildJoining()
    {
        Tab[] tabs =
        [
            new("즉시 가입", GuildJoinPanel.Build(JoinType.JoinNow)), new("승인 가입", GuildJoinPanel.Build(JoinType.JoinApprove)),
            new("신청 내역", GuildRequestPanel.Build()), new("길드 설립", GuildSetUpPanel.Build()),
        ];
        return new("Panel")
        {
            UiRect = UiRect.Fill(),
            Children = [.. tabs.Select(static tab => tab.Panel!), Board("GuildInvitePanel", new GuildInvitePanel()),
                Choices(out _, tabs).OnBoard(84, 161, 600, 44)],
        };
    }
}
