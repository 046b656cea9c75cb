/*
 * A press is only noted by OnPointerDown; OnFrame decides when it becomes a drag, makes the copy
 * and moves it, and EndDrag finishes it. DragGroup picks the nearest button at a touch and hands
 * it the press and the release, while that button's own OnFrame does the rest. The running drag is
 * kept in a static field, through which InputSystem ends it at a new touch.
 */
namespace Orvantis.Game;

/// <summary>Held or moved, it lifts a copy of itself that follows the pointer until it is let go.</summary>
public sealed class DragButton : Component
{
    /// <summary>
    /// Lift raises the copy above the pointer; FlyFrom is the share of the way already covered when
    /// the flying copy appears.
    /// </summary>
    const float Lift = 14, FlyFrom = 0.4f;

    public static DragButton? currentDragingButton;

    public readonly EngineEvent eventStartDrag = new(), eventEndDrag = new(), eventMoveDrag = new();
    public SceneObject targetCloneObject;
    public SceneObject? clonedButton { get; private set; }
    public SceneObject? clonedParent;
    public bool isPointerDown, longPressTriggered;
    public double timePressStarted;
    public float dragDistance = 25, pressTime = 1.5f;
    public Vector2 touchStartPosition;
    public Button button;

    [AtLoad]
    static void StaticInit() => currentDragingButton = null;

    public override void OnCreate()
    {
        button = Need<Button>();
        // Replaces whatever was set before. CopyTo relies on it, so the scene must hold this path
        // before a drag starts.
        clonedParent = Scene.Find("CanvasOverlay/ClonedObjectParent");
    }

    public override void OnPointerDown(PointerEvent? pointer)
    {
        // On a disabled button isPointerDown stays false, and OnFrame does nothing.
        if (button.Interactable)
            (timePressStarted, isPointerDown, longPressTriggered, touchStartPosition) = (Clock.RealNow, true, false, Input.Pointer);
    }

    public override void OnPointerUp(PointerEvent? pointer) => EndDrag(pointer);

    public override void OnFrame()
    {
        if (!isPointerDown)
            return;

        if (longPressTriggered)
            clonedButton!.Position = new(Input.Pointer + new Vector2(0, Lift), 0);
        else if (Clock.RealNow - timePressStarted > pressTime || Vector2.Distance(Input.Pointer, touchStartPosition) > dragDistance)
        {
            longPressTriggered = true;
            // Listeners run before the copy exists and before currentDragingButton is set; the
            // first eventMoveDrag, in the same frame, finds both.
            eventStartDrag.Raise();
            currentDragingButton = this;
            clonedButton = CopyTo(targetCloneObject, Position + new Vector3(0, Lift, 0));
        }
        else
            return;

        eventMoveDrag.Raise();
    }

    public void EndDrag(PointerEvent? pointer)
    {
        isPointerDown = false;
        // A short tap raises no event, and a second call after the drag has ended does nothing
        // more.
        if (longPressTriggered)
        {
            // Raised while the copy still lives, because CloneButtonForMove does nothing without
            // it.
            eventEndDrag.Raise();
            DestroyClonedButton();
        }
        longPressTriggered = false;
    }

    public void DestroyClonedButton()
    {
        clonedButton.Alive()?.Destroy();
        (clonedButton, currentDragingButton) = (null, null);
    }

    /// <summary>Another copy flies on to where the button was dropped, and fades.</summary>
    public void CloneButtonForMove(Vector3 targetPos, float dur)
    {
        if (clonedButton is not { } live)
            return;

        // From x 0 to 100 it starts at 40. It is not clonedButton, so DestroyClonedButton leaves
        // it alone and the tween below destroys it on arrival.
        var flying = CopyTo(live, Vector3.Lerp(live.Position, targetPos, FlyFrom));
        var group = flying.GetOrAdd<CanvasGroup>();
        group.Alpha = 1;
        group.DOFade(0, dur).Ease(Ease.OutCubic).Real();
        Tween.To(() => flying.Position, place => flying.Position = place, targetPos, dur).Ease(Ease.OutCubic).Real().OnComplete(() => flying.Destroy());
    }

    SceneObject CopyTo(SceneObject model, Vector3 place)
    {
        var copy = model.Copy();
        // Otherwise the copy under the finger would catch the pointer itself.
        foreach (var image in copy.GetAllBelow<Image>())
            image.TakesPointer = false;
        clonedParent!.Children.Add(copy);
        copy.Position = place;
        return copy;
    }
}

/// <summary>One touch area for many drag buttons: the nearest takes it.</summary>
public sealed class DragGroup : Component
{
    const float Larger = 1.5f;

    public SceneObject[] dragButtonsParent = [];
    public readonly List<DragButton> dragButtons = [];
    /// <summary>
    /// Runs parallel to dragButtons: the same index means the same button.
    /// </summary>
    public readonly List<Rect> dragButtonModRects = [];
    public DragButton? currentButton;

    /// <summary>At the first touch: before the first layout the buttons have no place.</summary>
    void Measure()
    {
        foreach (var parent in dragButtonsParent)
            foreach (var button in parent.GetAllBelow<DragButton>(activeOnly: true))
            {
                var size = button.SceneObject.UiRect!.Size * Larger;
                dragButtons.Add(button);
                // A button 100 wide at x 200 gets 150, from 125 to 275. Neighbours may overlap,
                // which is why the nearest centre decides.
                dragButtonModRects.Add(new(button.Position.X - size.X / 2, button.Position.Y - size.Y / 2, size.X, size.Y));
            }
    }

    public override void OnPointerDown(PointerEvent? pointer)
    {
        // Only an empty list is measured; buttons once found keep their rectangles for later
        // touches.
        if (dragButtons.Count == 0)
            Measure();
        currentButton = null;
        var nearest = 1e9f;
        for (var i = 0; i < dragButtons.Count; i++)
        {
            var distance = Vector2.DistanceSquared(dragButtonModRects[i].Center, Input.Pointer);
            // A disabled button is passed over, so an enabled neighbour whose rectangle holds the
            // pointer can take the touch.
            if (dragButtons[i].button.Interactable && dragButtonModRects[i].Contains(Input.Pointer) && distance < nearest)
                (nearest, currentButton) = (distance, dragButtons[i]);
        }
        currentButton?.OnPointerDown(pointer);
    }

    public override void OnPointerUp(PointerEvent? pointer) => currentButton?.EndDrag(pointer);
}
