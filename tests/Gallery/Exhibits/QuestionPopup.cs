/*
 * Builds a popup that asks to confirm a nickname change at a price of 200, with its cancel and
 * confirm buttons stored in a BaseFrame.
 */
namespace Orvantis.Gallery;

/// <summary>A question with a price.</summary>
public sealed class QuestionPopup : Exhibit
{
    public override SceneObject Build()
    {
        var frame = new BaseFrame();
        var popup = Popup("PopupQuestion", frame, "닉네임 변경", 560,
            Column(500, Space(10, 10), Text("닉네임을 변경하시겠습니까?", 18, align: Align.Center), Text(out var names, 18, align: Align.Center), Space(10, 10)),
            Widgets.Button(out frame.buttonCancel!, "취소", height: 100),
            PriceButton(out frame.buttonConfirm!, out _, "변경", "Icons/gem", height: 100).Priced(look => look.Show("200", true)));
        // The text exists only once the column inside the popup has been built.
        names.Text = "노바 → <color=#FFF6B0>새벽노바</color>";
        popup.Active = true;
        return popup;
    }
}
