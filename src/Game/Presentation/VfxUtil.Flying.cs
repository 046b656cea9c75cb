/*
 * Sends an icon to a point of the screen along a randomly bent path while two tweens fade it in
 * and out. When the path ends, the icon is deactivated and the target sparkles.
 */
namespace Orvantis.Game;

public sealed partial class VfxUtil
{
    const float FlyTime = 0.7f, FlyInTime = 0.56f;

    /// <summary>An icon flies a curve to a part of the screen, which flashes as it lands.</summary>
    public void ShowFlyAni(Vector3 target, SceneObject icon, SceneObject targetUi)
    {
        var from = icon.Position;
        Vector3[] way =
        [
            Vector3.Lerp(from, target, 1 / 3f) + zv.randInCircle(160).AtZ(),
            Vector3.Lerp(from, target, 2 / 3f) + zv.randInCircle(100).AtZ(),
            target,
        ];
        if (icon.Get<Image>() is { } image)
        {
            image.Color = image.Color with { A = 0 };
            Fade(image, 1, FlyInTime, 0);
            // Waits 0.56 s and lasts 0.14 s, so it ends with the flight at 0.7 s and starts only
            // when the fade-in is over; both write the same alpha.
            Fade(image, 0, FlyTime - FlyInTime, FlyInTime);
        }
        Tween.Path(icon, way, FlyTime).Real().Ease(Ease.InOutCubic).OnComplete(() =>
        {
            icon.Active = false;
            targetUi.DOSparkle(0.15f, 1.07f, targetFlashAmount: 0.7f, ignoreTimeScale: true, maxScale: 1.2f);
        }).Link(icon);
    }

    static void Fade(Image image, float alpha, float seconds, float delay) =>
        Tween.To(() => image.Color.A, value => image.Color = image.Color with { A = value }, alpha, seconds).Real().Ease(Ease.OutCubic).After(delay)
            .Link(image.SceneObject);
}
