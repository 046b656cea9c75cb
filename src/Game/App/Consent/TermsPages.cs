/*
 * Opens the terms or the privacy policy as a web page if HttpNetworkManager has one for the
 * address, and otherwise shows a built-in text in the simple popup.
 */
namespace Orvantis.Game;

/// <summary>Terms and privacy policy: pages of the deployment, else what holds for the game by itself.</summary>
static class TermsPages
{
    const string Terms = "1. Orvantis는 누구나 무료로 즐길 수 있습니다.\n2. 다른 이용자를 괴롭히거나 게임을 조작하면 이용이 제한될 수 있습니다.\n3. 게임 안의 재화는 현금으로 바꿀 수 없습니다.\n4. 계정은 설정 화면에서 언제든 삭제할 수 있습니다.";
    const string Privacy = "1. 게임 정보는 이 기기에 저장되며 외부로 전송되지 않습니다.\n2. 다른 서버에 접속하면 닉네임과 게임 기록이 그 서버에 저장됩니다.\n3. 이메일은 직접 등록한 경우에만 저장됩니다.\n4. 계정을 삭제하면 모든 정보가 함께 삭제됩니다.";

    public static void OpenTerms() => Open(QELConst.gameUrl, "이용약관", Terms);
    public static void OpenPrivacy() => Open(QELConst.privacyUrl, "개인정보 처리방침", Privacy);

    /// <summary>
    /// Shares title and fallback text with OpenPrivacy; the address alone differs.
    /// </summary>
    public static void OpenConsent() => Open(QELConst.gdprUrlAndroid, "개인정보 처리방침", Privacy);

    /// <summary>
    /// The built-in texts also serve as keys for LC(), so a changed wording needs its translations
    /// changed too.
    /// </summary>
    static void Open(string url, string title, string text)
    {
        if (HttpNetworkManager.HasPage(url))
            HttpNetworkManager.OpenURL(url);
        else
            PopupSimpleConfirm.instance?.SetTitleAndDesc(title.LC(), text.LC(), false, null, new(660, 240), Align.Left);
    }
}
