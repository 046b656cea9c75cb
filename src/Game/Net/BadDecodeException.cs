namespace Orvantis.Game;

/// <summary>An answer that was not written with our key.</summary>
public sealed class BadDecodeException(string message) : Exception(message);
