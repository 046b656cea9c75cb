/*
 * Handles the switches of the settings window, which come in two kinds. Those set up through Bind
 * take effect at once and are stored in Preferences. The two push consents are sent to the server
 * through AskForConsent, and the local record changes only when the reply reports success. Night
 * consent depends on the one for advertising, so withdrawing the latter ends both. While a request
 * is under way the toggles concerned are locked.
 */
namespace Orvantis.Game;

// On and off: what this device remembers, and the consents that the server keeps.
public sealed partial class SettingFrame
{
    void BindSwitches()
    {
        Bind(toggleDamageText, "__damageText__", showDamageText, on => showDamageText = on,
            "전투 시 피해량등의 텍스트 표시를 킵니다.", "전투 시 피해량등의 텍스트 표시를 끕니다.");
        Bind(toggleFx, "__fx__", showFx, on =>
        {
            // The field is set before the event is raised, so a listener that reads showFx finds
            // the new value.
            showFx = on;
            eventToggleShowFx?.Invoke(on);
        }, "전투 시 이펙트/사운드를 킵니다.", "전투 시 이펙트/사운드를 끕니다.");
        Bind(toggleHittedAuto, "__hittedAuto__", isHittedAuto, on =>
        {
            isHittedAuto = on;
            RestoreAuto(on);
        },
            "[메뉴가 활성화된 상태에서 적에게 피격시\n메뉴를 닫을때까지 자동전투] 모드를 킵니다.",
            "[메뉴가 활성화된 상태에서 적에게 피격시\n메뉴를 닫을때까지 자동전투] 모드를 끕니다.");
        Bind(toggleAutoPowerSaving, "__autoPowerSaving__", isAutoPowerSaving, on =>
        {
            isAutoPowerSaving = on;
            RestoreAuto(on);
        }, "자동 절전 모드를 킵니다.", "자동 절전 모드를 끕니다.");

        // The hero may be defending himself just now: he goes back to what the player has chosen.
        static void RestoreAuto(bool on)
        {
            // Only switching a mode off needs this; after switching on there is nothing to take
            // back.
            if (!on)
                BattleHud.instance?.buttonAuto.Alive()?.RefreshInfo();
        }
    }

    static void Bind(Toggle toggle, string key, bool now, Action<bool> set, string onText, string offText)
    {
        // The toggle takes the present value silently, so that opening the settings neither stores
        // anything nor shows the message meant for a tap.
        toggle.SetSilently(now);
        toggle.Changed.Add(on =>
        {
            // Stored as 1 or 0 under the key, before the setter puts the choice into effect.
            Preferences.Set(key, on ? 1 : 0);
            set(on);
            AudioClips.PlayForUI(AudioClips.Instance?.toggleSound);
            PopupSimpleConfirm.instance?.SetTitleAndDesc("안내".LC(), (on ? onText : offText).LC());
        });
    }

    void BindPushConsents()
    {
        toggleAdPushAgree.Changed.Add(OnToggleAdPushAgree);
        toggleNightPushAgree.Changed.Add(OnToggleNightPushAgree);
    }

    void OnToggleAdPushAgree(bool value)
    {
        // Remembered before both toggles are locked, since a failed request has to return the
        // night toggle to this state and not simply unlock it.
        var nightWasUsable = toggleNightPushAgree.Interactable;
        toggleAdPushAgree.Interactable = toggleNightPushAgree.Interactable = false;
        AudioClips.PlayForUI(AudioClips.Instance?.toggleSound);

        var (now, body) = (Now, new JSONObject());
        // This must be read before the toggle is switched off below, because AdMessage needs to
        // know later whether night consent ended too.
        var endsNight = !value && toggleNightPushAgree.On;
        if (endsNight)
        {
            // Silently, or OnToggleNightPushAgree would send a request of its own. Instead one
            // body carries both withdrawals with the same time: nightPushAgree 0 and adPushAgree
            // 0.
            toggleNightPushAgree.SetSilently(false);
            (body["nightPushAgree"], body["nightPushAgreeTime"]) = (0, now);
        }
        (body["adPushAgree"], body["adPushAgreeTime"]) = (value ? 1 : 0, now);
        AskForConsent("/adPushAgree", body, "광고성 푸시 알림 설정 실패.", () =>
        {
            var record = User.instance.userInfo;
            record.adPushAgree = value ? 1 : 0;
            if (!value)
            {
                // Cleared even if it was off already, so the record never keeps night consent
                // after advertising consent is withdrawn. All pending notices go with it.
                record.nightPushAgree = 0;
                LocalNoti.CancelAllNotis();
            }
            PushConsent.Confirm(PushConsent.AdMessage(value, endsNight));
            PushConsent.ShowNightToggle(toggleNightPushAgree, value);
        }, failed: () => toggleNightPushAgree.Interactable = nightWasUsable, answered: () => toggleAdPushAgree.Interactable = true);
    }

    void OnToggleNightPushAgree(bool value)
    {
        toggleNightPushAgree.Interactable = false;
        AudioClips.PlayForUI(AudioClips.Instance?.toggleSound);
        var body = new JSONObject { ["nightPushAgree"] = value ? 1 : 0, ["nightPushAgreeTime"] = Now };
        AskForConsent("/nightPushAgree", body, "야간 푸시 알림 설정 실패:", () =>
        {
            User.instance.userInfo.nightPushAgree = value ? 1 : 0;
            // Only notices due before 8:00 or from 20:00 on by the device's clock are dropped;
            // those for daytime stay.
            if (!value)
                LocalNoti.CancelNightTimeNotis();
            PushConsent.Confirm(PushConsent.NightMessage(value));
        }, failed: () => { }, answered: () => toggleNightPushAgree.Interactable = true);
    }

    /// <summary>
    /// Server time makes the stamps independent of the device's zone, and the invariant culture
    /// keeps its calendar and separators out of the text.
    /// </summary>
    static string Now => Clock.Device.InServerTime().ToString("yyyy-MM-dd HH:mm:ss", System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>
    /// Unlocking through answered comes first on both paths, so failed can still set a toggle's
    /// final state. A refusal shows the server's own failReason, while an error shows the caller's
    /// failure text, translated for the player and untranslated in the log.
    /// </summary>
    static void AskForConsent(string path, JSONObject body, string failure, Action agreed, Action failed, Action answered) =>
        HttpNetworkManager.instance.ReqInfo(path, body)?.Then(reply =>
        {
            answered();
            if (reply.GetFieldBool("success"))
            {
                agreed();
                return;
            }
            failed();
            AlertUI.instance?.ShowAlert(reply.GetFieldString("failReason"));
        }).Catch(error =>
        {
            answered();
            failed();
            zv.traceError($"{failure}(연결이 원활하지 않습니다.): {error.Message}");
            AlertUI.instance?.ShowAlert($"{failure.LC()}{"(연결이 원활하지 않습니다.)".LC()}: {error.Message}");
        });
}
