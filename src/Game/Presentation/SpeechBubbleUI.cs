/*
 * Shows a line of speech in a bubble, types it, and fades it out again. ShowText starts the tweens
 * for fading and typing; at the end of the fade-out the bubble goes inactive, returns to its own
 * parent and calls back. Meanwhile OnLateFrame keeps it at its target, which is either an object
 * in the world or an element of the interface. SetMoveButton gives the optional button a chapter
 * or an action. OnDisable clears targets and placement, so these must be set again for each
 * showing.
 */
namespace Orvantis.Game;

/// <summary>At which end of the bubble the tail hangs, and whether the bubble lies under or over its point.</summary>
public enum SpeechBubbleUITailDirection { Left, Right }
public enum SpeechBubbleUITailDirectionV { Up, Down }

/// <summary>
/// GrowBubble types into an empty label, so the text itself lengthens; FixedBubble sets the whole
/// text and uncovers it letter by letter; Direct shows it at once.
/// </summary>
public enum SpeechBubbleUITextAniMode { GrowBubble, FixedBubble, Direct }

/// <summary>What somebody says: a bubble that types its text, follows him and stays inside the screen.</summary>
public sealed partial class SpeechBubbleUI : Component
{
    const float SecondsOfLetter = 0.05f, Fading = 0.5f, Margin = 8, OverName = 30, ButtonOverText = 50, TailInset = 30, TailReach = 16;

    public Label bubbleText;
    public CanvasGroup group;
    public SceneObject bubble, tail;
    public Button? buttonMove;

    /// <summary>Widest text as a part of the screen.</summary>
    public float maxWidthPercentInScreen = 0.5f;

    /// <summary>Hangs over the middle of whoever speaks, so that it covers no neighbour.</summary>
    public bool isCentred;
    public bool positionClampingInScreen = true;
    public SpeechBubbleUITailDirection tailDirection;
    public SpeechBubbleUITailDirectionV tailDirectionV = SpeechBubbleUITailDirectionV.Down;

    /// <summary>
    /// At most one of the two targets is set, since each setter clears the other.
    /// </summary>
    SceneObject? syncPosTarget, syncPosUITarget, oriParent;
    Vector2 syncPosOffset;
    ChapterCsvData? targetMoveChapterData;
    Action? targetMoveAction;
    Tween? fadeIn, fadeOut, typing;
    bool ignoreTimeScale;

    public override void OnCreate() => buttonMove?.Clicked.Add(OnClickMove);

    /// <summary>Shows a text once; the bubble switches itself off afterwards.</summary>
    public void ShowText(string str, float speed, SpeechBubbleUITextAniMode mode, float showDuration, Action? completeCallback, bool ignoreTimeScale)
    {
        // An earlier fade-out still running would otherwise switch off the new text halfway.
        StopTweens();
        HideText();
        // 20 letters at speed 2 take 20 * 0.05 / 2 = 0.5 seconds. The speed must be above 0.
        // Direct waits this time too before it fades.
        var seconds = str.Length * SecondsOfLetter / speed;
        if (bubbleText.SceneObject.UiRect is { } place)
            place.MaxSize = new(Screen.Width * maxWidthPercentInScreen, 0);
        // Must be set before FadeIn, because Fade reads it when it makes the tween.
        this.ignoreTimeScale = ignoreTimeScale;
        fadeIn = FadeIn(Fading);
        (bubbleText.Text, bubbleText.Shown) = (str, -1);
        // Shown counts visible letters, and -1 uncovers them all, so the end of the typing does
        // not depend on the last rounded count.
        if (mode == SpeechBubbleUITextAniMode.FixedBubble)
            typing = Tween.Run(0, str.Length, seconds, count => bubbleText.Shown = (int)count).Real(ignoreTimeScale).OnComplete(() => bubbleText.Shown = -1);
        else if (mode == SpeechBubbleUITextAniMode.GrowBubble)
        {
            bubbleText.Text = "";
            typing = Tween.Type(bubbleText, str, seconds).Real(ignoreTimeScale);
        }
        // The wait covers typing and showing: 0.5 and 2 seconds start the fade at 2.5. The
        // callback comes last, when the bubble is already off and back with its parent.
        fadeOut = FadeOut(Fading).After(seconds + showDuration).OnComplete(() =>
        {
            SceneObject.Active = false;
            Deparent();
            completeCallback?.Invoke();
        });
    }

