/*
 * Runs the power-saving mode. StartPowerSaving lets the game rest, fills the texts, borrows the
 * loot panel and shows the screen; EndPowerSaving undoes this once the slider reaches 1. Both rely
 * on Rest, which alone switches the flag, cameras, objects, volumes, frame rate and game screens;
 * the Instant methods call it without showing this screen. While it is shown, OnFrame renews the
 * clocks and a repeating call renews battery and battle figures.
 */
namespace Orvantis.Game;

/// <summary>A dark screen that saves power while the hero fights on; a slider at its foot ends it.</summary>
public sealed partial class PowerSaving : Component
{
    const float InfoPeriod = 5;

    public static int powerSavingFrameRate = 15;

    /// <summary>Effects, sounds and the back key rest.</summary>
    public static bool isPowerSaving;

    [Manager]
    public static PowerSaving? Instance;

    public List<Camera> camerasToTurnOff = [];
    public List<SceneObject> objectsToTurnOff = [];
    public Label batterLevelText, textMapTitle, textDateTime, killPerMinuteText, deadCountText, serverTimeText;
    public SceneObject infoGroup;
    public Slider exitDragSlider;

    /// <summary>The screens of the game, hidden meanwhile.</summary>
    public CanvasGroup? masterCanvas;

    readonly RectTransformInfo combatRewardPanelInfo = new(), combatRewardButtonInfo = new();
    /// <summary>
    /// savedFrameRate is valid only after Rest(true); infoCall is -1 until the first start.
    /// </summary>
    int savedFrameRate, infoCall = -1;
    float remainUpdateTime = 1;

    [AtLoad]
    static void StaticInit() => (isPowerSaving, powerSavingFrameRate) = (false, 15);

    public override void OnCreate()
    {
        if (Camera.Main is { } field)
            camerasToTurnOff.Add(field);
        exitDragSlider?.Changed.Add(OnChangeSlider);
        if (LevelManager.Instance is { } level)
            level.eventStartChapterOrBattle += OnChangeChapter;
        // Built hidden; StartPowerSaving brings it up.
        SceneObject.Active = false;
    }

    /// <summary>The way back to the title also leads out of the dark.</summary>
    public override void OnDestroy()
    {
        zv.cancelCall(infoCall);
        // Does nothing if the mode is already off; otherwise frame rate, sound and cameras would
        // stay at rest after this screen is gone.
        Rest(false);
    }

    public void StartPowerSaving()
    {
        if (isPowerSaving)
            return;

        // Must come before the repeating call, since OnIntervalCall returns at once while
        // isPowerSaving is false.
        Rest(true);
        OnChangeChapter();
        RefreshClocks();
        BorrowLoot();
        SceneObject.Active = true;
        infoCall = zv.intervalCall(InfoPeriod, OnIntervalCall, firstCall: true, ignoreTimeScale: true);
    }

    public void EndPowerSaving()
    {
        if (!isPowerSaving)
            return;

        Rest(false);
        zv.cancelCall(infoCall);
        // Winds the slider back, or the next showing would begin with it at its end.
        exitDragSlider.SetSilently(0);
        ReturnLoot();
        SceneObject.Active = false;
    }

    /// <summary>Silence around an advertisement, without the dark screen.</summary>
    public static void SetInstantVomuleMute(bool mute) => Instance?.Rest(mute);

    public void StartPowerSavingInstant() => Rest(true);
    public void EndPowerSavingInstant() => Rest(false);

    /// <summary>What nobody sees need not be drawn.</summary>
    public void SetActiveTurnOffCameras(bool value)
    {
        foreach (var camera in camerasToTurnOff)
            if (camera != null)
                camera.IsResting = !value;
    }

    public void SetActiveTurnOffObjects(bool value)
    {
        foreach (var thing in objectsToTurnOff)
            if (thing != null)
                thing.Active = value;
    }

    public void OnChangeSlider(float value)
    {
        if (value >= 1)
            EndPowerSaving();
    }

