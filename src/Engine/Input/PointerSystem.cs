/*
 * Turns mouse events into hook calls on scene objects. Handle keeps one Press for each button:
 * Down chooses the objects that later hooks go to, Move makes a drag of it, and Up ends it and
 * decides about the click. Hover compares what lies under the pointer with the object it last
 * entered. Topmost finds the graphic, Handler climbs from it to an object with a fitting hook, and
 * Call runs that hook on the object's components.
 */
using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Finds what lies under the pointer and calls its hooks.</summary>
internal static class PointerSystem
{
    const int ButtonCount = 3;

    static readonly Press[] presses = new Press[ButtonCount];
    static SceneObject? hovered;
    static Vector2 last;

    struct Press
    {
        public bool IsHeld, IsDrag;
        public Vector2 At, Last;
        /// <summary>
        /// Chosen as the button goes down and kept while the pointer wanders elsewhere; null where
        /// Handler found nothing or a drag took the press away.
        /// </summary>
        public SceneObject? Down, Click, Drag;
    }

    public static void Reset()
    {
        Array.Clear(presses);
        hovered = null;
        last = default;
    }

    /// <summary>The nearest graphic that takes the pointer there, or null.</summary>
    public static Graphic? Topmost(Vector2 point)
    {
        if (point.X < -Input.FarAway)
            return null;

        var layers = Canvas.Layers;
        // Both lists are in drawing order, so walking them from the end meets the nearest graphic
        // first.
        for (var i = layers.Count - 1; i >= 0; i--)
        {
            var graphics = layers[i].Sorted;
            for (var j = graphics.Count - 1; j >= 0; j--)
                if (graphics[j].IsUnder(point))
                    return graphics[j];
        }
        return null;
    }

    public static void Handle(InputEvent happening)
    {
        if (happening.MouseButton >= ButtonCount)
            return;

        ref var press = ref presses[happening.MouseButton];
        switch (happening.Kind)
        {
            // A second down without an up between is dropped, so the objects chosen first keep
            // their press.
            case InputKind.MouseDown when !press.IsHeld:
                Hover(); // what it leaves hears of that before the press, not after it
                Down(ref press, happening);
                break;
            case InputKind.MouseUp when press.IsHeld:
                Up(ref press, happening);
                break;
            case InputKind.MouseMove:
                // A move names no button, so each held one gets it; two drags can run at once.
                for (var button = 0; button < ButtonCount; button++)
                    if (presses[button].IsHeld)
                        Move(ref presses[button], button, happening.Position);
                break;
            case InputKind.Wheel:
                ScrollView.Turn(Topmost(Input.Pointer)?.SceneObject, happening.Wheel);
                break;
        }
    }

    /// <summary>Once a frame, since things also move under a resting pointer.</summary>
    public static void Hover()
    {
        var target = Topmost(Input.Pointer)?.SceneObject;
        // Compared after climbing: going from one child to another below the same found object
        // calls nothing.
        var found = Handler(target, Hook.OnPointerEnter | Hook.OnPointerExit);
        if (!ReferenceEquals(found, hovered))
        {
            var left = hovered;
            // Stored before the calls, so a hook that leads back here does not send the same exit
            // again.
            hovered = found;
            var pointer = new PointerEvent { Position = Input.Pointer, Delta = Input.Pointer - last, Target = target };
            Call(left, Hook.OnPointerExit, pointer);
            Call(found, Hook.OnPointerEnter, pointer);
        }
        last = Input.Pointer;
    }

    static void Down(ref Press press, InputEvent happening)
    {
        var target = Topmost(happening.Position)?.SceneObject;
        var isLeft = happening.MouseButton == 0;
        press = new()
        {
            IsHeld = true,
            At = happening.Position,
            Last = happening.Position,
            Down = isLeft ? Handler(target, Hook.OnPointerDown | Hook.OnPointerUp) : null,
            Click = Handler(target, Hook.OnPointerClick),
            Drag = Handler(target, Hook.OnDrag | Hook.OnDragEnd),
        };
        // The press is stored by now, and Control hears of it before the object's own hook; target
        // is null when the press hits nothing.
        if (isLeft)
            Control.Press(target);
        Call(press.Down, Hook.OnPointerDown, Event(press, happening.MouseButton, happening.Position, target));
    }

