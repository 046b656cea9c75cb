namespace Orvantis.Desktop;

/// <summary>The player's data folder, held by one running game at a time.</summary>
sealed class DataFolder : IDisposable
{
    readonly FileStream hold;

    DataFolder(string path, FileStream hold) => (Path, this.hold) = (path, hold);

    public string Path { get; }

    public static DataFolder Take(string path)
    {
        try
        {
            Directory.CreateDirectory(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new Complaint($"The folder \"{path}\" cannot be made: {error.Message}");
        }

        try
        {
            return new(path, new(System.IO.Path.Combine(path, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (UnauthorizedAccessException)
        {
            throw new Complaint($"The folder \"{path}\" cannot be written to. Choose another one with --data.");
        }
        catch (IOException error)
        {
            throw new Complaint($"The game already runs with the folder \"{path}\", or it cannot be written to: {error.Message}");
        }
    }

    public void Dispose() => hold.Dispose();
}
