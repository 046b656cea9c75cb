using System.Security.Cryptography;
using System.Text;

namespace Orvantis.VisualFx;

/// <summary>The machine: clipboard, measures of the screen, and a name for the device.</summary>
public static class ZvDeviceUtil
{
    /// <summary>Every screen counts as this dense, so that the feel of a drag is the same on all.</summary>
    const float Dpi = 288;
    const float CentimetresPerInch = 2.54f;

    public static void CopyToClipboard(string str) => App.CopyText(str);

    /// <summary>Desktops have nothing that could shake.</summary>
    public static void Vibrate() { }

    public static float GetDPI() => Dpi;
    public static float GetDPI_OldWay() => Screen.Dpi;
    public static float GetDiagonalScreenSizeInInches() => new Vector2(Screen.Width, Screen.Height).Length() / Dpi;

    /// <summary>How far a press may wander before it is a drag.</summary>
    public static void ResetUiDragThreshold(float dragThresholdCM = 0.5f) => Input.DragThreshold = (int)(dragThresholdCM * Dpi / CentimetresPerInch);

    /// <summary>32 digits, always the same on this device.</summary>
    public static string GetDeviceID() => _GetMd5Hash(App.DeviceId);

    public static string _GetMd5Hash(string input) =>
        input == "" ? "" : Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(input)));
}

public static class ZvPlatformUtil
{
    public static int GetMaxTextureSize() => Texture.MaxSize;
}
