using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvantis.Game;

/// <summary>One player's changes on disk: a line for each frame that changed something, with the server's time under an empty name.</summary>
/// <param name="session">The server's name for this session.</param>
/// <param name="savedBy">The session whose save this one plays on from.</param>
/// <param name="saveCount">How often the server has saved the player; null if it doesn't count.</param>
sealed class SaveJournal(int userIdx, string session = "", string savedBy = "", int? saveCount = null) : IDisposable
{
    const string Sessions = "sessions";

    /// <summary>For an older journal or server, which name no sessions: a save may arrive this much later than its last line says.</summary>
    static readonly TimeSpan Delivery = TimeSpan.FromSeconds(10);

    readonly string path = Path.Combine(App.SaveFolder, $"unsaved_{userIdx}.json");
    StreamWriter? lines;

    /// <summary>By the last answer.</summary>
    public int? SaveCount { get; set; } = saveCount;

    /// <summary>What was read may be from before an update.</summary>
    public bool IsOlder { get; private set; }

    /// <summary>All changes by name; none if the player has been saved from elsewhere since, or from here while the folder was out of reach.</summary>
    public Dictionary<string, JsonNode?> Read(DateTimeOffset savedAt)
    {
        var changes = new Dictionary<string, JsonNode?>();
        var written = DateTimeOffset.MinValue;
        string? sessions = null;
        foreach (var line in File.Exists(path) ? File.ReadLines(path) : [])
        {
            if (!TryRead(line, out var frame))
                continue;
            foreach (var (key, value) in frame)
            {
                if (key.Length == 0)
                    written = new DateTimeOffset(value!.GetValue<long>(), ServerTime.Offset);
                else if (key == Sessions)
                    sessions = value!.GetValue<string>();
                else
                    changes[key] = value;
            }
        }

        IsOlder = sessions is null;
        var isOutdated = sessions is null || session.Length == 0 ? savedAt > written + Delivery : !IsAmong(sessions.Split(' '));
        if (isOutdated)
        {
            // Old lines must not mix with those of the play that begins now.
            changes.Clear();
            Delete();
        }
        return changes;
    }

    /// <summary>The server's last save is one of those on which these lines may lie. An older journal or server knows no numbers.</summary>
    bool IsAmong(string[] saves) => saves.Contains(savedBy) && (saves.Length == 2 || SaveCount is null || saves.Contains($"{SaveCount}"));

    /// <param name="unanswered">Saves on their way: each may have reached the server.</param>
    public void Append(IEnumerable<KeyValuePair<string, JsonNode?>> changes, DateTimeOffset now, int unanswered)
    {
        lines ??= new StreamWriter(path, append: true);
        Write(lines, changes, now, unanswered);
        lines.Flush();
    }

    /// <summary>Keeps only these.</summary>
    public void Replace(IReadOnlyDictionary<string, JsonNode?> changes, DateTimeOffset now, int unanswered)
    {
        if (changes.Count == 0)
        {
            Delete();
            return;
        }

        Dispose();
        var next = path + ".new";
        using (var file = new StreamWriter(next))
            Write(file, changes, now, unanswered);
        File.Move(next, path, overwrite: true);
    }

    public void Delete()
    {
        Dispose();
        File.Delete(path);
    }

    public void Dispose()
    {
        // What a full disk refused is tried once more here, and may fail again.
        var last = lines;
        lines = null;
        last?.Dispose();
    }

    void Write(StreamWriter file, IEnumerable<KeyValuePair<string, JsonNode?>> changes, DateTimeOffset now, int unanswered)
    {
        var line = new JsonObject { [""] = now.Ticks };
        if (session.Length > 0)
            line[Sessions] = string.Join(' ', [session, savedBy, .. SaveCount is { } count ? Enumerable.Range(count, unanswered + 1) : []]);
        foreach (var (key, value) in changes)
            line[key] = value?.DeepClone();
        file.WriteLine(line.ToJsonString());
    }

    /// <summary>The last line may have been cut off.</summary>
    static bool TryRead(string line, out JsonObject frame)
    {
        try
        {
            frame = JsonNode.Parse(line)!.AsObject();
            return true;
        }
        catch (JsonException)
        {
            frame = [];
            return false;
        }
    }
}
