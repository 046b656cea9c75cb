/*
 * Queues input events and turns them into the state of keys, buttons, pointer and wheel. Send only
 * enqueues; TryNext takes one event at a time, applies it and then tells Received. BeginFrame has
 * to come before a frame's events are taken, since it zeroes the wheel they add to.
 */
using System.Numerics;

namespace Orvantis.Engine;

public static partial class Input
{
    const int KeyCount = 512;

    /// <summary>Beyond this the mouse has not moved yet.</summary>
    internal const float FarAway = 50_000;

    /// <summary>
    /// -100,000 on both axes, twice FarAway, so it lies well beyond that limit.
    /// </summary>
    static readonly Vector2 Nowhere = new(-2 * FarAway);
    static readonly Switches keys = new(KeyCount), buttons = new(8);
    static readonly List<Touch> touches = [];
    static readonly Queue<InputEvent> coming = new();

    /// <summary>
    /// Drops the listeners of Received too, so they must subscribe again afterwards.
    /// </summary>
    internal static void Reset()
    {
        keys.Clear();
        buttons.Clear();
        touches.Clear();
        coming.Clear();
        Received = null;
        Pointer = Nowhere;
        Wheel = 0;
        DragThreshold = 10;
    }

    /// <summary>Takes effect in the next frame.</summary>
    internal static void Send(InputEvent happening) => coming.Enqueue(happening);

    internal static void BeginFrame()
    {
        keys.EndFrame();
        buttons.EndFrame();
        Wheel = 0;
        if (Clock.Scale == 0)
            EndStep();
    }

    internal static void EndStep()
    {
        keys.EndStep();
        buttons.EndStep();
    }

    internal static bool TryNext(out InputEvent happening)
    {
        if (!coming.TryDequeue(out happening!))
            return false;

        // Applied first, so that listeners already read the new state; if one throws, the event
        // still counts as taken.
        Apply(happening);
        try
        {
            Received?.Invoke(happening);
        }
        catch (Exception error)
        {
            Log.Error(error);
        }
        return true;
    }

    /// <summary>
    /// Queues releases instead of clearing the switches, so listeners hear them; keys stay down
    /// until TryNext takes them.
    /// </summary>
    internal static void ReleaseAll()
    {
        for (var key = 0; key < KeyCount; key++)
            if (keys.IsDown(key))
                Send(new() { Kind = InputKind.KeyUp, Key = (Key)key, Position = Pointer });
        for (var button = 0; button < 3; button++)
            if (buttons.IsDown(button))
                Send(new() { Kind = InputKind.MouseUp, MouseButton = button, Position = Pointer });
    }

    static void Apply(InputEvent happening)
    {
        switch (happening.Kind)
        {
            case InputKind.KeyDown or InputKind.KeyUp:
                keys.Set((int)happening.Key, happening.Kind == InputKind.KeyDown);
                break;
            case InputKind.MouseDown or InputKind.MouseUp:
                Pointer = happening.Position;
                buttons.Set(happening.MouseButton, happening.Kind == InputKind.MouseDown);
                break;
            case InputKind.MouseMove:
                Pointer = happening.Position;
                break;
            case InputKind.Wheel:
                // Adds up within a frame: notches of 1, 1 and -1 leave 1.
                Wheel += happening.Wheel;
                break;
        }
    }
}
