/*
 * Checks the settings, builds a Kestrel web application around a GameServer, and ends both again.
 * Start runs Open on the thread pool; Open refuses bad settings before it creates the game server,
 * starts listening, and then hands out the host. Plain requests go to Door; WebSocket requests
 * that Door allows go by path to push, rooms or chat. Disposal runs Close, which ends the game
 * server's work, stops the web application and disposes the game server last.
 */
using System.Net;
using System.Net.NetworkInformation;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;

namespace Orvantis.Server;

/// <summary>A running server; disposing it ends it once every answer is on disk.</summary>
public sealed class ServerHost : IAsyncDisposable
{
    static readonly TimeSpan LongestEnd = TimeSpan.FromSeconds(3);

    readonly WebApplication app;
    readonly GameServer server;

    ServerHost(WebApplication app, GameServer server, string payloadKey)
    {
        this.app = app;
        this.server = server;
        PayloadKey = payloadKey;
        // Needs an application that has started: with port 0 the real port is known once Kestrel
        // has bound it.
        Address = app.Urls.First();
    }

    /// <summary>Where clients find it, with its real port.</summary>
    public string Address { get; }

    /// <summary>What clients encipher with.</summary>
    public string PayloadKey { get; }

    internal GameServer Server => server;

    /// <summary>Works beside the caller's thread, which may simply wait for it.</summary>
    public static Task<ServerHost> Start(Settings settings, TimeProvider? time = null) => Task.Run(() => Open(settings, time ?? TimeProvider.System));

