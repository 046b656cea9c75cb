/*
 * Takes a frame from the wish to close to being hidden. The back key and the ground raise the
 * click of the way-out button, whose handler leads through SetOff to _SetOff. Without an animator
 * the frame hides at once; with one in play, offing stays true until PopupClose finishes the job.
 * Frames directly under "FrameGroup" also switch the battle screen off after opening and on again
 * when the last one closes.
 */
namespace Orvantis.Game;

public partial class BaseFrame
{
    IEnumerable<Button?> Buttons => [buttonBlank, buttonClose, buttonCancel, buttonConfirm];

    bool IsInFrameGroup => SceneObject.Parent?.Name == "FrameGroup";

    Button? WayOut => buttonClose.Alive() ?? buttonCancel.Alive() ?? buttonConfirm.Alive();

    /// <summary>What the back key and the dark ground do: close, else cancel, else confirm.</summary>
    public void InvokeClose() => WayOut?.Clicked.Raise();

    void OnClickGround()
    {
        // Ignores the ground for the first 0.3 seconds after opening, and while the way out is
        // disabled.
        if (WayOut is { Interactable: true } && Clock.RealNow - openedAt > DoubleClick)
            InvokeClose();
    }

    public void _SetOff(bool useCloseConfirm)
    {
        // Stops a second close from raising the confirm event again. A frame with a canvas group
        // stays active when hidden, so BlocksPointer tells whether it is shown.
        if (offing || (canvasGroup != null ? !canvasGroup.BlocksPointer : !SceneObject.Active))
            return;

        var isLast = showCount == 1; // hiding it lowers the count
        if (popupAnimator == null)
            Hide();
        else
        {
            if (SceneObject.InPlay)
            {
                offing = true;
                popupAnimator.Fire("Off");
            }
            else
                SceneObject.Active = false;
            // No button may act on a frame that is closing; PopupClose, or SetOn when it
            // interrupts the closing, enables them again.
            EnableButtons(false);
        }

        if (this.useCloseConfirm && useCloseConfirm)
            eventOnConfirm.Raise();

        // The game shows again while the last frame still closes.
        if (isLast && IsInFrameGroup)
            SetActiveInGameUIAndCamera(true);
    }

    /// <summary>The closing animation has ended.</summary>
    public void PopupClose()
    {
        offing = false;
        Hide();
        // Needed for a frame with a canvas group: its object stays active, so no OnEnable would
        // turn the buttons on again.
        EnableButtons(true);
    }

    /// <summary>The battle screen and its cameras rest while a main frame covers them.</summary>
    public static void SetActiveInGameUIAndCamera(bool value)
    {
        var hud = BattleHud.instance;
        if (hud?.ingameUI is { } screen)
            (screen.Interactable, screen.Alpha) = (value, value ? 1 : 0);
        // During power saving the cameras are left as they are; just the battle screen above has
        // been switched.
        if (PowerSaving.Instance == null || PowerSaving.isPowerSaving)
            return;

        PowerSaving.Instance.SetActiveTurnOffCameras(value);
        if (hud?.emptyCamera is { } still)
            still.Active = !value;
    }

    void AfterOpening()
    {
        // Runs by a delayed call, so the frame may have been closed or destroyed since it was
        // enabled.
        if (this == null || !SceneObject.InPlay)
            return;

        PadComponent.instance?.OnPointerUp(null);
        if (IsInFrameGroup)
            SetActiveInGameUIAndCamera(false);
    }

    void Hide()
    {
        // This way the object stays active, so hiding does not set off OnDisable with its
        // showCount and back-key steps.
        if (canvasGroup != null)
            (canvasGroup.Alpha, canvasGroup.BlocksPointer) = (0, false);
        else
            SceneObject.Active = false;
    }

    void EnableButtons(bool value)
    {
        foreach (var button in Buttons)
            if (button != null)
                button.Interactable = value;
    }
}
