/*
 * Turns the collected changes into one batch, sends it to the server and deals with the reply.
 * SaveToServer writes the journal, empties the dictionaries into a batch and keeps that in
 * unanswered until Confirm removes it. While a batch is unanswered, OnLateFrame starts no further
 * save, so new changes gather meanwhile. A logout save merges all unanswered batches with the
 * newest changes.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Game;

public sealed partial class GameSaveDataManager
{
    /// <summary>Batches on their way; what was never answered goes along with the last save.</summary>
    readonly List<JsonObject> unanswered = [];

    /// <summary>For what must not wait: writes the preferences and sends all changes at once.</summary>
    public void SaveToServerNow(bool logout = false)
    {
        SaveToClient();
        SaveToServer(logout);
    }

    public void SaveToClient() => Preferences.Save();

    public void SaveToServer(bool logout)
    {
        // Zero tells OnLateFrame that no save is planned, so the next change starts a new wait of
        // BatchTime.
        remainServerSaveTime = 0;
        remainCheckEventAndNotice = GameConst.CheckEventAndNoticeTime;
        // A logout goes on even without new changes if an earlier batch is still unanswered.
        if (IsClosed || !CheckSaveDataForServer() && !(logout && unanswered.Count > 0))
            return;

        // The order matters: MarkPower may add a field that belongs in this batch, and
        // WriteJournal turns changedRecords into text in stringDictForServer, the only place where
        // TakeChanges finds them.
        MarkPower();
        WriteJournal();
        var changes = TakeChanges(logout);
        // Confirm removes this same object, so it must be listed before a reply can come.
        unanswered.Add(changes);
        Send(changes, logout);

        HttpNetworkManager.instance.SendReservedLogs(logout);
        HttpNetworkManager.instance.SendSummonHistories(logout);
    }

    void Send(JsonObject changes, bool logout)
    {
        var body = new JSONObject { ["savedDateTime"] = 1 };

        // By its moment, as it may arrive after an hour in which the device slept.
        if (LevelManager.Instance is { currentChapterData.chapter: not 0 } && User.instance.HasFoughtUntilNow
            && GuideManager.instance is not { ingTeleport: true })
            body["savedCombatDateTime"] = RecordJson.Write(User.instance.modServerTime);
        // Cloned because a JsonNode can have only one parent, and the batch must stay whole for
        // the journal and for a later logout save.
        foreach (var (key, value) in changes)
            body[key] = value?.DeepClone();

        if (logout)
        {
            body["logout"] = true;
            HttpNetworkManager.instance.ReqInfoSync("/saveGameData", body)?.Then(reply =>
            {
                if (reply.GetFieldBool("success"))
                    Confirm(changes, reply);
            }).Done();
        }
        else
            HttpNetworkManager.instance.ReqInfo("/saveGameData", body, false)?.Then(reply => Answered(changes, reply)).Catch(Failed);
    }

    void Answered(JsonObject changes, JSONObject reply)
    {
        // A refused batch stays in unanswered, and thus on record as undelivered, while a restart
        // is requested.
        if (!reply.GetFieldBool("success"))
        {
            HttpNetworkManager.instance.SetNeedRestart("데이터저장".LC(), "실패".LC(), reply.GetFieldString("failReason"));
            return;
        }

        Confirm(changes, reply);
        var record = User.instance.userInfo;
        // A reply without a date leaves the known one in place.
        record.savedDateTime = reply.GetFieldDate("savedDateTime") ?? record.savedDateTime;
        record.savedCombatDateTime = reply.GetFieldDate("savedCombatDateTime") ?? record.savedCombatDateTime;
    }

    static void Failed(Exception error)
    {
        Log.Error(error);
        HttpNetworkManager.instance.SetNeedRestart("데이터저장".LC(), "예외".LC(), error.ToString());
    }

    void MarkPower()
    {
        var user = User.instance;
        // Without attributes there is no power to record yet.
        if (user.attrList.Count == 0)
            return;

        var power = user.Power;
        // An unchanged power is not marked, or it would ride along with every save.
        if (power == user.userInfo.power1)
            return;
        user.userInfo.power1 = power;
        SetDouble("power1", power);
    }

    JsonObject TakeChanges(bool withUnanswered)
    {
        var changes = new JsonObject();
        if (withUnanswered)
        {
            // Oldest first, with the pending changes after them, so the latest value wins: with
            // "dia" at 5 and 7 in two unanswered batches and 9 pending, 9 is sent.
            foreach (var (key, value) in unanswered.SelectMany(batch => batch))
                changes[key] = value?.DeepClone();
            // The merged batch replaces these; SaveToServer lists it in their place.
            unanswered.Clear();
        }

        Take(intDictForServer, value => value);
        Take(floatDictForServer, value => value);
        Take(stringDictForServer, value => value);
        Take(doubleDictForServer, value => value);
        return changes;

        void Take<T>(Dictionary<string, T> from, Func<T, JsonNode?> toJson)
        {
            foreach (var (key, value) in from)
                changes[key] = toJson(value);
            // Changes marked from here on belong to the next batch.
            from.Clear();
        }
    }
}
