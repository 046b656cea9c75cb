/*
 * Turns a character's current states into animator flags, playing speeds and tints. Initialization
 * runs AssignAnimator and CollectPictures, which fill the animator fields and the two picture
 * arrays that the tinting methods loop over. UpdateAnimators then does the running work: it fades
 * the hit flash, writes the shared flags, lets the abilities or the watched walk add theirs, and
 * sets the speeds after that. OnHit starts a flash by filling flashLeft, which Flash counts down
 * to zero. StandAtRest and ShowWhole bring pose, colour and layer back.
 */
namespace Orvantis.Game;

// What shows how he is: animators, and the flash of a hit.
public partial class Character
{
    /// <summary>
    /// The squash is over after 0.12 of the flash's 0.25 seconds. Jolt is how long the Hit state
    /// plays on a frozen character before SpeedOf halts it.
    /// </summary>
    const float FlashSeconds = 0.25f, SquashSeconds = 0.12f, Squash = 0.08f, SlowestWalk = 0.4f, FastestWalk = 20, Jolt = 0.07f;

    public bool UseDefaultAnimator = true;

    SpriteView[] sprites = [];
    SkeletonView[] skeletons = [];
    float flashLeft, seenSpeed;

    void CollectPictures()
    {
        // Once something was found the arrays stay, so a repeated set-up costs no new search.
        if (CharacterModel is not { } model || skeletons.Length + sprites.Length > 0)
            return;

        sprites = [.. model.GetAllBelow<SpriteView>().Where(picture => picture.Name is not ("AdventurerShadow" or "Aura"))];
        skeletons = [.. model.GetAllBelow<SkeletonView>()];
    }

    protected virtual void AssignAnimator()
    {
        CharacterAnimator ??= CharacterModel?.GetBelow<Animator>() ?? Get<Animator>();
        CharacterAnimator?.Set("RandomConstant", Chance.Range(0, 1000));
    }

    protected virtual void UpdateAnimators()
    {
        // Stands before the return, so that a flash also fades on a character without a default
        // animator.
        Flash();
        if (!UseDefaultAnimator || CharacterAnimator is not { } upper)
            return;

        Write(upper);
        Write(CharacterAnimatorLower);
        if (IsMine)
        {
            // Abilities come after Write, so a flag that both set ends with the ability's value.
            foreach (var ability in abilities)
                if (ability.Enabled && ability.AbilityInitialized)
                    ability.UpdateAnimator();
        }
        else
            ShowWalkOfOthers();
        var skill = _characterHandleWeapon?.CurrentSkill;
        // SpeedOf looks at the condition first: a dead character plays at 1, a frozen one at 0
        // unless he is stunned, newly hit or stiff but not yet in Hit. In Hit at 0.05 seconds he
        // still moves, at 0.10 he stands still. After that a skill's haste counts, then 1 for the
        // listed movements; in other movements the animator keeps its speed.
        upper.Speed = SpeedOf(upper, skill?.Haste);
        // Legs walking in the Normal condition play at 1, even while haste quickens the upper
        // body.
        if (CharacterAnimatorLower is { } lower)
            lower.Speed = MovementState.CurrentState == MovementStates.Walking && ConditionState.CurrentState == ConditionStates.Normal
                ? 1 : SpeedOf(lower, skill?.Haste);
        if (IsMine && MovementState.CurrentState == MovementStates.Walking && _controller is { } controller)
            KeepStep(controller.Velocity.Length());
    }

    void KeepStep(float speed)
    {
        foreach (var view in skeletons)
            view.GroundSpeed = speed;
    }

    /// <summary>Whoever glides over the ground here walks on his owner's side.</summary>
    void ShowWalkOfOthers()
    {
        // Closes a part of the gap to the controller's speed per frame. With a Delta of 0.05 the
        // part is 0.4, so from 0 towards 3 it gives 1.2; from a Delta of 0.125 on it jumps there
        // at once. Speeds above 20 count as 20.
        seenSpeed = float.Lerp(seenSpeed, MathF.Min(FastestWalk, _controller?.Speed.Length() ?? 0), Math.Clamp(Clock.Delta * 8, 0, 1));
        var isWalking = seenSpeed > SlowestWalk;
        if (isWalking)
            KeepStep(seenSpeed);
        // The upper body does not walk while a skill is in use; the legs walk regardless.
        Show(CharacterAnimator, isWalking && _characterHandleWeapon?.CurrentSkill is null);
        Show(CharacterAnimatorLower, isWalking);

        void Show(Animator? animator, bool walks)
        {
            animator?.Set("Speed", seenSpeed);
            animator?.Set("Walking", walks);
        }
    }

