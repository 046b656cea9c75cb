using System.Runtime.InteropServices;
using Raylib_cs;

namespace Orvantis.Engine;

// Windows calls a procedure of the window for each event; this one stands before that of the window library.
static unsafe partial class ButtonTrace
{
    const int ProcedureOfWindow = -4;

    /// <summary>Down, up and double click of the left button, then of the right one and of the middle one.</summary>
    const uint FirstMessage = 0x201, LastMessage = 0x209;

    static nint next;

    static void StandBeforeWindow()
    {
        next = SetWindowLongPtr((nint)Raylib.GetWindowHandle(), ProcedureOfWindow, (nint)(delegate* unmanaged<nint, uint, nint, nint, nint>)&Hear);
        IsOn = next != 0;
    }

    [UnmanagedCallersOnly]
    static nint Hear(nint window, uint message, nint keys, nint place)
    {
        if (message is >= FirstMessage and <= LastMessage)
        {
            var (button, kind) = Math.DivRem(message - FirstMessage, 3);
            seen.Enqueue((new((short)place, (short)(place >> 16)), button switch { 0 => 1, 1 => 3, _ => 2 }, kind != 1));
        }
        return CallWindowProc(next, window, message, keys, place);
    }

    [LibraryImport("user32.dll", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindowLongPtr(nint window, int what, nint value);

    [LibraryImport("user32.dll", EntryPoint = "CallWindowProcW")]
    private static partial nint CallWindowProc(nint procedure, nint window, uint message, nint keys, nint place);
}
