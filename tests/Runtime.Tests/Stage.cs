/*
 * Gives derived tests a seeded host, an actor and a dummy component on it. The constructor loads
 * the scene to its end before adding the actor, which would otherwise land in the scene being
 * left. Change repeats the load, and Dispose fails a test whose engine recorded errors.
 */
namespace Orvantis.Runtime.Tests;

/// <summary>A running engine with one object in an empty scene.</summary>
public abstract class Stage : IDisposable
{
    protected readonly Host host = new(new() { Seed = 7 });
    protected readonly SceneObject actor = new("Actor");
    protected readonly Dummy dummy = new();

    protected Stage()
    {
        Scene.Define("Empty");
        Change();
        actor.Add(dummy);
        Scene.Current.Add(actor);
    }

    public sealed class Dummy : Component;

    protected void Change()
    {
        var load = Scene.Load("Empty");
        host.RunUntil(() => load.Progress == 1);
    }

    /// <summary>So many frames.</summary>
    protected void Turn(int frames = 1) => host.Run(frames / 60f);

    public virtual void Dispose()
    {
        Assert.Empty(host.Errors);
        host.Dispose();
    }
}