    public override void OnFrame()
    {
        // Full rate while a finger is down, the low rate otherwise, set anew on each frame.
        if (isPowerSaving)
            App.FrameRate = Input.PointerHeld() ? savedFrameRate : powerSavingFrameRate; // the slider follows the hand
        // Counts in real time, so the clocks go on when the game is slowed or stopped.
        if ((remainUpdateTime -= Clock.RealDelta) > 0)
            return;

        remainUpdateTime = 1;
        RefreshClocks();
    }

    public void OnIntervalCall()
    {
        // A call that still arrives after the end changes nothing.
        if (!isPowerSaving)
            return;

        // The level is a fraction: 0.456 becomes 46%. Null gives the words instead.
        batterLevelText.Text = App.Battery is { } level ? $"{MathF.Round(level * 100)}%" : "Not Available";
        RefreshInfoText();
    }

    public void RefreshInfoText()
    {
        var level = LevelManager.Instance;
        // Hides kills and deaths together when there is no level, no chapter data or chapter 0.
        infoGroup.Active = level?.currentChapterData is { chapter: not 0 };
        if (level is null)
            return;

        // Kills times 60 over elapsed seconds: 30 kills in 90 seconds give 20. Before any time has
        // passed it shows 0 and avoids the division.
        killPerMinuteText.Text = (level.elapsedChapterTime > 0 ? level.killMob * 60 / level.elapsedChapterTime : 0).ToStringLC("F2");
        deadCountText.Text = level.playerDeadCount.ToString();
    }

    public void RefreshServerTimeText() => serverTimeText.Text = SettingFrame.GetServerTimeStr();

    public void OnChangeChapter() => textMapTitle.Text = BattleHud.instance?.textMapTitle?.Text.Trim() ?? "";

    void RefreshClocks()
    {
        textDateTime.Text = Clock.Device.ToString("HH:mm:ss", LocalizeString.Culture);
        RefreshServerTimeText();
    }

    void Rest(bool on)
    {
        // A second Rest(true) must stop here, or it would save the low frame rate as the one to
        // return to.
        if (isPowerSaving == on)
            return;

        // The flag changes before the volumes are set, so whatever they read from it is already
        // new.
        isPowerSaving = TweenZvExtension.isPowerSaving = on;
        SetActiveTurnOffObjects(!on);
        SetActiveTurnOffCameras(!on);
        AudioManager.instance?.SetMusicVolume();
        AudioManager.instance?.SetSoundVolume();
        // Read before the next line overwrites it.
        if (on)
            savedFrameRate = App.FrameRate;
        App.FrameRate = on ? powerSavingFrameRate : savedFrameRate;
        if (masterCanvas != null)
            masterCanvas.SceneObject.Active = !on;
        if (on)
            BattleHud.instance?.ingameUI?.Alpha = 0;
        else // windows may have opened or closed meanwhile
            BaseFrame.SetActiveInGameUIAndCamera(GotoUtil.Instance?.allFrames.Exists(static frame => frame.SceneObject.Active) != true);
    }

    /// <summary>
    /// The loot panel moves onto this screen, so that it can be seen while the game's own screens
    /// are hidden.
    /// </summary>
    void BorrowLoot()
    {
        if (CombatRewardPanel.instance is not { } loot)
            return;

        Borrow(loot.SceneObject, combatRewardPanelInfo, new(0, 150));
        if (loot.button is { } button)
            Borrow(button, combatRewardButtonInfo, new(-549, 60));
    }

    void Borrow(SceneObject part, RectTransformInfo place, Vector2 position)
    {
        // Saved before the move, as ReturnLoot needs the old place to put the part back.
        place.SaveInfo(part);
        part.AttachTo(SceneObject);
        var rect = part.UiRect!;
        // Anchored to the middle of the lower edge, so (0, 150) means centred and 150 above the
        // foot.
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(0.5f, 0);
        rect.AnchoredPosition = position;
    }

    void ReturnLoot()
    {
        if (CombatRewardPanel.instance is not { } loot)
            return;

        combatRewardPanelInfo.LoadOriInfo(loot.SceneObject);
        if (loot.button is { } button)
            combatRewardButtonInfo.LoadOriInfo(button);
    }
}
