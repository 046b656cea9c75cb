namespace Orvantis.Game;

/// <summary>Keeps the player on a tab while its game runs: the close button and the other tabs of the frame are off.</summary>
sealed class FrameLock
{
    readonly List<Control> locked = [];

    public void Set(SceneObject panel, bool on)
    {
        if (!on && locked.Count == 0 && panel.GetAbove<BaseFrame>() is { } frame)
        {
            locked.AddRange(frame.SceneObject.GetAllBelow<TabItem>().Select(static tab => (Control)tab.button).Where(static button => button.Interactable));
            if (frame.buttonClose is { } close)
                locked.Add(close);
        }
        foreach (var control in locked)
            control.Interactable = on;
        if (on)
            locked.Clear();
    }
}
