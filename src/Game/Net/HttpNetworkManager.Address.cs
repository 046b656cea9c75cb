using System.Net;
using System.Net.Sockets;

namespace Orvantis.Game;

// Which server, and what time it is there.
public sealed partial class HttpNetworkManager
{
    /// <summary>Base addresses without a slash at the end; the program sets them before the first scene.</summary>
    public static string krHttpServerUrl = "", glHttpServerUrl = "", testHttpServerUrl = "";

    /// <summary>The one chosen for this player.</summary>
    public static string? httpServerUrl;

    /// <summary>Server time for the end of a maintenance; play goes by the clock of User.</summary>
    public DateTimeOffset modHttpServerTime;
    double diffTime;

    public string BaseAddress => isTestServer ? testHttpServerUrl : httpServerUrl ?? "";

    void ChooseServer() => httpServerUrl = Preferences.GetText("__serverId__") switch
    {
        "kr" => krHttpServerUrl,
        "gl" => glHttpServerUrl,
        _ => LocalizeManager.instance?.IsKorean() ?? true ? krHttpServerUrl : glHttpServerUrl,
    };

    /// <summary>Asks for nothing, so that the first real request finds its way open.</summary>
    public void OpenLine() => Transfer.Post(BaseAddress, null).Detach();

    /// <summary>The device's reading taken as Korean time, whatever its zone.</summary>
    static DateTimeOffset DeviceClock => new(Clock.Device.DateTime, ServerTime.Offset);

    /// <param name="serverTimeStr">The server's present time as a date in JSON.</param>
    public void SetHttpServerDiffTime(string serverTimeStr)
    {
        if (RecordJson.TryRead<DateTimeOffset>(serverTimeStr, out var server))
            diffTime = (DeviceClock - server).TotalSeconds;
        KeepServerTime();
    }

    void KeepServerTime() => modHttpServerTime = DeviceClock.AddSeconds(-diffTime);

    /// <summary>Runs the success callback only when the server answers and lets the player on.</summary>
    public static void CheckInternetAndCall(Action? successCallback, Action? preCallback, Action? finalCallback, Action<string>? failCallback, string context)
    {
        preCallback?.Invoke();
        instance.ReqInfo("/checkUpdate")?.Then(reply =>
        {
            if (reply.GetFieldBool("success"))
                successCallback?.Invoke();
        }).Catch(error => zv.traceError($"{context} (CheckInternetAndCall) 인터넷 연결 실패: : {error}")).Finally(() => finalCallback?.Invoke());
    }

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
