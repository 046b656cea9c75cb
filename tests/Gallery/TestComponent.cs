namespace Orvantis.Gallery;

/// <summary>A button that holds the time of what is on show, or switches one object.</summary>
public sealed class TestComponent : Component
{
    public Button toggleButton;
    public SceneObject? toggleObject;

    public override void OnCreate() => toggleButton.Clicked.Add(OnClickToggle);

    public override void OnDestroy()
    {
        toggleButton.Clicked.Clear();
        Clock.Scale = 1;
    }

    public void OnClickToggle()
    {
        if (toggleObject != null)
            toggleObject.Active = !toggleObject.Active;
        else if (Clock.Scale != 0)
            Clock.Scale = 0;
        else if (GameManager.Instance is { } game)
            game.RefreshGameTimeScale();
        else
            Clock.Scale = 1;
    }
}
