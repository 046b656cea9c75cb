using System.Collections.Concurrent;
using System.Net;
using Microsoft.AspNetCore.Connections;

namespace Orvantis.Server;

/// <summary>Bounds what is connected at once, requests and open lines alike: each takes a handle, and without any left the process ends.</summary>
/// <param name="behindProxy">Then all come from one address.</param>
public sealed class Connections(IConnectionListenerFactory sockets, int most, bool behindProxy) : IConnectionListenerFactory
{
    /// <summary>A hundred players who share a line, so that no stranger takes the places of all others.</summary>
    const int MostOfAddress = 400;

    /// <summary>Handles that stay for files, the database among them.</summary>
    const int Kept = 500;

    readonly ConcurrentDictionary<IPAddress, int> addresses = new();
    int open;

    /// <summary>As many as the system lets this process have, less those for files.</summary>
    public static int MostByHandles()
    {
        const string Limits = "/proc/self/limits", OfHandles = "Max open files";
        var line = File.Exists(Limits) ? File.ReadLines(Limits).FirstOrDefault(static line => line.StartsWith(OfHandles)) : null;
        return int.TryParse(line?[OfHandles.Length..].Split(' ', StringSplitOptions.RemoveEmptyEntries)[0], out var handles)
            ? Math.Max(handles - Kept, handles / 2) : int.MaxValue;
    }

    public async ValueTask<IConnectionListener> BindAsync(EndPoint endpoint, CancellationToken cancellation = default) =>
        new Listener(this, await sockets.BindAsync(endpoint, cancellation));

    /// <summary>Whoever is let in has to leave.</summary>
    public bool Enter(IPAddress address)
    {
        var ofAll = Interlocked.Increment(ref open);
        var ofAddress = addresses.AddOrUpdate(address, 1, static (_, count) => count + 1);
        if (ofAll <= most && (ofAddress <= MostOfAddress || behindProxy || IPAddress.IsLoopback(address)))
            return true;
        Leave(address);
        return false;
    }

    void Leave(IPAddress address)
    {
        Interlocked.Decrement(ref open);
        if (addresses.AddOrUpdate(address, 0, static (_, count) => count - 1) == 0)
            addresses.TryRemove(KeyValuePair.Create(address, 0));
    }

    /// <summary>Serves one that was let in.</summary>
    public async Task Serve(ConnectionContext connection, ConnectionDelegate next)
    {
        var address = AddressOf(connection);
        try
        {
            await next(connection);
        }
        finally
        {
            Leave(address);
        }
    }

    static IPAddress AddressOf(ConnectionContext connection) => (connection.RemoteEndPoint as IPEndPoint)?.Address ?? IPAddress.None;

    /// <summary>Turns away one after the other, so that they never take more than one handle together.</summary>
    sealed class Listener(Connections all, IConnectionListener listener) : IConnectionListener
    {
        public EndPoint EndPoint => listener.EndPoint;

        public async ValueTask<ConnectionContext?> AcceptAsync(CancellationToken cancellation = default)
        {
            while (await listener.AcceptAsync(cancellation) is { } connection)
            {
                if (all.Enter(AddressOf(connection)))
                    return connection;
                connection.Abort();
                await connection.DisposeAsync();
            }
            return null;
        }

        public ValueTask UnbindAsync(CancellationToken cancellation = default) => listener.UnbindAsync(cancellation);
        public ValueTask DisposeAsync() => listener.DisposeAsync();
    }
}
