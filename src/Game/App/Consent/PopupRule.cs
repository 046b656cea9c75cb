/*
 * Decides at start whether the player has to see the terms, and stores what he agrees to. OnCreate
 * leads through CheckGDPR either straight to _StartCheckPopupRule or to a wait, with the popup
 * transparent, until ForceConfirmFromGDPR is called. Every outcome that needs no further question
 * switches the object off, and OnDisable then raises eventConfirm, so listeners hear of skipped
 * and accepted terms in the same way. The answers live in Preferences, where "__rule__" above 0
 * means that the terms are settled.
 */
namespace Orvantis.Game;

/// <summary>Terms and push messages, agreed to before the first login. Only Korean players are asked; the terms of all others count as accepted.</summary>
public sealed partial class PopupRule : BaseFrame
{
    /// <summary>Of the whole popup: unseen while the consent to advertisements is still on its way.</summary>
    public CanvasGroup parentGroup;
    public Button buttonGame, buttonPrivacy;
    public Toggle toggleGame, togglePrivacy, toggleAdPushAgree, toggleNightPushAgree;
    public readonly EngineEvent eventConfirm = new();

    /// <summary>The terms themselves.</summary>
    public SceneObject frame;
    public PopupGDPR popupGDPR;

    /// <summary>
    /// True if ads could not yet be requested when CheckGDPR looked; ForceConfirmFromGDPR goes on
    /// to the terms only then.
    /// </summary>
    bool __isGDPRRCheckFromAdmob;

    static string Now => Clock.Device.InServerTime().ToString("yyyy-MM-dd HH:mm:ss", System.Globalization.CultureInfo.InvariantCulture);

    public override void OnCreate()
    {
        if (Preferences.GetInt("__rule__") > 0)
        {
            SceneObject.Active = false;
            return;
        }

        RefreshSetup();
        buttonGame.Clicked.Add(TermsPages.OpenTerms);
        buttonPrivacy.Clicked.Add(TermsPages.OpenPrivacy);
        toggleGame.Changed.Add(OnToggleRequired);
        togglePrivacy.Changed.Add(OnToggleRequired);
        toggleAdPushAgree.Changed.Add(OnToggleAdPushAgree);
        toggleNightPushAgree.Changed.Add(OnToggleNightPushAgree);
        ShowNightToggle(false);
        buttonConfirm!.SetInteractableExt(false);
        // Both parts start hidden; _StartCheckPopupRule shows the frame once it is known that the
        // terms must be asked.
        frame.Active = popupGDPR.SceneObject.Active = false;
        CheckGDPR();
    }

    // Nobody can leave it by the back key, so it is not on the stack.
    public override void OnEnable() { }

    public override void OnDisable()
    {
        base.OnDisable();
        eventConfirm.Raise();
    }

    void CheckGDPR()
    {
        __isGDPRRCheckFromAdmob = !AdmobConsentController.CanRequestAds;
        // An earlier stored agreement, or ads that may already be requested, makes waiting
        // needless.
        if (Preferences.GetInt("__gdprAgree__") != 0 || !__isGDPRRCheckFromAdmob)
            _StartCheckPopupRule();
        else
            parentGroup.Alpha = 0;
    }

    public void _StartCheckPopupRule()
    {
        // Without a LocalizeManager the player counts as Korean, so the terms are shown rather
        // than silently accepted.
        if (LocalizeManager.instance?.IsKorean() ?? true)
        {
            frame.Active = true;
            return;
        }
        Preferences.Set("__rule__", 1);
        Preferences.Save();
        SceneObject.Active = false;
    }

    /// <summary>The consent to advertisements has come to its end.</summary>
    public void ForceConfirmFromGDPR()
    {
        parentGroup.Alpha = 1;
        var status = (int)ConsentInformation.Status;
        if (Preferences.GetInt("__consentStatus__") != status)
        {
            Preferences.Set("__consentStatus__", status);
            Preferences.Save();
        }
        if (Preferences.GetInt("__rule__") > 0)
        {
            SceneObject.Active = false;
            return;
        }
        // In this case CheckGDPR has already run _StartCheckPopupRule.
        if (!__isGDPRRCheckFromAdmob)
            return;

        if (AdmobConsentController.IsEEA)
            StoreConsent("__gdprAgree__", true);
        _StartCheckPopupRule();
    }

    void OnToggleRequired(bool _)
    {
        AudioClips.PlayForUI(AudioClips.Instance?.toggleSound);
        buttonConfirm!.SetInteractableExt(toggleGame.On && togglePrivacy.On);
    }

    void OnToggleAdPushAgree(bool value)
    {
        var now = Now;
        // Read before the night toggle is switched off below, since the message needs the earlier
        // state.
        var endsNight = !value && toggleNightPushAgree.On;
        if (endsNight)
        {
            // Silently, or OnToggleNightPushAgree would store the change again and confirm it with
            // a second message. Both withdrawals share one time: ad consent off while night is on
            // stores 0 for both keys with the same date.
            toggleNightPushAgree.SetSilently(false);
            StoreConsent("__nightPushAgree__", false, now);
        }
        StoreConsent("__adPushAgree__", value, now);
        ShowNightToggle(value);
        PushConsent.Confirm(PushConsent.AdMessage(value, endsNight));
    }

    void OnToggleNightPushAgree(bool value)
    {
        StoreConsent("__nightPushAgree__", value);
        PushConsent.Confirm(PushConsent.NightMessage(value));
    }

    void ShowNightToggle(bool on) => PushConsent.ShowNightToggle(toggleNightPushAgree, on);

    public override void OnClickConfirm()
    {
        // The dark ground presses it as well.
        if (frame.Active && !(toggleGame.On && togglePrivacy.On))
            return;

        Preferences.Set("__rule__", 1);
        AudioClips.PlayForUI(AudioClips.Instance?.closeSound);
        Preferences.Save();
        SetOff(false);
    }

    /// <summary>The next login brings it to the server.</summary>
    public static void StoreConsent(string key, bool agrees, string? now = null)
    {
        Preferences.Set(key, agrees ? 1 : 0);
        // The date goes under a key of its own, with "Time" put before the last two characters:
        // "__adPushAgree__" gives "__adPushAgreeTime__". Keys must therefore end in two
        // underscores to keep that form.
        Preferences.Set(key.Insert(key.Length - 2, "Time"), now ?? Now);
        Preferences.Save();
    }
}
