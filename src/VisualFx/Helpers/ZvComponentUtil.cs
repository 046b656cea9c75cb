using System.Reflection;

namespace Orvantis.VisualFx;

public static class ZvComponentUtil
{
    public static T AddOrGetComponent<T>(SceneObject sceneObject) where T : Component, new() => sceneObject.GetOrAdd<T>();

    /// <summary>A new one of the same class with the same public fields; what they point to is shared.</summary>
    public static T? CopyComponent<T>(T original, SceneObject destination) where T : Component
    {
        var copy = (Component)Activator.CreateInstance(original.GetType())!;
        foreach (var field in original.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
            if (!field.IsInitOnly)
                field.SetValue(copy, field.GetValue(original));
        return destination.Add(copy) as T;
    }
}
