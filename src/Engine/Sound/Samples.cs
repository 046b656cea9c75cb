using Orvantis.Engine.Synth;

namespace Orvantis.Engine;

/// <summary>
/// What a recording's file holds, or silence if it cannot be read. The sound library must not open it itself:
/// on Windows it finds only names that are written with the letters of the system's old code page.
/// </summary>
internal sealed class Samples : IDisposable
{
    readonly FileStream? file;

    public Samples(string path)
    {
        try
        {
            file = new(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0) { Position = Stereo.HeaderSize };
            Size = (int)Math.Max(0, file.Length - Stereo.HeaderSize);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            FallSilent(error);
        }
    }

    /// <summary>Bytes; 0 for silence.</summary>
    public int Size { get; private set; }

    /// <summary>Reads what comes next; its end runs into its beginning.</summary>
    public void Fill(Span<byte> room)
    {
        try
        {
            for (var isAtStart = false; room.Length > 0 && Size > 0;)
            {
                var read = file!.Read(room);
                if (read == 0 && isAtStart)
                    throw new EndOfStreamException($"\"{file.Name}\" has become empty.");
                if (isAtStart = read == 0)
                    file.Position = Stereo.HeaderSize;
                room = room[read..];
            }
        }
        catch (IOException error)
        {
            FallSilent(error);
        }
        room.Clear();
    }

    void FallSilent(Exception error)
    {
        Log.Warn($"A sound stays silent: {error.Message}");
        Size = 0;
    }

    public void Dispose() => file?.Dispose();
}
