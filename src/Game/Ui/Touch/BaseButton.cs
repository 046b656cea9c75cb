namespace Orvantis.Game;

/// <summary>A button whose click brings the component along.</summary>
public abstract class BaseButton<T> : Component where T : BaseButton<T>
{
    public Button button;
    public SceneObject? imageSelected;
    public readonly EngineEvent<T> eventClick = new();

    public override void OnCreate() => button.Clicked.Add(OnClickButton); public virtual void OnClickButton() => eventClick.Raise((T)this);
}
