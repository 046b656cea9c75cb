/*
 * Lets the player mark a language and applies it only on confirmation. Build makes one button for
 * each language, and a click merely moves the mark. OnClickConfirm closes the popup if nothing
 * changed, switches at once while the game has not started, and otherwise asks the player and then
 * the server. Switch stores the choice and sends the player back to the title.
 */
namespace Orvantis.Game;

/// <summary>The language picker. A change starts the game anew, with all its tables.</summary>
public sealed class PopupLanguage : BaseFrame
{
    /// <summary>
    /// This array and radioImages are indexed by the number of the language, so the enum's values
    /// must run from 0 without gaps.
    /// </summary>
    public Button[] buttons;
    public Image[] radioImages;
    public Sprite? spriteRadioOn, spriteRadioOff;
    /// <summary>
    /// The marked language, which may differ from the one in use until it is confirmed.
    /// </summary>
    public LocalizeCsvData.Type selectedType;

    static LocalizeCsvData.Type Current => LocalizeManager.instance?.type ?? LocalizeCsvData.Type.KO;

    public static SceneObject Build(out PopupLanguage popup)
    {
        popup = new() { spriteRadioOn = Assets.Get<Sprite>("UI/row-selected"), spriteRadioOff = Assets.Get<Sprite>("UI/row") };
        var types = Enum.GetValues<LocalizeCsvData.Type>();
        (popup.buttons, popup.radioImages) = (new Button[types.Length], new Image[types.Length]);
        var grid = new SceneObject("Languages")
        {
            UiRect = new() { Size = new(512, 40), FitHeight = true },
            Components = [new Grid { Columns = 2, CellSize = new(250, 56), Spacing = new(12, 8) }],
        };
        foreach (var type in types)
        {
            var (button, image) = (popup.buttons[(int)type], popup.radioImages[(int)type]) = (new(), new() { Sprite = popup.spriteRadioOff });
            var name = Text(out var label, 18, align: Align.Center);
            label.Text = LocalizeManager.GetLangStr(type);
            grid.Children.Add(new(type.ToString()) { UiRect = new(), Components = [image, button], Children = [name.Filling()] });
        }
        return Popup("PopupLanguage", popup, "언어", 560, grid, Button(out popup.buttonConfirm!, "확인", ButtonKind.Aim, height: 60));
    }

    public override void OnCreate()
    {
        for (var i = 0; i < buttons.Length; i++)
        {
            // Declared inside the loop so that each handler keeps its own language; a handler that
            // captured `i` would see its value after the loop.
            var type = (LocalizeCsvData.Type)i;
            buttons[i].Clicked.Add(() =>
            {
                SetSelectedType(type);
                AudioClips.PlayForUI(AudioClips.Instance?.costumeSelectSound);
            });
        }
    }

    /// <summary>Begins at the language in use, whatever was marked the last time and not confirmed.</summary>
    public override void OnEnable()
    {
        base.OnEnable();
        SetSelectedType(Current);
    }

    public void SetSelectedType(LocalizeCsvData.Type type)
    {
        // The old mark goes off before the new one comes on. When both are the same language, as
        // on reopening without a change, the other order would leave nothing marked.
        radioImages[(int)selectedType].Sprite = spriteRadioOff;
        selectedType = type;
        radioImages[(int)type].Sprite = spriteRadioOn;
    }

    public override void OnClickConfirm()
    {
        base.OnClickConfirm();
        if (selectedType == Current)
            SetOff(false);
        else if (!User.instance.started)
            Switch(selectedType);
        else
            PopupConfirm.instance?.SetTitleAndDesc("안내".LC(), "언어를 변경하시겠습니까?".LC(), false, TellServer);
    }

    void TellServer()
    {
        var chosen = selectedType; // another may be marked by the time of the answer
        var body = new JSONObject { ["language"] = chosen.ToString() };
        if (Preferences.Has("__fcm_token__"))
            body["fcm_token"] = Preferences.GetText("__fcm_token__");
        // Switch waits for a reply with success. A refusal or a failed request only shows an
        // alert, and the language stays as it was.
        HttpNetworkManager.instance.ReqInfo("/changeLanguage", body)?.Then(reply =>
        {
            if (reply.GetFieldBool("success"))
                Switch(chosen);
            else
                AlertUI.instance?.ShowAlert(reply.GetFieldString("failReason"));
        }).Catch(error =>
        {
            zv.traceError($"언어 변경 실패.(연결이 원활하지 않습니다.): {error.Message}");
            AlertUI.instance?.ShowAlert($"{"(연결이 원활하지 않습니다.)".LC()}: {error.Message}");
        });
    }

    /// <summary>At the title nobody but this device has to know.</summary>
    static void Switch(LocalizeCsvData.Type type)
    {
        // Set before ChangeLanguage, which reads disableChangeEvent to decide whether to raise
        // eventChangeLanguage; set later, the labels would still change one by one.
        LocalizeManager.reloadCSV = LocalizeManager.disableChangeEvent = true;
        LocalizeManager.instance.ChangeLanguage(type);
        HttpNetworkManager.instance.StopGame(true, true);
        User.instance.ForceGotoTitle();
    }
}
