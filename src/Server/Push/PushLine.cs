using System.Collections.Concurrent;
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>One player's push connection and the frames on it: a digit for the kind, then the channel, then a JSON array.</summary>
public sealed class PushLine(Line line, int userIdx)
{
    const string Channel = "/game";

    public int UserIdx => userIdx;

    readonly ConcurrentQueue<long> beats = new();

    /// <summary>The last of the news that were sent.</summary>
    public long NewestNews { get; set; }

    public void Open() => line.Send("0");

    /// <summary>Its answer shows that all news before it have arrived.</summary>
    public void Beat()
    {
        beats.Enqueue(NewestNews);
        line.Send("2");
    }

    public void Close() => line.Close();

    public void Send(string name, params JsonNode?[] arguments) => line.Send($"42{Channel},{Json.Write(new JsonArray([name, .. arguments]))}");

    public Task Run(TimeSpan longestSilence, Action joined, Action<string, JsonObject, Action<JsonObject>> received, Action<long> beaten) => line.Run(frame =>
    {
        if (frame.StartsWith("40" + Channel))
        {
            line.Send($"40{Channel},");
            joined();
        }
        else if (frame == "3" && beats.TryDequeue(out var newest))
            beaten(newest);
        else if (frame.StartsWith($"42{Channel},"))
            Receive(frame[(3 + Channel.Length)..], received);
    }, longestSilence);

    /// <summary>An event of the client holds its record as JSON text; a number before it asks for an answer.</summary>
    void Receive(string text, Action<string, JsonObject, Action<JsonObject>> received)
    {
        var start = text.IndexOf('[');
        if (start < 0 || Json.Parse(text[start..]) is not JsonArray { Count: > 0 } array || (string?)array[0] is not { } name)
            return;

        var body = array.Count > 1 && array[1] is JsonValue value && value.TryGetValue(out string? inner) ? Json.Parse(inner) as JsonObject : null;
        var number = text[..start];
        received(name, body ?? [], answer =>
        {
            if (int.TryParse(number, out _))
                line.Send($"43{Channel},{number}{Json.Write(new JsonArray(answer))}");
        });
    }
}
