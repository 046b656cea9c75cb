/*
 * Gathers the badges in noticeChildren into one. Init subscribes to each child and takes the first
 * state at once or, before the game has started, on eventStartGame. Later changes reach Light,
 * whose SetNotice on noticeChildThis raises that badge's own event and so carries the change a
 * level up.
 */
namespace Orvantis.Game;

/// <summary>Lit while any badge below it is; badges climb so from row to tab to menu.</summary>
public sealed class NoticeObject : Component
{
    public List<NoticeChild> noticeChildren = [];

    /// <summary>Stands for this one a level higher.</summary>
    public NoticeChild? noticeChildThis;
    public SceneObject? iconNotice;

    public override void OnCreate() => Init();

    public override void OnDestroy()
    {
        foreach (var child in noticeChildren)
            child?.eventChangeNotice.Remove(EventChangeNotice);
    }

    /// <summary>Again after the list has got others.</summary>
    public void Init()
    {
        foreach (var child in noticeChildren)
        {
            // Removing first keeps a repeated Init from subscribing to a child twice.
            child.eventChangeNotice.Remove(EventChangeNotice);
            child.eventChangeNotice.Add(EventChangeNotice);
        }
        if (User.instance is { started: true })
            RefreshNotice();
        else if (User.instance != null)
        {
            User.instance.eventStartGame -= OnStartGame;
            User.instance.eventStartGame += OnStartGame;
        }
    }

    public void OnStartGame() => RefreshNotice();

    public void RefreshNotice() => Light(IsAnyLit());

    public void EventChangeNotice(bool on)
    {
        // One lit child is enough, but one gone out proves nothing about the others, so they are
        // asked again.
        if (on)
            Light(true);
        else
            RefreshNotice();
    }

    public bool IsNotice() => noticeChildThis != null && noticeChildThis.IsNotice() || iconNotice is { Active: true } || IsAnyLit();

    bool IsAnyLit()
    {
        foreach (var child in noticeChildren)
            if (child.IsNotice())
                return true;

        return false;
    }

    void Light(bool on)
    {
        // Passed on even when nothing changed; SetNotice raises its event only if the badge flips.
        if (noticeChildThis != null)
            noticeChildThis.SetNotice(on);
        if (iconNotice != null)
            iconNotice.Active = on;
    }
}
