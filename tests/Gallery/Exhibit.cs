namespace Orvantis.Gallery;

/// <summary>One small scene of the gallery: derive from it, and it stands in the list.</summary>
public abstract class Exhibit
{
    public static IReadOnlyList<Exhibit> All { get; } =
    [
        .. typeof(Exhibit).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Exhibit)) && !type.IsAbstract)
            .Select(type => (Exhibit)Activator.CreateInstance(type)!)
            .OrderBy(exhibit => exhibit.Name, StringComparer.Ordinal),
    ];

    public virtual string Name => GetType().Name;

    /// <summary>Names of its contact sheets; empty when it is one picture alone.</summary>
    public virtual IReadOnlyList<string> Sheets => [];

    /// <summary>The one to show.</summary>
    public string Sheet { get; set; } = "";

    /// <summary>With a rectangle it lies on the canvas, without one it stands in the world.</summary>
    public abstract SceneObject Build();

    /// <summary>What a person would try with it; the tests do it without a window.</summary>
    public virtual void Try(Host host) => host.Run(seconds: 0.5f);
}
