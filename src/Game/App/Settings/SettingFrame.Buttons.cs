/*
 * Connects the buttons of the settings window to their popups, pages and account actions, and
 * decides which of them show. BindButtons adds the handlers, so a second call would make each
 * click act twice. RefreshButtons can run again at any time: it derives captions, logo and
 * visibility from the account type, the language and the GDPR consent. SetLanguage goes through it
 * as well, since the language decides which foot links exist.
 */
namespace Orvantis.Game;

// The account, the language, and the pages outside of the game.
public sealed partial class SettingFrame
{
    void BindButtons()
    {
        buttonChangeNickname.Clicked.Add(() => changeNicknameFrame.SetOn());
        buttonEmail.Clicked.Add(() => emailFrame.SetOn());
        buttonAccount.Clicked.Add(() => accountFrame.SetOn());
        buttonLanguage.Clicked.Add(() => popupLanguage.SetOn());
        buttonHelp.Clicked.Add(() => popupHelp.SetOn());
        buttonCopyUserId.Clicked.Add(static () => Copy(User.instance.userInfo.userId ?? ""));
        buttonLogout.Clicked.Add(OnClickLogoutOrLinkAccountButton);
        buttonPowerSaving.Clicked.Add(() => PowerSaving.Instance?.StartPowerSaving());
        buttonAccountRemoval.Clicked.Add(() => popupAccountRemoval.SetOn());
        buttonAccountRemovalForGDPR.Clicked.Add(() => popupGDPRAccountRemoval.SetOn());

        buttonGame.Clicked.Add(TermsPages.OpenTerms);
        buttonPrivacy.Clicked.Add(TermsPages.OpenPrivacy);
        buttonGdpr.Clicked.Add(() => AdRewardManager.instance?.OpenPrivacyOptions());
        buttonReview.Clicked.Add(() => FirebaseManager.instance?.RequestReview());
        // The address is worked out at the click, so it follows a language chosen after the
        // handlers were added.
        buttonContactUs.Clicked.Add(() => HttpNetworkManager.OpenURL(ContactUrl));
        buttonCafe.Clicked.Add(() => HttpNetworkManager.OpenURL(QELConst.facebookUrl));
    }

    public static void Copy(string text)
    {
        App.CopyText(text);
        AlertUI.instance?.ShowAlert("<color=#00ff00>복사 되었습니다.</color>".LC());
    }

    public void OnClickLogoutOrLinkAccountButton()
    {
        if (FirebaseManager.instance is not { } cloud)
            return;

        // RefreshButtons makes the same guest test for the caption, so both must change together:
        // a guest gets the menu for linking an account, anybody else is signed out.
        if (cloud.GetLoginAccountType() == LoginAccountType.GuestId)
            popupIngameLoginMenu.SetOn();
        else
            cloud.LogoutGuestOrAccount(true, null);
    }

    /// <summary>
    /// Without a LocalizeManager the type is null and the Korean page is taken, in line with
    /// IsKorean. Languages other than Korean and Japanese share the global page.
    /// </summary>
    static string ContactUrl => LocalizeManager.instance?.type switch
    {
        LocalizeCsvData.Type.KO or null => QELConst.contactUSUrl,
        LocalizeCsvData.Type.JA => QELConst.contactUSUrlGlobalJA,
        _ => QELConst.contactUSUrlGlobal,
    };

    void SetLanguage()
    {
        // Captions such as the one for the guest account are translated as they are set, so they
        // have to be set anew in the new language.
        RefreshButtons();
        textLanguage.Text = LocalizeManager.GetLangStr(LocalizeManager.instance?.type ?? LocalizeCsvData.Type.KO);
    }

    static bool IsKorean => LocalizeManager.instance?.IsKorean() ?? true;

    public void RefreshButtons()
    {
        var type = FirebaseManager.instance?.GetLoginAccountType() ?? LoginAccountType.GuestId;
        var isGuest = type == LoginAccountType.GuestId;
        buttonLogoutText.Text = (isGuest ? "계정 연동" : "로그아웃").LC();
        buttonLogout.Need<ButtonLook>().Kind = isGuest ? ButtonKind.Aim : ButtonKind.Other;
        loginAccountTypeImage.Sprite = type.Logo();
        loginAccountTypeImage.SceneObject.Active = !isGuest;
        var place = loginAccountTypeText.SceneObject.UiRect!;
        // The logo is 30 wide and starts at 126, so it ends at 156. The text beside it starts at
        // 126 + 38 = 164; for a guest the logo is hidden and the text moves back to 126.
        place.OffsetMin = place.OffsetMin with { X = isGuest ? LineValue : LineValue + 38 };
        loginAccountTypeText.Text = isGuest ? "게스트 계정".LC() : $"{type.DisplayName()} {"연동됨".LC()}";

        // No button for a page that this deployment doesn't have.
        buttonContactUs.SceneObject.Active = HttpNetworkManager.HasPage(ContactUrl);
        buttonReview.SceneObject.Active = HttpNetworkManager.HasPage(QELConst.marketAppUrlForReview);
        buttonCafe.SceneObject.Active = !IsKorean && HttpNetworkManager.HasPage(QELConst.facebookUrl);
        buttonGame.SceneObject.Active = buttonPrivacy.SceneObject.Active = IsKorean;
        // Both conditions are needed. The result swaps the two removal buttons, which carry the
        // same caption, so that just one of them shows.
        var european = User.instance.userInfo.gdprAgree == 1 && AdmobConsentController.GdprButtonCanShow;
        buttonGdpr.SceneObject.Active = buttonAccountRemovalForGDPR.SceneObject.Active = european;
        buttonAccountRemoval.SceneObject.Active = !european;
        // This comes after the last change to a foot link, because the width depends on how many
        // are active.
        SpreadFoot();
        // The default of 1 is the one that Initializer uses to set the frame rate, so the menu
        // shows what is in force when nothing has been stored.
        fpsTypeRadioMenu.SetSelectItemByIdx(Preferences.GetInt("__fpsType__", 1));
    }
}
