/*
 * Removes the player's account after a phrase has been typed, in an ordinary popup and in one for
 * GDPR requests. Both tie the confirm button to the text field, send /removeAccount with different
 * flags, and act only when the server agrees; otherwise AccountRequest shows the reason and the
 * popup stays open. The ordinary popup leads back to the title, the GDPR one shows a notice and
 * quits the app.
 */
namespace Orvantis.Game;

/// <summary>A guest's account goes at once; a linked one after a time to think again.</summary>
public sealed class PopupAccountRemoval : BaseFrame
{
    public TextField inputField;
    public Label textDesc, textDescGuest;

    public static SceneObject Build(out PopupAccountRemoval popup)
    {
        popup = new();
        return Popup("PopupAccountRemoval", popup, "계정 삭제", 560,
            Column(512,
                Paragraph(out popup.textDesc, 16).With(new ZvLocaleTMPQel
                {
                    idStr = "탈퇴를 신청하면 31일 후 모든 게임 정보가 삭제됩니다.\n그 전에 로그인하면 계정을 복구할 수 있습니다.\n계속하려면 아래 문구를 입력해주세요.",
                }),
                Paragraph(out popup.textDescGuest, 16).With(new ZvLocaleTMPQel { idStr = "게스트 계정은 즉시 삭제되며 복구할 수 없습니다.\n계속하려면 아래 문구를 입력해주세요." }),
                TextField(out popup.inputField, "계정을 삭제합니다", 60)),
            Button(out popup.buttonCancel!, "취소", height: 60), Button(out popup.buttonConfirm!, "삭제", height: 60));
    }

    static bool IsGuest => FirebaseManager.instance.GetLoginAccountType() == LoginAccountType.GuestId;

    /// <summary>
    /// Build must have set buttonConfirm and inputField before this runs.
    /// </summary>
    public override void OnCreate() => inputField.Guard(buttonConfirm!);

    public override void OnEnable()
    {
        base.OnEnable();
        inputField.Text = "";
        // The check is put off by a delay of zero instead of running inside OnEnable, and it does
        // not depend on the game's time scale.
        zv.delayCallIgnoreTimeScale(0, () => inputField.AllowIfTyped(buttonConfirm!));
        // Exactly one of the two texts is shown: immediate deletion for a guest, the 31 days for a
        // linked account.
        textDescGuest.SceneObject.Active = IsGuest;
        textDesc.SceneObject.Active = !IsGuest;
    }

    public override void OnClickConfirm()
    {
        // Read once, before the request: the callback signs the guest out, and its branch and
        // message must match the guestLogined flag that was sent.
        var isGuest = IsGuest;
        AudioClips.PlayForUI(AudioClips.Instance?.closeSound);
        AccountRequest.Send("/removeAccount", new() { ["removeFlag"] = true, ["guestLogined"] = isGuest, ["gdpr"] = false }, _ =>
        {
            SetOff(false);
            var cloud = FirebaseManager.instance;
            // A guest's data is deleted on this device right away, then the sign-out follows and
            // the global preferences are restored and saved. A linked account only stops play,
            // since its popup promises that a login within 31 days brings it back.
            if (isGuest)
            {
                cloud.DeleteUserDataAndStopGame();
                cloud.FBSignOut();
                FirebaseManager.RestoreGlobalPrefs();
                Preferences.Save();
            }
            else
                cloud.StopGame(true);
            AccountRequest.TellAndReturnToTitle(isGuest ? "게스트 계정 삭제 완료." : "회원 탈퇴 신청 완료.");
        });
    }
}

/// <summary>The removal that a player asks for who had agreed as the law of Europe wants it.</summary>
public sealed class PopupGDPRAccountRemoval : BaseFrame
{
    public TextField inputField;
    public SceneObject GDPRAccountRemovalProcessNotice;

    public static SceneObject Build(out PopupGDPRAccountRemoval popup)
    {
        popup = new();
        var made = Popup("PopupGDPRAccountRemoval", popup, "계정 삭제", 560,
            Column(512,
                Paragraph(out _, 16).With(new ZvLocaleTMPQel { idStr = "계정과 모든 게임 정보가 8일 후 삭제됩니다.\n계속하려면 아래 문구를 입력해주세요." }),
                TextField(out popup.inputField, "계정을 삭제합니다", 60)),
            Button(out popup.buttonCancel!, "취소", height: 60), Button(out popup.buttonConfirm!, "삭제", height: 60));
        // The notice stands beside the popup and not inside it, so it can still be shown after
        // SetOff has closed the popup.
        return new("GDPRRemoval") { UiRect = UiRect.Fill(), Children = [made, BuildNotice().As(out popup.GDPRAccountRemovalProcessNotice)] };
    }

    /// <summary>What is shown of an account on its way out.</summary>
    internal static SceneObject BuildNotice() => new("GDPRAccountRemovalProcessNotice")
    {
        UiRect = UiRect.Fill(),
        Active = false,
        Components = [new Image { Color = Palette.Dark }],
        Children =
        [
            new("Frame")
            {
                UiRect = new() { Size = new(560, 200) },
                Components = [new Image { Sprite = Assets.Get<Sprite>("UI/window") }],
                Children =
                [
                    Text(out _, 18, align: Align.Center).Named("TextAccount").In(UiRect.At(0, 84, 512, 30, Align.Top)),
                    Text(out _, 18, Palette.Value, Align.Center).Named("TextDate").In(UiRect.At(0, 124, 512, 30, Align.Top)),
                ],
            },
        ],
    };

    public override void OnCreate() => inputField.Guard(buttonConfirm!);

    public override void OnEnable()
    {
        base.OnEnable();
        zv.delayCallIgnoreTimeScale(0, () => inputField.AllowIfTyped(buttonConfirm!));
    }

    public override void OnClickConfirm()
    {
        AudioClips.PlayForUI(AudioClips.Instance?.closeSound);
        // Same path as the ordinary removal; gdpr set to true tells the server which kind is asked
        // for. This popup's text names 8 days instead of 31.
        AccountRequest.Send("/removeAccount", new() { ["removeFlag"] = true, ["guestLogined"] = false, ["gdpr"] = true }, _ =>
        {
            SetOff(false);
            FirebaseManager.instance.StopGame(false);
            // The path must match the names given in BuildNotice; renaming Frame or one of its
            // texts there makes this lookup fail at run time, not at build time.
            GDPRAccountRemovalProcessNotice.Find("Frame/TextDate")!.Need<Label>().Text = "";
            GDPRAccountRemovalProcessNotice.Find("Frame/TextAccount")!.Need<Label>().Text = "Your Account: " + User.instance.userInfo.userId;
            GDPRAccountRemovalProcessNotice.Active = true;
            App.Quit();
        });
    }
}
