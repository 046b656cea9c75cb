/*
 * Trades a typed key for the game it belongs to and puts that game's account in place of the one
 * on this device. OnClickLoad sends the key to /loadData; on success TakeOver clears the old game,
 * stops play, stores the new account and leads back to the title.
 */
namespace Orvantis.Game;

/// <summary>Brings the game of another device here, by its key.</summary>
public sealed class LoadGameFrame : BaseFrame
{
    public Button buttonLoad;
    public TextField inputField;

    public static SceneObject Build(out LoadGameFrame frame)
    {
        frame = new();
        return Popup("PopupLoadGame", frame, "불러오기", 560,
            Column(512,
                Paragraph(out _, 16, Palette.Second, Align.Center).With(new ZvLocaleTMPQel { idStr = "다른 기기에서 발급한 KEY를 입력해주세요." }),
                TextField(out frame.inputField, "KEY", 40)),
            Button(out frame.buttonLoad, "불러오기", ButtonKind.Aim, height: 60));
    }

    public override void OnCreate()
    {
        buttonLoad.Clicked.Add(OnClickLoad);
        inputField.KeepPlain();
        // Enter counts only while buttonLoad is interactable, so it cannot send a second request
        // while one is running.
        inputField.Presses(buttonLoad);
    }

    void OnClickLoad()
    {
        // Only an empty field is stopped here; a wrong key goes to the server, whose reason for
        // refusing is shown.
        if (inputField.Text.Length == 0)
        {
            AlertUI.instance?.ShowAlert("KEY를 정확하게 입력해주세요.".LC());
            return;
        }
        SetButtons(false);
        AccountRequest.Send("/loadData", new() { ["authKey"] = inputField.Text, ["language"] = AccountRequest.Language }, TakeOver,
            failed: () => SetButtons(true));
    }

    void TakeOver(JSONObject reply)
    {
        SetButtons(true);
        SetOff(false);
        var cloud = FirebaseManager.instance;
        FirebaseManager.RemoveFCMTokenFromServer();
        LocalNoti.CancelAllNotis();
        GameSaveDataManager.instance.DeleteAll(true);

        // Play ends before the new account stands here, so that nothing of the old one is saved into it.
        HttpNetworkManager.instance.StopGame(true, true);
        cloud.FBSignOut();
        CloudLogin.StoreAccount(reply);
        FirebaseManager.RestoreGlobalPrefs();
        // A firebaseId means the game is linked, so the remembered login is filled from the reply
        // without asking the player to sign in. This has to follow FBSignOut, which would
        // otherwise undo it.
        if (reply.GetFieldString("firebaseId").Length > 0)
            cloud._FBSignInCallback(reply.GetFieldString("_FBUser_DisplayName"), reply.GetFieldString("_FBUser_Email"),
                reply.GetFieldString("_FBUser_ProviderId"), reply.GetFieldString("_FBUser_UserId"));
        Preferences.Save();
        AccountRequest.TellAndReturnToTitle("불러오기에 성공했습니다.");
    }

    void SetButtons(bool on)
    {
        SetButtonsInteractable(on);
        buttonLoad.Interactable = on;
    }
}
