namespace Orvantis.Game;

/// <summary>The one bubble that explains things; it stays by what it explains and inside the screen.</summary>
public sealed class TooltipUI : Component
{
    const float FadeTime = 0.15f, Gap = 12;

    public static TooltipUI? instance;

    public Label text;
    public CanvasGroup group;
    public SceneObject bubble, tail;

    SceneObject? target;
    double endsAt;

    [AtLoad]
    static void StaticInit() => instance = null;

    public static SceneObject Build()
    {
        var tooltip = new TooltipUI { group = new() { BlocksPointer = false } };
        var bubble = Widgets.Tooltip(out tooltip.text).As(out tooltip.bubble).With(tooltip.group);
        tooltip.tail = bubble.Find("Tail")!;
        return Widgets.Board("Tooltip", tooltip, bubble.Hidden());
    }

    public override void OnCreate() => instance = this;

    public void Show(string message, SceneObject target, float seconds = 2)
    {
        AudioClips.PlayForUI(AudioClips.Instance?.tooltipSound);
        ShowSilently(message, target, seconds);
    }

    public void ShowSilently(string message, SceneObject target, float seconds = 2)
    {
        (this.target, endsAt, text.Text) = (target, Clock.RealNow + seconds, message);
        bubble.Active = true;
        bubble.UiRect!.LayOut();
        Follow();
        Tween.KillOf(group);
        group.Alpha = 0;
        group.DOFade(1, FadeTime).Real().Target(group);
    }

    public void Hide()
    {
        target = null;
        bubble.Active = false;
    }

    public override void OnLateFrame()
    {
        if (!bubble.Active)
            return;

        if (target == null || !target.InPlay || Clock.RealNow >= endsAt)
            Hide();
        else
            Follow();
    }

    /// <summary>Under its target, or over it where there is no room.</summary>
    void Follow()
    {
        var screen = SceneObject.UiRect!.Size;
        var size = bubble.UiRect!.Size;
        Span<Vector3> corners = stackalloc Vector3[4];
        target!.UiRect!.GetCorners(corners);
        var (low, high) = (SceneObject.ToLocal(corners[0]), SceneObject.ToLocal(corners[2]));
        var middle = (low.X + high.X) / 2;
        var isBelow = low.Y - Gap - size.Y > -screen.Y / 2;
        var x = Math.Clamp(middle, (size.X - screen.X) / 2 + 4, (screen.X - size.X) / 2 - 4);
        bubble.UiRect.AnchoredPosition = new(x, isBelow ? low.Y - Gap - size.Y / 2 : high.Y + Gap + size.Y / 2);

        var reach = MathF.Max(0, size.X / 2 - 24);
        tail.UiRect!.AnchoredPosition = new(Math.Clamp(middle - x, -reach, reach), tail.UiRect.AnchoredPosition.Y);
        tail.Active = isBelow;
    }
}
