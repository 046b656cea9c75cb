namespace Orvantis.Engine;

/// <summary>All systems of the engine; within a stage they run in this order.</summary>
internal static class Systems
{
    public static EngineSystem[] Create() =>
    [
        new WindowSystem(),
        new InputSystem(),
        new PhysicsSystem(),
        new AnimationSystem(),
        new TweenSystem(),
        new LayoutSystem(),
        new SoundSystem(),
    ];
}
