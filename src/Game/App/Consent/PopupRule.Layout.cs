/*
 * Builds the scene tree of the consent popup and hands back the component whose fields point into
 * it. Build creates the component first, because the out arguments write straight into its fields,
 * and Line makes one row per toggle. The finished popup goes under a parent with the CanvasGroup
 * that can hide all of it at once.
 */
namespace Orvantis.Game;

public sealed partial class PopupRule
{
    const float Width = 660, RowWidth = 612;

    public static SceneObject Build(out PopupRule rule)
    {
        rule = new() { parentGroup = new() };
        var popup = Popup("PopupRule", rule, "약관 동의", Width,
            Column(RowWidth,
                Line(out rule.toggleGame, "이용약관 동의 (필수)", Button(out rule.buttonGame, "보기", width: 96)),
                Line(out rule.togglePrivacy, "개인정보 처리방침 동의 (필수)", Button(out rule.buttonPrivacy, "보기", width: 96)),
                Line(out rule.toggleAdPushAgree, "광고성 푸시 알림 수신 동의 (선택)"),
                Line(out rule.toggleNightPushAgree, "야간 푸시 알림 수신 동의 (선택)")),
            Button(out rule.buttonConfirm!, "동의하고 시작하기", ButtonKind.Aim, height: 60));
        rule.frame = popup.Find("Frame")!;
        rule.frame.Find("ButtonClose")!.Destroy();
        // The object behind this field was just destroyed, so the field must not go on pointing to
        // it.
        rule.buttonClose = null;
        popup.Get<Button>()!.Remove();
        popup.Children.Add(PopupGDPR.Build(out rule.popupGDPR));
        return new("RuleGroup") { UiRect = UiRect.Fill(), Components = [rule.parentGroup], Children = [popup] };
    }

    /// <summary>The text belongs to the toggle, and fades with it.</summary>
    static SceneObject Line(out Toggle toggle, string text, params SceneObject[] buttons)
    {
        // The text is named "Label" because PushConsent.ShowNightToggle finds it by that name to
        // dim it.
        var made = Toggle(out toggle).At(12, 0, Align.Left);
        made.Children.Add(Text(text, 17).Named("Label").In(UiRect.At(92, 0, 380, 40, Align.Left)));
        return new("Row")
        {
            UiRect = new() { Size = new(RowWidth, 60) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/row"), TakesPointer = false }],
            Children = [made, .. buttons.Select(button => button.At(12, 0, Align.Right))],
        };
    }
}
