using System.Text.RegularExpressions;

namespace Orvantis.Desktop;

/// <summary>What the game needs of the system below it. Only a Linux may lack some of it.</summary>
static partial class Libraries
{
    public static Complaint Missing(DllNotFoundException error) =>
        error.Message.Contains("version `GLIBC") ? new("This system is too old: the game needs its C library (glibc) at 2.35 or later, as in Debian 12.")
        : OfSystem().Match(error.Message) is { Success: true } library ? Missing(library.Value)
        : Pieces.Missing(error.Message.Split('\'').ElementAtOrDefault(1) ?? error.Message);

    public static Complaint Missing(string library) =>
        new($"The library {library} is missing. On Debian and Ubuntu the packages libx11-6, libgl1 and libfontconfig1 bring what the game needs.");

    /// <summary>Unlike the game's own, they are asked for with a number.</summary>
    [GeneratedRegex(@"\blib\S+\.so\.\d+(?=: cannot open)")]
    private static partial Regex OfSystem();
}
