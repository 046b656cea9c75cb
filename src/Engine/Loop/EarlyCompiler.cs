using System.Reflection;
using System.Runtime.CompilerServices;

namespace Orvantis.Engine;

/// <summary>Compiles the game's code while the title shows: else most of it would hold up the start of play and the first opening of windows.</summary>
internal static class EarlyCompiler
{
    const BindingFlags All = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static bool hasStarted;

    /// <summary>Once a run, on a thread that gives way to play.</summary>
    public static void Start()
    {
        if (!hasStarted)
            new Thread(static () => Guard.Run(CompileAll)) { IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();
        hasStarted = true;
    }

    /// <summary>Of the game, the engine and the server inside, but not of programs; what comes from others is mostly compiled already.</summary>
    static IEnumerable<Assembly> Assemblies => AppDomain.CurrentDomain.GetAssemblies()
        .Where(static assembly => assembly.GetName().Name!.StartsWith("Orvantis") && assembly.EntryPoint is null);

    static void CompileAll()
    {
        foreach (var type in Assemblies.SelectMany(static assembly => assembly.GetTypes()).Where(static type => !type.ContainsGenericParameters))
            foreach (var method in type.GetMethods(All).Concat<MethodBase>(type.GetConstructors(All)))
                if (!method.IsAbstract && !method.ContainsGenericParameters && method.GetMethodBody() is not null)
                    RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }
}
