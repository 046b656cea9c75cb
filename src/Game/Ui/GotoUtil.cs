namespace Orvantis.Game;

/// <summary>The way to any screen and tab.</summary>
public sealed partial class GotoUtil : Component
{
    public static GotoUtil? Instance;

    public static void Goto_SummonFrame_Drone() { }
    public static void Goto_SummonFrame_Amplifier() { }
}
