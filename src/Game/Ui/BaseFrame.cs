namespace Orvantis.Game;

/// <summary>Base of every screen and popup: opening, closing, and its place on the back-key stack.</summary>
public class BaseFrame : Component
{
    /// <summary>Frames that are enabled.</summary>
    public static int showCount;

    public Button? buttonClose;
    public Button? buttonCancel;
    public Button? buttonConfirm;
    public readonly EngineEvent eventOnConfirm = new();

    [AtLoad]
    static void StaticInit() => showCount = 0;

    public virtual void SetOn(bool useCloseConfirm = false) => SceneObject.Active = true;
    public virtual void SetOff(bool useCloseConfirm) => SceneObject.Active = false;
    public virtual void SetOff() => SetOff(true);
}
