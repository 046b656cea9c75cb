using System.Diagnostics;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using System.Threading.Channels;

namespace Orvantis.Server;

/// <summary>A WebSocket that is written without waiting: whoever can't keep up is cut off instead of holding up the others.</summary>
/// <param name="joined">Every frame is a JSON array of all that waits.</param>
public sealed class Line(WebSocket socket, CancellationToken ending, bool joined = false)
{
    /// <summary>Several members of a room may each say at once as much as they are allowed to.</summary>
    const int MostUnsent = 8 * MostAtOnce;
    const int LargestFrame = 512 * 1024, LargestPart = 16 * 1024;

    /// <summary>What one line may ask for at once and then each second, in letters: well above what a busy game needs.</summary>
    const int MostAtOnce = 1024 * 1024, PerSecond = 256 * 1024;
    const int PriceOfQuestion = 5000;
    static readonly TimeSpan LongestGoodbye = TimeSpan.FromSeconds(1), LongestSend = TimeSpan.FromSeconds(15);

    readonly Channel<byte[]> waiting = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });
    readonly byte[] part = new byte[8 * 1024];
    int unsent;
    double owed;
    long owedAt;

    public void Send(string text) => Send(Encoding.UTF8.GetBytes(text));

    /// <summary>The bytes may be shared with other lines.</summary>
    public void Send(byte[] text)
    {
        if (Interlocked.Add(ref unsent, text.Length) > MostUnsent)
            Cut();
        else
            waiting.Writer.TryWrite(text);
    }

    /// <summary>Ends once everything sent so far has left.</summary>
    public void Close() => waiting.Writer.TryComplete();

    void Cut()
    {
        waiting.Writer.TryComplete();
        socket.Abort();
    }

    /// <summary>Counts what the other side asks for. A flood waits here, and with it nobody but its sender.</summary>
    public ValueTask Pay(int price)
    {
        owed = Math.Max(0, owed - Stopwatch.GetElapsedTime(owedAt).TotalSeconds * PerSecond) + price;
        owedAt = Stopwatch.GetTimestamp();
        return owed <= MostAtOnce ? ValueTask.CompletedTask : new(Task.Delay(TimeSpan.FromSeconds((owed - MostAtOnce) / PerSecond)));
    }

    /// <summary>For lines on which a game seldom says a word.</summary>
    public Task Run(Action<string> receive, TimeSpan longestSilence) => Run(frame =>
    {
        receive(frame);
        return Pay(PriceOfQuestion);
    }, longestSilence);

    /// <summary>Hands over each message until either side ends, sends something too large, or is silent for too long.</summary>
    public async Task Run(Func<string, ValueTask> receive, TimeSpan longestSilence)
    {
        var writing = Write();
        using var ends = ending.Register(Close);
        using var silence = new CancellationTokenSource();
        try
        {
            while (true)
            {
                silence.CancelAfter(longestSilence);
                if (await Read(silence.Token) is not { } text)
                    return;
                try
                {
                    await receive(text);
                }
                catch (Exception error)
                    when (error is JsonException or InvalidOperationException or IndexOutOfRangeException or FormatException or ArgumentException)
                {
                    // A damaged or foreign message moves nothing.
                }
                await Pay(text.Length);
            }
        }
        finally
        {
            Close();
            if (await Task.WhenAny(writing, Task.Delay(LongestGoodbye)) != writing)
                socket.Abort(); // he does not read
            await writing;
        }
    }

    async Task<string?> Read(CancellationToken silence)
    {
        var message = new MemoryStream();
        try
        {
            while (true)
            {
                var piece = await socket.ReceiveAsync(part.AsMemory(), silence);
                if (piece.MessageType != WebSocketMessageType.Text || message.Length + piece.Count > LargestFrame)
                    return null;
                if (piece.EndOfMessage && message.Length == 0)
                    return Encoding.UTF8.GetString(part, 0, piece.Count);
                message.Write(part, 0, piece.Count);
                if (piece.EndOfMessage)
                    return Encoding.UTF8.GetString(message.GetBuffer(), 0, (int)message.Length);
            }
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException or ObjectDisposedException)
        {
            return null;
        }
    }

    async Task Write()
    {
        try
        {
            while (await waiting.Reader.WaitToReadAsync())
            {
                while (waiting.Reader.TryRead(out var text))
                {
                    var frame = joined ? Join(text) : text;
                    await Write(frame);
                    Interlocked.Add(ref unsent, joined ? -(frame.Count - 2) : -frame.Count);
                }
            }
            using var patience = new CancellationTokenSource(LongestGoodbye);
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, patience.Token);
            _ = Task.Delay(LongestGoodbye).ContinueWith(_ => socket.Abort());
        }
        catch (Exception error) when (error
            is WebSocketException or OperationCanceledException or ObjectDisposedException or InvalidOperationException or TimeoutException)
        {
            socket.Abort();
        }
    }

    /// <summary>In parts: a slow line takes in one after the other, a dead one none.</summary>
    async Task Write(ArraySegment<byte> frame)
    {
        for (var isLast = false; !isLast; frame = frame[Math.Min(frame.Count, LargestPart)..])
        {
            isLast = frame.Count <= LargestPart;
            await socket.SendAsync(isLast ? frame : frame[..LargestPart], WebSocketMessageType.Text, isLast, CancellationToken.None).WaitAsync(LongestSend);
        }
    }

    ArraySegment<byte> Join(byte[] first)
    {
        var frame = new MemoryStream(first.Length + 2);
        frame.WriteByte((byte)'[');
        frame.Write(first);
        while (frame.Length < LargestFrame / 2 && waiting.Reader.TryRead(out var next))
        {
            frame.WriteByte((byte)',');
            frame.Write(next);
            Interlocked.Increment(ref unsent);
        }
        frame.WriteByte((byte)']');
        return new(frame.GetBuffer(), 0, (int)frame.Length);
    }
}
