namespace Orvantis.Game;

public sealed partial class VfxUtil
{
    /// <summary>The screen has another shape; layouts that depend on it follow one frame later.</summary>
    public static event Action? eventResizeScreenNextFrame;

    [AtLoad]
    static void ForgetResizes() => eventResizeScreenNextFrame = null;

    public static void RaiseResizeNextFrame() => zv.delayCallIgnoreTimeScale(0, static () => eventResizeScreenNextFrame?.Invoke());
}