    static void Up(ref Press press, InputEvent happening)
    {
        // The hooks work from the copy; the slot is already free for the next down, whatever they
        // do.
        var ended = press;
        press = default;
        var target = Topmost(happening.Position)?.SceneObject;
        var pointer = Event(ended, happening.MouseButton, happening.Position, target);
        Call(ended.Down, Hook.OnPointerUp, pointer);
        // OnPointerUp got this same event object, so what it did to IsClick counts here. The
        // release must also lead to the object that the press chose: down on one button and up on
        // another clicks neither.
        if (pointer.IsClick && ended.Click is not null && ReferenceEquals(ended.Click, Handler(target, Hook.OnPointerClick)))
            Call(ended.Click, Hook.OnPointerClick, pointer);
        if (ended.IsDrag)
            Call(ended.Drag, Hook.OnDragEnd, pointer);
    }

    static void Move(ref Press press, int button, Vector2 position)
    {
        // With nothing to drag, the press keeps its click and its down object however far it
        // wanders.
        if (press.Drag is null || position == press.Last)
            return;

        if (!press.IsDrag)
        {
            // Last stays put until the threshold is passed, so the first drag brings the whole
            // way. With a threshold of 10, a press at 100, 50 that moves to 106, 50 stays silent;
            // at 112, 50 it drags with a Delta of 12, 0.
            if (Vector2.Distance(position, press.At) <= Input.DragThreshold)
                return;

            press.IsDrag = true;
            // A list that is pulled by one of its rows must not press that row.
            if (!ReferenceEquals(press.Drag, press.Click))
                press.Click = null;
            if (!ReferenceEquals(press.Drag, press.Down))
            {
                // Another object than the dragged one is let go now. Down is emptied first, so Up
                // does not release it a second time.
                var released = press.Down;
                press.Down = null;
                Call(released, Hook.OnPointerUp, Event(press, button, position, null));
            }
        }
        // Event takes Delta from Last, so it must be built before Last moves on.
        var pointer = Event(press, button, position, Topmost(position)?.SceneObject);
        press.Last = position;
        Call(press.Drag, Hook.OnDrag, pointer);
    }

    static PointerEvent Event(in Press press, int button, Vector2 position, SceneObject? target) => new()
    {
        Id = -1 - button,
        Position = position,
        PressPosition = press.At,
        Delta = position - press.Last,
        Target = target,
    };

    /// <summary>
    /// Climbs from the object through its parents and returns the first with an enabled component
    /// that has the hooks. A disabled component is passed over, so a parent can answer instead;
    /// null when none does.
    /// </summary>
    static SceneObject? Handler(SceneObject? from, Hook hooks)
    {
        for (; from is not null; from = from.Parent)
            foreach (var component in from.Components)
                if (component.Enabled && component.Has(hooks))
                    return from;

        return null;
    }

    static void Call(SceneObject? target, Hook hook, PointerEvent pointer)
    {
        if (target == null)
            return;

        // InPlay is asked for each component in turn, since the hook of an earlier one may have
        // changed it. An error is logged and the next component still gets its call.
        foreach (var component in target.Components)
        {
            if (!component.InPlay || !component.Has(hook))
                continue;

            try
            {
                Send(component, hook, pointer);
            }
            catch (Exception error)
            {
                Log.Error(error, component);
            }
        }
    }

    /// <summary>
    /// Takes a single hook; a combination of flags matches no case and calls nothing.
    /// </summary>
    static void Send(Component component, Hook hook, PointerEvent pointer)
    {
        switch (hook)
        {
            case Hook.OnPointerDown: component.OnPointerDown(pointer); break;
            case Hook.OnPointerUp: component.OnPointerUp(pointer); break;
            case Hook.OnPointerClick: component.OnPointerClick(pointer); break;
            case Hook.OnPointerEnter: component.OnPointerEnter(pointer); break;
            case Hook.OnPointerExit: component.OnPointerExit(pointer); break;
            case Hook.OnDrag: component.OnDrag(pointer); break;
            case Hook.OnDragEnd: component.OnDragEnd(pointer); break;
        }
    }
}
