/*
 * Plays a celebration of 1.38 s over a place on the screen. Build makes the hidden frame; Show
 * passes a request to Begin, which fills in the content, places the frame and starts a tween whose
 * value is the time in seconds. Pose sets alpha, rays, halo, picture and plate from that time
 * alone, while sparks and flash are fired once per run. Runs share the same objects, so a new one
 * replaces the one before.
 */
namespace Orvantis.Game;

/// <summary>
/// A second of joy over something won or raised: light gathers, flashes, and shows it by picture and name. It takes no pointer,
/// so whoever goes on pressing is never held up.
/// </summary>
public sealed class Triumph : Component
{
    const float Charge = 0.2f, Grow = 0.18f, Stay = 0.75f, Leave = 0.25f, FlashTime = 0.3f, PictureSize = 116;

    [Manager]
    public static Triumph? instance;

    public CanvasGroup whole;
    public SceneObject frame, sparks, plate;
    public Image rays, halo, picture;
    public Label title, line;

    Tween? course;

    public static SceneObject Build()
    {
        var triumph = new Triumph { whole = new() { BlocksPointer = false } };
        triumph.frame = new SceneObject("Frame")
        {
            UiRect = new() { Size = new(320, 250) },
            Components = [triumph.whole],
            Children =
            [
                Lit(out triumph.rays, "Fx/rays", 360), Lit(out triumph.halo, "Fx/glow", 260),
                CharacterUpgradePanel.Sparks(36, 3.4f, 0.36f).In(new() { AnchoredPosition = new(0, 30) }).As(out triumph.sparks),
                Lit(out triumph.picture, "", PictureSize),
                new SceneObject("Plate")
                {
                    UiRect = UiRect.At(0, 0, 300, 64, Align.Bottom),
                    Components = [new Image { Sprite = Assets.Get<Sprite>("UI/pill"), Color = Palette.Ink with { A = 0.94f }, TakesPointer = false }],
                    Children =
                    [
                        Text(out triumph.title, 24, align: Align.Center, ink: true).In(UiRect.At(0, 4, 284, 32, Align.Top)),
                        Text(out triumph.line, 15, Palette.Main, Align.Center, ink: true).In(UiRect.At(0, 6, 284, 22, Align.Bottom)),
                    ],
                }.As(out triumph.plate),
            ],
        }.Hidden();
        return new("Triumph") { UiRect = UiRect.Fill(), Components = [triumph], Children = [triumph.frame] };

        static SceneObject Lit(out Image image, string path, float size) =>
            Picture(out image, path).In(new() { Size = new(size), AnchoredPosition = new(0, 30) });
    }

    /// <summary>Over that place, or as near to it as the screen allows; without a picture it lights up what stands there.</summary>
    public static void Show(SceneObject place, Sprite? picture, string title, string line, Color color)
    {
        // Does nothing when the place is out of play, in power saving or without an instance, so
        // callers need not check for these.
        if (place.InPlay && !PowerSaving.isPowerSaving)
            instance?.Begin(place, picture, title, line, color);
    }

    void Begin(SceneObject place, Sprite? what, string name, string gain, Color color)
    {
        (picture.Sprite, title.Text, line.Text) = (what, name, gain);
        picture.SceneObject.Active = what != null;
        title.Color = rays.Color = halo.Color = color;
        sparks.Need<Particles>().StartColor = color;

        Span<Vector3> corners = stackalloc Vector3[4];
        place.UiRect!.GetCorners(corners);
        // The middle of the place in local coordinates, and how far the frame's middle may move
        // from the centre: on an area of 1280 by 720 the 320 by 250 frame has 480 by 235.
        var (at, room) = (SceneObject.ToLocal((corners[0] + corners[2]) / 2), (SceneObject.UiRect!.Size - frame.UiRect!.Size) / 2);
        // The picture sits 30 above the frame's middle, so the frame goes 30 lower to bring the
        // picture over the place.
        frame.UiRect.AnchoredPosition = Vector2.Clamp(new Vector2(at.X, at.Y - 30), -room, room);
        (frame.Active, sparks.Active) = (true, false);
        // A run still going would pose the same parts, and its end would hide the frame in the
        // middle of the new run.
        course?.Kill();
        const float length = Charge + Grow + Stay + Leave;
        // Running from 0 to length in length seconds makes the value the elapsed time, which holds
        // only with the linear ease.
        course = Tween.Run(0, length, length, Pose).Ease(Ease.Linear).Real().Link(SceneObject, complete: false).OnComplete(() => frame.Active = false);
        // Poses the first moment right away, as the parts still have the alpha and sizes of the
        // last run.
        Pose(0);
    }

    void Pose(float time)
    {
        // At 0.29 s charged is 1, grown 0.5 and left 0. Between 0.38 s and 1.13 s none of them
        // changes, which is the stay.
        var (charged, grown, left) = (Timeline.Part(time, 0, Charge), Timeline.Part(time, Charge, Grow), Timeline.Part(time, Charge + Grow + Stay, Leave));
        whole.Alpha = 1 - left;
        rays.Color = rays.Color with { A = (picture.Sprite == null ? 0.25f : 0.75f) * grown }; // what stands there has a face
        rays.SceneObject.LocalAngles = new(0, 0, 30 * time);

        // Drawn in, then let go.
        var light = grown > 0 ? 1.5f - 0.5f * grown : 1.6f - 1.2f * charged;
        // The halo shrinks from 1.6 to 0.4 while charging, then jumps to 1.5 and settles at 1.
        halo.SceneObject.LocalScale = new(light, light, 1);
        // With no picture the halo fades to 0.3, so that what stands there can be seen; behind a
        // picture it holds 0.9.
        halo.Color = halo.Color with { A = grown > 0 ? (picture.Sprite == null ? 0.9f - 0.6f * grown : 0.9f) : 0.7f * charged };
        // Half grown gives 1.0875, a little too large before it settles at 1. At the start Beyond
        // gives 0, and the floor keeps the scale above that.
        var size = MathF.Max(0.01f, Timeline.Beyond(grown));
        picture.SceneObject.LocalScale = plate.LocalScale = new(size, size, 1);
        // Begin turns the sparks off and the first pose with any growth turns them on, so their
        // state also marks that this run's flash has been fired.
        if (grown <= 0 || sparks.Active)
            return;

        sparks.Active = true;
        picture.SetFlashAmount(1);
        picture.DOFlashColor(0, Color.White, FlashTime)?.Real().Target(picture).Link(SceneObject);
    }
}
