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
            var (sin, cos) = MathF.SinCos(i * Slot / 180 * MathF.PI);
            cells.Children.Add(LitCell(out _, size * CellShare).In(new() { Size = new(size * CellShare), AnchoredPosition = new Vector2(-sin, cos) * (Radius * size) }));
        }
        wheel.itemParent = cells;
        // Turned, the corners of its square reach over the tabs.
        var disc = new SceneObject("Disc") { UiRect = new() { Size = new(size) }, Components = [new Image { Sprite = Assets.Get<Sprite>("UI/wheel"), TakesPointer = false }], Children = [cells] };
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

    /// <summary>A cell that lights up when it wins.</summary>
    internal static SceneObject LitCell(out Item item, float size, bool choosable = false)
    {
        var cell = Cell(out item, size, choosable);
        var light = new SceneObject("FxResult")
        {
            UiRect = new() { Size = new(size * 2.3f) },
            Active = false,
            Components = [new Image { Sprite = Assets.Get<Sprite>("Fx/glow"), Color = Palette.Value, TakesPointer = false }, new WinLight()],
        };
        item.fxResult = light;
        cell.Children.Add(light);
        light.SiblingIndex = 0; // behind the reward
        return cell;
    }
}

/// <summary>Flares up when it is shown, and dies away.</summary>
sealed class WinLight : Component
{
    const float Flare = 0.35f, Glow = 1.6f;

    public override void OnEnable()
    {
        var image = Need<Image>();
        Tween.KillOf(image);
        Tween.Run(1, 0, Glow, image.DOFadeComplete).Ease(Ease.InQuad).Real().Target(image).Link(SceneObject);
        Tween.Run(0.6f, 1, Flare, size => SceneObject.LocalScale = new(size, size, 1)).Ease(Ease.OutBack).Real().Target(image).Link(SceneObject);
    }
}
