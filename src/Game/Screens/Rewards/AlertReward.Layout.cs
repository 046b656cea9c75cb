/*
 * Builds the banner's objects and holds its two motions, the jump of the title and the cheering
 * figure. Build writes the parts into the fields of the new AlertReward while it makes them, and
 * the showing code relies on those fields. Frame, cells and figures all start switched off, and
 * showing a reward switches on what it needs. The jump and the cheer start when their objects come
 * into play, so switching these off and on is what replays them.
 */
namespace Orvantis.Game;

public sealed partial class AlertReward
{
    /// <summary>
    /// The banner has no more cells than this, so of nine rewards the first seven are shown.
    /// </summary>
    const int MostCells = 7;
    const float JumpTime = 0.6f, JumpHeight = 46;

    /// <summary>Falls in from above and bounces once; begins anew each time the title comes into play.</summary>
    static readonly AnimatorState[] jumps = [new("Jump") { Motion = Jump, Stays = true }];

    /// <summary>Head, cloth, accessory, hat, weapon, wings, tail, balloon.</summary>
    static readonly string?[] his = ["Head_Nova", "Base_M", "Acc_Headset", null, null, null, null, null],
        hers = ["Head_Rose", "Cloth_Rose", null, null, null, null, null, null];

    public static SceneObject Build()
    {
        var banner = new AlertReward();
        var cells = new SceneObject("Items")
        {
            UiRect = UiRect.At(0, 12, 600, 64, Align.Bottom),
            Components = [new Stack { Spacing = 12, Align = Align.Center }]
        };
        // OnCreate collects the cells from below this object, so they must all hang under it.
        banner.rewardItemParent = cells;
        for (var i = 0; i < MostCells; i++)
            cells.Children.Add(Cell(out _, 64).Hidden());
        banner.imageAlert = new("Frame")
        {
            UiRect = UiRect.Fill(),
            Active = false,
            Children =
            [
                new("Cover") { UiRect = UiRect.Fill(), Components = [new Image { Sprite = Assets.Get<Sprite>("UI/toast-good"), TakesPointer = false }] },
                Cheering.Build(his).As(out banner.male!), Cheering.Build(hers).As(out banner.female!),
                Text(out banner.textAlert, 34, Palette.Value, Align.Center, ink: true).At(0, 10, 620, 52, Align.Top),
                Title(banner).As(out banner.clearAnimator!),
                cells,
            ],
        };
        // The CanvasGroup sits beside the banner because OnCreate looks for it on the same object.
        // Closing switches off only the Frame inside, not this root.
        return new("AlertReward")
        {
            UiRect = UiRect.OnBoard(320, 124, 640, 152, Align.Top),
            Components = [new CanvasGroup { BlocksPointer = false }, banner],
            Children = [banner.imageAlert],
        };
    }

    static SceneObject Title(AlertReward banner) => new("Title")
    {
        UiRect = UiRect.At(0, 4, 440, 66, Align.Top),
        Components = [new Animator { States = jumps, Real = true }],
        Children =
        [
            Text(out banner.chapterText!, 16, align: Align.Center, ink: true).At(0, 2, 440, 24, Align.Top),
            Text(out banner.clearText!, 34, Palette.Value, Align.Center, ink: true).At(0, 0, 440, 46, Align.Bottom),
        ],
    };

    static Tween Jump(SceneObject title)
    {
        // Index 1 is clearText, the second child in Title; another child put before it would jump
        // in its stead.
        var word = title.Children[1];
        return Tween.Run(0, 1, JumpTime, time =>
        {
            // The cosine touches zero at a third of the time and at its end, while (1 - time)
            // lowers the bounce. The offset starts at 46, is 0 after 0.2 s, rises again to about
            // 15 at 0.4 s and rests at 0 after 0.6 s.
            word.UiRect!.AnchoredPosition = new(0, MathF.Abs(MathF.Cos(time * MathF.PI * 1.5f)) * (1 - time) * JumpHeight);
            // Shrinks from 1.4 to 1 within the first third, so the word has its own size just when
            // it first lands.
            word.LocalScale = new(1.4f - 0.4f * MathF.Min(1, time * 3));
        }).Ease(Ease.Linear);
    }

    /// <summary>Somebody who is glad with the player.</summary>
    sealed class Cheering : Component
    {
        readonly SkeletonView view = new() { Data = Assets.Get<SkeletonData>("Rig/hero") };
        readonly List<string> hidden = [];
        string?[] costumes = [];

        public static SceneObject Build(string?[] costumes)
        {
            var glad = new Cheering { costumes = costumes };
            return new("Figure")
            {
                UiRect = UiRect.At(84, 10, 0, 0, Align.BottomLeft),
                LocalScale = new(0.56f, 0.56f, 1),
                Components = [glad.view, glad],
                Active = false
            };
        }

        /// <summary>
        /// Compose runs first, since its result is an argument of Wear, and both get the same
        /// hidden list.
        /// </summary>
        public override void OnCreate() => CostumeSkin.Wear(view.Skeleton!, CostumeSkin.Compose(view.Skeleton!, costumes, hidden), hidden);
        /// <summary>
        /// The figure is built inactive, so the cheer begins when ShowFigure switches it on.
        /// </summary>
        public override void OnEnable() => view.Play("victory", loop: true);
    }
}
