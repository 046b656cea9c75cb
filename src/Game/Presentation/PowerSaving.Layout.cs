/*
 * Builds the object tree of the power-saving screen and wires it to its component. The texts, the
 * slider and the info row are written into the fields of PowerSaving while the tree is put
 * together, and the methods of the other part fill them later. The caller gets the root and has to
 * place it in a scene.
 */
namespace Orvantis.Game;

public sealed partial class PowerSaving
{
    public static SceneObject Build(CanvasGroup? masterCanvas)
    {
        // Made before the tree, because the out arguments below write into its fields.
        var screen = new PowerSaving { masterCanvas = masterCanvas };
        // One view used twice: it is a component of the Sleeper, and CharacterSkeleton gets it to
        // set the sitting pose.
        var sleeper = new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/hero"), Sleeps = true };
        return new("PowerSaving")
        {
            UiRect = UiRect.Fill(),
            Components = [new Image { Color = Color.Hex("07061A") }, screen],
            Children =
            [
                Text(out screen.textMapTitle, 24, Palette.Second, Align.Center).In(UiRect.At(0, 150, 600, 36, Align.Top)),
                Text(out screen.textDateTime, 64, align: Align.Center).In(UiRect.At(0, 190, 600, 90, Align.Top)),
                Text(out screen.serverTimeText, 15, Palette.Faded, Align.Center).In(UiRect.At(0, 284, 600, 24, Align.Top)),
                Row(UiRect.At(24, 20, 100, 100, Align.TopRight).Fitting(),
                    Picture("UI/tool-battery", 24), Text(out screen.batterLevelText, 15, Palette.Faded)),
                Row(UiRect.At(0, 330, 520, 28, Align.Top),
                    Text("분당 처치", 16, Palette.Second), Text(out screen.killPerMinuteText, 16, Palette.Value), Space(24),
                    Text("사망 횟수", 16, Palette.Second), Text(out screen.deadCountText, 16, Palette.Value)).Centered().As(out screen.infoGroup),
                new("Sleeper")
                {
                    UiRect = UiRect.At(0, 142, 0, 0, Align.Top),
                    LocalScale = new(0.5f),
                    Components = [sleeper, new CharacterSkeleton { skeletonGraphic = sleeper, pose = "sit" }, new CanvasGroup { Alpha = 0.7f }],
                },
                Text("오른쪽으로 밀어서 절전 모드를 끝냅니다", 15, Palette.Second, Align.Center).In(UiRect.At(0, 88, 600, 24, Align.Bottom)),
                Slider(out screen.exitDragSlider, 420).In(UiRect.At(0, 36, 420, 44, Align.Bottom)),
            ],
        };
    }
}
