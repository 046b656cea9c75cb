namespace Orvantis.Game;

/// <summary>The line that tells the player what just happened, or why it did not.</summary>
public sealed partial class AlertUI : Component
{
    const int MostLetters = 1024;

    // From the top of the screen; the second one leaves the banner of a cleared stage and the name of the next one free.
    const float Place = 160, PlaceBelowBanner = 340;

    // The header of an open window: tabs and first rows below it stay free.
    const float PlaceOnWindow = 97;

    [Manager]
    public static AlertUI? instance;

    public Image? imageAlert;
    public Label? textAlert;
    public int delayCallId = -1;

    public override void OnDestroy()
    {
        imageAlert = null;
        textAlert = null;
        zv.cancelCall(delayCallId);
    }

    /// <summary>Shown for real seconds, 0 until the next one; null stands for a plain warning. A new text replaces the old.</summary>
    public void ShowAlert(string? message, float duration = 3, Color? color = null, SoundClip? audioClip = null, bool noSound = false)
    {
        if (imageAlert == null || textAlert == null)
            return;

        var isBannerSeen = BaseFrame.showCount == 0 && AlertReward.instance is { imageAlert.InPlay: true };
        imageAlert.SceneObject.UiRect!.AnchoredPosition = new(0, isBannerSeen ? -PlaceBelowBanner : BaseFrame.showCount > 0 ? -PlaceOnWindow : -Place);
        imageAlert.SceneObject.Active = true;
        message ??= "경고".LC();
        if (message.Length > MostLetters)
            message = message[..MostLetters];
        textAlert.Text = color is { } tone ? $"<color=#{tone.ToHex()}>{message}</color>" : message;

        zv.cancelCall(delayCallId);
        if (duration > 0)
            delayCallId = zv.delayCallIgnoreTimeScale(duration, CloseAlert);
        if (!noSound)
            AudioClips.PlayForUI(audioClip ?? AudioClips.Instance?.alertSound);
    }

    public void CloseAlert()
    {
        if (imageAlert != null)
            imageAlert.SceneObject.Active = false;
        zv.cancelCall(delayCallId);
    }
}

/// <summary>Tells a fixed message when it is clicked.</summary>
public sealed class MessageButton : Component
{
    public Button button;
    public string message;

    public override void OnCreate() => button.Clicked.Add(Tell);
    public override void OnDestroy() => button.Clicked.Remove(Tell);

    void Tell() => AlertUI.instance?.ShowAlert(message);
}
