/*
 * Makes a character hop in chapter 0 when a skill button is pressed, and pushes balls that lie
 * near him. EarlyProcessAbility reads the buttons and calls JumpStart, which changes the state,
 * kicks and starts the bounce, in a room by a message to all. ProcessAbility watches the time and
 * the released button and calls JumpStop. Only the model rises; the character's own position is
 * not touched by the hop.
 */
namespace Orvantis.Game;

/// <summary>Hops about the village, and kicks the ball.</summary>
public partial class CharacterJump2D : CharacterAbility
{
    const float KickReach = 0.77f, Kick = 5;

    public float JumpDuration = 1, MinimumPressTime = 0.4f;
    public bool JumpProportionalToPress = true;
    public FeedbackPlayer? JumpStartFeedback, JumpStopFeedback;

    /// <summary>
    /// One list serves all kicks, so a jump needs no new one.
    /// </summary>
    readonly List<Collider> near = [];
    /// <summary>
    /// It starts as true and only JumpStart clears it, so a side that merely received JumpY does
    /// not end the jump by its own clock.
    /// </summary>
    bool jumpStopped = true, buttonReleased;
    double jumpStartedAt;
    /// <summary>
    /// Number of the pressed skill button counted from 1; 0 means none is being watched.
    /// </summary>
    int villageJumpNum;
    Tween? bounce;

    protected override void Initialization()
    {
        base.Initialization();
        JumpStartFeedback?.Initialization(SceneObject);
        JumpStopFeedback?.Initialization(SceneObject);
    }

    public override void EarlyProcessAbility()
    {
        base.EarlyProcessAbility();
        // Without a level or chapter data the pattern does not match either, and the buttons do
        // nothing here.
        if (_character.isAi || !IsMine || _character.LinkedInputManager is not { } input || !AbilityAuthorized
            || _condition.CurrentState != ConditionStates.Normal || LevelManager.Instance?.currentChapterData is not { chapter: 0 })
            return;

        for (var i = 0; i < input.SkillButtons.Length; i++)
            if (input.SkillButtons[i].IsDown)
            {
                villageJumpNum = i + 1;
                JumpStart();
            }
        // Stands after the loop because JumpStart clears buttonReleased: a release seen in the
        // same pass still counts.
        if (villageJumpNum > 0 && input.SkillButtons[villageJumpNum - 1].IsUp)
            (buttonReleased, villageJumpNum) = (true, 0);
    }

    public virtual bool EvaluateJumpConditions() => AbilityAuthorized;

    public virtual void JumpStart()
    {
        if (_movement.CurrentState is MovementStates.Jumping or MovementStates.Dashing || !EvaluateJumpConditions())
            return;

        _movement.ChangeState(MovementStates.Jumping);
        BattleFx.Play(JumpStartFeedback, Position);
        PlayAbilityStartFeedbacks();
        (jumpStopped, jumpStartedAt, buttonReleased) = (false, Clock.Now, false);
        // In a room one side alone pushes, or each side that ran this would add its own push.
        if (!User.IsMulti || RoomService.IsMasterClient)
            KickBalls();
        _character.SetLayers(BattleLayers.Jumping);
        if (User.IsMulti && _character.Get<RoomView>() is { } view)
            PhotonNetworkManager.instance.RPCForRoom(view, nameof(JumpY), RoomTarget.All);
        else
            JumpY();
    }

    void KickBalls()
    {
        var center = Vector2.Zero;
        // Adds up to the mean of the collider centres: each gives its share, so two at x = 1 and x
        // = 3 make 2.
        foreach (var collider in _character.allCollider2Ds)
            center += collider.Bounds.Center / _character.allCollider2Ds.Count;
        Physics.OverlapCircle(center, KickReach, -1, near);
        foreach (var collider in near)
            if (collider.Body is { } ball && ball.SceneObject.Name.StartsWith("Ball", StringComparison.Ordinal))
                ball.Push(Vector2.Normalize(collider.Bounds.Center - Position.XY()) * Kick);
    }

    /// <summary>
    /// The old bounce is completed before the height is read, since a start taken in mid-air would
    /// lift the model a little more with each hop. Each of the two passes takes half of
    /// JumpDuration: with 0.62, 0.31 seconds up and 0.31 back.
    /// </summary>
    [RoomMessage]
    public void JumpY()
    {
        bounce?.Complete();
        if (_character.CharacterModel is { } model)
            bounce = Tween.To(() => model.LocalPosition, place => model.LocalPosition = place, model.LocalPosition + Vector3.UnitY, JumpDuration * 0.5f)
                .Loop(2, back: true).Fixed().OnComplete(Land).Link(model);
    }

    void Land()
    {
        if (SceneObject.InPlay)
            _character.Get<Steps>()?.Land();
    }

    public override void ProcessAbility()
    {
        if (_movement.CurrentState != MovementStates.Jumping || jumpStopped)
            return;

        var time = Clock.Now - jumpStartedAt;
        // With a duration of 0.62 and a minimum of 0.4, a button let go at 0.2 ends the jump just
        // after 0.4, one let go at 0.5 ends it at once, and a held one at 0.62.
        if (time >= JumpDuration || JumpProportionalToPress && buttonReleased && time > MinimumPressTime)
            JumpStop();
    }

    public virtual void JumpStop()
    {
        (jumpStopped, buttonReleased) = (true, false);
        _movement.ChangeState(MovementStates.Idle);
        JumpStopFeedback?.Play(Position);
        StopStartFeedbacks();
        PlayAbilityStopFeedbacks();
        _character.SetIgnorePhysics(false);
        // A jump cut short still has its bounce under way; this brings the model down together
        // with the state.
        bounce?.Complete();
    }

    public override void UpdateAnimator()
    {
        var isJumping = _movement.CurrentState == MovementStates.Jumping;
        _character.CharacterAnimator?.Set("Jumping", isJumping);
        _character.CharacterAnimatorLower?.Set("Jumping", isJumping);
    }
}
