namespace Orvantis.Game;

/// <summary>Leads a click on to a rule that a layout knows; listeners may not be bound while it is built.</summary>
sealed class Wire : Component
{
    public Button from;
    public Action to;

    public override void OnCreate() => from.Clicked.Add(to);
    public override void OnDestroy() => from.Clicked.Remove(to);
}
