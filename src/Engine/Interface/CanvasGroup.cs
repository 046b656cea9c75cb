/*
 * Gives an object and what lies below it a common alpha, interactability and pointer blocking;
 * Above, set while a canvas collects its drawables, chains the groups.
 */
namespace Orvantis.Engine;

/// <summary>Acts on everything below it.</summary>
public sealed class CanvasGroup : Component
{
    bool interactable = true;

    public float Alpha { get; set; } = 1;
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value)
                return;

            interactable = value;
            if (InPlay)
                Control.ShowAllBelow(SceneObject);
        }
    }
    public bool BlocksPointer { get; set; } = true;

    internal CanvasGroup? Above;

    /// <summary>
    /// Alphas multiply up the chain: 0.5 below 0.5 gives 0.25.
    /// </summary>
    internal float FullAlpha => Alpha * (Above?.FullAlpha ?? 1);
    internal bool ReceivesPointer => BlocksPointer && Above?.ReceivesPointer != false;

    internal override void Join() => Canvas.OrderChanged(SceneObject);
    internal override void Leave() => Canvas.OrderChanged(SceneObject);
}
