namespace Orvantis.Game;

/// <summary>Windows grow in with a slight overshoot; popups shrink a little as they close.</summary>
static class WindowMotion
{
    const float Small = 0.92f, OpenTime = 0.16f, CloseTime = 0.11f;

    /// <summary>On the window itself.</summary>
    public static readonly AnimatorState[] Opens = [new("Opening") { Motion = Open, Stays = true }];

    /// <summary>On the ground around a popup, whose frame hides it at the end.</summary>
    public static readonly AnimatorState[] OpensAndCloses =
    [
        new("Closing") { Trigger = "Off", Motion = ground => Close(ground.Find("Frame")!), Ended = ground => ground.Need<BaseFrame>().PopupClose() },
        new("Opening") { Motion = ground => Open(ground.Find("Frame")!), Stays = true },
    ];

    static Tween Open(SceneObject window) => Tween.Run(Small, 1, OpenTime, size => window.LocalScale = new(size, size, 1)).Ease(Ease.OutBack);
    static Tween Close(SceneObject window) => Tween.Run(1, Small, CloseTime, size => window.LocalScale = new(size, size, 1)).Ease(Ease.InQuad);
}
