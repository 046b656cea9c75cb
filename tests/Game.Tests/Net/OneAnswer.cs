/*
 * Answers whatever the game posts with the current Answer, encrypted, and records the path and
 * decrypted body of each call. The constructor sets the key, starts the listener, puts an
 * HttpNetworkManager into the current scene and points it at this address, so a scene must exist
 * first. Calls are served one after another on a background task.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Text.Json.Nodes;

namespace Orvantis.Game.Tests.Net;

/// <summary>A server that says the same to everybody; the game is connected to it at once.</summary>
sealed class OneAnswer : IDisposable
{
    readonly HttpListener listener = new();

    public JSONObject Answer { get; set; } = [];

    /// <summary>What it was asked, as action and body.</summary>
    public ConcurrentQueue<(string Action, JSONObject Body)> Requests { get; } = [];

    public OneAnswer()
    {
        ZvCrypto.UseKey(Convert.ToBase64String(new byte[16]));
        var address = $"http://127.0.0.1:{LossyRoad.FreePort()}";
        listener.Prefixes.Add(address + "/");
        listener.Start();
        Scene.Current.Add(new("Connection") { Components = [new HttpNetworkManager()] });
        HttpNetworkManager.httpServerUrl = address;
        Task.Run(async () =>
        {
            while (listener.IsListening)
                Say(await listener.GetContextAsync());
        }).EndUnheard();
    }

    void Say(HttpListenerContext call)
    {
        using var body = new StreamReader(call.Request.InputStream);
        Requests.Enqueue((call.Request.Url!.AbsolutePath, JsonNode.Parse(ZvCrypto.Decrypt(body.ReadToEnd())!)!.AsObject()));
        // Disposing the writer at the end of the method flushes the text and closes the response
        // stream, which completes the reply.
        using var answer = new StreamWriter(call.Response.OutputStream);
        answer.Write(ZvCrypto.Encrypt(Answer.ToJsonString()));
    }

    public void Dispose() => listener.Abort();
}
