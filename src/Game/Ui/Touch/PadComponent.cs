/*
 * OnPointerDown puts the ring under the pointer, and OnFrame turns the pointer's distance from
 * there into a direction for inputManager and a place for the knob. Whatever ends the steering, be
 * it release, disabling, a resize or interactable going off, passes through OnPointerUp, which
 * sends a zero movement and fades the ring. The ring goes back to oriPosPad when the fade is
 * complete.
 */
namespace Orvantis.Game;

/// <summary>The ring under the pointer that steers the hero: it appears where the pointer goes down on the ground.</summary>
public sealed partial class PadComponent : Component
{
    /// <summary>
    /// Up to DeadZone no direction is sent; beyond it the knob is drawn between Push and Reach from
    /// the middle.
    /// </summary>
    const float DeadZone = 11, Push = 22, Reach = 50;

    static readonly Vector2 Rest = new(251, 202);

    [Manager]
    public static PadComponent? instance;
    public static bool awaked;

    /// <summary>Takes the pointer.</summary>
    public UiRect padBack;
    public SceneObject padOut, padIn;
    public InputManager? inputManager;
    public bool interactable = true;
    public bool isPointerDown;
    /// <summary>
    /// Both are scene positions: the ring's place at rest, and the middle from which the current
    /// press is measured.
    /// </summary>
    public Vector3 oriPosPad, moveBeginPos;
    public int padTouchId = -1;
    public CanvasGroup padOutCanvasGroup;

    int _oriSiblingIdx;

    [AtLoad]
    static void StaticInit() => awaked = false;

    public static SceneObject Build()
    {
        var pad = new PadComponent { padOutCanvasGroup = new() { Alpha = 0, BlocksPointer = false } };
        pad.padIn = new("Knob")
        {
            UiRect = new() { Size = new(44) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/slider-knob"), TakesPointer = false }],
        };
        pad.padOut = new("Ring")
        {
            UiRect = new() { AnchorMin = default, AnchorMax = default, AnchoredPosition = Rest, Size = new(132) }, // its middle goes to the pointer
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/ring-fill"), Color = new(1, 1, 1, 0.55f), TakesPointer = false }, pad.padOutCanvasGroup],
            Children = [pad.padIn],
        };
        // The clear image fills the area and takes the pointer; ring and knob let it through.
        return new("Pad")
        {
            UiRect = pad.padBack = UiRect.Fill(),
            Components = [new Image { Color = Color.Clear }, pad],
            Children = [pad.padOut],
        };
    }

    public override void OnCreate()
    {
        awaked = true;
        _oriSiblingIdx = SceneObject.SiblingIndex;
        if (LevelManager.Instance is { } level)
            level.eventTeleportEnd_FadeEnd += OnTeleportEnd_FadeEnd;
    }

    public override void OnStart()
    {
        inputManager ??= InputManager.Instance;
        OnResizeScreen();
        VfxUtil.eventResizeScreenNextFrame += OnResizeScreen;
    }

    /// <summary>Out of sight it does not hear that the pointer lets go.</summary>
    public override void OnDisable() => OnPointerUp(null);

    public override void OnDestroy() => awaked = false;

    /// <summary>Its place at rest keeps to the corner of the screen.</summary>
    public void OnResizeScreen()
    {
        // Ends a running press first, since its starting point no longer fits the new screen.
        OnPointerUp(null);
        padOut.UiRect!.AnchoredPosition = Rest;
        // Read after the anchored place is set, because the same anchored place gives another
        // position when the screen changes.
        moveBeginPos = oriPosPad = padOut.Position;
    }

    public override void OnPointerDown(PointerEvent? pointer)
    {
        if (!interactable || pointer is null)
            return;

        GuideManager.instance?.OnPadTouched();
        isPointerDown = true;
        padTouchId = pointer.Id;
        padOut.Position = moveBeginPos = new(pointer.Position, 0);
        Show(1);
    }

    /// <summary>Nobody's pointer lets go of it, too: the hero stops.</summary>
    public override void OnPointerUp(PointerEvent? pointer)
    {
        // Disabling and resizing call this without a press too; they must not send a movement or
        // start a fade.
        if (!isPointerDown)
            return;

        isPointerDown = false;
        padTouchId = -1;
        moveBeginPos = oriPosPad;
        padIn.LocalPosition = default;
        inputManager?.SetPadMovement(default);
        Fade(0.2f);
    }

    public override void OnFrame()
    {
        if (!isPointerDown)
            return;

        if (!interactable)
        {
            OnPointerUp(null);
            return;
        }

        var way = Input.Pointer - new Vector2(moveBeginPos.X, moveBeginPos.Y);
        var length = way.Length();
        // The knob follows, but no new direction is sent: after a pull to (30, 0), coming back to
        // (5, 0) leaves (1, 0) as the last one given.
        if (length <= DeadZone)
        {
            SetPadInPosition(way.X, way.Y);
            return;
        }

        // The length is above DeadZone here, so never zero. The direction has length 1, however
        // far the pull.
        way /= length;
        inputManager?.SetPadMovement(way);
        // A pull of (9, 12) has length 15 and is drawn at 22, as (13.2, 17.6); one of (60, 80) is
        // cut from 100 to 50, as (30, 40).
        way *= Math.Clamp(length, Push, Reach);
        SetPadInPosition(way.X, way.Y);
    }

    public void SetPadInPosition(float x, float y) => padIn.Position = padOut.Position + new Vector3(x, y, 0);

    /// <summary>Shows where it is, once on each map; under a hand that steers on it stays.</summary>
    public void OnTeleportEnd_FadeEnd()
    {
        if (isPointerDown)
            return;

        padOut.Position = oriPosPad;
        Show(1);
        Fade(0.75f);
    }

    void Show(float alpha)
    {
        // A fade still running would go on lowering the alpha and then take the ring from under
        // the finger.
        Tween.KillOf(padOutCanvasGroup);
        padOutCanvasGroup.Alpha = alpha;
    }

    internal void Fade(float delay)
    {
        Tween.KillOf(padOutCanvasGroup);
        // The ring moves home only once it is invisible, so no jump is seen.
        padOutCanvasGroup.DOFade(0, 0.5f).After(delay).Real().Target(padOutCanvasGroup).OnComplete(() => padOut.Position = oriPosPad);
    }
}
