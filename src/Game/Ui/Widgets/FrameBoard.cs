namespace Orvantis.Game;

/// <summary>
/// Keeps the board of a main frame 1280 wide in the middle; a higher screen makes it higher, up to a limit.
/// Under another main frame it is not seen: its tabs and balances would show between the upper ones.
/// </summary>
public sealed class FrameBoard : Component
{
    const float Width = 1280, Height = 720, WindowHeight = 604, MostWindowHeight = 760;

    /// <summary>While a scene of its own fills the screen, nothing is drawn under it.</summary>
    public static bool AreUnseen;

    float room;

    [AtLoad]
    static void StaticInit() => AreUnseen = false;

    public override void OnEnable() => Fit();
    public override void OnLateFrame()
    {
        Fit();
        Need<CanvasGroup>().Alpha = AreUnseen || IsCovered() ? 0 : 1;
    }

    bool IsCovered()
    {
        if (SceneObject.Parent is not { Parent: { } frames } own)
            return false;

        for (var i = own.SiblingIndex + 1; i < frames.Children.Count; i++)
            if (frames.Children[i] is { Active: true } other && other.Children.Count > 0 && other.Children[0].Get<FrameBoard>() is not null)
                return true;
        return false;
    }

    void Fit()
    {
        var now = SceneObject.Parent?.UiRect?.Size.Y ?? Height;
        if (now == room)
            return;

        room = now;
        SceneObject.UiRect!.Size = new(Width, Math.Clamp(now, Height, Height + MostWindowHeight - WindowHeight));
    }
}
