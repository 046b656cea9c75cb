/*
 * Darkens the screen around a step's target and lays a beating frame over the button to press.
 * ShowGuideItem starts a step, at once or after its delay, and _ShowGuideItem turns on the dark
 * without a hole. OnLateFrame places hole and frame once the target rests. A tap on the frame is
 * passed on to the real button, and Watch listens to that tab or button to bring the next look at
 * the steps.
 */
namespace Orvantis.Game;

// Holes in the dark, and the frame that beats around the next control.
public sealed partial class GuideManager
{
    const float Beat = 0.5f, BeatReach = 18, SmallestBeat = 66;

    /// <summary>On while a step shows.</summary>
    public SceneObject darkPanel;
    public Veil shade;

    /// <summary>The player looks at the next control, not at the fight.</summary>
    public bool IsDark => darkPanel.InPlay && shade.Color.A > GuideVeil.Clear;
    public SceneObject mask, mask2, maskCircle;

    /// <summary>Frames with a button, and their parts that beat.</summary>
    public SceneObject imageHighlight, imageHighlightCircle, imageHighlightAni, imageHighlightAniCircle;
    public Button buttonHighlight, buttonHighlightCircle;

    /// <summary>Folded plates that hold targets.</summary>
    public BurgerButton? mainQuestBurger, mapInfoBurger, skillUseBurger;
    public TabItem? currentTabItem;
    public Button? currentButton;
    public GuideItem? currentGuildItem;
    public Vector3 prevMaskTargetPosition;
    public bool checkMaskTargetStop;
    public Tween? tween;

    public void ShowGuideItem(GuideItem guideItem, int idx)
    {
        // A repeated look must not restart a step that already shows. A step with text only leaves
        // the dark off, so it gets past here each time and its counts are written anew.
        if (idx == currentShowGuideItemIdx && darkPanel.Active)
            return;

        currentShowGuideItemIdx = idx;
        Watch(guideItem);
        HideDark();
        if (guideItem.preDelay <= 0)
            _ShowGuideItem(guideItem);
        else
            this.ZvDelayCallIgnoreTimescale(guideItem.preDelay + Grace, _ShowGuideItem, guideItem);
    }

    public void _ShowGuideItem(GuideItem guideItem)
    {
        if (guideItem.maskTarget == null)
        {
            HideDark();
            RefreshText(guideItem);
            return;
        }

        currentGuildItem = guideItem;
        // Infinitely far from any target, so the first late frame counts as a move and the target
        // is placed in the second at the earliest.
        prevMaskTargetPosition = new(float.NegativeInfinity);
        checkMaskTargetStop = false;
        // Unfolded at once, so that targets on the plates can be measured where they will stay.
        foreach (var plate in (ReadOnlySpan<BurgerButton?>)[mainQuestBurger, mapInfoBurger, skillUseBurger])
            plate?.SetOnImmediate(true);
        darkPanel.Active = true;
        imageHighlight.Active = mask.Active = imageHighlightCircle.Active = false;
        if (currentCsvData!.mission == QuestCsvData.Mission.getBuff4)
            RefreshText(guideItem);
        else if (IsLesson && guideItem.targetText == "")
            ProcessKillMonsterStep();
        else
            HintPanel.Active = false;
    }

    /// <summary>Waits until the target has come to rest, and follows when the window changes its size or a list is scrolled.</summary>
    public override void OnLateFrame()
    {
        if (!darkPanel.Active)
            return;
        if (IsWaiting)
            PlaceCircle();
        // Until the lesson reaches step 3 the circle does the pointing, and PlaceCircle has
        // already moved it.
        if (IsLesson && killMonsterStep < 3 || currentGuildItem?.maskTarget is not { } target)
            return;

        var (scale, position) = (target.WorldScale, target.Position);
        // Uneven scale counts as motion too, even if the position holds. Each move clears
        // checkMaskTargetStop, so hole and frame are fitted again after the target has rested for
        // one frame.
        if (MathF.Abs(scale.X - scale.Y) > 0.0001f || (position - prevMaskTargetPosition).Length() is not < 0.00001f)
        {
            (prevMaskTargetPosition, checkMaskTargetStop) = (position, false);
            return;
        }
        if (checkMaskTargetStop)
            return;

        checkMaskTargetStop = true;
        // A target without a button of its own may lie in a list that picks the row to use.
        var list = target.Get<Button>() is null ? target.GetAbove<IGuidedList>() : null;
        if (list is { Guided: null })
        {
            HideDark(); // nothing there can be used yet
            return;
        }
        // Written into the step itself, so that OnClickButtonHighlight presses the row's button.
        // If the row lies elsewhere, the next frame takes that for a move and fits once more.
        if (list?.Guided is { } next)
            (target, currentGuildItem.maskTarget, currentGuildItem.buttonTarget) = (next.Row.SceneObject, next.Row.SceneObject, next.Button.SceneObject);
        imageHighlight.Active = mask.Active = IsInSight(currentGuildItem.buttonTarget ?? target);
        Fit(mask, target, currentGuildItem.maskPading);
        mask2.Active = currentGuildItem.maskTarget2 != null;
        if (currentGuildItem.maskTarget2 is { } second)
            Fit(mask2, second, currentGuildItem.maskPading2);
        Fit(imageHighlight, currentGuildItem.buttonTarget ?? target, currentGuildItem.buttonPading);
        Pulse(imageHighlightAni, imageHighlight, isReal: false);
    }

