/*
 * Answers a request for a paying advertisement with whether the reward is due, and keeps one
 * loaded for the next request. Once consent allows it, InitializeAdService loads the first;
 * ShowRewardAd shows it or, when it has been used, loads another and shows that on arrival. The
 * earned callback merely sets rewardSuccess, and the caller hears of it through Answer once the
 * advertisement has closed. Closing also schedules the next load.
 */
namespace Orvantis.Game;

/// <summary>Keeps one paying advertisement at hand, shows it, and tells whether the player has earned its reward.</summary>
public sealed partial class AdRewardManager : Component
{
    const float ReloadAfter = 1;

    [Manager]
    public static AdRewardManager instance = null!;

    // What counts when an advertisement can't be loaded or shown.
    public static bool showRewardAdFailedToLoaded;
    public static bool showRewardAdFailedToShow;

    /// <summary>Null before the first one has come.</summary>
    public RewardedAd? rewardBasedVideoAd;

    /// <summary>Shown in this run.</summary>
    public int adShowCount;

    /// <summary>
    /// Just null or true: null means that the first load has not been started.
    /// </summary>
    bool? _isInitialized;
    bool rewardSuccess, showRewardAdAfterLoad, _requestedLoadRewardVideo;
    Action<bool>? rewardCallback;
    int _delayCallId = -1;
    AdmobConsentController? _consentController;

    [AtLoad]
    static void StaticInit() => showRewardAdFailedToLoaded = showRewardAdFailedToShow = false;

    public static SceneObject Build() => new("AdRewardManager") { Components = [new AdmobConsentController(), new AdRewardManager()] };

    public override void OnCreate()
    {
        if (instance != this)
        {
            SceneObject.Destroy();
            return;
        }
        _consentController = Get<AdmobConsentController>();
    }

    public override void OnStart()
    {
        Scene.Persistent.Add(SceneObject);
        if (AdmobConsentController.CanRequestAds)
            InitializeAdService();
        InitializeAdServiceConsent();
    }

    public override void OnDestroy() => rewardBasedVideoAd = null;

    void InitializeAdService()
    {
        // OnStart and both consent callbacks can come here, but the first load must be started
        // once.
        if (_isInitialized is not null)
            return;

        _isInitialized = true;
        adShowCount = 0;
        RewardedAd.Load(OnRewardAdLoadCallback);
    }

    void InitializeAdServiceConsent() => _consentController?.GatherConsent(error =>
    {
        if (error is not null)
            LogAdsError("--Failed to gather consent with error: " + error);
        if (AdmobConsentController.CanRequestAds)
            InitializeAdService();
        // Told whatever the consent turned out to be, even after an error.
        if (Initializer.Instance is { } title && title.popupRule != null)
            title.popupRule.ForceConfirmFromGDPR();
    });

    /// <summary>Called back once, with true when the reward is due.</summary>
    public void ShowRewardAd(Action<bool> callback)
    {
        rewardSuccess = false;
        if (User.instance.HasAdRemoveItem())
        {
            callback(true);
            return;
        }
        // Nothing has been loaded yet, and the player is not kept waiting for it: the failure
        // flag, false after StaticInit, is the answer.
        if (rewardBasedVideoAd is null)
        {
            callback(showRewardAdFailedToLoaded);
            return;
        }

        rewardCallback = callback;
        if (rewardBasedVideoAd.CanShowAd())
        {
            Show();
            return;
        }
        // Set before Load, which does nothing when a load is already under way; the one that
        // arrives then sees the flag and shows its advertisement.
        showRewardAdAfterLoad = true;
        Load();
    }

    public void OpenPrivacyOptions() => _consentController?.ShowPrivacyOptionsForm(error =>
    {
        if (error is not null)
        {
            LogAdsError("Failed to show consent privacy form with error: " + error);
            AlertUI.instance?.ShowAlert(error);
        }
        if (AdmobConsentController.CanRequestAds)
            InitializeAdService();
    });

    void Show()
    {
        Silence(true);
        rewardBasedVideoAd!.Show(() => rewardSuccess = true);
        CountShown();
    }

    void Load()
    {
        if (_requestedLoadRewardVideo)
            return;

        _requestedLoadRewardVideo = true;
        RewardedAd.Load(OnRewardAdLoadCallback);
    }

    void OnRewardAdLoadCallback(RewardedAd? ad, string? error)
    {
        // A load has been answered, so the reload scheduled at the last closing is no longer
        // needed.
        zv.cancelCall(_delayCallId);
        _requestedLoadRewardVideo = false;
        if (ad is null)
        {
            LogAdsWarn("No advertisement: " + error);
            // A waiting player gets an answer; a load that failed in the background ends with the
            // log.
            if (showRewardAdAfterLoad)
                Answer(showRewardAdFailedToLoaded);
            return;
        }

        rewardBasedVideoAd = ad;
        ad.Closed += OnRewardAdClosed;
        ad.FailedToShow += OnRewardAdFailedToShow;
        if (!showRewardAdAfterLoad)
            return;
        showRewardAdAfterLoad = false;
        Show();
    }

    // The game goes on in the next frame, never inside a call of the advertisement.
    void OnRewardAdClosed() => ZvDispatcher.RunOnMainThread(() =>
    {
        _delayCallId = zv.delayCallIgnoreTimeScale(ReloadAfter, () =>
        {
            // A player who is already waiting has a load under way, so none is added.
            if (rewardBasedVideoAd is not null && !showRewardAdAfterLoad)
                Load();
        });
        Silence(false);
        Answer(rewardSuccess);
    });

    void OnRewardAdFailedToShow(string error) => ZvDispatcher.RunOnMainThread(() =>
    {
        LogAdsWarn("Not shown: " + error);
        Silence(false);
        Answer(showRewardAdFailedToShow);
    });

    void Answer(bool earned)
    {
        showRewardAdAfterLoad = false;
        // Taken out and cleared before the call: the callback may ask for another advertisement at
        // once, and clearing afterwards would throw away the callback it has just stored.
        var asked = rewardCallback;
        rewardCallback = null;
        asked?.Invoke(earned);
    }

    /// <summary>The fight goes on unheard and unseen meanwhile; only the card itself still moves as it should.</summary>
    static void Silence(bool on)
    {
        // Read beforehand because muting can change the frame rate; it is put back when muting,
        // and left to PowerSaving when the sound returns.
        var rate = App.FrameRate;
        PowerSaving.SetInstantVomuleMute(on);
        if (on)
            App.FrameRate = rate;
    }

    public static void LogAdsInfo(params object?[] args) => zv.traceInfo(["|-ADS-|", .. args]);
    public static void LogAdsWarn(params object?[] args) => zv.traceWarn(["|-ADS-|", .. args]);
    public static void LogAdsError(params object?[] args) => zv.traceError(["|-ADS-|", .. args]);
}
