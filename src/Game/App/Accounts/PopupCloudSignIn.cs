namespace Orvantis.Game;

/// <summary>Asks for e-mail and password of a cloud account. A new pair makes a new account.</summary>
public sealed class PopupCloudSignIn : BaseFrame
{
    [Manager]
    public static PopupCloudSignIn? instance;

    public Label textTitle;
    public TextField inputEmail, inputPassword;

    string providerId = "";
    Action<CloudAccount?>? answer;

    public static SceneObject Build()
    {
        var popup = new PopupCloudSignIn();
        return Popup("PopupCloudSignIn", popup, out popup.textTitle, "", 560,
            Column(512,
                Text("이메일", 15, Palette.Second),
                TextField(out popup.inputEmail, "name@example.com", 100),
                Text("비밀번호", 15, Palette.Second),
                TextField(out popup.inputPassword, "8자 이상", 100),
                Paragraph(out var hint, 14, Palette.Second).With(new ZvLocaleTMPQel { idStr = "처음 사용하는 이메일과 비밀번호는 새 계정이 됩니다." })),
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
        (this.providerId, this.answer) = (providerId, answer);
        textTitle.Text = (providerId == CloudAccount.Apple ? LoginAccountType.AppleId : LoginAccountType.GoogleId).DisplayName();
        inputPassword.Text = "";
        SetOn();
        inputEmail.IsFocused = true;
    }

    public override void OnClickConfirm()
    {
        var email = inputEmail.Text.Trim();
        if (email.IndexOf('@') is < 1 || email.EndsWith('@'))
            Refuse(inputEmail, "이메일을 정확하게 입력해주세요.");
        else if (inputPassword.Text.Length < CloudAccount.ShortestPassword)
            Refuse(inputPassword, "비밀번호는 8자 이상이어야 합니다.");
        else
        {
            var account = CloudAccount.Of(providerId, email, inputPassword.Text);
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