    public void OnClickButtonHighlight()
    {
        if (currentCsvData == null)
            return;

        GuideItem step;
        if (currentShowGuideItemIdx == CompleteStep)
            step = completeGuide;
        else if (currentShowGuideItemIdx >= 0 && currentShowGuideItemIdx < currentGuide!.guideItems.Length)
        {
            // The delay is set before the click is raised, because a handler of that click may
            // call RefreshGuide, which uses it up.
            step = currentGuide.guideItems[currentShowGuideItemIdx];
            _reservedPostDelay = step.postDelay;
        }
        else
            return;

        if (step.buttonTarget?.Get<Button>() is { Interactable: true } button)
        {
            button.Clicked.Raise();
            imageHighlight.Active = false;
        }
    }

    /// <summary>Its tab or button, once used, calls for another look.</summary>
    void Watch(GuideItem? step)
    {
        // The old target is let go first, so a handler is not added twice when the same step is
        // watched again; null only lets go.
        currentTabItem?.eventActivate.Remove(OnActivateTabItem);
        currentButton?.Clicked.Remove(OnClickButton);
        var target = step?.buttonTarget;
        currentTabItem = target?.Get<TabItem>();
        currentButton = step is { checkButtonPress: true } ? target?.Get<Button>() : null;
        currentTabItem?.eventActivate.Add(OnActivateTabItem);
        currentButton?.Clicked.Add(OnClickButton);
    }

    void OnActivateTabItem(TabItem item)
    {
        // Good for one use: the handler goes before the new look, which may watch another target.
        currentTabItem?.eventActivate.Remove(OnActivateTabItem);
        currentTabItem = null;
        RefreshIfGuided();
    }

    void OnClickButton()
    {
        currentButton?.Clicked.Remove(OnClickButton);
        currentButton = null;
        RefreshIfGuided();
    }

    /// <summary>A frame around what is scrolled away would lie on the controls beside the list, and take their clicks.</summary>
    static bool IsInSight(SceneObject target) =>
        target.GetAbove<ScrollView>()?.Content.Parent?.UiRect is not { } view || view.Contains(new(target.Position.X, target.Position.Y));

    void HideDark() => darkPanel.Active = mask.Active = mask2.Active = false;

    /// <summary>
    /// Takes the target's pivot and moves by half the difference of the borders. With a centred
    /// pivot, 10 left and 30 right make the frame 40 wider and move it 10 to the right, times the
    /// target's scale, so each side gets its own border.
    /// </summary>
    static void Fit(SceneObject frame, SceneObject target, Edges border)
    {
        var rect = frame.UiRect!;
        var scale = target.WorldScale;
        rect.Size = target.UiRect!.Size + new Vector2(border.Left + border.Right, border.Bottom + border.Top);
        rect.Pivot = target.UiRect.Pivot;
        frame.Position = target.Position + new Vector3(border.Right - border.Left, border.Top - border.Bottom, 0) / 2 * scale;
    }

    void Pulse(SceneObject part, SceneObject frame, bool isReal)
    {
        // Both frames share one tween, so only one beats at a time. The scale is set back to 1
        // after the kill, or the new beat would start from a half-grown part.
        tween?.Kill(complete: true);
        part.LocalScale = Vector3.One;
        // The beat adds 18 units per axis, whatever the size: a width of 180 grows to 1.1 times.
        // Below 66 the factor stops at about 1.27, so small buttons do not swell too far.
        var size = frame.UiRect!.Size;
        Vector3 reach = new(1 + BeatReach / MathF.Max(size.X, SmallestBeat), 1 + BeatReach / MathF.Max(size.Y, SmallestBeat), 1);
        tween = Tween.To(() => part.LocalScale, scale => part.LocalScale = scale, reach, Beat).Ease(Ease.InOutSine).Loop(back: true).Real(isReal).Link(part);
    }
}
