/*
 * Translates events of the parent's mover, skills, life and forcer into animator flags, triggers
 * and states. OnCreate finds the parent's parts and subscribes, partly by itself and partly
 * through FighterFigures, and OnDestroy undoes both. Two fields steer what may be shown: isDead
 * blocks new animations, and currentAniName keeps a finished skill or move from overriding a
 * stronger state.
 */
namespace Orvantis.Game;

/// <summary>Lets an animator show what a fighter of the side view does; sits on a child of him and keeps to his place.</summary>
public sealed class AnimatorTrigger : Component, IFighterFigure
{
    const string Running = "Running", Death = "DeathTrigger", KnockBack = "KnockBack", Stun = "Stun", Dead = "Dead";

    public Animator? animator;

    /// <summary>Also kept to the place of their parents, while he lives.</summary>
    public List<SceneObject> setZeroTransforms = [];

    /// <summary>The state in which he stands.</summary>
    public string idle = "";

    /// <summary>
    /// Last name given to PlayAnimation, or idle after a resurrection. Triggers fired for skills
    /// and death do not change it.
    /// </summary>
    string? currentAniName;
    bool isDead;
    AttributeContainer? owner;
    Mover? mover;

    public override void OnCreate()
    {
        mover = SceneObject.Parent?.Get<Mover>();
        owner = mover?.Get<AttributeContainer>();
        // Without a parent that has both parts nothing is subscribed, and OnDestroy makes the same
        // test before it unsubscribes.
        if (mover is null || owner is null)
            return;

        mover.eventStart += OnStartMove;
        mover.eventEnd += OnEndMove;
        this.Watch(owner);
    }

    public override void OnDestroy()
    {
        if (mover is null || owner is null)
            return;

        mover.eventStart -= OnStartMove;
        mover.eventEnd -= OnEndMove;
        this.StopWatching(owner);
    }

    public override void OnEnable()
    {
        isDead = false;
        if (animator != null)
            animator!.Enabled = true;
    }

    public override void OnLateFrame()
    {
        // Done late in the frame to undo any shift made earlier in it; this object is held in
        // place even when dead, the listed parts only while alive.
        LocalPosition = default;
        if (isDead)
            return;

        foreach (var part in setZeroTransforms)
            part.LocalPosition = default;
    }

    public void PlayAnimation(string animationName)
    {
        if (isDead)
            return;

        animator.Alive()?.Play(animationName);
        // Remembered even when there is no animator to play it.
        currentAniName = animationName;
    }

    public void OnReset()
    {
        isDead = false;
        animator.Alive()?.Restart();
    }

    public void OnStartMove(Mover mover) => animator.Alive()?.Set(Running, true);

    public void OnEndMove(Mover mover)
    {
        // Running stays as it is if "Dead" was played by name.
        if (currentAniName != Dead)
            animator.Alive()?.Set(Running, false);
    }

    public void OnStartKnockBack(Forcer forcer) => PlayAnimation(KnockBack);
    public void OnEndKnockBack(Forcer forcer) => Stand();
    public void OnStartStun(Forcer forcer) => PlayAnimation(Stun);
    public void OnEndStun(Forcer forcer) => Stand();

    void Stand()
    {
        if (currentAniName != Dead)
            PlayAnimation(idle);
    }

    public void OnStartSkill(Skill skill)
    {
        if (animator.Alive() is not { } moves)
            return;

        // A skill without an animation name fires no trigger but still sets the speed.
        if (skill.animationName.Length > 0)
            moves.Fire(skill.animationName);
        // Haste speeds up the whole animator, so OnCompleteSkill has to put it back to 1.
        moves.Speed = skill.skillUseInfo.haste;
    }

    public void OnCompleteSkill(Skill skill)
    {
        if (animator.Alive() is { } moves)
            moves.Speed = 1;
        // A skill may complete during a knock back or stun; that animation then goes on until its
        // own end event calls Stand.
        if (currentAniName is not (KnockBack or Stun))
            PlayAnimation(idle);
    }

    public void OnDie(Life life)
    {
        isDead = true;
        animator.Alive()?.Set(Running, false);
        // Fired directly, because PlayAnimation refuses everything once isDead is set.
        animator.Alive()?.Fire(Death);
    }

    public void OnResurrect(Life life)
    {
        isDead = false;
        animator.Alive()?.Restart();
        // Only the name is set, since the restart already brings the animator back; an old "Dead"
        // or "Stun" would otherwise still block the return to idle.
        currentAniName = idle;
    }
}

/// <summary>Holds what an animator moves at one turn while it plays.</summary>
public sealed class AnimationRotation(string name) : AnimatorState(name)
{
    /// <summary>Degrees.</summary>
    public Vector3 rot;

    /// <summary>
    /// Written again each frame, so other changes to the angles do not last while this state plays.
    /// </summary>
    public override void OnFrame(Animator animator) => animator.SceneObject.LocalAngles = rot;
    public override void OnExit(Animator animator) => animator.SceneObject.LocalRotation = Quaternion.Identity;
}
