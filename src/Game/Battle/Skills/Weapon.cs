namespace Orvantis.Game;

/// <summary>A skill in its slot: when it starts, how it is used, and when it is ready again.</summary>
public partial class Weapon : Component
{
    public string WeaponName = "", WeaponID = "";
    public bool WeaponCurrentlyActive = true, FlipWeaponOnCharacterFlip = true;
    public Vector3 WeaponAttachmentOffset, RightFacingFlipValue = Vector3.One, LeftFacingFlipValue = new(-1, 1, 1);

    /// <summary>Where its shots leave; the skill's own place when unset.</summary>
    public SceneObject? WeaponUseTransform;

    /// <summary>Its owner turns to his target while he casts it.</summary>
    public bool CanFaceTarget = true;
    public bool isDroneSkill;
    public bool InitializeOnStart;

    public SkillCsvData? skillCsvData;

    /// <summary>Price of each use in percent of the greatest energy.</summary>
    public float NeedEp100Rate;

    /// <summary>All sides of a room draw the same numbers from it; each use takes the next.</summary>
    public int SeedForRandomShot;

    public Character? Owner { get; private set; }
    public CharacterHandleWeapon? CharacterHandleWeapon { get; private set; }
    public AIHandleDroneSkill? handleDroneSkill { get; private set; }
    public bool Flipped { get; private set; }

    protected AttributeContainer? Attributes { get; private set; }
    protected TopDownController? Controller { get; private set; }
    CharacterMovement? movement;
    SpriteView? picture;

    public override void OnStart()
    {
        if (InitializeOnStart)
            Initialization();
    }

    public virtual void Initialization()
    {
        Flipped = false;
        picture = Get<SpriteView>();
        WeaponState = new();
        WeaponStartFeedback?.Initialization(SceneObject);
        WeaponUsedFeedback?.Initialization(SceneObject);
        WeaponStopFeedback?.Initialization(SceneObject);
    }

    public virtual void SetOwner(Character newOwner, CharacterHandleWeapon handleWeapon)
    {
        CharacterHandleWeapon = handleWeapon;
        Bind(newOwner);
    }

    /// <summary>A drone casts it, but the hero's numbers count.</summary>
    public virtual void SetOwner(Character newOwner, AIHandleDroneSkill handleWeapon)
    {
        handleDroneSkill = handleWeapon;
        Bind(newOwner);
        (isDroneSkill, PreventAllMovementWhileInUse) = (true, false);
        (RightFacingFlipValue, LeftFacingFlipValue) = (Vector3.One, new(-1, 1, 1));
    }

    void Bind(Character owner)
    {
        Owner = owner;
        Attributes = owner.Get<AttributeContainer>();
        Controller = owner.Get<TopDownController>();
        movement = owner.Get<CharacterMovement>();
    }

    /// <summary>Row, price and cooldown of the skill that this copy is.</summary>
    public void SetSkill(SkillCsvData row)
    {
        (skillCsvData, NeedEp100Rate) = (row, row.ep);
        Cooldown.ConsumptionDuration = Cooldown.TimeLeft = Attributes?.GetSkillCoolTime(row) ?? (float)row.coolTime;
    }

    public override void OnFrame()
    {
        if (!WeaponCurrentlyActive)
            return;

        FlipWeapon();
        ApplyOffset();
    }

    protected virtual void FlipWeapon()
    {
        if (!FlipWeaponOnCharacterFlip || Owner?.Orientation2D is not { } facing)
            return;

        Flipped = !facing.IsFacingRight;
        if (picture is not null)
            picture.FlipX = Flipped;
        else
            SceneObject.LocalScale = Flipped ? LeftFacingFlipValue : RightFacingFlipValue;
    }

    protected virtual void ApplyOffset()
    {
        if (SceneObject.Parent is { } parent && Owner?.Orientation2D is not null)
            Position = parent.Position + WeaponAttachmentOffset * new Vector3(Flipped ? -1 : 1, 1, 1);
        else
            LocalPosition = WeaponAttachmentOffset;
    }

    public override void OnDisable()
    {
        if (PreventAllMovementWhileInUse && movement is not null)
            movement.MovementForbidden = false;
    }
}
