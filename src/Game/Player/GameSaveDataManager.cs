namespace Orvantis.Game;

/// <summary>Collects what changes in the player's record, and sends it in batches.</summary>
public sealed partial class GameSaveDataManager : Component
{
    const float BatchTime = 8;
    const float NextFrame = 0.0001f;

    [Manager]
    public static GameSaveDataManager instance = null!;

    // Changed fields by the name that the server knows; the last value counts.
    public readonly Dictionary<string, int> intDictForServer = [];
    public readonly Dictionary<string, float> floatDictForServer = [];
    public readonly Dictionary<string, string?> stringDictForServer = [];
    public readonly Dictionary<string, double> doubleDictForServer = [];

    /// <summary>Records that have changed in this frame; each becomes text once, however often it was marked.</summary>
    readonly Dictionary<string, Func<string>> changedRecords = [];

    /// <summary>Rises with every field that is marked.</summary>
    public int changeCount;

    float remainServerSaveTime;
    float remainCheckEventAndNotice;

    static bool IsClosed => GameConst.cheatUseTestChar || HttpNetworkManager.instance is not { isFinishedNetwork: false };

    public override void OnCreate() => App.QuitRequested += StopBeforeQuit;

    public override void OnDestroy()
    {
        App.QuitRequested -= StopBeforeQuit;
        OnDisk(journal => journal.Dispose());
    }

    /// <summary>Marks a field; free gems go out with the next frame.</summary>
    public void SetInt(string key, int value)
    {
        if (Mark(intDictForServer, key, value) && key == "dia")
            remainServerSaveTime = NextFrame;
    }

    public void SetFloat(string key, float value)
    {
        if (IsSound(key, value))
            Mark(floatDictForServer, key, value);
    }

    public void SetDouble(string key, double value)
    {
        if (IsSound(key, value))
            Mark(doubleDictForServer, key, value);
    }

    /// <summary>Numbers beyond a double travel as text.</summary>
    public void SetBigDouble(string key, BigDouble value) => SetString(key, value.ToString());

    /// <summary>Marks a text, or a record or collection as JSON.</summary>
    public void SetString(string key, string? value)
    {
        changedRecords.Remove(key);
        Mark(stringDictForServer, key, value);
    }

    /// <summary>Marks a record or collection; it is written as it stands at the end of the frame.</summary>
    public void SetRecord<T>(string key, T record) => Mark(changedRecords, key, () => RecordJson.Write(record));

    /// <summary>That text still waits to be sent.</summary>
    public bool HasString(string key) => stringDictForServer.ContainsKey(key) || changedRecords.ContainsKey(key);

    public bool CheckSaveDataForServer() =>
        intDictForServer.Count + floatDictForServer.Count + stringDictForServer.Count + doubleDictForServer.Count + changedRecords.Count > 0;

    /// <summary>Sends within that time, or sooner if that was planned.</summary>
    public void SetRemainSaveTime(float seconds) =>
        remainServerSaveTime = remainServerSaveTime > 0 ? Math.Min(remainServerSaveTime, seconds) : seconds;

    public override void OnLateFrame()
    {
        WriteJournal();

        if (remainServerSaveTime <= 0 && !CheckSaveDataForServer())
            AskForNews();
        else if (remainServerSaveTime == 0)
            remainServerSaveTime = BatchTime;
        else if ((remainServerSaveTime -= Clock.RealDelta) <= 0 && unanswered.Count == 0) // a silent server gets the rest in one
            SaveToServer(false);
    }

    public override void OnPause(bool paused)
    {
        if (!paused)
            return;
        if (User.instance is { started: true })
            SaveToServer(false);
        SaveToClient();
    }

    void StopBeforeQuit(System.ComponentModel.CancelEventArgs request)
    {
        if (User.instance is { started: true })
            HttpNetworkManager.instance.StopGame(true, true);
    }

    void AskForNews()
    {
        if (remainCheckEventAndNotice <= 0 || HttpNetworkManager.instance is { IsWaiting: true } || (remainCheckEventAndNotice -= Clock.RealDelta) > 0)
            return;

        remainCheckEventAndNotice = GameConst.CheckEventAndNoticeTime;
        User.instance.CheckEventAndNotice("GameSaveManager");
    }

    bool Mark<T>(Dictionary<string, T> changes, string key, T value)
    {
        if (IsClosed)
            return false;

        changes[key] = value;
        changeCount++;
        unwritten.Add(key);
        return true;
    }

    /// <summary>A number without a value would spoil the whole batch.</summary>
    static bool IsSound(string key, double value)
    {
        if (double.IsFinite(value))
            return true;

        Log.Error($"{key} can't be saved as {value}");
        return false;
    }
}
