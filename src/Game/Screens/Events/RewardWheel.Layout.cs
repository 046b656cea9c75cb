/*
 * Lays out the wheel and hands the finished RewardWheel back through the out parameter. Rewards,
 * rates and cells all follow the order of the slots given, which lets the other half of the class
 * use one index for all three.
 */
namespace Orvantis.Game;

public sealed partial class RewardWheel
{
    const float CellShare = 0.165f, Radius = 0.335f;

    /// <summary>Slot 0 lies under the needle at the top; the others follow against the clock.</summary>
    public static SceneObject Build(out RewardWheel wheel, float size, (QELReward Reward, float Rate)[] slots)
    {
        wheel = new() { rewards = [.. slots.Select(static slot => slot.Reward)], rates = [.. slots.Select(static slot => slot.Rate)] };
        var cells = new SceneObject("Items") { UiRect = UiRect.Fill() };
        for (var i = 0; i < slots.Length; i++)
        {
            // Slot 2 stands at 90 degrees, where sin is 1 and cos 0, so its cell goes to the left
            // of the centre.
            var (sin, cos) = MathF.SinCos(i * Slot / 180 * MathF.PI);
            cells.Children.Add(WinLight.Cell(out _, size * CellShare)
                .In(new() { Size = new(size * CellShare), AnchoredPosition = new Vector2(-sin, cos) * (Radius * size) }));
        }
        wheel.itemParent = cells;
        // Turned, the corners of its square reach over the tabs.
        var disc = new SceneObject("Disc")
        {
            UiRect = new() { Size = new(size) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/wheel"), TakesPointer = false }],
            Children = [cells]
        };
        // Hub and needle are siblings of the disc, not its children, so they stand still while
        // Turn rotates imageCircle.
        return new("Wheel")
        {
            UiRect = new() { Size = new(size) },
            Components = [wheel],
            Children =
            [
                disc.As(out wheel.imageCircle),
                Picture("UI/wheel-hub", size * 0.24f).In(new() { Size = new(size * 0.24f) }),
                Picture("UI/wheel-needle", size * 0.13f).In(UiRect.At(0, -size * 0.035f, size * 0.13f, size * 0.13f, Align.Top)),
            ],
        };
    }
}
