using System.Diagnostics;

namespace Orvantis.Runtime;

/// <summary>Other programs: whether they succeeded, and all that they wrote.</summary>
public static partial class zv
{
    /// <summary>The caller's name gets quotes around blanks; the program itself is started by its bare path.</summary>
    public static ProcessStartInfo SetupProcessStartInfo(ref string fileName, string args, string workingDir)
    {
        Environment.SetEnvironmentVariable("LC_ALL", "C");
        var path = fileName.Trim('"');
        if (fileName.Contains(' '))
            fileName = $"\"{path}\"";
        return new(path, args)
        {
            WorkingDirectory = workingDir ?? "",
            CreateNoWindow = true,
            UseShellExecute = false,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
    }

    public static (bool Success, string Output, string Error) RunProcess(ProcessStartInfo settings) =>
        Finish(Process.Start(settings)!).GetAwaiter().GetResult();

    public static (bool Success, string Output, string Error) RunProcess(string fileName, string args = "", string workingDir = "") =>
        RunProcess(SetupProcessStartInfo(ref fileName, args, workingDir));

    /// <summary>A program that cannot be started gives a failed task.</summary>
    public static async Task<(bool Success, string Output, string Error)> RunProcessAsync(ProcessStartInfo settings) =>
        await Finish(Process.Start(settings)!);

    public static Task<(bool Success, string Output, string Error)> RunProcessAsync(string fileName, string args = "", string workingDir = "") =>
        RunProcessAsync(SetupProcessStartInfo(ref fileName, args, workingDir));

    /// <summary>Reads both streams at once, so that neither fills up and stops the program.</summary>
    static async Task<(bool, string, string)> Finish(Process process)
    {
        using (process)
        {
            var output = process.StandardOutput.ReadToEndAsync();
            var error = process.StandardError.ReadToEndAsync();
            await process.WaitForExitAsync().ConfigureAwait(false);
            return (process.ExitCode == 0, await output.ConfigureAwait(false), await error.ConfigureAwait(false));
        }
    }

    /// <summary>Only tools have a list of assets to refresh.</summary>
    public static void RefreshAssetDataBase() { }
}
