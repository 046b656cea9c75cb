/*
 * Relays HTTP requests from a game to a server through a listener on a local port, and can drop
 * either leg of the exchange. The constructor starts a background loop that awaits Pass for one
 * request before it takes the next, so traffic is strictly serial. Tests steer it through the two
 * counters and read from Requests which paths got through to the server.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Orvantis.Game.Tests.Net;

/// <summary>Stands between game and server, and loses requests on the way there and answers on the way back.</summary>
sealed class LossyRoad : IDisposable
{
    static readonly Socket held = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);

    readonly HttpListener listener = new();
    readonly HttpClient http = new();

    static LossyRoad() => held.Bind(new IPEndPoint(IPAddress.Loopback, 0));

    /// <summary>Nobody listens there, and while the port is held no neighbour can: a free one may soon be his.</summary>
    public static string Nowhere => $"http://{held.LocalEndPoint}";

    public string Address { get; }
    public int RequestsToLose { get; set; }
    public int AnswersToLose { get; set; }
    public ConcurrentQueue<string> Requests { get; } = [];

    public LossyRoad(string server)
    {
        Address = $"http://127.0.0.1:{FreePort()}";
        listener.Prefixes.Add(Address + "/");
        listener.Start();
        Task.Run(async () =>
        {
            while (listener.IsListening)
                await Pass(await listener.GetContextAsync(), server);
        }).EndUnheard();
    }

    internal static int FreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    async Task Pass(HttpListenerContext context, string server)
    {
        // The counter falls with every request, even below zero, so set it afresh rather than
        // adding to it. A request lost here is not put in Requests.
        if (RequestsToLose-- > 0)
        {
            context.Response.Abort();
            return;
        }
        Requests.Enqueue(context.Request.Url!.AbsolutePath);
        var answer = await http.PostAsync(server + context.Request.Url.AbsolutePath, new StreamContent(context.Request.InputStream));
        // By now the server has done its work and the path is in Requests; the game alone learns
        // nothing of it.
        if (AnswersToLose-- > 0)
            context.Response.Abort();
        else
        {
            await answer.Content.CopyToAsync(context.Response.OutputStream);
            context.Response.Close();
        }
    }

    public void Dispose() => listener.Abort();
}
