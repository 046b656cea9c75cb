/*
 * Holds notices in a list in memory until ShowDue finds their time reached on the device's clock,
 * then passes each to the tray on Windows or to a command elsewhere.
 */
using System.Diagnostics;

namespace Orvantis.Engine;

/// <summary>A notification to come.</summary>
public sealed record Notice(int Id, string Title, string Text, DateTimeOffset Due);

/// <summary>Notifications of the desktop; they come while the program runs.</summary>
public static partial class Notices
{
    static readonly List<Notice> pending = [];

    /// <summary>
    /// The live list, not a copy: looping over it while a notice is added or removed throws.
    /// </summary>
    public static IReadOnlyList<Notice> Pending => pending;

    /// <summary>Replaces a pending one with the same id.</summary>
    public static void Schedule(Notice notice)
    {
        Cancel(notice.Id);
        pending.Add(notice);
    }

    public static void Cancel(int id) => pending.RemoveAll(notice => notice.Id == id);
    public static void CancelAll() => pending.Clear();

    internal static void ShowDue()
    {
        if (pending.Count == 0)
            return;

        var now = Clock.Device;
        // Backwards, because RemoveAt moves later entries down: with three due, 2, 1 and 0 are
        // shown in turn.
        for (var i = pending.Count - 1; i >= 0; i--)
            if (pending[i].Due <= now)
            {
                Show(pending[i]);
                pending.RemoveAt(i);
            }
    }

    static void Show(Notice notice)
    {
        // Without a window the notice is lost, since ShowDue removes it all the same.
        if (!Loop.Options.Window)
            return;

        if (OperatingSystem.IsWindows())
        {
            ShowInTray(notice);
            return;
        }
        try
        {
            // After "--" a title such as "-5 lives" is not taken for an option. Dispose only lets
            // go of the handle; the command runs on.
            Process.Start(OperatingSystem.IsMacOS()
                ? new("osascript", ["-e", "on run words", "-e", "display notification (item 2 of words) with title (item 1 of words)", "-e", "end run",
                    "--", notice.Title, notice.Text])
                : new ProcessStartInfo("notify-send", ["--app-name=Orvantis", "--", notice.Title, notice.Text]))?.Dispose();
        }
        catch (System.ComponentModel.Win32Exception)
        {
            Log.Info("This desktop has no command for notifications.");
        }
    }
}