    public void HideText() => group.Alpha = 0;

    public Tween FadeIn(float dur) => Fade(1, dur);
    public Tween FadeOut(float dur) => Fade(0, dur);

    Tween Fade(float alpha, float seconds) => Tween.To(() => group.Alpha, value => group.Alpha = value, alpha, seconds).Real(ignoreTimeScale);

    /// <summary>Lends the bubble to another parent for the time of its text.</summary>
    public void SetParent(SceneObject parent)
    {
        // Remembers the present parent, so Deparent must come between two loans, or the first
        // lender would be taken for the home.
        oriParent = SceneObject.Parent;
        SceneObject.AttachTo(parent);
        SceneObject.SiblingIndex = int.MaxValue;
    }

    public void Deparent()
    {
        // Does nothing when the bubble is not on loan, so ShowText can call it after every text.
        if (oriParent is not null)
            SceneObject.AttachTo(oriParent);
        oriParent = null;
    }

    public void SetSyncPosTarget(SceneObject? target, Vector2 offset) => (syncPosTarget, syncPosUITarget, syncPosOffset) = (target, null, offset);
    public void SetSyncPosUITarget(SceneObject? target, Vector2 offset) => (syncPosTarget, syncPosUITarget, syncPosOffset) = (null, target, offset);

    public void SetMoveButton(ChapterCsvData? chapter, Action? action)
    {
        (targetMoveChapterData, targetMoveAction) = (chapter, action);
        // The button is there only while it leads somewhere.
        if (buttonMove is not null)
            buttonMove.SceneObject.Active = chapter is not null || action is not null;
    }

    void OnClickMove()
    {
        // While teleporting is banned the click is dropped but the target kept, so the button
        // works again later. Plain actions are not held up.
        if (targetMoveChapterData is not null && LevelManager.Instance is { banTeleport: true })
            return;

        // Copied first because the next line clears them. Clearing before the call makes a second
        // click harmless and leaves alone any new target the action may set. A chapter goes before
        // an action.
        var (chapter, action) = (targetMoveChapterData, targetMoveAction);
        SetMoveButton(null, null);
        if (chapter is not null)
            LevelManager.Instance?.TeleportByUI(chapter, -1, checkChangeMode: true, startFade: true, null, PopupBattleStart.Type.Challenge);
        else
            action?.Invoke();
    }

    public override void OnLateFrame()
    {
        Vector2 point;
        // A target in the world is projected through the main camera after adding the offset, so
        // its offset is in world units; that of an interface element is added as it is.
        if (syncPosTarget.Alive() is { } target && Camera.Main is { } camera)
            point = camera.ToScreen(target.Position + syncPosOffset.AtZ()).XY();
        else if (syncPosUITarget.Alive() is { } element)
            point = element.Position.XY() + syncPosOffset;
        else
        {
            // A lost speaker in the world, or no main camera, switches the bubble off. A lost
            // interface element, or no target at all, leaves it where it is.
            if (syncPosTarget is not null)
                SceneObject.Active = false; // who said it has gone
            return;
        }

        var size = bubble.UiRect?.Size ?? default;
        var place = point + TurnToTail(size);
        // Half the size plus the margin keeps the edges inside: a bubble 200 wide has its middle
        // at least 108 from the left. If it is larger than the free room, the upper limit is
        // raised to the lower one, and the left and lower edges win.
        var inside = positionClampingInScreen ? Inside(place, size / 2 + new Vector2(Margin)) : place;
        // Once the bubble has been pushed aside, the tail would no longer point at the speaker, so
        // it is hidden.
        tail.Active = inside == place;
        SceneObject.Position = inside.AtZ();
    }

