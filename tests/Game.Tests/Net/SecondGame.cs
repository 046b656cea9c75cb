using System.Reflection;
using System.Runtime.Loader;

namespace Orvantis.Game.Tests.Net;

/// <summary>The whole game once more in this process, with statics of its own, as if it ran on another device.</summary>
sealed class SecondGame() : AssemblyLoadContext("second game")
{
    /// <summary>Of the other game's own type, so it can only be spoken to dynamically, and about plain values.</summary>
    public static dynamic Make<T>() =>
        Activator.CreateInstance(new SecondGame().LoadFromAssemblyName(typeof(T).Assembly.GetName()).GetType(typeof(T).FullName!)!)!;

    protected override Assembly? Load(AssemblyName name) =>
        name.Name!.StartsWith("Orvantis") ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, name.Name + ".dll")) : null;
}
