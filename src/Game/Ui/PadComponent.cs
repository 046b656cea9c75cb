namespace Orvantis.Game;

/// <summary>The ring under the pointer that steers the hero.</summary>
public sealed partial class PadComponent : Component
{
    public static PadComponent? instance;
    public static bool awaked;

    public bool isPointerDown;

    [AtLoad]
    static void StaticInit() => (instance, awaked) = (null, false);

    public override void OnCreate() => (instance, awaked) = (this, true);

    /// <summary>Nobody's pointer lets go of it: the hero stops.</summary>
    public override void OnPointerUp(PointerEvent? pointer) => isPointerDown = false;
}
