/*
 * Puts a hidden glow behind an item cell: Cell leaves it inactive in item.fxResult, and setting
 * that object active runs OnEnable, which starts the fade and the growth together.
 */
namespace Orvantis.Game;

/// <summary>Flares up behind a prize that is won, and dies away.</summary>
sealed class WinLight : Component
{
    const float Flare = 0.35f, Glow = 1.6f;

    /// <summary>A cell with such a light.</summary>
    public static SceneObject Cell(out Item item, float size, bool choosable = false)
    {
        var cell = Widgets.Cell(out item, size, choosable);
        cell.Children.Add(item.fxResult = new("FxResult")
        {
            UiRect = new() { Size = new(size * 2.3f) },
            Active = false,
            Components = [new Image { Sprite = Assets.Get<Sprite>("Fx/glow"), Color = Palette.Value, TakesPointer = false }, new WinLight()],
        });
        item.fxResult.SiblingIndex = 0;
        return cell;
    }

    public override void OnEnable()
    {
        var image = Need<Image>();
        // Both tweens carry the image as their target, so a light that is enabled again first ends
        // the run still going.
        Tween.KillOf(image);
        Tween.Run(1, 0, Glow, image.DOFadeComplete).Ease(Ease.InQuad).Real().Target(image).Link(SceneObject);
        Tween.Run(0.6f, 1, Flare, size => SceneObject.LocalScale = new(size, size, 1)).Ease(Ease.OutBack).Real().Target(image).Link(SceneObject);
    }
}
