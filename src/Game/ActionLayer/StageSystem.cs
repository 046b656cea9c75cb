namespace Orvantis.Game;

/// <summary>The stage of the side view. Fighters ask the running one; where there is none, nothing special holds.</summary>
public partial class StageSystem : Component
{
    public enum StageState { Ready, WaitForServer, Going, Gather, MoveNext, PreEnd, End, Story }

    public static StageSystem? instance;

    public StageState stageState;

    [AtLoad]
    public static void StaticInit() => instance = null;

    public bool IsSpreadState() => stageState is StageState.Going or StageState.MoveNext;

    /// <summary>The shop adds no gold of the stage.</summary>
    public static double GetShopGold() => 0;
}
