/*
 * Moves the content of a scroll view by wheel, by drag, by pulling the thumb and by the throw that
 * outlasts a drag. Wheel, drag and throw pass through Shift, which turns canvas units into shares
 * of the hidden size; the thumb calls Go itself. Go clamps the position and calls Show, which
 * places the content and sizes the thumb. Follow corrects the position when layout has changed a
 * size.
 */
using System.Numerics;

namespace Orvantis.Engine;

public sealed partial class ScrollView
{
    const float WheelStep = 90;
    const float Slowing = 6;
    const float SmallestThumb = 44;

    static readonly List<ScrollView> all = [];

    /// <summary>
    /// Speed is in canvas units per second. The other two hold the sizes at the last Show, by which
    /// Follow sees a change.
    /// </summary>
    Vector2 speed, shownHidden, shownView;
    bool isPulled, pullsThumb;

    internal static void Reset() => all.Clear();

    /// <summary>After layout: rows that came below the part in sight must not move it.</summary>
    internal static void FollowAll()
    {
        foreach (var view in all)
            view.Follow();
    }

    /// <summary>The nearest view at or above that object which can still move that way.</summary>
    internal static void Turn(SceneObject? from, float notches)
    {
        // A view that is already at its end returns false, so the turn passes on to a view further
        // up.
        for (; from is not null; from = from.Parent)
            if (from.Get<ScrollView>() is { Enabled: true } view && view.Turn(notches))
                return;
    }

    internal override void Join() => all.Add(this);
    internal override void Leave()
    {
        all.Remove(this);
        speed = Vector2.Zero;
        isPulled = false;
    }

    public override void OnDrag(PointerEvent? pointer)
    {
        if (pointer is null)
            return;

        // Ask before isPulled is set: IsThumb decides only at the start of a pull and then repeats
        // its answer.
        var isThumb = IsThumb(pointer);
        isPulled = true;
        if (isThumb)
        {
            // The way the thumb has left: in a track of 400 a thumb of 100 has 300, so a pull of
            // 30 moves the position by 0.1.
            var track = Thumb!.Parent!.UiRect!.Size.Y - Thumb.UiRect!.Size.Y;
            if (track > 0)
                Go(position + new Vector2(0, pointer.Delta.Y / track));
            return;
        }
        Shift(-pointer.Delta);
        // Half old speed, half new, so one jerky frame does not decide the throw. A frame without
        // time is left out, as it would divide by zero.
        if (Clock.RealDelta > 0)
            speed = Vector2.Lerp(speed, -pointer.Delta / Clock.RealDelta, 0.5f);
    }

    public override void OnDragEnd(PointerEvent? pointer) => isPulled = false;

    public override void OnFrame()
    {
        if (speed == Vector2.Zero)
            return;

        // It slows down while it is held, too: who rests before he lets go throws nothing.
        if (!isPulled)
            Shift(speed * Clock.RealDelta);
        // The exponent makes the slowing independent of the frame rate: after a sixth of a second
        // about 37% is left. It never reaches zero by itself, hence the cut below 8.
        speed *= MathF.Exp(-Slowing * Clock.RealDelta);
        if (speed.Length() < 8)
            speed = Vector2.Zero;
    }

    bool Turn(float notches)
    {
        var hidden = Hidden;
        var isDown = Vertical && hidden.Y > 0;
        if (!isDown && !(Horizontal && hidden.X > 0))
            return false;

        var way = notches * WheelStep * Sensitivity;
        var old = position;
        speed = Vector2.Zero;
        Shift(isDown ? new(0, way) : new(-way, 0));
        return position != old;
    }

    /// <summary>By canvas units; the content goes the other way.</summary>
    void Shift(Vector2 way)
    {
        var hidden = Hidden;
        Go(position + new Vector2(
            Horizontal && hidden.X > 0 ? way.X / hidden.X : 0,
            Vertical && hidden.Y > 0 ? way.Y / hidden.Y : 0));
    }

    void Follow()
    {
        if (Content?.Parent?.UiRect is null)
            return;

        var (hidden, view) = (Hidden, View.Size);
        if (hidden == shownHidden && view == shownView)
            return;

        // Keep the distance to the top left corner, unless the far end was in sight.
        if (hidden.Y > 0 && shownHidden.Y > 0 && position.Y > 0)
            position.Y = Math.Clamp(1 - (1 - position.Y) * shownHidden.Y / hidden.Y, 0, 1);
        // Halfway through 200 hidden units is 100 from the left; when 400 are hidden, the same
        // place is 0.25.
        if (hidden.X > 0 && shownHidden.X > 0 && position.X < 1)
            position.X = Math.Clamp(position.X * shownHidden.X / hidden.X, 0, 1);
        // The position was written without Go, so Changed is not raised for a mere change of size.
        Show();
    }

    void Show()
    {
        if (Content?.UiRect is not { } content || Content.Parent?.UiRect is null)
            return;

        var (hidden, view) = (Hidden, View.Rect);
        (shownHidden, shownView) = (hidden, view.Size);
        // At position 0 the lower left corners meet; at 1 the content is moved back by all that is
        // hidden and the upper right corners meet.
        var corner = view.Min - hidden * position;
        var place = Content.LocalPosition;
        // What is smaller than the view hangs from its top left corner.
        var x = Horizontal ? corner.X - content.Rect.X : place.X;
        var y = Vertical ? (hidden.Y > 0 ? corner.Y : view.Max.Y - content.Size.Y) - content.Rect.Y : place.Y;
        if (x != place.X || y != place.Y)
            Content.LocalPosition = new(x, y, place.Z);
        ShowThumb(hidden.Y, view.Height);
    }

    void ShowThumb(float hidden, float height)
    {
        if (Thumb?.UiRect is not { } thumb || Thumb.Parent?.UiRect is not { } track)
            return;

        Thumb.Active = hidden > 0.5f;
        if (hidden <= 0.5f)
            return;

        // With a track and view of 300 and 900 hidden the thumb is 300 * 300 / 1200 = 75 long. The
        // inner Min keeps the lower bound from passing the upper one, for which Clamp would throw.
        var length = Math.Clamp(track.Size.Y * height / (height + hidden), MathF.Min(SmallestThumb, track.Size.Y), track.Size.Y);
        thumb.SetSpan(1, (track.Size.Y - length) * (1 - position.Y), length);
    }

    bool IsThumb(PointerEvent pointer)
    {
        if (!isPulled)
            pullsThumb = Thumb?.UiRect?.Contains(pointer.PressPosition) == true;
        return pullsThumb;
    }
}
