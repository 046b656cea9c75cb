namespace Orvantis.Game;

/// <summary>Keeps the board of a main frame 1280 wide in the middle; a higher screen makes it higher, up to a limit.</summary>
public sealed class FrameBoard : Component
{
    const float Width = 1280, Height = 720, WindowHeight = 604, MostWindowHeight = 760;

    float room;

    public override void OnEnable() => Fit();
    public override void OnLateFrame() => Fit();

    void Fit()
    {
        var now = SceneObject.Parent?.UiRect?.Size.Y ?? Height;
        if (now == room)
            return;

        room = now;
        SceneObject.UiRect!.Size = new(Width, Math.Clamp(now, Height, Height + MostWindowHeight - WindowHeight));
    }
}
