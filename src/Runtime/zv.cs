namespace Orvantis.Runtime;

/// <summary>The services that nearly every class of the game calls.</summary>
public static partial class zv;
