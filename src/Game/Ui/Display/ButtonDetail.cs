namespace Orvantis.Game;

/// <summary>A button that explains something in a notice.</summary>
public sealed class ButtonDetail : Component
{
    /// <summary>In Korean, as they stand in the list of texts.</summary>
    public string title = "", message = "";
    public Vector2 frameSize = new(660, 400);
    public Align horizontalAlignmentOption = Align.Left;
    public Button button;

    public override void OnCreate()
    {
        button = Need<Button>();
        button.Clicked.Add(OnClickButton);
    }

    public void OnClickButton() => PopupSimpleConfirm.instance?.SetTitleAndDesc(title.LC(), message.LC(), false, null, frameSize, horizontalAlignmentOption);
}
