using System.Diagnostics.CodeAnalysis;

namespace Orvantis.Engine;

/// <summary>A named place with components and children; loose until it is put into a scene.</summary>
public sealed partial class SceneObject : EngineObject
{
    readonly Parts<SceneObject> children;
    readonly Parts<Component> components;
    string name;
    string tag = "";
    int layer;
    bool active = true;
    UiRect? uiRect;

    public SceneObject(string name = "")
    {
        this.name = name;
        Children = [];
        Components = [];
    }

    public override string Name { get => name; set => name = IsDestroyed ? name : value; }
    public string Tag { get => tag; set => tag = IsDestroyed ? tag : value; }

    /// <summary>0 to 31, see <see cref="Layers"/>: who touches whom, and which camera draws it.</summary>
    public int Layer { get => layer; set => layer = IsDestroyed ? layer : value; }

    /// <summary>Its own switch.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || IsDestroyed)
                return;

            active = value;
            Lifecycle.Update(this);
        }
    }

    /// <summary>In a scene, and active together with all its parents.</summary>
    public bool InPlay { get; internal set; }

    /// <summary>Each time it leaves play, before the OnDisable of its components.</summary>
    internal event Action<SceneObject>? LeftPlay;
    internal void TellLeft() => LeftPlay?.Invoke(this);

    /// <summary>Tweens are linked to it, and end when it leaves play.</summary>
    internal bool HasTweens { get; set; }

    /// <summary>Adding a child keeps its local place and takes it from its old parent.</summary>
    public Parts<SceneObject> Children
    {
        get => children;
        [MemberNotNull(nameof(children))]
        init
        {
            children = value;
            value.BelongTo(this);
        }
    }

    public Parts<Component> Components
    {
        get => components;
        [MemberNotNull(nameof(components))]
        init
        {
            components = value;
            value.BelongTo(this);
        }
    }

    /// <summary>Only objects of the interface have one.</summary>
    public UiRect? UiRect
    {
        get => uiRect;
        set
        {
            if (IsDestroyed)
                return;

            uiRect = value;
            if (value == null)
                return;

            value.Owner = this;
            foreach (var child in children)
                child.uiRect?.Refresh();
        }
    }

    /// <summary>As Components.Add, and answers the component: fill its fields before, its OnCreate runs inside.</summary>
    public T Add<T>(T component) where T : Component
    {
        components.Add(component);
        return component;
    }

    /// <summary>A loose copy of the whole subtree, named "name(Clone)".</summary>
    public SceneObject Copy() => new Copier().Copy(this);

    /// <summary>Gone when the call returns, or after scaled seconds.</summary>
    public void Destroy(float after = 0)
    {
        if (after > 0)
            Loop.DestroyLater(this, after);
        else
            Lifecycle.Destroy(this);
    }

    internal void MarkDestroyed() => IsDestroyed = true;
}
