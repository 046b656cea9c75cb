namespace Orvantis.Game;

// The own team goes on: to the next wave on foot, to another stage together with the camera.
public sealed partial class StageSystem
{
    const int WaveOfBoss = 4;
    const float StageWidth = GameConst.StageWaveTerm * 6, Walk = GameConst.StageWaveTerm + 6, HealedShare = 0.1f;

    /// <summary>The next wave is the boss.</summary>
    public bool isWave5;

    /// <summary>A life begins anew: no wave comes meanwhile.</summary>
    public bool isReing;

    /// <summary>Seconds in this wave.</summary>
    public float elapsedWaveTime;

    /// <summary>Where the own team begins a stage.</summary>
    public Vector3 averageInitPos;

    /// <summary>On the way to the next stage, or to the one before.</summary>
    public bool moveFastCameraNext, moveFastCameraPrev;
    public Routine? routineMoveAndCreateEnemies;

    public void SetStartCurrentWave() => User.instance.userInfo.currentWaveIdx = 0;

    public void NextWave()
    {
        if (isReing || stageState is StageState.PreEnd or StageState.End)
            return;

        var record = User.instance.userInfo;
        record.currentWaveIdx = isWave5 ? WaveOfBoss : record.currentWaveIdx + 1;
        elapsedWaveTime = 0;
        eventChangeWave.Raise(record.currentWaveIdx);
        DestroyEnemies(1);

        var middle = GetAveragePos(liveCheck: true).Place;
        foreach (var fighter in battleCharacters[0])
        {
            fighter.mover!.SetDestination(new Vector3(middle.X + Walk, 0, 0) + fighter.diffPosFromAverageTeamPos);
            if (!IsDead(fighter))
                Refresh(fighter, record.currentWaveIdx == 0);
        }
        if (isStory)
            eventCreateStoryEnemiesEngine.Raise();
        SetStageStage(StageState.MoveNext);
    }

    static void Refresh(AttributeContainer fighter, bool wholly)
    {
        fighter.mover!.Enabled = true;
        var heal = fighter.life!.maxLife * HealedShare * (wholly ? 10 : 1);
        fighter.life.AddLife(heal, isAdvantage: false);
        fighter.life.ShowNumber(TextMeshValue.Type.Heal, heal, isCritical: false);
    }

    /// <param name="addStage">Above 0 on, else back.</param>
    /// <param name="dieEvent">Makes no difference so far.</param>
    public void MoveStageWithCamera(int addStage, bool dieEvent)
    {
        if (addStage > 0 ? moveFastCameraNext : addStage < 0 && moveFastCameraPrev)
            return;

        ActionLayer.Projectile.DisableAll();
        buttonRestOn.Interactable = false;
        elapsedWaveTime = 0;
        SkillEffectSystem.instance?.RemoveTeam0DurationEffectsExceptPassive();
        var start = averageInitPos with { X = mainCameraOriginPos.X + (addStage > 0 ? StageWidth : -StageWidth) };
        foreach (var fighter in battleCharacters[0])
            PlaceReady(fighter, start + fighter.diffPosFromAverageTeamPos);

        (moveFastCameraNext, moveFastCameraPrev) = (addStage > 0, addStage < 1);
        routineMoveAndCreateEnemies?.Stop();
        routineMoveAndCreateEnemies = Run(_CreateWaveEnemies(1));
    }

    /// <summary>The dead come along, but do not fight.</summary>
    static void PlaceReady(AttributeContainer fighter, Vector3 place)
    {
        var mover = fighter.mover!;
        mover.SetPosition(place);
        if (fighter.teamIdx == 0)
            mover.SetDirectionRight();
        else
            mover.SetDirectionLeft();
        fighter.Reset(enableSkillUser: !IsDead(fighter));
        mover.SetDestination(place + new Vector3(Walk, 0, 0));
    }

    public IEnumerator<Wait> _CreateWaveEnemies(float time)
    {
        yield return Wait.Seconds(time);
        buttonRestOn.Interactable = true;
        routineMoveAndCreateEnemies = null;
        moveFastCameraNext = moveFastCameraPrev = false;
        foreach (var fighter in battleCharacters[0])
            fighter.mover!.Enabled = !IsDead(fighter);
        buttonGiveUpDungeon.Interactable = true;
        CreateWaveEnemies();
    }
}
