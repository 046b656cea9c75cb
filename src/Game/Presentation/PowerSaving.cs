namespace Orvantis.Game;

/// <summary>A dark screen that saves power while the hero fights on.</summary>
public sealed partial class PowerSaving : Component
{
    public static int powerSavingFrameRate = 15;

    /// <summary>Effects, sounds and the back key rest.</summary>
    public static bool isPowerSaving;
    public static PowerSaving? Instance;

    public List<Camera> camerasToTurnOff = [];

    public override void OnCreate() => Instance = this;

    /// <summary>A camera that rests leaves its last picture behind the windows.</summary>
    public void SetActiveTurnOffCameras(bool value)
    {
        foreach (var camera in camerasToTurnOff)
        {
            if (camera == null)
                continue;

            camera.Enabled = value;
            if (!value)
                camera.Draw();
        }
    }
}
