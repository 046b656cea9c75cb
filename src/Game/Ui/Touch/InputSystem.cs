namespace Orvantis.Game;

/// <summary>Touches outside the controls: the mark under the finger, and how long the player has been away.</summary>
public sealed class InputSystem : Component
{
    [Manager]
    public static InputSystem? instance;

    /// <summary>Shows up where the pointer goes down.</summary>
    public SceneObject? touchObject;

    /// <summary>For developers: no stage has to be cleared first, no power reached.</summary>
    public bool ignoreTabNeedChapterNum;

    /// <summary>Real seconds since the last touch or key.</summary>
    public float elaspsedTimeFromTouch;

    public override void OnCreate() => Input.Received += OnInput;
    public override void OnDestroy() => Input.Received -= OnInput;

    /// <summary>Who steers by keys is no more away than who taps.</summary>
    void OnInput(InputEvent happening)
    {
        if (happening.IsKeyboard)
            elaspsedTimeFromTouch = 0;
    }

    public override void OnFrame()
    {
        if (Input.PointerPressed())
            SetTouch(new(Input.Pointer, 0));

        elaspsedTimeFromTouch += Clock.RealDelta;
        if (SettingFrame.isAutoPowerSaving && elaspsedTimeFromTouch > SettingFrame.autoPowerSavingTime * 60
            && User.instance is { started: true } && !PowerSaving.isPowerSaving)
            PowerSaving.Instance?.StartPowerSaving();
    }

    /// <summary>The player is here: restarts the clock and ends a drag that was forgotten.</summary>
    public void SetTouch(Vector3 pos)
    {
        if (touchObject != null)
        {
            touchObject.Active = false;
            touchObject.Active = true;
            touchObject.Position = pos;
        }
        elaspsedTimeFromTouch = 0;
        DragButton.currentDragingButton.Alive()?.EndDrag(null);
    }

    /// <summary>Keys steer the hero only while nothing is open and nobody writes.</summary>
    public static bool canInputCheatKey() =>
        User.instance is { started: true } && LevelManager.Instance != null
        && Control.Selected is not TextField { IsFocused: true } && BaseFrame.showCount == 0;
}
