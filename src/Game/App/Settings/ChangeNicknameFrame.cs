/*
 * Lets the player enter a new name, checks it on the device and sends it to the server. OnCreate
 * wires the button once, while OnEnable empties the field and brings name and price up to date at
 * each opening. ChangeName refuses with an alert or sends the request, and only the reply changes
 * the local record. User.instance.userInfo is the shared state: its nickChangeCount decides both
 * the shown price and the one charged.
 */
namespace Orvantis.Game;

/// <summary>A new name: the first is free, each later one costs gems.</summary>
public sealed class ChangeNicknameFrame : BaseFrame
{
    /// <summary>
    /// The cost line in Build spells out the 200 as text, so the two must change together.
    /// </summary>
    const int Price = 200;

    public Label textNickname;
    public TextField inputFieldNickname;
    public Button buttonChangeName;
    public SceneObject textFree, textDia;

    public static SceneObject Build(out ChangeNicknameFrame frame)
    {
        frame = new();
        return Popup("PopupChangeNickname", frame, "닉네임 변경", 560,
            Column(512,
                Text(out frame.textNickname, 20, Palette.Value, Align.Center),
                TextField(out frame.inputFieldNickname, "글자나 숫자 2~12자", 12),
                Text("첫 변경은 무료입니다.", 15, Palette.Good, Align.Center).As(out frame.textFree),
                Text("변경 비용: 보석 200개", 15, Palette.Second, Align.Center).As(out frame.textDia)),
            Button(out frame.buttonChangeName, "변경", ButtonKind.Aim, height: 60));
    }

    public override void OnCreate()
    {
        buttonChangeName.Clicked.Add(ChangeName);
        inputFieldNickname.KeepPlain();
        inputFieldNickname.Presses(buttonChangeName);
    }

    public override void OnEnable()
    {
        base.OnEnable();
        inputFieldNickname.Text = "";
        inputFieldNickname.IsFocused = true;
        RefreshInfo();
    }

    void RefreshInfo()
    {
        var record = User.instance.userInfo;
        // Markup is off for this label, so a name that contains tags shows as it was typed.
        textNickname.Rich = false;
        textNickname.Text = record.userNickName ?? "";
        // Just one of the two lines shows: the free one at a count of 0, the cost from 1 on.
        textDia.Active = record.nickChangeCount != 0;
        textFree.Active = !textDia.Active;
    }

    void ChangeName()
    {
        var record = User.instance.userInfo;
        var price = record.nickChangeCount != 0 ? Price : 0;
        var name = inputFieldNickname.Text;
        // The first reason that applies wins: with 150 gems and one earlier change the player
        // hears about the gems, even if the field is empty. The comparison with the present name
        // is exact, so a change of case counts as a new name.
        var refusal = record.allDia < price ? "보석이 부족합니다."
            : name.Length == 0 ? "이름을 입력해주세요."
            : name == record.userNickName ? "다른 이름을 입력하세요."
            : null;
        if (refusal is not null)
        {
            AlertUI.instance?.ShowAlert(refusal.LC());
            return;
        }

        SetButtons(false);
        AccountRequest.Send("/changeNick", new() { ["newNickName"] = name }, reply =>
        {
            // The price was fixed before the request, so raising the count here doesn't alter it.
            // The count must rise before RefreshInfo, which would otherwise still show the change
            // as free.
            record.nickChangeCount++;
            User.instance.SetNickname(reply.GetFieldString("newNickName"), price);
            RefreshInfo();
            SetOff();
            AlertUI.instance?.ShowAlert("이름을 변경하였습니다.".LC(), 3, Palette.Good, AudioClips.Instance?.hotTimeBuffStartSound);
        }, () => SetButtons(true));
    }

    void SetButtons(bool on)
    {
        SetButtonsInteractable(on);
        buttonChangeName.Interactable = on;
    }
}
