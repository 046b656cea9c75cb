using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>One request inside its transaction.</summary>
public sealed class Call(GameServer server, Connection connection, JsonObject body, int userIdx, string address)
{
    readonly List<Action> later = [];

    public GameServer Server => server;
    public Connection Data => connection;
    public JsonObject Body => body;

    /// <summary>0 for actions that are open to all.</summary>
    public int UserIdx => userIdx;
    public string Address => address;
    public Record Record => new(connection, userIdx);

    /// <summary>The same moment for the whole call.</summary>
    public long Now { get; } = server.Clock.Now;
    public long Today => Moments.DayOf(Now);

    /// <summary>In the caller's guild, or null.</summary>
    public GuildSeat? Seat => field ??= GuildSeat.Of(connection, userIdx);

    /// <summary>A mail to the caller in his language, for the reply that tells of it.</summary>
    public JsonNode Mail(string title, string message, JsonArray rewards, params object[] values)
    {
        var language = Languages.Of(connection, userIdx);
        return Mails.Send(connection, userIdx, Now, server.Tables.Localise(title, language),
            string.Format(server.Tables.Localise(message, language), values), rewards);
    }

    /// <summary>Runs once the change is on disk: pushes and whatever else can't be taken back.</summary>
    public void AfterCommit(Action action) => later.Add(action);

    public void Finish() => later.ForEach(action => action());
}
