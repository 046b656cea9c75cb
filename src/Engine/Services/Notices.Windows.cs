using System.Runtime.InteropServices;
using Raylib_cs;

namespace Orvantis.Engine;

// On Windows a notification belongs to an icon beside the clock, which goes with the window.
public static unsafe partial class Notices
{
    const uint Add = 0, Delete = 2;

    static void ShowInTray(Notice notice)
    {
        const uint hasIcon = 2, hasText = 16;
        const nint signOfNews = 32516;
        var icon = new TrayIcon
        {
            Size = sizeof(TrayIcon),
            Window = (nint)Raylib.GetWindowHandle(),
            Has = hasIcon | hasText,
            Picture = LoadIcon(0, signOfNews),
        };
        Write(notice.Title, new(icon.Title, 64));
        Write(notice.Text, new(icon.Text, 256));
        ChangeTray(Delete, &icon); // of the last one
        ChangeTray(Add, &icon);
    }

    /// <summary>Up to the 0 at its end.</summary>
    static void Write(string text, Span<char> room) => text.AsSpan(0, Math.Min(text.Length, room.Length - 1)).CopyTo(room);

    /// <summary>In the layout of the system.</summary>
    [StructLayout(LayoutKind.Sequential)]
    struct TrayIcon
    {
        public int Size;
        public nint Window;
        public uint Number, Has, Message;
        public nint Picture;
        public fixed char Tip[128];
        public uint State, StateMask;
        public fixed char Text[256];
        public uint Version;
        public fixed char Title[64];
        public uint Kind;
        public Guid Id;
        public nint LargePicture;
    }

    [LibraryImport("shell32.dll", EntryPoint = "Shell_NotifyIconW")]
    private static partial int ChangeTray(uint what, TrayIcon* icon);

    [LibraryImport("user32.dll", EntryPoint = "LoadIconW")]
    private static partial nint LoadIcon(nint program, nint number);
}
