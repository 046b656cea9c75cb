using System.Net;
using System.Net.Sockets;

namespace Orvantis.Game;

public sealed partial class HttpNetworkManager
{
    /// <summary>Base addresses without a slash at the end; the program sets them before the first scene.</summary>
    public static string krHttpServerUrl = "", glHttpServerUrl = "", testHttpServerUrl = "";

    /// <summary>The one chosen for this player.</summary>
    public static string? httpServerUrl;

    public string BaseAddress => isTestServer ? testHttpServerUrl : httpServerUrl ?? "";

    /// <summary>Server time for the end of a maintenance; play goes by the clock of User.</summary>
    public DateTimeOffset modHttpServerTime;

    /// <summary>Runs one of them only when the server answers.</summary>
    public static void CheckInternetAndCall(Action? successCallback, Action? preCallback, Action? finalCallback, Action<string>? failCallback, string context) =>
        throw null!;

    /// <summary>Empty without a network.</summary>
    public static string GetLocalIPAddress()
    {
        try
        {
            return Dns.GetHostAddresses(Dns.GetHostName(), AddressFamily.InterNetwork).FirstOrDefault()?.ToString() ?? "";
        }
        catch (SocketException)
        {
            return "";
        }
    }

    public static string GetIP() => GetLocalIPAddress();
    public static string GetDeviceName() => $"{App.DeviceModel}::{Environment.MachineName}";
}
