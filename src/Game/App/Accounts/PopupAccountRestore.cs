/*
 * Shows how long an account whose removal was requested has left, and sends the request that takes
 * the removal back. OnEnable reads the account record, fixes completeDate and chooses between two
 * faces: the popup's own frame with its confirm button, or the notice from PopupGDPRAccountRemoval
 * when gdprAgree is 1. OnFrame then rewrites the countdown from the server-adjusted clock until
 * completeDate has passed, when completed is set and the buttons are locked. A successful restore
 * stops the game and leads back to the title.
 */
using System.Globalization;

namespace Orvantis.Game;

/// <summary>Met at the login by who has asked for the removal of the account: it can still be taken back until the day comes.</summary>
public sealed class PopupAccountRestore : BaseFrame
{
    const int Days = 31, DaysInEurope = 8;

    public SceneObject GDPRAccountRemovalProcessNotice;
    public Label textRequestDate, textCompleteDate;

    DateTimeOffset completeDate;
    bool completed, isGdpr;
    Label textCompleteDateGDPR;

    public static SceneObject Build(out PopupAccountRestore popup)
    {
        popup = new();
        var made = Popup("PopupAccountRestore", popup, "계정 복구", 560,
            Column(512,
                Paragraph(out _, 16, align: Align.Center).With(new ZvLocaleTMPQel { idStr = "탈퇴 신청된 계정입니다.\n계정을 복구하시겠습니까?" }),
                Text(out popup.textRequestDate, 15, Palette.Second, Align.Center),
                Text(out popup.textCompleteDate, 15, Palette.Value, Align.Center)),
            Button(out popup.buttonConfirm!, "계정 복구", ButtonKind.Aim, height: 60));
        made.Under(PopupGDPRAccountRemoval.BuildNotice().As(out popup.GDPRAccountRemovalProcessNotice));
        return made;
    }

    public override void OnCreate()
    {
        RefreshSetup();
        App.QuitRequested += OnApplicationWantsToQuit;
    }

    /// <summary>
    /// Has to remove the same method that OnCreate added; the event would otherwise go on calling a
    /// destroyed popup.
    /// </summary>
    public override void OnDestroy() => App.QuitRequested -= OnApplicationWantsToQuit;

    /// <summary>The login that led here has made a session.</summary>
    void OnApplicationWantsToQuit(System.ComponentModel.CancelEventArgs _)
    {
        if (User.instance is { userInfo.userIdx: not 0 } && HttpNetworkManager.instance is { } network)
            network.ReqInfoSync("/logout", new() { ["version"] = Initializer.getClientVersionStr() });
    }

    // It is not on the back-key stack: there is no game behind it.
    public override void OnEnable()
    {
        var record = User.instance.userInfo;
        if (record.userIdx == 0)
            return;

        var asked = record.removeAccountTime.InServerTime();
        isGdpr = record.gdprAgree == 1;
        // The time of day is dropped, so the count runs to midnight at the server's offset: a
        // request at 15:20 on the 1st with 8 days ends at 00:00 on the 9th.
        completeDate = new DateTimeOffset(asked.Date, ServerTime.Offset).AddDays(isGdpr ? DaysInEurope : Days);
        // Needed for both kinds of account, since RefreshCompleteDateText writes to both labels
        // whichever face is shown.
        textCompleteDateGDPR = GDPRAccountRemovalProcessNotice.Find("Frame/TextDate")!.Need<Label>();
        GDPRAccountRemovalProcessNotice.Active = isGdpr;
        if (isGdpr)
            GDPRAccountRemovalProcessNotice.Find("Frame/TextAccount")!.Need<Label>().Text = "Your Account: " + record.userId;
        else
            textRequestDate.Text = $"{"회원 탈퇴 신청 일자:".LC()} {asked.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture)} (KST,UTC+9)";
        SceneObject.Find("Frame")!.Active = !isGdpr;
        RefreshCompleteDateText();
    }

    public override void OnDisable() { }

    public override void OnFrame() => RefreshCompleteDateText();

    void RefreshCompleteDateText()
    {
        // The device reading is labelled with the server's offset, not converted, and GetDiffTime
        // then corrects it in seconds; a positive difference moves now back and lengthens the
        // wait.
        var now = new DateTimeOffset(Clock.Device.DateTime, ServerTime.Offset).AddSeconds(-User.instance.GetDiffTime());
        var remaining = completeDate - now;
        if (remaining >= TimeSpan.Zero)
        {
            // Gives for example D-3, 04h 05m 06s; fractions of a second are cut off.
            var time = remaining.ToString(@"\D\-d\,\ hh\h\ mm\m\ ss\s", CultureInfo.InvariantCulture);
            textCompleteDateGDPR.Text = time;
            textCompleteDate.Text = $"{"탈퇴 처리 완료 일자:".LC()} {time}";
            return;
        }
        if (completed)
            return;

        completed = true;
        SetButtonsInteractable(false);
        textCompleteDateGDPR.Text = "Account removal process is complete.";
        textCompleteDate.Text = "탈퇴 처리가 완료되었습니다.".LC();
    }

    /// <summary>The title waits for another tap, or another account.</summary>
    public override void OnClickClose()
    {
        base.OnClickClose();
        Initializer.Instance?.ResetStart();
    }

    public override void OnClickConfirm()
    {
        // Accounts that see the notice are not restored from here, so a confirm is dropped before
        // any sound or request.
        if (isGdpr)
            return;

        AudioClips.PlayForUI(AudioClips.Instance?.closeSound);
        AccountRequest.Send("/restoreAccount", new() { ["restoreFlag"] = true, ["language"] = AccountRequest.Language }, _ =>
        {
            SetOff(false);
            FirebaseManager.instance.StopGame(true);
            AccountRequest.TellAndReturnToTitle("계정 복구 완료.");
        });
    }
}
