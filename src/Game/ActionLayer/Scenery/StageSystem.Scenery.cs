namespace Orvantis.Game;

public partial class StageSystem
{
    /// <summary>Backgrounds by their id.</summary>
    public readonly Dictionary<string, SceneObject> backgroundDict = [];

    /// <summary>With the id of the new one.</summary>
    public readonly EngineEvent<string> eventChangeBackground = new();
    public readonly EngineEvent eventOnStartRest = new(), eventOnBackgroundRewindInternal = new();

    /// <summary>Where the camera rests while nothing shakes it.</summary>
    public Vector3 mainCameraOriginPos;

    /// <summary>How far left and right characters may go.</summary>
    public float minPosX = float.NegativeInfinity, maxPosX = float.PositiveInfinity;
}