    void Write(Animator? animator)
    {
        if (animator is null)
            return;

        var isAlive = ConditionState.CurrentState != ConditionStates.Dead;
        animator.Set("Alive", isAlive);
        animator.Set("Stun", isAlive && IsStunShown);
        animator.Set("Damage", isAlive && IsStiff);
        animator.Set("Idle", MovementState.CurrentState == MovementStates.Idle);
        // Without a controller the flags above are still written, and the four below keep their
        // last values.
        if (_controller is not { } controller)
            return;

        animator.Set("Grounded", controller.Grounded);
        animator.Set("CurrentSpeed", controller.CurrentMovement.Length());
        animator.Set("xSpeed", controller.CurrentMovement.X);
        animator.Set("ySpeed", controller.CurrentMovement.Y);
    }

    /// <summary>Walking keeps step by the ground, so here it plays as it is.</summary>
    float SpeedOf(Animator animator, float? haste) => ConditionState.CurrentState switch
    {
        ConditionStates.Dead => 1,

        // A blow throws him back, and there he stays until he is no longer stiff.
        ConditionStates.Frozen => IsStunShown || animator is { State: "Hit", Time: < Jolt } || IsStiff && animator.State != "Hit" ? 1 : 0,
        _ when haste is { } fast => fast,
        _ when MovementState.CurrentState is MovementStates.Walking or MovementStates.Idle
            or MovementStates.Jumping or MovementStates.Dashing or MovementStates.Falling => 1,
        _ => animator.Speed,
    };

    /// <summary>All his pictures turn white, or red by a critical hit, and settle again.</summary>
    public virtual void OnHit(double damage, bool isCritical, Vector3 direction)
    {
        if (damage <= 0 || !SettingFrame.showFx)
            return;

        if (isCritical && IsMonster)
            BattleFx.Sound(Assets.Get<SoundClip>("Sounds/hit-crit"), Position);
        // A hit during a flash starts it again at full length. The colour is set once here, while
        // Flash moves the amount.
        flashLeft = FlashSeconds;
        var color = isCritical ? ZvColor.PastelRedBright : ZvColor.Snow;
        foreach (var picture in sprites)
            picture.Values.Set("_FlashColor", color);
        foreach (var view in skeletons)
            view.Values.Set("_FlashColor", color);
    }

    void Flash()
    {
        if (flashLeft <= 0)
            return;

        // Stopping at exactly 0 gives one last pass with amount 0 and scale 1, so nothing of the
        // flash is left when the next call returns early.
        flashLeft = MathF.Max(0, flashLeft - Clock.Delta);
        // Done runs from 0 to 1, and the amount falls slowly, then fast, then slowly. At 0.25 it
        // is about 0.97, at 0.5 it is 0.5, at 0.75 about 0.03; a human hero gets 0.3 of that.
        var done = 1 - flashLeft / FlashSeconds;
        // A hero whom many strike must still be seen.
        var amount = (IsHuman ? 0.3f : 1) * (1 - (done < 0.5f ? 8 * MathF.Pow(done, 4) : 1 - MathF.Pow(2 - 2 * done, 4) / 2));
        foreach (var picture in sprites)
            picture.Values.Set("_FlashAmount", amount);

        // Wider by as much as he is lower: 0.06 seconds after the hit the squash is 0.04, which
        // makes the scale 1.04 by 0.96.
        var squash = MathF.Max(0, 1 - (FlashSeconds - flashLeft) / SquashSeconds) * Squash;
        foreach (var view in skeletons)
        {
            view.Values.Set("_FlashAmount", amount);
            if (view.Skeleton is { } skeleton)
                skeleton.Scale = new(1 + squash, 1 - squash);
        }
    }

    public void SetAlpha(float alpha)
    {
        foreach (var picture in sprites)
            picture.Color = picture.Color with { A = alpha };
        foreach (var view in skeletons)
            view.Color = view.Color with { A = alpha };
    }

    /// <summary>Tints him until it is set to clear.</summary>
    public void SetAddColor(Color color)
    {
        foreach (var picture in sprites)
        {
            // These are the values that the hit flash uses too, so whichever writes last is seen.
            // The colour's alpha serves as the strength.
            picture.Values.Set("_FlashColor", color);
            picture.Values.Set("_FlashAmount", color.A);
        }
    }

    /// <summary>Out of the pose in which his last life ended, without a blend.</summary>
    void StandAtRest()
    {
        foreach (var view in skeletons)
        {
            view.ClearTracks();
            view.Refresh();
        }
        foreach (var animator in new[] { CharacterAnimator, CharacterAnimatorLower })
        {
            animator?.Restart();
            // Gives the restarted animator his present states at once, without waiting for the
            // next UpdateAnimators. Either animator may be null.
            Write(animator);
        }
    }

    void ShowWhole()
    {
        // White also sets alpha back to 1, which undoes SetAlpha; the layer below undoes the
        // change to Fallen at the end of the death animation.
        foreach (var picture in sprites)
            picture.Color = Color.White;
        foreach (var view in skeletons)
            view.Color = Color.White;
        if (sortGroup is not null)
            sortGroup.SortLayer = BattleLayers.Characters;
    }
}
