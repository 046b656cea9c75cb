/*
 * Carries one chat line between the server, the channels and the chat views. Read and ToJson turn
 * it from and into JSON, and the constructors make lines on this device.
 */
namespace Orvantis.Game;

/// <summary>
/// The numbers index the tabs and the channels' lists and are sent to the server, so the order must
/// stay as it is.
/// </summary>
public enum ChatType { all, normal, system, guild }

/// <summary>One line of chat.</summary>
public sealed class Chat
{
    /// <summary>-1 without one.</summary>
    public int myRank;

    /// <summary>Empty for what the game itself says.</summary>
    public string userNickName;
    public string guildName;
    public int guildMarkIdx = -1;
    public string message;
    public int userIdx;

    /// <summary>Server time in ticks.</summary>
    public long time;

    /// <summary>
    /// Leaves the texts null until they are set, as Read does at once.
    /// </summary>
    public Chat() { }
    /// <summary>
    /// The empty nickname makes ChatToString print the message alone, without rank or guild; time
    /// stays 0.
    /// </summary>
    public Chat(string message) => (userNickName, guildName, this.message) = ("", "", message);

    /// <summary>
    /// Stamps the line with the server time known now.
    /// </summary>
    public Chat(int myRank, string userNickName, string guildName, int guildMarkIdx, string message, int userIdx)
        : this(myRank, userNickName, guildName, guildMarkIdx, message, userIdx, User.instance.modServerTime.DateTime.Ticks) { }

    public Chat(int myRank, string userNickName, string guildName, int guildMarkIdx, string message, int userIdx, long time)
    {
        (this.myRank, this.userNickName, this.guildName, this.guildMarkIdx) = (myRank, userNickName, guildName, guildMarkIdx);
        (this.message, this.userIdx, this.time) = (message, userIdx, time);
    }

    /// <summary>
    /// Keys are the field names, here and in ToJson, so renaming a field changes the stored format.
    /// A missing guildMarkIdx becomes -1.
    /// </summary>
    public static Chat Read(JSONObject line) => new()
    {
        myRank = line.GetFieldInt(nameof(myRank)),
        userNickName = line.GetFieldString(nameof(userNickName)),
        guildName = line.GetFieldString(nameof(guildName)),
        guildMarkIdx = line.GetFieldInt(nameof(guildMarkIdx), -1),
        message = line.GetFieldString(nameof(message)),
        userIdx = line.GetFieldInt(nameof(userIdx)),
        time = line.GetFieldLong(nameof(time)),
    };

    public JSONObject ToJson() => new()
    {
        [nameof(myRank)] = myRank,
        [nameof(userNickName)] = userNickName,
        [nameof(guildName)] = guildName,
        [nameof(guildMarkIdx)] = guildMarkIdx,
        [nameof(message)] = message,
        [nameof(userIdx)] = userIdx,
        [nameof(time)] = time,
    };
}