    static async Task<ServerHost> Open(Settings settings, TimeProvider time)
    {
        if (!Uri.TryCreate(settings.Address.Replace("*", "0.0.0.0"), UriKind.Absolute, out var address) || !address.Scheme.StartsWith(Uri.UriSchemeHttp))
            throw new InvalidOperationException($"The address \"{settings.Address}\" is none: it looks like http://127.0.0.1:5009, or https://*:5009 for all.");
        if (!address.IsLoopback && settings.Certificate.Length == 0 && !settings.BehindProxy)
            throw new InvalidOperationException("Only this machine may connect without a certificate: name one with --Certificate FILE "
                + "--CertificatePassword WORD, or say with --BehindProxy true that a proxy stands in front.");

        if (settings.Certificate.Length > 0)
            TellDates(settings, time.GetUtcNow());

        var payloadKey = settings.PayloadKey.Length > 0 ? settings.PayloadKey : Cipher.NewKey();
        if (!Cipher.IsKey(payloadKey))
            throw new InvalidOperationException($"The payload key, from --PayloadKey or the file \"{PayloadKeyFile.Beside(settings.Database)}\", "
                + "is none: it has 24 characters, 16 bytes as Base64.");
        var server = new GameServer(settings, payloadKey, time);

        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Listen(CardOf(address), address.Port, endpoint =>
            {
                // The cast holds because the factory registered below is a Connections; another
                // type there would fail here at start. Serve is added before UseHttps, so it gets
                // the connection before TLS is set up.
                var connections = (Connections)endpoint.ApplicationServices.GetRequiredService<IConnectionListenerFactory>();
                endpoint.Use(next => connection => connections.Serve(connection, next));
                if (settings.Certificate.Length > 0)
                    endpoint.UseHttps(settings.Certificate, settings.CertificatePassword, https => https.ServerCertificateChain =
                        X509CertificateLoader.LoadPkcs12CollectionFromFile(settings.Certificate, settings.CertificatePassword)); // players know its root alone
            });
        });
        // UseKestrelCore leaves HTTPS out, so UseHttps above needs this.
        if (settings.Certificate.Length > 0)
            builder.WebHost.UseKestrelHttpsConfiguration();
        builder.Services.AddSingleton<IHostLifetime, OwnersLifetime>();
        builder.Services.AddSingleton<IConnectionListenerFactory>(services => new Connections(
            ActivatorUtilities.CreateInstance<SocketTransportFactory>(services), Connections.MostByHandles(), settings.BehindProxy));

        var app = builder.Build();
        // These pings keep quiet sockets in use, but ReceiveAsync doesn't return the pongs, so
        // they don't reset the silence that Line measures.
        app.UseWebSockets(new() { KeepAliveInterval = TimeSpan.FromSeconds(25) });
        var door = new Door(server);
        app.Run(async http =>
        {
            try
            {
                // Door.Allows is asked before the socket is accepted, so a refusal can still be a
                // plain 429 answer.
                if (!http.WebSockets.IsWebSocketRequest)
                    await door.Handle(http);
                else if (door.Allows(http))
                    await Listen(server, http);
                else
                    http.Response.StatusCode = StatusCodes.Status429TooManyRequests;
            }
            catch (Exception error) when (error is not BadHttpRequestException && !http.RequestAborted.IsCancellationRequested)
            {
                // The filter lets malformed and aborted requests go by unlogged. The error is
                // thrown on so that Kestrel still treats the request as failed.
                server.Log.Error(http.Request.Path, error);
                throw;
            }
        });
        await app.StartAsync();
        return new(app, server, payloadKey);
    }

    /// <summary>All for a name, and for an address that a router passes on to this machine.</summary>
    static IPAddress CardOf(Uri address) => address.IsLoopback ? IPAddress.Loopback
        : NetworkInterface.GetAllNetworkInterfaces().SelectMany(static card => card.GetIPProperties().UnicastAddresses)
            .Select(static own => own.Address).FirstOrDefault(own => $"{own}" == address.DnsSafeHost) ?? IPAddress.Any;

    /// <summary>No reason to stay closed: a proxy in front may not ask for them, and a clock may be set later.</summary>
    static void TellDates(Settings settings, DateTimeOffset now)
    {
        using var certificate = X509CertificateLoader.LoadPkcs12(File.ReadAllBytes(settings.Certificate), settings.CertificatePassword);
        // NotBefore and NotAfter are in local time; comparing them with a DateTimeOffset takes the
        // local offset into account, so the same moments compare as equal whatever offset now has.
        if (now < certificate.NotBefore || now > certificate.NotAfter)
            Console.Error.WriteLine($"No game trusts the certificate \"{settings.Certificate}\": "
                + $"it holds from {certificate.NotBefore:yyyy-MM-dd HH:mm} to {certificate.NotAfter:yyyy-MM-dd HH:mm}.");
    }

    static Task Listen(GameServer server, HttpContext http) => http.Request.Path.Value switch
    {
        "/door/push" => server.Push.Handle(http),
        "/door/rooms" => server.Rooms.Handle(http),
        "/door/chat" => server.Chat.Handle(http),
        _ => http.Response.CompleteAsync(),
    };

    /// <summary>
    /// Runs off the caller's context, so a thread that blocks on the result doesn't hold up Close's
    /// continuations.
    /// </summary>
    public ValueTask DisposeAsync() => new(Task.Run(Close));

    async Task Close()
    {
        await server.End();
        // The time counts from here, after End has finished. When it runs out, StopAsync no longer
        // waits for open requests to finish by themselves.
        using var patience = new CancellationTokenSource(LongestEnd);
        await app.StopAsync(patience.Token);
        await app.DisposeAsync();
        // Comes last, because requests may use the game server until the application has stopped.
        await server.DisposeAsync();
    }

    /// <summary>Whoever started the server ends it: signals to the process are not ours.</summary>
    sealed class OwnersLifetime : IHostLifetime
    {
        /// <summary>
        /// Returning at once means that no handler for Ctrl+C or a termination signal is installed
        /// here.
        /// </summary>
        public Task WaitForStartAsync(CancellationToken cancellation) => Task.CompletedTask;
        public Task StopAsync(CancellationToken cancellation) => Task.CompletedTask;
    }
}
