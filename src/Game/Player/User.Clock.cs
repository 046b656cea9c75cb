namespace Orvantis.Game;

// The device's clock may be wrong or in another zone: its reading is taken as Korean time, and the difference to the server's is kept.
public sealed partial class User
{
    /// <summary>Seconds that the device is ahead of the server.</summary>
    public double diffTime;

    /// <summary>Now, in server time; every rule of the calendar looks here.</summary>
    public DateTimeOffset modServerTime;

    static DateTimeOffset DeviceReading => new(Clock.Device.DateTime, ServerTime.Offset);
    DateTimeOffset ServerNow => DeviceReading.AddSeconds(-diffTime);

    public double GetDiffTime() => diffTime;
    public DateTimeOffset GetModServerTime() => modServerTime;

    /// <summary>Sets the clock by a date as it stands in a reply; a damaged one changes nothing.</summary>
    public void SetServerTime(string serverTimeStr)
    {
        if (RecordJson.TryRead<DateTimeOffset>(serverTimeStr, out var server))
            SetClock(server.InServerTime());
    }

    /// <summary>Sets the clock by a reply that may carry "serverTime".</summary>
    public void SetServerTime(JSONObject reply)
    {
        if (reply.GetFieldDate("serverTime") is { } server)
            SetClock(server);
    }

    void SetClock(DateTimeOffset server)
    {
        diffTime = (DeviceReading - server).TotalSeconds;
        modServerTime = server;
    }
}
