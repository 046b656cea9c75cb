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
            foreach (var way in new[] { frame.buttonClose, frame.Get<Button>() }) // the dark ground closes, too
                if (way is not null)
                    locked.Add(way);
        }
        foreach (var control in locked)
            control.Interactable = on;
        if (on)
            locked.Clear();
    }
}
