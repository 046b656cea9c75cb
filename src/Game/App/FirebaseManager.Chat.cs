/*
 * Keeps the newest chat lines of each channel in memory and sends new ones to the ChatDatabase.
 * After the game starts, Listen opens a query per channel, and each delivery goes through Take,
 * which replaces that channel's list, rebuilds the combined one and tells the listeners. A change
 * of guild swaps the guild query and empties its list. Sending does not touch the lists: a line
 * shows up when the query delivers it.
 */
namespace Orvantis.Game;

// The chat: the newest lines of the player's channels, and all of them together.
public sealed partial class FirebaseManager
{
    public const int CHAT_RECEIVE_LIMIT = 30, CHAT_SHOW_LIMIT = 20;

    /// <summary>By channel; the first holds the lines of all others by their time. Listeners only read them.</summary>
    public readonly List<Chat>[] chats = [.. Enum.GetValues<ChatType>().Select(static _ => new List<Chat>())];
    public event Action<ChatType, List<Chat>>? eventChangeChats;

    /// <summary>The guild whose channel is heard; 0 for none.</summary>
    public int applyedGuildIdx;

    /// <summary>
    /// Handles of the running queries, indexed by channel; 0 means that none is running.
    /// </summary>
    readonly int[] chatQueries = new int[Enum.GetValues<ChatType>().Length];

    static ChatDatabase? Database => ChatDatabase.instance;
    static UserInfo Record => User.instance.userInfo;
    static string Root => "chat/" + User.instance.serverId;
    static string PathOf(ChatType channel) => $"{Root}/{AccountRequest.Language}/{channel}";
    /// <summary>
    /// Has no language in it, unlike PathOf, so members of a guild share one channel whatever
    /// language they play in. Server 3 and guild 12 give "chat/3/guild/12".
    /// </summary>
    static string PathOfGuild(int guildIdx) => $"{Root}/guild/{guildIdx}";
    static string Presence => $"kekeke/{User.instance.serverId}/{Record.userIdx}";

    void StartChat()
    {
        User.instance.eventStartGame += OnStartGame;
        User.instance.eventChangeGuildInfo += OnChangeGuild;
    }

    void EndChat()
    {
        for (var channel = ChatType.normal; channel <= ChatType.guild; channel++)
            Stop(channel);
    }

    void OnStartGame()
    {
        Database?.Open();
        Listen(ChatType.normal, PathOf(ChatType.normal));
        Listen(ChatType.system, PathOf(ChatType.system));
        ListenToGuild();
    }

    void OnChangeGuild(GuildInfo? _)
    {
        // Guild info can change while the guild stays the same; then the running query is kept.
        if (Record.guildIdx == applyedGuildIdx)
            return;

        Stop(ChatType.guild);
        applyedGuildIdx = 0;
        // An empty delivery clears the old guild's lines and tells the listeners, which matters if
        // no new guild follows. Going from guild 7 to 0 leaves the channel empty and unheard.
        Take(ChatType.guild, []);
        ListenToGuild();
    }

    void ListenToGuild()
    {
        if (Record.guildIdx < 1)
            return;

        applyedGuildIdx = Record.guildIdx;
        Listen(ChatType.guild, PathOfGuild(applyedGuildIdx));
    }

    void Listen(ChatType channel, string path)
    {
        // Ends an earlier query first, so that a second start does not leave two of them filling
        // the same list.
        Stop(channel);
        chatQueries[(int)channel] = Database?.Listen(path, "time", CHAT_RECEIVE_LIMIT, lines => Take(channel, lines)) ?? 0;
    }

    void Stop(ChatType channel)
    {
        if (chatQueries[(int)channel] > 0)
            Database?.Stop(chatQueries[(int)channel]);
        chatQueries[(int)channel] = 0;
    }

    void Take(ChatType channel, JSONObject lines)
    {
        var list = chats[(int)channel];
        list.Clear();
        // Each delivery replaces the whole list, and values that are not JSON objects are dropped.
        list.AddRange(lines.Select(static line => line.Value).OfType<JSONObject>().Select(Chat.Read));
        // Comes before both events, so that listeners to either find the combined list up to date.
        RefreshChat();
        Raise(ref eventChangeChats, channel, list);
        Raise(ref eventChangeChats, ChatType.all, chats[(int)ChatType.all]);
    }

    public void RefreshChat()
    {
        var all = chats[(int)ChatType.all];
        all.Clear();
        // Skips index 0, which is the combined list itself. OrderBy is stable: lines with equal
        // times stay in channel order.
        all.AddRange(chats.Skip(1).SelectMany(static lines => lines).OrderBy(static line => line.time));
    }

    /// <summary>Shows the player as present.</summary>
    public void InitChat()
    {
        if (Record.userIdx != 0)
            Database?.Set(Presence, new() { ["userId"] = Record.userId, ["userNickName"] = Record.userNickName });
    }

    public void DisposeChat()
    {
        if (Record.userIdx != 0)
            Database?.Remove(Presence);
    }

    public void SendChat(int myRank, string userNickName, string guildName, int guildMarkIdx, string message, int userIdx) =>
        Send(PathOf(ChatType.normal), new(myRank, userNickName, guildName, guildMarkIdx, message, userIdx));

    /// <summary>
    /// A system line carries no rank, name or guild of a sender: -1 and empty texts fill their
    /// places.
    /// </summary>
    public void SendSystemMessage(string message, int userIdx) =>
        Send(PathOf(ChatType.system), new(-1, "", "", -1, message, userIdx));

    public void SendGuildSystemMessage(string guildName, int guildMarkIdx, string message, int userIdx, int guildIdx) =>
        Send(PathOfGuild(guildIdx), new(-1, "", guildName, guildMarkIdx, ForGuild(message), userIdx));

    public void SendGuildMessage(int myRank, string userNickName, string guildName, int guildMarkIdx, string message, int userIdx, int guildIdx) =>
        Send(PathOfGuild(guildIdx), new(myRank, userNickName, guildName, guildMarkIdx, ForGuild(message), userIdx));

    /// <summary>
    /// A message that starts with the localize token stays bare, because a colour tag in front
    /// would keep the token from being found at the start.
    /// </summary>
    static string ForGuild(string message) => message.StartsWith(ChatFrame.localizeToken, StringComparison.Ordinal)
        ? message
        : $"<color={GameConst.GuildChatColor}>{message}</color>";

    /// <summary>It comes back to every reader, the sender included.</summary>
    static void Send(string path, Chat line) => Database?.Push(path, line.ToJson());
}
