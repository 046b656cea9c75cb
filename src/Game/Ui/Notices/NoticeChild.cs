namespace Orvantis.Game;

/// <summary>A badge that says "something waits here"; its owner switches it.</summary>
public sealed class NoticeChild : Component
{
    public readonly EngineEvent<bool> eventChangeNotice = new();

    /// <summary>Its own switch is the state of the badge.</summary>
    public SceneObject iconNotice;

    /// <summary>The same badge in other places.</summary>
    public List<SceneObject> iconNotices = [];

    public void SetNotice(bool on)
    {
        var was = iconNotice.Active;
        iconNotice.Active = on;
        foreach (var icon in iconNotices)
            icon.Active = on;
        if (iconNotice.Active != was)
            eventChangeNotice.Raise(on);
    }

    public bool IsNotice() => iconNotice.Active;
}
