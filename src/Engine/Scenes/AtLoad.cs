using System.Reflection;

namespace Orvantis.Engine;

/// <summary>On a static method without arguments: runs on the main thread at every start of a host, before the first scene.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class AtLoadAttribute : Attribute;

/// <summary>Finds and runs the methods marked with [AtLoad] in all assemblies that use the engine.</summary>
internal static class AtLoadMethods
{
    static readonly Dictionary<Assembly, List<Action>> known = [];

    /// <summary>May go ahead on another thread.</summary>
    public static void FindAll()
    {
        lock (known)
            foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
                Visit(assembly);
    }

    public static void RunAll()
    {
        FindAll();
        foreach (var method in known.Values.ToArray().SelectMany(static methods => methods))
            Guard.Run(method);
    }

    // The runtime loads an assembly at its first use, which may be later than now.
    static void Visit(Assembly assembly)
    {
        if (assembly.IsDynamic || known.ContainsKey(assembly))
            return;

        var references = assembly.GetReferencedAssemblies();
        var engine = typeof(AtLoadMethods).Assembly;
        if (assembly != engine && !references.Any(name => name.Name == engine.GetName().Name))
        {
            known[assembly] = [];
            return;
        }

        known[assembly] = [.. assembly.GetTypes().Where(static type => !type.ContainsGenericParameters).SelectMany(Marked)];
        foreach (var name in references.Where(static name => name.Name!.StartsWith("Orvantis")))
            Visit(Assembly.Load(name));
    }

    static IEnumerable<Action> Marked(Type type)
    {
        const BindingFlags own = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        foreach (var manager in type.GetFields(own).Where(static field => field.IsDefined(typeof(ManagerAttribute))))
            yield return () => manager.SetValue(null, null);
        foreach (var method in type.GetMethods(own).Where(static method => method.IsDefined(typeof(AtLoadAttribute))))
            yield return method.CreateDelegate<Action>();
    }
}
