namespace Orvantis.Game;

/// <summary>Can tell what it is, to a pointer that rests on it.</summary>
public interface IExplained
{
    string? Explanation { get; }

    /// <summary>Stands beside the text: a frame and what is in it.</summary>
    (Sprite? Frame, Sprite? Icon) Portrait => default;
}

/// <summary>The one bubble that explains things; it stays by what it explains and inside the screen.</summary>
public sealed class TooltipUI : Component
{
    const float FadeTime = 0.15f, Gap = 12, PortraitSize = 76;

    // Long texts stay longer, and leave slowly.
    const float LetterTime = 0.01f, LeaveTime = 0.5f;

    // A pointer that only passes by asks nothing.
    const float RestTime = 0.4f;

    [Manager]
    public static TooltipUI? instance;

    public Label text;
    public CanvasGroup group;
    public SceneObject bubble, tail;
    public Image portraitFrame, portraitIcon;

    SceneObject? target;
    double endsAt, restsSince;
    Control? rested;
    bool isTold, isByRest;

    public static SceneObject Build()
    {
        var tooltip = new TooltipUI { group = new() { BlocksPointer = false } };
        var bubble = Widgets.Tooltip(out tooltip.text).As(out tooltip.bubble).With(tooltip.group);
        tooltip.tail = bubble.Find("Tail")!;
        var line = bubble.Need<Stack>();
        (line.Down, line.Spacing) = (false, 12);
        bubble.Children.Add(Picture(out tooltip.portraitFrame, "", PortraitSize)
            .Under(Picture(out tooltip.portraitIcon, "", PortraitSize * 0.76f).In(new() { Size = new(PortraitSize * 0.76f) })).Hidden());
        tooltip.portraitFrame.SceneObject.SiblingIndex = 0;
        return Widgets.Board("Tooltip", tooltip, bubble.Hidden());
    }

    public void Show(string message, SceneObject target, float seconds = 2)
    {
        AudioClips.PlayForUI(AudioClips.Instance?.tooltipSound);
        isTold = true;
        ShowSilently(message, target, seconds);
        bubble.DOSparkle(0.3f, 1.2f, targetFlashAmount: 0.7f, ignoreTimeScale: true, maxScale: 1.5f);
    }

    public void ShowSilently(string message, SceneObject target, float seconds = 2)
    {
        (this.target, endsAt, text.Text, isByRest) = (target, Clock.RealNow + seconds + message.Length * LetterTime, message, false);
        ShowPortrait(target);
        bubble.Active = true;
        bubble.UiRect!.LayOut();
        Follow();
        Tween.KillOf(group);
        group.Alpha = 0;
        group.DOFade(1, FadeTime).Real().Target(group);
    }

    /// <summary>Of the nearest thing at or above the target that explains itself.</summary>
    void ShowPortrait(SceneObject target)
    {
        var (frame, icon) = (target.Get<IExplained>() ?? target.GetAbove<IExplained>())?.Portrait ?? default;
        portraitFrame.SceneObject.Active = icon != null;
        (portraitFrame.Sprite, portraitIcon.Sprite) = (frame, icon);
    }

    public void Hide()
    {
        target = null;
        bubble.Active = false;
    }

    public override void OnLateFrame()
    {
        WatchPointer();
        if (!bubble.Active)
            return;

        var late = (float)(Clock.RealNow - endsAt) / LeaveTime;
        if (target == null || !target.InPlay || late >= 1)
        {
            Hide();
            return;
        }
        if (late > 0)
            group.Alpha = 1 - late;

        // A count may go on while it is read.
        if (isByRest)
            text.Text = ExplanationOf(target) ?? text.Text;
        Follow();
    }

    /// <summary>What a click would tell, or the whole of a text that had no room; it stays as long as the pointer does.</summary>
    void WatchPointer()
    {
        var now = Control.Hovered;
        if (!ReferenceEquals(now, rested))
        {
            (rested, restsSince, isTold) = (now, Clock.RealNow, false);
            if (isByRest && bubble.Active)
                Hide();
        }
        if (now is null || isTold || Clock.RealNow - restsSince < RestTime || Input.PointerHeld())
            return;

        isTold = true;
        if (ExplanationOf(now.SceneObject) is not { Length: > 0 } found)
            return;

        ShowSilently(found, now.SceneObject, float.MaxValue);
        isByRest = true;
    }

    static string? ExplanationOf(SceneObject thing)
    {
        if (thing.Get<IExplained>()?.Explanation is { Length: > 0 } own)
            return own;

        // The button of a row lies beside its texts.
        var whole = thing.Parent?.Get<RowLook>() is not null ? thing.Parent : thing;
        return whole.GetAllBelow<Label>(activeOnly: true).Find(static label => label.InPlay && label.IsCut)?.Text;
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
