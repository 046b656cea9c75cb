/*
 * Lays out the town scene in fixed 1280 x 720 coordinates and scales it as a whole. Prop and
 * Figure turn the place of the feet into rectangles on that board. CoverBoard sits on the root and
 * fits it to its parent, so the numbers in Build need not know the screen.
 */
namespace Orvantis.Game;

/// <summary>The town at dusk, the hero and those who wait for him: behind the loading bar and the title.</summary>
static class TitlePicture
{
    const float Mirrored = -1;

    /// <summary>Places are feet on the 1280 x 720 board.</summary>
    public static SceneObject Build() => new("TitlePicture")
    {
        UiRect = new() { Size = new(1280, 720) },
        Components = [new CoverBoard()],
        Children =
        [
            Plate("Maps/backdrop-dusk"),
            Prop("lamp", 88, 592, new(200, 360), new(90, 334), 0.72f),
            Prop("bush", 52, 650, new(200, 140), new(96, 118), 0.95f),
            Prop("vending", 566, 632, new(240, 320), new(112, 290), 0.74f),
            Figure("poltergeist", 1170, 312, 0.86f, Mirrored),
            Figure("fire-spirit", 700, 330, 0.62f),
            Figure("cube-golem", 1140, 640, 1.3f, Mirrored),
            Figure("drone", 690, 452, 0.85f),
            Figure("outlaw", 716, 654, 0.98f),
            Plate("Fx/ring", Color.White with { A = 0.8f }).OnBoard(745, 618, 330, 132),
            Figure("hero", 912, 690, 1.55f),
            Figure("slime:FFE6F2 FF8FBE C23A92 FFF08A", 1060, 706, 0.74f, Mirrored),
            Figure("cube", 1226, 690, 0.66f, Mirrored),
        ],
    };

    /// <summary>The town alone.</summary>
    public static SceneObject Backdrop() => new("Backdrop")
    {
        UiRect = new() { Size = new(1280, 720) },
        Components = [new Image { Sprite = Assets.Get<Sprite>("Maps/backdrop-dusk"), TakesPointer = false }, new CoverBoard()],
    };

    /// <summary>
    /// The foot is a point in the unscaled picture that has to land on x, y. For the lamp, 88 - 90
    /// * 0.72 puts the left edge at 23.2, and 592 - 334 * 0.72 puts the top at 351.52.
    /// </summary>
    static SceneObject Prop(string name, float x, float y, Vector2 size, Vector2 foot, float scale) =>
        Plate("Maps/prop-" + name).OnBoard(x - foot.X * scale, y - foot.Y * scale, size.X * scale, size.Y * scale);

    /// <summary>
    /// The whole name picks the skeleton, but the object is named by the part before the colon,
    /// such as "slime". Facing multiplies the width only, so -1 mirrors the figure without turning
    /// it upside down.
    /// </summary>
    static SceneObject Figure(string name, float x, float y, float scale, float facing = 1)
    {
        var view = new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/" + name) };
        view.Play("idle", loop: true);
        return new(name.Split(':')[0]) { UiRect = UiRect.OnBoard(x, y, 0, 0), LocalScale = new(scale * facing, scale, 1), Components = [view] };
    }
}

/// <summary>Grows a 1280 x 720 picture until it covers the whole canvas.</summary>
public sealed class CoverBoard : Component
{
    /// <summary>
    /// Fits once on enabling, then in each late frame to follow a parent that changes its size.
    /// </summary>
    public override void OnEnable() => Cover();
    public override void OnLateFrame() => Cover();

    void Cover()
    {
        if (SceneObject.Parent?.UiRect is not { } screen)
            return;

        // The larger ratio leaves no gap: a 1600 x 720 parent gives 1.25 and 1, so the picture
        // becomes 1600 x 900 and overlaps by 180 in height.
        var scale = MathF.Max(screen.Size.X / 1280, screen.Size.Y / 720);
        if (SceneObject.LocalScale.X != scale)
            SceneObject.LocalScale = new(scale, scale, 1);
    }
}
