/*
 * Keeps sound objects for reuse, one pool for the world and one for the screens. Initialize fills
 * the idle stack, GetObject takes from it or makes a new object when it is empty, and ReturnObject
 * switches the object off and puts it back. The subclasses supply the forUI flag and a marker
 * component, through which a SoundFx finds its own pool.
 */
namespace Orvantis.Game;

/// <summary>Ready sound objects; it grows as needed and never shrinks.</summary>
public abstract class SoundPool : Component
{
    /// <summary>A sound object to copy.</summary>
    public SceneObject template = new("Sound") { Components = [new SoundSource(), new SoundFx()] };
    public int initialSize = 8;

    /// <summary>Idle objects.</summary>
    public readonly Stack<SceneObject> instances = [];

    protected abstract bool ForUI { get; }
    protected abstract Component Marker();

    public void Initialize()
    {
        for (var i = 0; i < initialSize; i++)
            instances.Push(CreateInstance());
    }

    public SceneObject CreateInstance()
    {
        var made = template.Copy();
        made.Active = false;
        made.Add(Marker());
        made.Need<SoundFx>().forUI = ForUI;
        SceneObject.Children.Add(made);
        return made;
    }

    public SceneObject GetObject()
    {
        var next = instances.Count > 0 ? instances.Pop() : CreateInstance();
        next.Active = true;
        return next;
    }

    public void ReturnObject(SceneObject sound)
    {
        // Brings back a sound that was attached elsewhere, so that loops over Children find it
        // again.
        if (sound.Parent != SceneObject)
            SceneObject.Children.Add(sound);
        sound.Active = false;
        // An object returned twice must not lie in the stack twice, or two sounds would later
        // share it.
        if (!instances.Contains(sound))
            instances.Push(sound);
    }

    public Stack<SceneObject> GetObjects() => instances;

    public void Reset()
    {
        // Children may also hold the other pool's objects, so the flag is compared.
        foreach (var sound in SceneObject.Children)
            if (sound.Active && sound.Get<SoundFx>() is { } fx && fx.forUI == ForUI)
                ReturnObject(sound);
    }
}

/// <summary>Sounds of the world.</summary>
public sealed class SoundObjectPool : SoundPool
{
    protected override bool ForUI => false;
    protected override Component Marker() => new SoundPooledObject { pool = this };
}

/// <summary>Sounds of the screens.</summary>
public sealed class SoundObjectPoolUI : SoundPool
{
    protected override bool ForUI => true;
    protected override Component Marker() => new SoundPooledObjectUI { pool = this };
}

public sealed class SoundPooledObject : Component { public SoundObjectPool pool; }
public sealed class SoundPooledObjectUI : Component { public SoundObjectPoolUI pool; }
