namespace Orvantis.Game;

/// <summary>Every change of a consent to push messages is confirmed with its date.</summary>
static class PushConsent
{
    const float Dimmed = 0.3f;

    public static string AdMessage(bool agrees, bool endsNight) =>
        endsNight ? "[Orvantis] 광고성 및 야간 푸시 알림 수신 거부\n처리되었습니다."
        : agrees ? "[Orvantis] 광고성 푸시 알림 수신 동의\n처리되었습니다."
        : "[Orvantis] 광고성 푸시 알림 수신 거부\n처리되었습니다.";

    public static string NightMessage(bool agrees) => agrees
        ? "[Orvantis] 야간 푸시 알림 수신 동의\n처리되었습니다."
        : "[Orvantis] 야간 푸시 알림 수신 거부\n처리되었습니다.";

    public static void Confirm(string message) =>
        PopupSimpleConfirm.instance?.SetTitleAndDesc("안내".LC(), $"{Clock.Device.toStringLC()}\n{message.LC()}");

    /// <summary>Messages at night need the consent to advertising first.</summary>
    public static void ShowNightToggle(Toggle toggle, bool on)
    {
        toggle.Interactable = on;
        if (toggle.SceneObject.Find("Label")?.Get<Label>() is { } label)
            label.Color = label.Color with { A = on ? 1 : Dimmed };
    }
}
