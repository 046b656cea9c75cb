/*
 * Keeps the side a character faces, mirrors his model to match, and tells listeners when it
 * changes. ProcessAbility reads the controller's direction and calls FaceDirection; alone that
 * leads straight to Face_, in a room the owner sends Face_ to all. Turn, at the end of that path,
 * writes the side and the model's scale. A player who enters later is sent the current side.
 */
namespace Orvantis.Game;

/// <summary>Turns a character to where he goes or aims.</summary>
public partial class CharacterOrientation2D : CharacterAbility, IRoomEntryListener
{
    public enum FacingModes { None, MovementDirection, WeaponDirection, Both }

    public FacingModes FacingMode = FacingModes.MovementDirection;
    public Vector3 ModelFlipValueLeft = new(-1, 1, 1), ModelFlipValueRight = Vector3.One;
    public Character.FacingDirections InitialFacingDirection = Character.FacingDirections.East, CurrentFacingDirection;
    public float AbsoluteThresholdMovement = 0.5f;
    public bool IsFacingRight { get; private set; } = true;

    /// <summary>-1 left, 1 right.</summary>
    public event Action<int>? OnChangeFacingDirection;

    /// <summary>
    /// Only the side of the last pass can be 0, which means not known yet, so the first pass after
    /// Initialization flips nothing.
    /// </summary>
    int direction = 1, directionLastFrame;
    float lastX;
    Vector3 modelScale = Vector3.One;
    bool isScaleKnown;

    protected override void Initialization()
    {
        base.Initialization();
        // Read once only: Turn writes a mirrored scale into the model, and reading that back would
        // mirror it twice.
        if (!isScaleKnown && _character.CharacterModel is { } model)
            (modelScale, isScaleKnown) = (model.LocalScale, true);
        // Calls Turn directly, so the first side raises no event and sends no message.
        Turn(InitialFacingDirection == Character.FacingDirections.West ? -1 : 1);
        directionLastFrame = 0;
    }

    public override void ProcessAbility()
    {
        if (_condition.CurrentState != ConditionStates.Normal || _controller is null)
            return;

        var way = _controller.CurrentDirection;
        if (way.Length() >= AbsoluteThresholdMovement)
        {
            // Four directions here, but only two sides for the model: a way of (-0.3, 0.9) gives
            // North and still turns him left. Equal axes count as horizontal.
            CurrentFacingDirection = MathF.Abs(way.X) >= MathF.Abs(way.Y)
                ? way.X > 0 ? Character.FacingDirections.East : Character.FacingDirections.West
                : way.Y > 0 ? Character.FacingDirections.North : Character.FacingDirections.South;
            // Straight up or down has no side of its own, so the last X that was not zero decides.
            if (FacingMode is FacingModes.MovementDirection or FacingModes.Both && _controller.CurrentMovement != default)
                FaceDirection((way.X != 0 ? way.X : lastX) < 0 ? -1 : 1);
        }
        // Compares the sides of two passes, so a turn that came by a message is noticed as well.
        if (directionLastFrame != 0 && directionLastFrame != direction)
            _character.FlipAllAbilities();
        directionLastFrame = direction;
        if (way.X != 0)
            lastX = way.X;
    }

    public virtual void Face(Character.FacingDirections facingDirection)
    {
        CurrentFacingDirection = facingDirection;
        if (facingDirection == Character.FacingDirections.West)
            FaceDirection(-1);
    }

    /// <summary>-1 left, 1 right; in a room only the owner turns him.</summary>
    public virtual void FaceDirection(int direction)
    {
        if (direction == this.direction)
            return;

        // A character without a RoomView turns locally even in a room. Otherwise the side stays as
        // it was until Face_ arrives, and a call from one who is not the owner does nothing.
        if (!User.IsMulti || _character.Get<RoomView>() is not { } view)
            Face_(direction);
        else if (view.IsMine)
            PhotonNetworkManager.instance.RPCForRoom(view, nameof(Face_), RoomTarget.All, direction);
    }

    [RoomMessage]
    public void Face_(int direction)
    {
        // Must be asked before Turn overwrites the side. The scale is applied in any case, but
        // listeners hear only of a real change.
        var isNew = direction != this.direction;
        Turn(direction);
        if (!isNew)
            return;

        OnChangeFacingDirection?.Invoke(direction);
        _character.CharacterModel?.Get<SkeletonUpperLowerSplitter>()?.OnChangeFaceDirection(direction);
    }

    void Turn(int direction)
    {
        this.direction = direction;
        IsFacingRight = direction == 1;
        // Starts from the stored scale and not the current one, so repeated calls add nothing: a
        // scale of (2, 2, 2) becomes (-2, 2, 2) on the left.
        if (_character.CharacterModel is { } model)
            model.LocalScale = modelScale * (IsFacingRight ? ModelFlipValueRight : ModelFlipValueLeft);
    }

    public void OnPlayerEnteredRoom(RoomPlayer newPlayer)
    {
        // The newcomer missed the earlier turns and would show the initial side until the next
        // one.
        if (_character.Get<RoomView>() is { IsMine: true } view)
            PhotonNetworkManager.instance.RPCForRoom(view, nameof(Face_), newPlayer, direction);
    }
}
