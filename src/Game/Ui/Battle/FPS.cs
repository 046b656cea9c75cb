/*
 * Averages the frame rate over a window of updateInterval real seconds, writes it to a label once
 * per window and starts the next from zero.
 */
using System.Text;

namespace Orvantis.Game;

/// <summary>Frames a second, and in a room the way to the server in milliseconds; for developers.</summary>
public sealed class FPS : Component
{
    public float updateInterval = 0.5f;
    public Label text;

    readonly StringBuilder strBuilder = new(30);
    float accum, timeleft;
    int frames;

    public override void OnStart() => timeleft = updateInterval;

    public override void OnFrame()
    {
        timeleft -= Clock.RealDelta;
        accum += 1 / Clock.RealDelta;
        frames++;
        if (timeleft > 0)
            return;

        // The mean of the rates of single frames: frames of 10 ms and 30 ms give (100 + 33.3) / 2
        // = 66.7.
        var average = accum / frames;
        // Cut, not rounded, to one decimal: 59.97 becomes 59.9.
        strBuilder.Clear().Append(average < 10 ? "0" : "").Append((Math.Truncate(average * 10) / 10).ToStringLC("0.#")).Append("FPS");
        if (User.IsMulti)
            strBuilder.Append("<color=#ffffff> ").Append(RoomService.Ping).Append("</color>");
        text.Text = strBuilder.ToString();
        (accum, frames, timeleft) = (0, 0, updateInterval);
    }
}
