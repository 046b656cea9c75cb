using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvantis.Game;

// What the server has not confirmed also lies on the disk, so that the end of the program at any moment costs nothing.
public sealed partial class GameSaveDataManager
{
    readonly HashSet<string> unwritten = [];
    SaveJournal? journal;

    /// <summary>The disk has refused something: what comes later, as a price, must not lie there without it.</summary>
    bool isJournalBehind;

    const string Heard = "heard";

    /// <summary>What was bought counts with the save that names it; the mark lies on the disk in the same line as the goods.</summary>
    public void Hear(string number) => SetString(Heard, number);

    /// <summary>The last purchase that came through, as long as its save may not have.</summary>
    public string LastHeard()
    {
        Dictionary<string, JsonNode?> changes = [];
        OnDisk(journal => changes = journal.Read(savedAt: default), new SaveJournal(Preferences.GetInt("__userIdx__")));
        return changes.GetValueOrDefault(Heard)?.GetValue<string>() ?? "";
    }

    /// <summary>Puts changes that a former run could not deliver into the record, and sends them anew.</summary>
    public JSONObject WithUndelivered(JSONObject record)
    {
        OnDisk(journal => journal.Dispose());
        journal = new SaveJournal(record.GetFieldInt("userIdx"), record.GetFieldString("session"), record.GetFieldString("savedBy"), CountIn(record));
        unanswered.Clear();

        Dictionary<string, JsonNode?> changes = [];
        isJournalBehind = !OnDisk(journal => changes = journal.Read(savedAt: record.GetFieldDate("savedDateTime") ?? default));
        if (changes.Count == 0)
            return record;

        var whole = record.DeepClone().AsObject();
        foreach (var (key, written) in changes)
        {
            var value = journal.IsOlder ? SavedFields.UpToDate(whole, key, written) : written;
            if (SavedFields.Apply(whole, key, value))
                MarkAgain(key, value);
        }
        return whole;
    }

    void MarkAgain(string key, JsonNode? value)
    {
        if (key == MailFrame.SaveField && RecordJson.TryRead<List<long>>(value!.GetValue<string>(), out var taken))
            User.instance.ForgetMails(taken);

        if (value is null || value.GetValueKind() == JsonValueKind.String)
            SetString(key, value?.GetValue<string>());
        else if (RecordFields.Doubles.ContainsKey(key))
            SetDouble(key, value.GetValue<double>());
        else
            SetInt(key, value.GetValue<int>());
    }

    void WriteJournal()
    {
        if (unwritten.Count == 0)
            return;

        foreach (var (key, write) in changedRecords)
            stringDictForServer[key] = write();
        changedRecords.Clear();
        if (isJournalBehind)
            RewriteJournal();
        else
            isJournalBehind = !OnDisk(journal => journal.Append(unwritten.Select(key => KeyValuePair.Create(key, Pending(key))),
                User.instance.modServerTime, unanswered.Count));
        unwritten.Clear();
    }

    /// <summary>With all that the server has not confirmed.</summary>
    void RewriteJournal()
    {
        var rest = new Dictionary<string, JsonNode?>();
        foreach (var (key, value) in unanswered.SelectMany(batch => batch))
            rest[key] = value;
        foreach (var key in intDictForServer.Keys.Concat(floatDictForServer.Keys).Concat(stringDictForServer.Keys).Concat(doubleDictForServer.Keys))
            rest[key] = Pending(key);
        isJournalBehind = !OnDisk(journal => journal.Replace(rest, User.instance.modServerTime, unanswered.Count));
    }

    /// <summary>False when it fails: a disk that is full or closed must not keep the changes from the server.</summary>
    bool OnDisk(Action<SaveJournal> work, SaveJournal? other = null)
    {
        try
        {
            if ((other ?? journal) is { } file)
                work(file);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error(error);
            return false;
        }
    }

    JsonNode? Pending(string key) =>
        intDictForServer.TryGetValue(key, out var whole) ? whole :
        doubleDictForServer.TryGetValue(key, out var number) ? number :
        floatDictForServer.TryGetValue(key, out var real) ? real :
        stringDictForServer.GetValueOrDefault(key);

    static int? CountIn(JSONObject reply) => reply.HasField("saveCount") ? reply.GetFieldInt("saveCount") : null;

    /// <summary>The server has these; only what came later stays on the disk.</summary>
    void Confirm(JsonObject changes, JSONObject reply)
    {
        if (CountIn(reply) is { } count)
            journal?.SaveCount = count;
        unanswered.Remove(changes);
        WriteJournal();
        RewriteJournal();
        if (isJournalBehind && journal?.SaveCount is null)
            OnDisk(journal => journal.Delete()); // what lies there is older than the server's record, and doesn't say so
    }
}
