/*
 * Registers an email address for the account and shows the one on record. OnEnable refreshes the
 * display at each opening, and OnClickLoad checks the input and sends it. The record in
 * User.instance.userInfo changes only once the reply arrives; then this popup and the settings
 * window are refreshed from it.
 */
namespace Orvantis.Game;

/// <summary>An address under which support finds the account.</summary>
public sealed class EmailFrame : BaseFrame
{
    public Button buttonInput;
    public TextField inputField;
    public Label textEmail;

    public static SceneObject Build(out EmailFrame frame)
    {
        frame = new();
        return Popup("PopupEmail", frame, "이메일 등록", 560,
            Column(512,
                Text(out frame.textEmail, 20, Palette.Value, Align.Center),
                TextField(out frame.inputField, "name@example.com", 100)),
            Button(out frame.buttonInput, "등록", ButtonKind.Aim, height: 60));
    }

    public override void OnCreate()
    {
        buttonInput.Clicked.Add(OnClickLoad);
        inputField.KeepPlain();
        inputField.Presses(buttonInput);
    }

    public override void OnEnable()
    {
        base.OnEnable();
        Show();
        inputField.IsFocused = true;
    }

    /// <summary>
    /// An address that is null or empty counts as not registered.
    /// </summary>
    void Show() => textEmail.Text = User.instance.userInfo.email is { Length: > 0 } email ? email : "미등록".LC();

    public void OnClickLoad()
    {
        var (address, record) = (inputField.Text, User.instance.userInfo);
        // One test covers both refusals, and the alert then picks its text by the length. The
        // comparison is exact, so another spelling of the same address is sent.
        if (address.Length == 0 || address == record.email)
        {
            AlertUI.instance?.ShowAlert((address.Length == 0 ? "이메일을 정확하게 입력해주세요." : "이미 등록된 이메일입니다.").LC());
            return;
        }

        SetButtons(false);
        AccountRequest.Send("/registEmail", new() { ["mailAddress"] = address }, _ =>
        {
            // The record comes first, because Show reads it. What is stored is the address as
            // sent, not a value from the reply, and the popup stays open with it on display.
            record.email = address;
            Show();
            SettingFrame.Instance?.RefreshEmail();
        }, () => SetButtons(true));
    }

    void SetButtons(bool on)
    {
        SetButtonsInteractable(on);
        buttonInput.Interactable = on;
    }
}
