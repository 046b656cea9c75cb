namespace Orvantis.Server;

/// <summary>A running server; disposing it ends it once every answer is on disk.</summary>
public sealed class ServerHost : IAsyncDisposable
{
    /// <summary>Where clients find it, with its real port.</summary>
    public string Address => throw null!;

    /// <summary>What clients encipher with.</summary>
    public string PayloadKey => throw null!;

    public static Task<ServerHost> Start(Settings settings) => throw null!;
    public ValueTask DisposeAsync() => throw null!;
}
