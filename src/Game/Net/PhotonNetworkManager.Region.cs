namespace Orvantis.Game;

// The best region is looked for once; the rooms are closed to everything else meanwhile.
public sealed partial class PhotonNetworkManager
{
    const string BestRegionKey = "__bestRegion__";

    /// <summary>The search runs.</summary>
    public bool checkPing;
    bool checkPingFailed;
    string bestRegion = "";

    public event Action? eventCheckPingEnd;

    /// <summary>"none" while it is not known.</summary>
    public string GetRegion()
    {
        if (RoomService.IsConnected && RoomService.CloudRegion is { Length: > 0 } current)
            return current;
        if (bestRegion.Length == 0)
            CheckBestRegion();
        return bestRegion.Length > 0 ? bestRegion : "none";
    }

    /// <summary>Now, or once the search for the best region is over.</summary>
    public static void CheckPingWrapFunc(Action callback)
    {
        if (instance is not { checkPing: true } manager)
        {
            callback();
            return;
        }
        manager.checkPingFailed = false;
        manager.eventCheckPingEnd += Once;

        void Once()
        {
            manager.eventCheckPingEnd -= Once;
            callback();
        }
    }

    public void CheckBestRegionForInit()
    {
        CheckBestRegion();
        if (bestRegion.Length > 0 || RoomService.IsConnected)
            return;
        checkPing = true;
        checkPingFailed = false;
        RoomService.Connect();
        zv.delayCallIgnoreTimeScale(checkPingTimeout, () => checkPingFailed = checkPing);
    }

    /// <summary>From the last search.</summary>
    public void CheckBestRegion()
    {
        if (Preferences.GetText(BestRegionKey).Split(';')[0] is { Length: > 0 } stored)
            bestRegion = stored;
    }

    void KeepRegion()
    {
        bestRegion = RoomService.CloudRegion ?? "";
        Preferences.Set(BestRegionKey, bestRegion);
    }

    void EndCheckPing()
    {
        checkPing = checkPingFailed = false;
        eventCheckPingEnd?.Invoke();
    }
}
