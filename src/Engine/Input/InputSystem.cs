/*
 * Carries each frame's input from the window to its users: ReadInput opens the frame, lets the
 * window add events, hands each one to the pointer before the text field, and checks hovering once
 * none are left.
 */
namespace Orvantis.Engine;

/// <summary>Reads keys and the pointer, and calls the hooks of the pointer.</summary>
internal sealed class InputSystem : EngineSystem
{
    WindowInput? window;

    public override void Start(HostOptions options)
    {
        Input.Reset();
        Control.Reset();
        PointerSystem.Reset();
        window = options.Window ? new() : null;
        App.TakeCopiedText = options.Window ? Raylib_cs.Raylib.SetClipboardText : null;
    }

    public override void ReadInput()
    {
        Input.BeginFrame();
        window?.Read();
        while (Input.TryNext(out var happening))
        {
            PointerSystem.Handle(happening);
            TextField.Handle(happening);
        }
        PointerSystem.Hover();
    }

    public override void StepWorld() => Input.EndStep();
}
