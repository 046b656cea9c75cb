namespace Orvantis.Game;

// Death, and the way back.
public partial class Character
{
    const float Fading = 4, Returning = 6, ReturningInModes = 5, ReturningOfRare = 2, ReturningOfBoss = 60;

    /// <summary>Seconds until he is back, and until he fades from the ground; 0 when idle.</summary>
    public float remainReviveTime, remainFadeOutTime;

    static int Chapter => LevelManager.Instance?.currentChapterData?.chapter ?? 1;

    public virtual void OnDeath()
    {
        if (CharacterBrain is { } brain)
            (brain.Target, brain.Enabled) = (null, false);
        if (MovementState.CurrentState != MovementStates.FallingDownHole)
            MovementState.ChangeState(MovementStates.Idle);
        EmptyEnergy();
        SetIgnorePhysics(true);
        isInited = false;
        if (CharacterType == CharacterTypes.AI && Chapter is not (Modes.Defense or Modes.GuildDefense))
        {
            remainFadeOutTime = Fading;
            remainReviveTime = Chapter is Modes.Boss or Modes.Guild ? ReturningOfBoss : TimeToReturn;
        }
        EndStun();
        EndStiff();
        SetGliding(false);
    }

    float TimeToReturn => Returning + (Chapter >= Modes.First ? ReturningInModes : Chapter >= 1 && RowRank == Rank.rare ? ReturningOfRare : 0);

    public virtual void OnRevive()
    {
        if (CharacterBrain is { } brain && (CharacterType == CharacterTypes.AI || Preferences.GetInt("_auto_", 0) > 0 && IsMine))
        {
            brain.Enabled = true;
            brain.Reset();
        }
        (remainReviveTime, remainFadeOutTime) = (0, 0); // in a room another side may have been faster
        FillEnergy();
        if (sortGroup is not null)
            sortGroup.SortLayer = BattleLayers.Characters;
        SetIgnorePhysics(false);
        EndStun();
        if (IsMonster)
            CharacterAnimator?.Fire("Spawn");
        this.ZvDelayCallIgnoreTimescale(0.1f, () => SetGliding(true));
    }

    /// <summary>The dead lie where they fell, whatever news of their place still comes.</summary>
    void SetGliding(bool on)
    {
        if (View is { } view)
            (view.Interpolates, view.Extrapolates) = (on, on);
    }

    /// <summary>The dead touch nobody.</summary>
    public void SetIgnorePhysics(bool ignore)
    {
        for (var i = 0; i < colliders.Length; i++)
            if (colliders[i] != null)
                colliders[i].SceneObject.Layer = ignore ? Layers.Of(BattleLayers.Dead) : collidersLayers[i];
    }

    /// <summary>Where he stands over the others for a moment; SetIgnorePhysics(false) takes it back.</summary>
    public void SetLayers(string layer)
    {
        foreach (var collider in colliders)
            if (collider != null)
                collider.SceneObject.Layer = Layers.Of(layer);
    }

    void CountDownRevive()
    {
        if (remainReviveTime <= 0 || (remainReviveTime -= Clock.Delta) > 0)
            return;

        if (IsMine && LevelManager.Instance is { } level && monsterSpawn is not null)
        {
            (spawnPosition, spawnOffSet) = level.GetSpawnPosition(monsterSpawn, (int)RowRank);
            Position = spawnPosition;
        }
        _health?.Revive();
        remainReviveTime = 0;
    }

    void CountDownFade()
    {
        if (remainFadeOutTime > 0 && (remainFadeOutTime -= Clock.Delta) <= 0)
            FadeObject.Of(SceneObject).DOFadeOut(1);
    }

    /// <summary>A new master takes over the dead whose timers only the old one had.</summary>
    void RearmAsMaster()
    {
        if (User.IsMulti && RoomService.IsMasterClient && CharacterType == CharacterTypes.AI && remainReviveTime == 0
            && _health is { } life && life.IsDead() && Chapter is not (Modes.Defense or Modes.GuildDefense))
            remainReviveTime = TimeToReturn;
    }
}
