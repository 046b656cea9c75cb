/*
 * Build returns a canvas above the overlay order and hands out its ring, still inactive. Setting
 * the ring active runs OnEnable, whose tween drives size and alpha through Open and sets it
 * inactive at the end.
 */
namespace Orvantis.Game;

/// <summary>A ring that opens where the pointer went down, over all screens.</summary>
public sealed class TouchMark : Component
{
    const float From = 0.35f, Time = 0.28f;

    CanvasGroup group = new() { BlocksPointer = false };

    public static SceneObject Build(out SceneObject? mark)
    {
        var rules = new TouchMark();
        mark = new("TouchMark")
        {
            UiRect = new() { AnchorMin = default, AnchorMax = default, Size = new(64) },
            Active = false,
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/ring-fill"), TakesPointer = false }, rules.group, rules],
        };
        return new("CanvasTouch") { Components = [new Canvas { Order = GameCanvas.OverlayOrder + 20 }], Children = [mark] };
    }

    public override void OnEnable()
    {
        // An earlier tween still running would pull at the same scale and switch the new ring off
        // early.
        Tween.KillOf(this);
        Tween.Run(0, 1, Time, Open).Ease(Ease.OutCubic).Real().Target(this).Link(SceneObject).OnComplete(() => SceneObject.Active = false);
    }

    void Open(float way)
    {
        var size = From + (1 - From) * way;
        SceneObject.LocalScale = new(size, size, 1);
        group.Alpha = 0.9f * (1 - way);
    }
}
