namespace Orvantis.Game;

/// <summary>Marks the place in the guild window that is kept free for invitations.</summary>
public sealed class GuildInvitePanel : Component;
