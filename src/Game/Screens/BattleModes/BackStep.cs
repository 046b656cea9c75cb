namespace Orvantis.Game;

/// <summary>The back key leaves a view inside a window as its arrow does.</summary>
public sealed class BackStep : Component
{
    public Button button;

    public override void OnEnable() => BackButtonManager.instance?.AddBackButtonStack(SceneObject, button, Leave);
    public override void OnDisable() => BackButtonManager.instance?.RemoveBackButtonStack(Leave);

    void Leave() => button.Clicked.Raise();
}
