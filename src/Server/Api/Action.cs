using System.Reflection;

namespace Orvantis.Server;

/// <summary>Who may call an action. Officers are the master and his sub-masters.</summary>
public enum Who { All, Player, Member, Officer, Master, Developer }

/// <summary>Makes a static method of the form "Reply Name(Call call)" an action of the game API; a new one needs nothing else.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ActionAttribute(string path, Who who) : Attribute
{
    public string Path => path;
    public Who Who => who;

    /// <summary>It writes: such actions run one after the other, and a repeated request gets its first answer again.</summary>
    public bool Changes { get; init; }

    /// <summary>Its answer holds a secret that must not be kept for a repeated request, so it runs anew.</summary>
    public bool KeepsNoAnswer { get; init; }

    /// <summary>A refusal would stop the game: on a fault the client is told to try again.</summary>
    public bool MustSucceed { get; init; }
}

public sealed record GameAction(ActionAttribute Rules, Func<Call, Reply> Run)
{
    /// <summary>All actions by path.</summary>
    public static Dictionary<string, GameAction> FindAll() =>
        (from type in Assembly.GetExecutingAssembly().GetTypes()
         where type is { IsAbstract: true, IsSealed: true }
         from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
         let rules = method.GetCustomAttribute<ActionAttribute>()
         where rules is not null
         select new GameAction(rules, method.CreateDelegate<Func<Call, Reply>>())).ToDictionary(action => action.Rules.Path);
}
