namespace Orvantis.Game;

/// <summary>Is drawn anew at the end of a frame in which something has changed: once, however many changes there were.</summary>
public abstract class DrawnLate : Component
{
    bool isStale;

    public virtual void RefreshInfo() => isStale = true;

    public override void OnLateFrame()
    {
        if (!isStale)
            return;

        isStale = false;
        Draw();
    }

    protected abstract void Draw();
}