    /// <summary>What it covers of the screen, with its button.</summary>
    internal Rect Area
    {
        get
        {
            // The position is the middle of the bubble, the rectangle starts at its corner. A
            // visible button adds its height above.
            var (middle, size) = (SceneObject.Position, bubble.UiRect!.Size);
            return new(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y + HeightOfButton);
        }
    }

    /// <summary>Hangs the tail where it belongs; answers the way from its point to the middle of the bubble.</summary>
    Vector2 TurnToTail(Vector2 size)
    {
        // A bubble 200 wide shifts by 100 - 30 = 70, to the right for a left tail. Below a width
        // of 60 it would shift the wrong way, so 0 is the least.
        var aside = isCentred ? 0 : MathF.Max(0, size.X / 2 - TailInset) * (tailDirection == SpeechBubbleUITailDirection.Left ? 1 : -1);
        var isUp = tailDirectionV == SpeechBubbleUITailDirectionV.Up;
        // Moves the tail against the shift, which brings it back to the speaker's point.
        tail.UiRect!.AnchoredPosition = new(-aside, isUp ? size.Y + TailReach : -TailReach);
        tail.LocalScale = new(1, isUp ? -1 : 1, 1);
        // With a height of 60 the middle lies 30 + 30 = 60 over the point, or under it for Up.
        return new(aside, (size.Y / 2 + OverName) * (isUp ? -1 : 1));
    }

    float HeightOfButton => buttonMove is { InPlay: true } ? ButtonOverText : 0;

    /// <summary>The battle's upper boards would lie over it, and over its button.</summary>
    Vector2 Inside(Vector2 place, Vector2 half) =>
        Vector2.Clamp(place, half, Vector2.Max(half, new Vector2(Screen.Width, BattleHud.FreeHeight - HeightOfButton) - half));

    void StopTweens()
    {
        fadeIn?.Kill();
        fadeOut?.Kill();
        typing?.Kill();
    }

    /// <summary>
    /// Returns to the defaults for the next speaker. Centring, width and the button's target are
    /// not reset here.
    /// </summary>
    public override void OnDisable()
    {
        StopTweens();
        (syncPosTarget, syncPosUITarget, syncPosOffset, positionClampingInScreen) = (null, null, default, true);
        (tailDirection, tailDirectionV) = (SpeechBubbleUITailDirection.Left, SpeechBubbleUITailDirectionV.Down);
    }

    /// <summary>With or without a button that leads somewhere.</summary>
    public static SceneObject Build(bool hasButton)
    {
        var speech = new SpeechBubbleUI { group = new() { BlocksPointer = hasButton } };
        if (!hasButton)
            (speech.isCentred, speech.maxWidthPercentInScreen) = (true, 0.21f);
        // The text label comes out of the same call, and the result must hold a child named
        // "Tail".
        speech.bubble = Speech(out speech.bubbleText);
        speech.tail = speech.bubble.Find("Tail")!;
        var whole = new SceneObject(hasButton ? "SpeechBubbleWarning" : "SpeechBubble")
        {
            UiRect = new() { Size = default },
            Components = [speech, speech.group],
            Children = [speech.bubble],
        };
        // Hidden at first; SetMoveButton shows it once there is a target.
        if (hasButton)
            whole.Children.Add(Button(out _, "이동", ButtonKind.Aim, width: 96, height: 40)
                .In(new() { Size = new(96, 40), AnchoredPosition = new(0, 52) }).Hidden());
        // Has to follow the adding of the button above; without one the field stays null, which
        // the other methods allow for.
        speech.buttonMove = whole.GetBelow<Button>();
        return whole;
    }
}
