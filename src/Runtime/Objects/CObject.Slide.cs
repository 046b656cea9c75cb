/*
 * Moves an object to a place over time and, on request, smears its picture by the way it went
 * since the last update. slideTo starts two tweens of the same length: one writes the position,
 * the other only reads it back to set the blur. Both are kept in fields, so that a new slide or
 * OnDestroy can end them.
 */
namespace Orvantis.Runtime;

public partial class CObject
{
    const float BlurOfAUnit = 10;

    public Tween? slideTween;
    public Tween? slideUpdateTween;

    /// <summary>Slides there from wherever it is, blurred by its speed if asked for; answers the timer of the blur.</summary>
    public Tween slideTo(Vector3 pos, float dur = 0.3f, Ease ease = Ease.OutExpo, bool motionBlur = false, float blurFactor = 1)
    {
        // The old tweens end before the new ones are stored, as their OnKill callbacks null these
        // fields and could otherwise wipe the new entries.
        slideTween?.Kill();
        slideUpdateTween?.Kill();

        slideTween = isUiObject && rectTr is { } rect
            ? Tween.To(() => rect.AnchoredPosition, place => rect.AnchoredPosition = place, pos.XY(), dur)
            : Tween.To(() => Position, place => Position = place, pos, dur);
        slideTween.Ease(ease).OnKill(() => slideTween = null);

        var last = Place();
        slideUpdateTween = Tween.Run(0, 1, dur, _ => Blur()).Real()
            .OnComplete(() => SetBlur(default))
            .OnKill(() => slideUpdateTween = null);
        return slideUpdateTween;

        Vector2 Place() => isUiObject && rectTr is not null ? rectTr.AnchoredPosition : Position.XY();

        void Blur()
        {
            // A pause stops only the blur, not the slide; last keeps its value meanwhile.
            if (pause)
                return;
            var place = Place();
            // A step of 0.5 units with blurFactor 1 gives 0.5 * 1 * 10 = 5.
            SetBlur(Vector2.Abs(place - last) * blurFactor * BlurOfAUnit);
            last = place;
        }

        void SetBlur(Vector2 amount)
        {
            Drawable? seen = isUiObject ? graphic : isMeshObject ? null : spr;
            if (!motionBlur || seen?.Material is not { } look || !look.Has("_BlurX") || !look.Has("_BlurY"))
                return;
            seen.Values.Set("_BlurX", amount.X);
            seen.Values.Set("_BlurY", amount.Y);
        }
    }
}
