/*
 * Turns the command line into an immutable set of choices. Read folds the words from left to right
 * into copies of one record, so an option given twice keeps its last value. The first unknown word
 * or unusable value ends the reading with a Complaint, even after --help; Program.cs tells it and
 * exits with its code.
 */
namespace Orvantis.Desktop;

/// <summary>What the player asks for on the command line.</summary>
sealed record Options
{
    public const string Help = """
        Orvantis [options]

          --data DIR          where preferences and the game server's database live
          --server URL        play on that server instead of the one inside the game;
                              the variable ORVANTIS_PAYLOADKEY holds its payload key
          --frames N          end after N frames
          --screenshot FILE   save the last picture as PNG
          --help              this text
        """;

    const int FramesUntilPicture = 120;

    public string? DataFolder { get; init; }
    public string? Server { get; init; }

    /// <summary>0 plays until the player quits.</summary>
    public int Frames { get; init; }
    public string? Screenshot { get; init; }
    public bool WantsHelp { get; init; }

    public static Options Read(string[] words)
    {
        var options = new Options();
        for (var i = 0; i < words.Length; i++)
        {
            var name = words[i];
            options = name switch
            {
                "--help" or "-h" => options with { WantsHelp = true },
                "--data" => options with { DataFolder = Path.GetFullPath(Value()) },
                "--server" => options with { Server = Address(Value()) },
                "--frames" => options with { Frames = Count(Value()) },
                "--screenshot" => options with { Screenshot = Path.GetFullPath(Value()) },
                _ => throw new Complaint($"There is no option \"{name}\". See --help."),
            };

            // Moves i on to the word it returns, so the loop does not read that word as an option.
            // The word is taken whatever it looks like: "--data --help" makes "--help" the folder.
            string Value() => ++i < words.Length && words[i].Length > 0 ? words[i] : throw new Complaint($"{name} needs a value. See --help.");
        }
        // A picture is only saved once the frames are over, so without a count it gets one;
        // "--frames 5 --screenshot a.png" keeps its 5.
        return options.Screenshot is not null && options.Frames == 0 ? options with { Frames = FramesUntilPicture } : options;
    }

    /// <summary>
    /// Refuses 0, which in Frames means that there is no limit.
    /// </summary>
    static int Count(string text) =>
        int.TryParse(text, out var count) && count > 0 ? count : throw new Complaint($"--frames needs a whole number above 0, not \"{text}\".");

    /// <summary>
    /// Cutting slashes at the end gives both spellings of an address the same save folder in
    /// ServerLink.
    /// </summary>
    static string Address(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out var address) && address.Scheme is "http" or "https"
            ? text.TrimEnd('/')
            : throw new Complaint($"--server needs an address such as https://example.org:5009, not \"{text}\".");
}

/// <summary>Something that the player can mend himself; told in one line.</summary>
sealed class Complaint(string message) : Exception(message)
{
    public const int ExitCode = 2;
}
