namespace Orvantis.Engine;

/// <summary>Gives the rectangles of the interface their places.</summary>
internal sealed class LayoutSystem : EngineSystem
{
    public override void Start(HostOptions options)
    {
        Layout.Reset();
        Canvas.Reset();
        ScrollView.Reset();
    }

    public override void LayOut() => Canvas.LayOutAll();
}
