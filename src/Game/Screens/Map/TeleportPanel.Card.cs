/*
 * Slides the old card out and the new one in. Both cards must be filled before DragCardAni, which
 * moves and fades them together. It starts and ends with ResetCardAni, which stops the tweens,
 * puts cardCur back in place and hides cardPrev.
 */
namespace Orvantis.Game;

// The card of the chosen stage, and the one that it pushes away.
public sealed partial class TeleportPanel
{
    const float SlideTime = 0.25f;

    public StageCard cardPrev, cardCur;

    /// <summary>Left leads to the next stage.</summary>
    public void DragCardAni(DraggedDirection direction, float dur)
    {
        if (direction is not (DraggedDirection.Left or DraggedDirection.Right))
            return;

        ResetCardAni();
        cardPrev.SceneObject.Active = true;
        // With a width of 980, Left gives -980: the old card goes from 0 to -980 while the new one
        // comes from 980 to 0.
        var way = (direction == DraggedDirection.Left ? -1 : 1) * cardCur.SceneObject.UiRect!.Size.X;
        Slide(cardPrev, 0, way, Ease.OutCubic);
        Slide(cardCur, -way, 0, Ease.OutCubic).OnComplete(ResetCardAni);
        Fade(cardPrev, 1, 0, Ease.OutCubic);
        Fade(cardCur, 0, 1, Ease.InCubic);

        Tween Slide(StageCard card, float from, float to, Ease ease) => Move(from, to, ease, x => Place(card, x));
        void Fade(StageCard card, float from, float to, Ease ease) => Move(from, to, ease, alpha => card.group.Alpha = alpha);
        // All four tweens have cardCur as target, even those that move cardPrev, so one KillOf in
        // ResetCardAni stops them together.
        Tween Move(float from, float to, Ease ease, Action<float> set) => Tween.Run(from, to, dur, set).Ease(ease).Real().Target(cardCur).Link(SceneObject);
    }

    public void ResetCardAni()
    {
        Tween.KillOf(cardCur);
        Place(cardCur, 0);
        cardCur.group.Alpha = 1;
        cardPrev.SceneObject.Active = false;
    }

    static void Place(StageCard card, float x) => card.SceneObject.UiRect!.AnchoredPosition = new(x, 0);
}
