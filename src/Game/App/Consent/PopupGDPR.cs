/*
 * Asks for consent to the use of personal data, at the title or again from the settings, and leads
 * a refusal towards removing the account. ShowInTitle and ShowInSetting set mode before activating
 * the popup, and OnEnable, confirming and closing all depend on it. Agreeing at the title stores
 * the consent and lets the PopupRule above go on; refusing opens PopupGDPRNotice, whose confirm
 * button opens PopupGDPRAccountRemoval.
 */
namespace Orvantis.Game;

/// <summary>The consent that players in Europe are asked for.</summary>
public sealed class PopupGDPR : BaseFrame
{
    public enum Mode { Title, Setting }

    public Mode mode;
    public Button leranMore;
    public Button? disagree, admobPrivacyButton;
    public PopupGDPRNotice popupGDPRNotice;

    public static SceneObject Build(out PopupGDPR popup)
    {
        popup = new();
        var made = Popup("PopupGDPR", popup, "Privacy", 560,
            Column(512,
                Paragraph(out _, 16).With(new ZvLocaleTMPQel { idStr = "게임을 진행하려면 개인정보 이용에 동의해야 합니다." }),
                Button(out popup.leranMore, "자세히 보기"),
                Button(out popup.admobPrivacyButton!, "광고 개인정보 설정")),
            Button(out popup.disagree!, "거부", height: 60), Button(out popup.buttonConfirm!, "동의", ButtonKind.Aim, height: 60));
        popup.buttonClose!.SceneObject.Active = false;
        return new SceneObject("GDPR") { UiRect = UiRect.Fill(), Children = [made, PopupGDPRNotice.Build(out popup.popupGDPRNotice)] };
    }

    public override void OnCreate()
    {
        leranMore.Clicked.Add(TermsPages.OpenConsent);
        disagree?.Clicked.Add(() => popupGDPRNotice.SceneObject.Active = true);
        admobPrivacyButton?.Clicked.Add(() => AdRewardManager.instance?.OpenPrivacyOptions());
    }

    public void ShowInTitle() => Show(Mode.Title);
    public void ShowInSetting() => Show(Mode.Setting);

    void Show(Mode mode)
    {
        // Has to precede the activation, since OnEnable reads it to decide whether the close
        // button is shown.
        this.mode = mode;
        SceneObject.Active = true;
    }

    public override void OnEnable()
    {
        base.OnEnable();
        buttonClose!.SceneObject.Active = mode == Mode.Setting;
    }

    public override void OnClickConfirm()
    {
        // From the settings nothing is stored; agreeing merely closes the popup.
        if (mode == Mode.Setting)
        {
            AudioClips.PlayForUI(AudioClips.Instance?.closeSound);
            SetOff(false);
            return;
        }

        PopupRule.StoreConsent("__gdprAgree__", true);
        SetOff(false);
        // The rule check goes on after the consent is stored and the popup closed, so it does not
        // start with the answer still missing. With no PopupRule above, closing is all that
        // happens.
        if (SceneObject.GetAbove<PopupRule>() is { } rule)
            rule._StartCheckPopupRule();
    }

    /// <summary>Without the consent there is no game.</summary>
    public override void OnClickClose()
    {
        AudioClips.PlayForUI(AudioClips.Instance?.closeSound);
        if (mode == Mode.Setting)
            base.OnClickClose();
        else
            App.Quit();
    }
}

/// <summary>Who does not agree can only have the account removed.</summary>
public sealed class PopupGDPRNotice : BaseFrame
{
    public PopupGDPRAccountRemoval accountRemoval;

    public static SceneObject Build(out PopupGDPRNotice notice)
    {
        notice = new();
        var made = Popup("PopupGDPRNotice", notice, "안내", 560,
            Paragraph(out _, 16).With(new ZvLocaleTMPQel { idStr = "동의하지 않으면 계정을 삭제해야 합니다.\n계정 삭제를 진행하시겠습니까?" }),
            Button(out notice.buttonConfirm!, "계정 삭제", height: 60));
        // The removal popup stands beside the notice, not inside it, so closing the notice in
        // OnClickConfirm does not hide it.
        return new("Notice") { UiRect = UiRect.Fill(), Children = [made, PopupGDPRAccountRemoval.Build(out notice.accountRemoval)] };
    }

    public override void OnClickConfirm()
    {
        AudioClips.PlayForUI(AudioClips.Instance?.closeSound);
        SetOff(false);
        accountRemoval.SceneObject.Active = true;
    }
}
