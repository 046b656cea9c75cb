namespace Orvantis.Game;

/// <summary>Questions about the account: the player reads why one was refused or failed.</summary>
static class AccountRequest
{
    /// <param name="answered">Runs in every outcome, before the others.</param>
    /// <param name="errorPrefix">Before the text of an error.</param>
    public static void Send(string path, JSONObject body, Action<JSONObject> succeeded, Action? answered = null, Action? failed = null, bool saveFirst = true,
        string errorPrefix = "tq unknown error: ")
    {
        HttpNetworkManager.instance.ReqInfo(path, body, saveFirst)?.Then(reply =>
        {
            answered?.Invoke();
            if (reply.GetFieldBool("success"))
            {
                succeeded(reply);
                return;
            }
            failed?.Invoke();
            AlertUI.instance?.ShowAlert(reply.GetFieldString("failReason"));
        }).Catch(error =>
        {
            answered?.Invoke();
            failed?.Invoke();
            var text = errorPrefix + error.Message;
            AlertUI.instance?.ShowAlert(text);
            zv.traceError(text);
        });
    }

    public static string Language => (LocalizeManager.instance?.type ?? LocalizeCsvData.Type.KO).ToString();

    /// <summary>Play has ended; the only way on leads to the start screen.</summary>
    public static void TellAndReturnToTitle(string what)
    {
        if (PopupSimpleConfirm.instance is not { } notice)
            return;

        notice.SetTitleAndDesc("알림".LC(), $"{what.LC()}\n{"시작 화면으로 돌아갑니다.".LC()}", false, User.instance.ForceGotoTitle);
        notice.BanClose(true, true);
    }

    /// <summary>Pictures and mark-up never enter a name, an address or a key.</summary>
    public static void KeepPlain(this TextField field) => field.Changed.Add(_ => field.Text = StringUtil.StripEmoji(field.Text));

    /// <summary>By Enter.</summary>
    public static void Presses(this TextField field, Button button) => field.Submitted.Add(_ =>
    {
        if (button.Interactable)
            button.Clicked.Raise();
    });
}
