namespace Orvantis.Game;

/// <summary>Lets the hero fight on by himself.</summary>
public partial class ButtonAuto : Component
{
    public virtual bool IsManual() => Preferences.GetInt("_auto_", 0) == 0;
    public virtual void SetOnByHitted() { }
}
