/*
 * Collects the e-mail and password of a cloud account and hands them as a CloudAccount to the
 * caller's callback, or null when the popup closes without one. Ask starts a sign-in, and AskAgain
 * a second round in which the password of a new account is repeated; both go through Open, which
 * stores the callback and the account to compare with. OnClickConfirm checks the input, and a
 * refused field leaves the popup open. The callback is emptied before it is called, so each
 * request is answered at most once.
 */
namespace Orvantis.Game;

/// <summary>Asks for e-mail and password of a cloud account; the password of a new one has to come twice.</summary>
public sealed class PopupCloudSignIn : BaseFrame
{
    [Manager]
    public static PopupCloudSignIn? instance;

    public Label textTitle, textWarning, textHint;
    public TextField inputEmail, inputPassword;

    string providerId = "";

    /// <summary>A new account, by the password that was typed last.</summary>
    CloudAccount? unconfirmed;
    Action<CloudAccount?>? answer;

    public static SceneObject Build()
    {
        var popup = new PopupCloudSignIn();
        return Popup("PopupCloudSignIn", popup, out popup.textTitle, "", 560,
            Column(512,
                Paragraph(out popup.textWarning, 15, Palette.Value),
                Text("이메일", 15, Palette.Second),
                TextField(out popup.inputEmail, "name@example.com", 100),
                Text("이 게임 전용 비밀번호", 15, Palette.Second),
                TextField(out popup.inputPassword, "8자 이상", 100),
                Paragraph(out popup.textHint, 14, Palette.Second)),
            Button(out popup.buttonCancel!, "취소", height: 60),
            Button(out popup.buttonConfirm!, "로그인", ButtonKind.Aim, height: 60));
    }

    public override void OnCreate()
    {
        inputPassword.Conceals = true;
        inputPassword.Submitted.Add(_ => OnClickConfirm());
        RefreshSetup();
    }

    /// <summary>Null when the player thinks better of it.</summary>
    public void Ask(string providerId, Action<CloudAccount?> answer)
    {
        Open(providerId, null, answer, "처음 사용하는 이메일은 새 계정이 됩니다.".LC());
        (inputEmail.Text == "" ? inputEmail : inputPassword).IsFocused = true;
    }

    /// <summary>Nobody has this e-mail yet. A slip of the hand would shut the player out of his own game, so he types the password again.</summary>
    public void AskAgain(CloudAccount account, Action<CloudAccount?> answer)
    {
        Open(account.ProviderId, account, answer, LocalizeString.Format("{0}: 새 계정입니다.\n비밀번호를 한 번 더 입력해주세요.".LC(), account.Email));
        inputEmail.Text = account.Email;
        inputPassword.IsFocused = true;
    }

    void Open(string providerId, CloudAccount? unconfirmed, Action<CloudAccount?> answer, string hint)
    {
        (this.providerId, this.unconfirmed, this.answer) = (providerId, unconfirmed, answer);
        textTitle.Text = (providerId == CloudAccount.Apple ? LoginAccountType.AppleId : LoginAccountType.GoogleId).DisplayName();
        textWarning.Text = LocalizeString.Format("실제 {0}의 비밀번호를 입력하지 마세요.\n이 게임에서만 쓰는 비밀번호이며, 아무도 재설정할 수 없습니다.".LC(), textTitle.Text);
        textHint.Text = hint;
        textHint.Color = unconfirmed is null ? Palette.Second : Palette.Value;
        // The e-mail is fixed during the second round, so a mismatch there comes from the
        // password.
        inputEmail.Interactable = unconfirmed is null;
        inputPassword.Text = "";
        SetOn();
    }

    public override void OnClickConfirm()
    {
        var email = inputEmail.Text.Trim();
        if (email.Split('@') is not [not "", not ""])
            Refuse(inputEmail, "이메일을 정확하게 입력해주세요.");
        else if (inputPassword.Text.Length < CloudAccount.ShortestPassword)
            Refuse(inputPassword, "비밀번호는 8자 이상이어야 합니다.");
        else if (CloudAccount.Of(providerId, email, inputPassword.Text) is var account && unconfirmed is not null && unconfirmed != account)
        {
            // Either may have been the slip: two in a row decide.
            unconfirmed = account;
            // After A in the first round, typing B makes B the one to match: B again goes through,
            // while A would have to be typed twice more.
            inputPassword.Text = "";
            Refuse(inputPassword, "비밀번호가 서로 다릅니다. 한 번 더 입력해주세요.");
        }
        else
        {
            // Taken out before SetOff, which answers null to whatever callback it still finds. The
            // call comes last, so the callback can open the popup again through AskAgain.
            var told = answer;
            answer = null;
            SetOff(false);
            told?.Invoke(account);
        }
    }

    public override void SetOff(bool useCloseConfirm)
    {
        base.SetOff(useCloseConfirm);
        inputPassword.Text = "";
        unconfirmed = null;
        // Emptied before the call, so that a callback which opens the popup again does not have
        // its new one wiped.
        var told = answer;
        answer = null;
        told?.Invoke(null);
    }

    static void Refuse(TextField field, string reason)
    {
        field.Need<FieldLook>().Refused = field.IsFocused = true;
        AlertUI.instance?.ShowAlert(reason.LC());
    }
}
