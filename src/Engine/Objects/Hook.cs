/*
 * Works out by reflection which hook methods a component class overrides, and caches the answer
 * per type as one set of flags.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Orvantis.Engine;

/// <summary>The hooks of components, named as their methods.</summary>
[Flags]
internal enum Hook
{
    None = 0,
    OnCreate = 1 << 0,
    OnEnable = 1 << 1,
    OnStart = 1 << 2,
    OnFixedStep = 1 << 3,
    OnFrame = 1 << 4,
    OnLateFrame = 1 << 5,
    OnDisable = 1 << 6,
    OnDestroy = 1 << 7,
    OnPause = 1 << 8,
    OnQuit = 1 << 9,
    OnContactStart = 1 << 10,
    OnContact = 1 << 11,
    OnContactEnd = 1 << 12,
    OnPointerDown = 1 << 13,
    OnPointerUp = 1 << 14,
    OnPointerClick = 1 << 15,
    OnPointerEnter = 1 << 16,
    OnPointerExit = 1 << 17,
    OnDrag = 1 << 18,
    OnDragEnd = 1 << 19,
}

/// <summary>Finds the hooks that a class overrides: others are never called.</summary>
internal static class Hooks
{
    static readonly ConcurrentDictionary<Type, Hook> known = [];

    public static Hook Of(Type type) => known.GetOrAdd(type, Find);

    static Hook Find(Type type)
    {
        var found = Hook.None;
        // Each name must match a public instance method, or GetMethod gives null and this throws.
        // An override counts, inherited or not, because its declaring type is no longer Component:
        // a class that overrides OnStart and OnFrame gets 4 | 16 = 20.
        foreach (var hook in Enum.GetValues<Hook>())
            if (hook != Hook.None && type.GetMethod(hook.ToString(), BindingFlags.Instance | BindingFlags.Public)!.DeclaringType != typeof(Component))
                found |= hook;
        return found;
    }
}
