namespace Orvantis.Engine;

/// <summary>Gives the children of its object their places.</summary>
public abstract class LayoutComponent : Component
{
    /// <summary>Length on that axis that the children ask for; their own content is measured.</summary>
    internal abstract float Measure(UiRect rect, int axis);
    internal abstract void Arrange(UiRect rect, int axis);

    private protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        if (InPlay)
            Layout.ChildrenChanged(SceneObject);
    }

    private protected static float Border(Edges padding, int axis) =>
        axis == 0 ? padding.Left + padding.Right : padding.Top + padding.Bottom;
}
