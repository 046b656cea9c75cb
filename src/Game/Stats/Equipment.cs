namespace Orvantis.Game;

/// <summary>An item of the older equipment model.</summary>
public partial class Equipment : Component;
