/*
 * Shows the player's transfer key, fetches a new one from the server, and offers two ways to
 * restore a game. OnEnable fills the label from userInfo; the issue button sends /getAuthKey
 * through AccountRequest, and the key in the reply goes into the same label. PopupContinue only
 * opens one of two other popups.
 */
namespace Orvantis.Game;

/// <summary>The key by which another device loads this game.</summary>
public sealed class AccountFrame : BaseFrame
{
    public Label textAuthKey;
    public Button buttonGetNewAuthKey, buttonCopy;

    public static SceneObject Build(out AccountFrame frame)
    {
        frame = new();
        return Popup("PopupAccount", frame, "계정 이전", 560,
            Column(512,
                Paragraph(out _, 16, Palette.Second, Align.Center).With(new ZvLocaleTMPQel { idStr = "다른 기기에서 이 KEY를 입력하면 게임을 이어서 할 수 있습니다." }),
                Text(out frame.textAuthKey, 24, Palette.Value, Align.Center, ink: true)),
            Button(out frame.buttonCopy, "복사", height: 60), Button(out frame.buttonGetNewAuthKey, "KEY 발급", ButtonKind.Aim, height: 60));
    }

    public override void OnCreate()
    {
        buttonGetNewAuthKey.Clicked.Add(GetNewAuthKey);
        // Reads the label at the moment of the click, so a key issued a moment ago is copied too.
        buttonCopy.Clicked.Add(() => SettingFrame.Copy(textAuthKey.Text));
    }

    public override void OnEnable()
    {
        base.OnEnable();
        Show(User.instance.userInfo.authKey ?? "");
    }

    /// <summary>
    /// An empty key also hides the copy button, so there is nothing to press before a key exists.
    /// </summary>
    void Show(string key) => (textAuthKey.Text, buttonCopy.SceneObject.Active) = (key, key.Length > 0);

    void GetNewAuthKey()
    {
        SetButtons(false);
        // The unlocking callback runs on success, refusal and error alike, and before Show. The
        // empty prefix leaves the bare error message in the alert.
        AccountRequest.Send("/getAuthKey", [], reply => Show(reply.GetFieldString("authKey")), () => SetButtons(true), errorPrefix: "");
    }

    void SetButtons(bool on)
    {
        SetButtonsInteractable(on);
        buttonGetNewAuthKey.Interactable = on;
    }
}

/// <summary>Two ways to go on with a game: by its key, or by a key that comes by e-mail.</summary>
public sealed class PopupContinue : BaseFrame
{
    public Button buttonLoadFromKey, buttonGetKeyByEmail;
    public SceneObject popupLoadFromKey, popupGetKeyByEmail;

    public override void OnCreate()
    {
        buttonLoadFromKey.Clicked.Add(() => popupLoadFromKey.Active = true);
        buttonGetKeyByEmail.Clicked.Add(() => popupGetKeyByEmail.Active = true);
    }
}
