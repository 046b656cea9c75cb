/*
 * Shows the settings window and keeps the device switches as static fields, so code without a
 * window can read them. StaticInit loads those fields from Preferences, while OnCreate hooks the
 * controls and the user's events to their handlers. OnEnable then fills the controls anew each
 * time from Preferences and User.instance.userInfo, and OnFrame rewrites the server clock. The
 * slider handlers write under the same keys that OnEnable reads, so the two must change together.
 */
namespace Orvantis.Game;

/// <summary>What the player settles for this device and for the account, and the ways out of the game.</summary>
public sealed partial class SettingFrame : BaseFrame
{
    /// <summary>Numbers over who is hit, and effects with their sounds.</summary>
    public static bool showDamageText, showFx;

    /// <summary>The hero defends himself while a window covers the field.</summary>
    public static bool isHittedAuto;
    public static bool isAutoPowerSaving;

    /// <summary>Idle minutes.</summary>
    public static float autoPowerSavingTime = 5;
    public static event Action<bool>? eventToggleShowFx;

    [Manager]
    public static SettingFrame? Instance;

    public Label serverTimeText, textEmail, textNickname, textUserId, textVersion, textLanguage, textAutoPowerSaving;
    public RadioMenu fpsTypeRadioMenu;
    public Slider musicSlider, soundSlider;
    public Toggle toggleDamageText, toggleFx, toggleHittedAuto, toggleAutoPowerSaving, toggleAdPushAgree, toggleNightPushAgree;
    public Button buttonChangeNickname, buttonEmail, buttonCopyUserId, buttonLanguage, buttonAccount, buttonPowerSaving;
    public Button buttonGame, buttonPrivacy, buttonGdpr, buttonContactUs, buttonReview, buttonCafe, buttonHelp;
    public Button buttonAccountRemoval, buttonAccountRemovalForGDPR;

    public Button buttonLogout;
    public Label buttonLogoutText, loginAccountTypeText;
    public Image loginAccountTypeImage;

    public ChangeNicknameFrame changeNicknameFrame;
    public EmailFrame emailFrame;
    public AccountFrame accountFrame;
    public PopupLanguage popupLanguage;
    public BaseFrame popupHelp;
    public PopupIngameLoginMenu popupIngameLoginMenu;
    public PopupAccountRemoval popupAccountRemoval;
    public PopupGDPRAccountRemoval popupGDPRAccountRemoval;

    float remainUpdateTime;

    /// <summary>
    /// Setting the event to null drops its handlers, so a listener has to subscribe after this has
    /// run. Switches are stored as whole numbers, and above 0 means on. With nothing stored, damage
    /// text, effects and self-defence start on. The idle minutes go back to 5 here and are not read
    /// from Preferences.
    /// </summary>
    [AtLoad]
    static void StaticInit()
    {
        eventToggleShowFx = null;
        showDamageText = Preferences.GetInt("__damageText__", 1) > 0;
        showFx = Preferences.GetInt("__fx__", 1) > 0;
        isHittedAuto = Preferences.GetInt("__hittedAuto__", 1) > 0;
        isAutoPowerSaving = Preferences.GetInt("__autoPowerSaving__") > 0;
        autoPowerSavingTime = 5;
    }

    public override void OnCreate()
    {
        BindButtons();
        musicSlider.Changed.Add(OnChangeMusic);
        soundSlider.Changed.Add(OnChangeSound);
        BindSwitches();
        BindPushConsents();
        fpsTypeRadioMenu.eventSelectItem.Add(OnChangeFPSType);
        textVersion.Text = Initializer.getClientVersionStrWithServer();
        // Formatted once, here: 5 gives "(5분)". Code that changes autoPowerSavingTime later has to
        // write this label itself.
        textAutoPowerSaving.Text = string.Format("자동 절전 모드 ({0}분)".LC(), autoPowerSavingTime);
        User.instance.EventChangeNickName += OnChangeNickName;
        User.instance.eventChangeRemoteConfig += RefreshButtons;
        if (LocalizeManager.instance is { } language)
            language.eventChangeLanguage += SetLanguage;
        // The event only tells of later changes, so the first texts need a direct call, also when
        // there is no LocalizeManager.
        SetLanguage();
    }

    public override void OnEnable()
    {
        base.OnEnable();
        var record = User.instance.userInfo;
        RefreshEmail();
        OnChangeNickName("");
        textUserId.Text = record.userId ?? "";
        musicSlider.SetSilently(Preferences.GetFloat("__music__", 1));
        soundSlider.SetSilently(Preferences.GetFloat("__sound__", 1));
        // Only the value 1 counts as consent. The night switch depends on the consent to
        // advertising, not on its own value.
        PushConsent.ShowNightToggle(toggleNightPushAgree, record.adPushAgree == 1);
        toggleAdPushAgree.SetSilently(record.adPushAgree == 1);
        toggleNightPushAgree.SetSilently(record.nightPushAgree == 1);
        this.DONextFrame(RefreshButtons);
        // Zero lets the next OnFrame write the time at once instead of waiting out the rest of an
        // old second.
        remainUpdateTime = 0;
    }

    public override void OnFrame()
    {
        // Counts down in real seconds: from 0, a frame of 0.016 gives -0.016, so the text is
        // written and the next one follows after a full second.
        if ((remainUpdateTime -= Clock.RealDelta) > 0)
            return;

        remainUpdateTime = 1;
        serverTimeText.Text = GetServerTimeStr();
    }

    /// <summary>
    /// The suffix is fixed text and nothing is converted here, so GetModServerTime has to deliver
    /// Korean time already. The invariant culture keeps the calendar and separators the same on
    /// each device.
    /// </summary>
    public static string GetServerTimeStr() =>
        $"{"서버 시간".LC()}: {User.instance.GetModServerTime().ToString("yyyy-MM-dd HH:mm:ss", System.Globalization.CultureInfo.InvariantCulture)} (KST,UTC+9)";

    public void RefreshEmail()
    {
        var email = User.instance.userInfo.email;
        (textEmail.Text, textEmail.Color) = string.IsNullOrEmpty(email) ? ("미등록".LC(), Palette.Faded) : (email, Palette.Main);
    }

    /// <summary>
    /// The argument is ignored and the name read from userInfo, which is why OnEnable can pass an
    /// empty string.
    /// </summary>
    void OnChangeNickName(string _) => textNickname.Text = User.instance.userInfo.userNickName ?? "";

    void OnChangeMusic(float value)
    {
        // SetMusicVolume takes no value, so the new one is stored before the call.
        Preferences.Set("__music__", value);
        AudioManager.instance?.SetMusicVolume();
    }

    void OnChangeSound(float value)
    {
        Preferences.Set("__sound__", value);
        AudioManager.instance?.SetSoundVolume();
    }

    static void OnChangeFPSType(int idx)
    {
        AudioClips.PlayForUI(AudioClips.Instance?.tabButtonSound);
        VfxUtil.ChangeFPS(idx);
    }
}
