namespace Orvantis.Engine;

// Where it belongs.
public sealed partial class SceneObject
{
    Scene? rootOf;

    public SceneObject? Parent { get; private set; }

    /// <summary>Null while it is loose.</summary>
    public Scene? Scene => Parent is { } parent ? parent.Scene : rootOf;

    /// <summary>A template is copied, never placed.</summary>
    internal bool IsTemplate { get; set; }

    /// <summary>Place among its siblings; the last is drawn on top, a number past the end means last.</summary>
    public int SiblingIndex
    {
        get => Math.Max(0, Siblings?.IndexOf(this) ?? 0);
        set
        {
            if (IsDestroyed)
                return;

            Siblings?.MoveTo(this, value);
            Layout.ChildrenChanged(Parent);
        }
    }

    Parts<SceneObject>? Siblings => Parent?.children ?? rootOf?.RootParts;

    /// <summary>Changes the parent and stays where it is in the world; null means the root of its scene.</summary>
    public void AttachTo(SceneObject? parent)
    {
        if (IsDestroyed || parent is { IsDestroyed: true })
            return;

        var (position, rotation, scale) = (Position, Rotation, WorldScale);
        MoveTo(parent, parent is null ? Scene : null, () =>
        {
            Position = position;
            Rotation = rotation;
            LocalScale = parent is null ? scale : Geometry.Divide(scale, parent.WorldScale);
        });
    }

    /// <summary>Another number whenever any object got another parent, or a component came or went.</summary>
    internal static int TreeVersion { get; private set; }

    internal void Adopt(SceneObject child)
    {
        if (!IsDestroyed && !child.IsDestroyed)
            child.MoveTo(this, null);
    }

    internal void Adopt(Component component)
    {
        if (IsDestroyed || component.IsDestroyed)
            return;

        TreeVersion++;
        component.JoinObject(this);
        components.Append(component);
        component.Joined();
        if (InPlay)
            Lifecycle.Enter(component);
    }

    internal void Lose(Component component)
    {
        TreeVersion++;
        components.Take(component);
    }

    internal void BecomeRootOf(Scene scene) => MoveTo(null, scene);

    void MoveTo(SceneObject? parent, Scene? scene, Action? settle = null)
    {
        if (IsTemplate)
            throw new InvalidOperationException($"\"{Name}\" is a template: place a copy of it.");
        for (var above = parent; above is not null; above = above.Parent)
            if (ReferenceEquals(above, this))
                throw new InvalidOperationException($"\"{Name}\" cannot stand below itself.");

        TreeVersion++;
        var left = Parent;
        Siblings?.Take(this);
        (Parent, rootOf) = (parent, scene);
        Siblings?.Append(this);
        Moved(force: true);
        uiRect?.Refresh();
        settle?.Invoke();
        Lifecycle.Update(this);
        Layout.ChildrenChanged(left);
        Layout.ChildrenChanged(parent);
    }

    internal void LeaveParent() => Siblings?.Take(this);
}
