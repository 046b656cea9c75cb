/*
 * Turns events of moving, fever, force, skill and life into animations of the view. The flags
 * isDead, isGoingSkill and isRunning decide which event may replace what is shown. Interruptions
 * end in GoOn or OnEndKnockBack, which restore the speed and return to idle or to the walk. Play
 * sets the speed as well, while PlayAnimation keeps the current one and refuses once he is dead.
 */
namespace Orvantis.Game;

// What he does, as an animation.
public sealed partial class SkeletonAniTrigger
{
    const string RunAni = "Run", KnockBackAni = "KnockBack", StunAni = "Stun", DieAni = "Die";

    string? Playing => skeletonAnimation.Alive()?.Playing();

    protected override string WalkAni => IsFever ? RunAni : MoveAni;

    public void PlayAnimation(string animationName, bool loop)
    {
        if (isDead)
            return;

        // With this cleared, OnChangeMoveSpeed no longer alters the speed and OnEndMove no longer
        // starts idle.
        isRunning = false;
        skeletonAnimation.Alive()?.Play(animationName, loop);
    }

    public void PlayIdleOrFeverRun()
    {
        // In fever he runs even on the spot; a walk that is still going on is taken up again.
        if (IsFever || isRunning)
            Play(WalkAni, true, PaceOf(ownerAttr?.mover));
        else
            PlayAnimation(idle, true);
    }

    public override void OnEndMove(Mover mover)
    {
        // The end of a move must not put idle in place of the death animation.
        if (!isDead)
            base.OnEndMove(mover);
    }

    public void OnStartFever()
    {
        if (IsFever && Playing == MoveAni)
            Play(RunAni, true, PaceOf(ownerAttr?.mover));
    }

    public void OnEndFever()
    {
        if (!isDead && ownerAttr is { teamIdx: 0 } && Playing == RunAni)
            Play(MoveAni, true, PaceOf(ownerAttr.mover));
    }

    /// <summary>The player's own stand firm.</summary>
    public void OnStartKnockBack(Forcer forcer)
    {
        if (ownerAttr is { teamIdx: 0 } || IsFever)
            return;

        isRunning = false;
        Play(KnockBackAni, false, 1);
    }

    public void OnEndKnockBack(Forcer forcer)
    {
        SetPace(1);
        // A knockback also plays over a death, so the death animation is started again.
        if (isDead)
            PlayDead();
        else
            PlayIdleOrFeverRun();
    }

    public void OnStartStun(Forcer forcer)
    {
        // PlayAnimation leaves the speed alone, so the pace of a walk would otherwise carry over
        // to the stun.
        SetPace(1);
        PlayAnimation(StunAni, true);
    }

    public void OnEndStun(Forcer forcer) => GoOn();
    public void OnEndFreeze(Forcer forcer) => GoOn();

    void GoOn()
    {
        if (isDead)
            return;

        SetPace(1);
        PlayIdleOrFeverRun();
    }

    /// <summary>Held on the first picture until it ends.</summary>
    public void OnStartFreeze(Forcer forcer)
    {
        if (skeletonAnimation.Alive() is not { Skeleton: { } figure } view)
            return;

        StandStill(figure);
        view.ClearTracks();
        view.Play(StunAni);
        view.Refresh();
        // The speed comes last, after the stun's first pose is in place; GoOn or the next Play
        // with a speed sets him moving again.
        view.Speed = 0;
    }

    public void OnStartSkill(Skill skill)
    {
        if (!skill.isRunningMotion())
            OnChangeSkillAni(skill, skill.animationName, false);
    }

    public void OnChangeSkillAni(Skill skill, string aniName, bool loop)
    {
        if (string.IsNullOrEmpty(aniName))
            return;

        isGoingSkill = true;
        Play(aniName, loop, skill.skillUseInfo.haste);
    }

    public void OnCompleteSkill(Skill skill) => OnEndRecover(skill);

    public void OnEndRecover(Skill skill)
    {
        // When a walk, knockback or stun has already replaced the skill's animation, it is left to
        // run. A freeze counts too, since it shows the stun.
        if (!isGoingSkill || Playing is KnockBackAni or StunAni or RunAni or "Walk" or MoveAni)
            return;

        isGoingSkill = false;
        GoOn();
    }

    public void OnDie(Life life) => PlayDead();

    public void PlayDead()
    {
        isGoingSkill = isRunning = false;
        isDead = true;
        // PlayAnimation would refuse here, because isDead is already set.
        Play(DieAni, false, 1);
    }

    public void OnResurrect(Life life)
    {
        isGoingSkill = isDead = isRunning = false;
        if (Figure is { } figure)
            StandStill(figure);
        // A blend of 0 starts idle at once, with no mixing out of the death pose.
        Play(idle, true, 1, blend: 0);
    }
}
