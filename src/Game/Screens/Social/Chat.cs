/*
 * Holds one line of chat as plain fields; texts start empty and guildMarkIdx at -1, so a new line
 * has no null strings.
 */
namespace Orvantis.Game;

public enum ChatType { all, normal, system, guild }

/// <summary>One line of chat.</summary>
public sealed class Chat
{
    public int myRank;
    public string userNickName = "", guildName = "";
    public int guildMarkIdx = -1;
    public string message = "";
    public int userIdx;

    /// <summary>Server time in ticks.</summary>
    public long time;

    public Chat() { }
    public Chat(string message) => this.message = message;
}
