/*
 * Runs a WebSocket on background tasks while the game polls it without blocking. The constructor
 * starts Live, which connects and then runs Read and Write side by side until one of them ends.
 * Outgoing messages pass through the waiting queue, with the work semaphore waking Write; incoming
 * ones pass through the received queue, which the game drains with TryReceive. A line is used
 * once: after its end, a new connection needs a new object.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.WebSockets;
using System.Text;

namespace Orvantis.Game;

/// <summary>A WebSocket: it reads and writes beside the game, and hands over what came when the game asks.</summary>
public sealed class SocketLine : IDisposable
{
    readonly ClientWebSocket socket = new();
    readonly CancellationTokenSource end = new();
    readonly ConcurrentQueue<(WebSocketMessageType Type, byte[] Bytes)> received = new(), waiting = new();
    readonly SemaphoreSlim work = new(0);
    /// <summary>
    /// Completed and replaced with each whole message. Asynchronous continuations keep the code
    /// that awaits an answer from running inside the read loop and holding it up.
    /// </summary>
    TaskCompletionSource heard = new(TaskCreationOptions.RunContinuationsAsynchronously);

    /// <summary>The socket is connected; cleared for good when either side ends it.</summary>
    public volatile bool IsOpen;
    /// <summary>
    /// Also set when connecting fails. While this and IsOpen are both false, the line is still
    /// connecting.
    /// </summary>
    public volatile bool IsOver;

    long heardAt = Stopwatch.GetTimestamp(), sentAt = Stopwatch.GetTimestamp();

    // The other side lives in real time, however fast the game is turned.
    public double SecondsSinceHeard => Stopwatch.GetElapsedTime(Volatile.Read(ref heardAt)).TotalSeconds;
    public double SecondsSinceSent => Stopwatch.GetElapsedTime(sentAt).TotalSeconds;

    public SocketLine(string address) => Task.Run(() => Live(new Uri(address)));

    /// <summary>The other side said goodbye.</summary>
    public volatile bool WasClosed;

    /// <summary>"http" becomes "ws", "https" becomes "wss".</summary>
    public static string AddressOf(string server, string door) => "ws" + server["http".Length..] + door;

    /// <summary>Ends with the next message, or with the line.</summary>
    public Task Ask(string text)
    {
        // Taken before sending, as a quick answer would otherwise complete this source and leave
        // the caller waiting for the message after it. Nothing matches answer to question:
        // whatever arrives next ends the wait, and its content must still be fetched with
        // TryReceive.
        var answer = heard.Task;
        Send(text);
        return answer;
    }

    public void Send(string text) => Send(WebSocketMessageType.Text, Encoding.UTF8.GetBytes(text));
    public void Send(byte[] bytes) => Send(WebSocketMessageType.Binary, bytes);

    void Send(WebSocketMessageType type, byte[] bytes)
    {
        // Notes when the message was queued, not when it left. Messages queued before the
        // connection stands wait until Write starts.
        sentAt = Stopwatch.GetTimestamp();
        waiting.Enqueue((type, bytes));
        work.Release();
    }

    public bool TryReceive(out string text) => TryReceive(out text, out _);

    /// <param name="bytes">Null for a text.</param>
    public bool TryReceive(out string text, out byte[]? bytes)
    {
        var came = received.TryDequeue(out var message);
        // On an empty queue the message is a default value, whose type reads as Text and whose
        // bytes are null; so the text is decoded only if something came.
        bytes = message.Type == WebSocketMessageType.Binary ? message.Bytes : null;
        text = came && bytes is null ? Encoding.UTF8.GetString(message.Bytes) : "";
        return came;
    }

    async Task Live(Uri address)
    {
        try
        {
            await socket.ConnectAsync(address, end.Token).ConfigureAwait(false);
            IsOpen = true;
            await Task.WhenAny(Read(), Write()).ConfigureAwait(false);
            // Open means that Write met the mark of Close, CloseReceived that the other side ended
            // first; both still need our closing frame. After a cancellation or a broken
            // connection the state is neither.
            if (socket.State is WebSocketState.Open or WebSocketState.CloseReceived)
                await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, end.Token).ConfigureAwait(false);
        }
        catch (Exception error) when (IsLoss(error))
        {
            // Whoever owns the line sees that it is over.
        }
        // Set before IsOpen falls, so whoever sees an opened line closed also finds it over.
        IsOver = true;
        IsOpen = false;
        // Releases whoever still waits in Ask, since no message will do it any more.
        heard.TrySetResult();
        socket.Dispose();
    }

    async Task Read()
    {
        var part = new byte[16 * 1024];
        var message = new MemoryStream();
        try
        {
            while (true)
            {
                var piece = await socket.ReceiveAsync(part.AsMemory(), end.Token).ConfigureAwait(false);
                if (piece.MessageType == WebSocketMessageType.Close)
                {
                    WasClosed = true;
                    return;
                }
                // Each piece counts, so a long message on a slow line doesn't look like silence.
                Volatile.Write(ref heardAt, Stopwatch.GetTimestamp());
                message.Write(part, 0, piece.Count);
                // A message of 40,000 bytes needs at least three pieces, as part holds 16,384;
                // they gather here until the last one.
                if (!piece.EndOfMessage)
                    continue;
                received.Enqueue((piece.MessageType, message.ToArray()));
                // Comes after the enqueue, so that an awakened asker finds the message in the
                // queue.
                Interlocked.Exchange(ref heard, new(TaskCreationOptions.RunContinuationsAsynchronously)).TrySetResult();
                message.SetLength(0);
            }
        }
        catch (Exception error) when (IsLoss(error))
        {
        }
    }

    async Task Write()
    {
        try
        {
            while (true)
            {
                await work.WaitAsync(end.Token).ConfigureAwait(false);
                // The mark from Close is never sent as a message. The queue keeps its order, so
                // everything queued earlier has gone out by then, and returning lets Live send the
                // closing frame.
                if (!waiting.TryDequeue(out var message) || message.Type == WebSocketMessageType.Close)
                    return;
                await socket.SendAsync(message.Bytes, message.Type, endOfMessage: true, end.Token).ConfigureAwait(false);
            }
        }
        catch (Exception error) when (IsLoss(error))
        {
        }
    }

    /// <summary>
    /// The usual ways for a line to end, including the cancellation by Dispose and the disposed
    /// socket that one loop meets after the other has finished.
    /// </summary>
    static bool IsLoss(Exception error) =>
        error is WebSocketException or OperationCanceledException or ObjectDisposedException or InvalidOperationException or IOException;

    /// <summary>Ends after everything sent so far.</summary>
    public void Close() => Send(WebSocketMessageType.Close, []);

    /// <summary>
    /// Breaks off connecting, reading and writing at once; messages still queued are lost, unlike
    /// with Close. Live then disposes the socket.
    /// </summary>
    public void Dispose() => end.Cancel();
}
