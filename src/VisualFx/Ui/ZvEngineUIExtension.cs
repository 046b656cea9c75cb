using System.Diagnostics.CodeAnalysis;

namespace Orvantis.VisualFx;

/// <summary>Buttons together with the labels on them.</summary>
public static class ZvEngineUIExtension
{
    const float DimmedAlpha = 0.3f;

    /// <summary>Switches the button and dims its labels.</summary>
    public static void SetInteractableExt(this Control button, bool value)
    {
        button.Interactable = value;
        SetChildrenTextInteractableColor(button, value);
    }

    /// <summary>Only labels that are active.</summary>
    public static void SetChildrenTextInteractableColor(this Control button, bool value)
    {
        foreach (var label in button.SceneObject.GetAllBelow<Label>(activeOnly: true))
            label.Color = label.Color with { A = value ? 1 : DimmedAlpha };
    }

    public static void SetChildrenTextSet(this Control button, string str)
    {
        foreach (var label in button.SceneObject.GetAllBelow<Label>(activeOnly: true))
            label.Text = str;
    }

    public static void AllowRaycast(this CanvasGroup canvasGroup, bool value) => canvasGroup.BlocksPointer = value;
}

/// <summary>Tells no reference from a destroyed thing.</summary>
public static class ZvEngineObjectExtension
{
    public static bool IsNullRef([NotNullWhen(false)] this object? obj) => obj is null;
    public static bool IsNull([NotNullWhen(false)] this object? obj) => obj is null || obj is EngineObject thing && thing == null;
    public static T? wrapper<T>(this object? obj) where T : class => IsNull(obj) ? null : obj as T;
}

public static class ZvTransformUtil
{
    /// <summary>As large as it appears, about its own place.</summary>
    public static Rect RectTransformToScreenSpace(SceneObject rt)
    {
        var size = rt.UiRect!.Rect.Size * rt.WorldScale.XY();
        return new(rt.Position.X - size.X / 2, rt.Position.Y - size.Y / 2, size.X, size.Y);
    }
}

/// <summary>A value that rules set and people only read.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InspectorReadOnlyAttribute : Attribute;
