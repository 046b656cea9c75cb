using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>News that must reach a player, even days later: kept until he has shown that he got them.</summary>
public sealed class Outbox(GameServer server)
{
    /// <summary>More would not fit on a line at once, and then the player could never have one again.</summary>
    const int MostWaiting = 100;

    /// <summary>Inside a change; it leaves with the commit.</summary>
    public void Add(Call call, int userIdx, string name, params JsonNode?[] arguments)
    {
        call.Data.Run($"insert into outbox (user_idx, event, arguments) values ({userIdx}, {name}, {Json.Write(new JsonArray(arguments))})");
        call.Data.Run($"""
            delete from outbox where user_idx = {userIdx} and id <=
                (select id from outbox where user_idx = {userIdx} order by id desc limit 1 offset {MostWaiting})
            """);
        call.AfterCommit(() =>
        {
            if (server.Push.Find(userIdx) is { } line)
                Deliver(line);
        });
    }

    /// <summary>Sends what waits, once, and asks for a beat that confirms it.</summary>
    public void Deliver(PushLine line)
    {
        lock (line)
            DeliverInTurn(line);
    }

    void DeliverInTurn(PushLine line)
    {
        var news = server.Database.Read(data => data.All(
            $"select id, event, arguments from outbox where user_idx = {line.UserIdx} and id > {line.NewestNews} order by id",
            row => (Id: row.GetInt64(0), Name: row.GetString(1), Arguments: row.GetString(2))));
        foreach (var (id, name, arguments) in news)
        {
            line.Send(name, [.. (Json.Parse(arguments) as JsonArray ?? []).Select(argument => argument?.DeepClone())]);
            line.NewestNews = id;
        }
        if (news.Count > 0)
            line.Beat();
    }

    /// <param name="newest">The last that he had been sent before the beat that he has answered.</param>
    public void Confirm(PushLine line, long newest)
    {
        if (newest > 0)
            server.Change("outbox", data => data.Run($"delete from outbox where user_idx = {line.UserIdx} and id <= {newest}"));
    }
}
