/*
 * Relays bytes between game and server on a local port. For a connection accepted from the game it
 * opens one to the server and runs a Pass in either direction. Die leaves the sockets open and
 * drops what arrives.
 */
using System.Net;
using System.Net.Sockets;

namespace Orvantis.Game.Tests.Net;

/// <summary>Stands between game and server until the network is another one: then nothing passes any more, and neither side hears of an end.</summary>
sealed class DeadRoad : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free one; Address knows it after Start, which the
    /// constructor calls.
    /// </summary>
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly List<TcpClient> ends = [];
    /// <summary>
    /// Set by the test's thread and read by the passing tasks.
    /// </summary>
    volatile bool isDead;

    public string Address => $"http://{listener.LocalEndpoint}";

    public DeadRoad(string server)
    {
        listener.Start();
        Task.Run(async () =>
        {
            while (true)
            {
                var (game, target) = (await listener.AcceptTcpClientAsync(), new Uri(server));
                var there = new TcpClient(target.Host, target.Port);
                ends.AddRange([game, there]);
                Pass(game.GetStream(), there.GetStream()).EndUnheard();
                Pass(there.GetStream(), game.GetStream()).EndUnheard();
            }
        }).EndUnheard();
    }

    async Task Pass(NetworkStream from, NetworkStream to)
    {
        var part = new byte[4096];
        // A read of 0 bytes means that side has closed. Reading goes on after Die, so a sender
        // never finds its buffer full.
        while (await from.ReadAsync(part) is > 0 and var length)
            if (!isDead)
                await to.WriteAsync(part.AsMemory(0, length));
    }

    public void Die() => isDead = true;

    public void Dispose()
    {
        // Ends the waiting accept with an exception, which EndUnheard takes.
        listener.Dispose();
        ends.ForEach(static end => end.Dispose());
    }
}
