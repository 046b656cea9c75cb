namespace Orvantis.Engine;

/// <summary>Opens the window and draws what cameras and canvases show; idle without a window.</summary>
internal sealed class WindowSystem : EngineSystem
{
    public override void Start(HostOptions options)
    {
        Screen.Resize(options.Width, options.Height);
        Camera.Clear();
        Shader.Globals.Clear();
        DebugLines.Lines.Clear();
        Atlas.Clear();
        Assets.Clear();
    }
}
