using System.Collections.Concurrent;
using System.Net;

namespace Orvantis.Game.Tests.Net;

/// <summary>Stands between game and server, and loses answers on the way back.</summary>
sealed class LossyRoad : IDisposable
{
    readonly HttpListener listener = new();
    readonly HttpClient http = new();

    public string Address { get; }
    public int AnswersToLose { get; set; }
    public ConcurrentQueue<string> Requests { get; } = [];

    public LossyRoad(string server)
    {
        var port = new Random().Next(20000, 60000);
        Address = $"http://127.0.0.1:{port}";
        listener.Prefixes.Add(Address + "/");
        listener.Start();
        _ = Task.Run(async () =>
        {
            while (listener.IsListening)
                await Pass(await listener.GetContextAsync(), server);
        });
    }

    async Task Pass(HttpListenerContext context, string server)
    {
        Requests.Enqueue(context.Request.Url!.AbsolutePath);
        var answer = await http.PostAsync(server + context.Request.Url.AbsolutePath, new StreamContent(context.Request.InputStream));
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
