namespace Orvantis;

/// <summary>The stage after which each battle mode opens. Game and table recipes compile this same file.</summary>
static class OpensAfter
{
    public const int Arcade = 10900, Vr = 20500, Dungeon = 21500, Boss = 23000, Defense = 30500;
}
