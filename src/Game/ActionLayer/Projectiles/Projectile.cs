namespace Orvantis.Game.ActionLayer;

/// <summary>A shot of the side view: flies one stage after another, then goes back to its pool.</summary>
public sealed class Projectile : PoolObject<Projectile>
{
    /// <summary>Seconds of one flight.</summary>
    public float lifeTime = float.PositiveInfinity;

    public SceneObject? creator { get; private set; }
    public SceneObject? target { get; private set; }
    public SkillUseInfo createInfo { get; private set; } = new();

    /// <summary>The stage that runs; -1 before the first and after the last.</summary>
    public int currentMoveIdx { get; private set; } = -1;

    ProjectileMove[] projectileMoves = [];
    float remainLifeTime;

    public override void OnCreate()
    {
        projectileMoves = [.. SceneObject.Components.OfType<ProjectileMove>()];
        foreach (var stage in projectileMoves)
            stage.eventEndMove += OnEndMove;
        Rest();
    }

    /// <summary>Each stage runs only when its turn has come.</summary>
    void Rest()
    {
        currentMoveIdx = -1;
        foreach (var stage in projectileMoves)
            stage.Enabled = false;
    }

    public override void OnDestroy()
    {
        base.OnDestroy();
        foreach (var stage in projectileMoves)
            stage.eventEndMove -= OnEndMove;
    }

    public override void OnEnable() => remainLifeTime = lifeTime;
    public override void OnDisable() => Rest();

    public void Init(SceneObject creator, SceneObject? target, SkillUseInfo createInfo)
    {
        (this.creator, this.target, this.createInfo) = (creator, target, createInfo);

        // One that waits first must not fly to where an earlier flight ended.
        if (Get<Mover>() is { } mover)
            mover.targetPosition = Position;
        if (projectileMoves.Length > 0)
            Begin(0);
    }

    void OnEndMove()
    {
        if (currentMoveIdx < 0)
            return;

        projectileMoves[currentMoveIdx].Enabled = false;
        if (currentMoveIdx + 1 < projectileMoves.Length)
            Begin(currentMoveIdx + 1);
        else
            End();
    }

    void Begin(int idx)
    {
        currentMoveIdx = idx;
        projectileMoves[idx].Init(creator!, target);

        // It may have been over at once.
        if (currentMoveIdx == idx)
            projectileMoves[idx].Enabled = true;
    }

    public override void OnFixedStep()
    {
        if (remainLifeTime > 0 && (remainLifeTime -= Clock.Step) <= 0)
            End();
    }

    /// <summary>Those of enemies, and of shooters who are gone.</summary>
    public static void DisableTeam1All()
    {
        foreach (var shot in spawnedObjects.ToArray())
            if (shot.creator.Alive()?.Get<AttributeContainer>() is null or { teamIdx: 1 })
                shot.End();
    }

    /// <summary>Together with a world that moves sideways.</summary>
    public static void MoveAll(float diffX)
    {
        foreach (var shot in spawnedObjects.ToArray())
            if (shot.currentMoveIdx >= 0 && shot.Get<Mover>() is { } mover)
            {
                mover.SetPosition(mover.Position + new Vector3(diffX, 0, 0));
                mover.SetDestination(mover.Position + new Vector3(diffX, 0, 0));
            }
    }
}
