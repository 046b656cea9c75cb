namespace Orvantis.Game;

// Camera, background, time, and the way back to the middle of the world.
public sealed partial class StageSystem
{
    const float CameraHeight = 2, CameraHeightInRaids = 7.04f, FastestTime = 100;

    public Camera mainCamera;

    /// <summary>Where the camera rests while nothing shakes it.</summary>
    public Vector3 mainCameraOriginPos;
    public Routine? shakeCameraRoutine;
    public float shakeDuration, shakeTimer;

    /// <summary>How far left and right characters may go.</summary>
    public float minPosX = float.NegativeInfinity, maxPosX = float.PositiveInfinity;

    /// <summary>Backgrounds by their id.</summary>
    public readonly Dictionary<string, SceneObject> backgroundDict = [];
    public string? backgroundId;

    /// <summary>Coins on their way.</summary>
    public ZvObjectPool iconGoldSpritePool;

    public float cheatTimeScale = 1, storyTimeScale = 1, gameTimeScale = 1, slowmoTimeScale = 1, systemTimeScale = 1;

    public float GetMainCameraYPos() => currentRaidNum >= 1 ? CameraHeightInRaids : CameraHeight;

    /// <summary>Stories have a pace of their own.</summary>
    public float GetTimeScale()
    {
        if (isRest)
            return 1;

        var scale = cheatTimeScale * slowmoTimeScale * systemTimeScale;
        return MathF.Min(FastestTime, isStory ? scale : scale * gameTimeScale * storyTimeScale);
    }

    public void CancelShake()
    {
        shakeCameraRoutine?.Stop();
        mainCamera.SceneObject.LocalPosition = mainCameraOriginPos;
        (shakeCameraRoutine, shakeDuration, shakeTimer) = (null, 0, 0);
    }

    /// <summary>All go back by the way of the camera, so that numbers stay small however far they travel.</summary>
    public void _SetCurrentStageNumInternal(string? prevBackgroundId)
    {
        if (prevBackgroundId != backgroundId)
            ShowBackground(prevBackgroundId, false);

        var back = new Vector3(-mainCameraOriginPos.X, 0, 0);
        mainCamera.Position = new(0, GetMainCameraYPos(), mainCamera.Position.Z);
        mainCameraOriginPos = mainCamera.LocalPosition;
        foreach (var fighter in battleCharacters.SelectMany(static team => team))
        {
            var mover = fighter.mover!;
            mover.SetPosition(mover.Position + back);
            mover.SetDestination(mover.targetPosition + back);
        }
        ActionLayer.Projectile.DisableAll();
        MoveCoins(back);

        if (backgroundId is { } shown && shown != prevBackgroundId)
        {
            ShowBackground(shown, true);
            eventChangeBackground.Raise(shown);
        }
        eventOnBackgroundRewindInternal.Raise();
    }

    internal void ShowBackground(string? id, bool shown)
    {
        if (id is not null && backgroundDict.GetValueOrDefault(id).Alive() is { } background)
            background.Active = shown;
    }

    void MoveCoins(Vector3 way)
    {
        Physics2DTween.ValidateTweens();
        foreach (var coin in iconGoldSpritePool.ObjectList)
            if (coin.Active)
            {
                coin.Position += way;
                Physics2DTween.FindTweenByTarget(coin)?.AddStartX(way.X);
            }
    }
}
