/*
 * Holds the settings and running state of one skill and links its owner, its state component, its
 * movers and what it creates. OnCreate finds the owner first, since his attributes and mover are
 * read from him, and then hooks the creators. SelectSkill marks the skill as chosen; EndSkill and
 * CancelSkill both close a use through Reset and then raise their event. The cooldown is kept
 * apart from the use and can outlast it.
 */
namespace Orvantis.Game;

/// <summary>One ability of a character of the side view; lives on a child of his. Its casting state times what it does.</summary>
public sealed partial class Skill : Component
{
    /// <summary>
    /// Keep leaves the target as it is, Search picks again from what the owner sees, and
    /// UniqueSearchDone does so without those in firedTargets.
    /// </summary>
    public enum FireSearchType { Keep, Search, UniqueSearchDone }
    /// <summary>
    /// Create begins the cooldown with the first creation, so a use cancelled before that starts
    /// none; Start begins it in StartSkill.
    /// </summary>
    public enum CoolApplyType { Create, Start }
    public enum CreateType { All, One }
    public enum TargetCheckType { Normal, Position }

    const float DefaultResearchTargetTime = 1;

    public int cost = 1, level = 1, skillNum;
    public SkillType type;
    public Sprite? skillIcon;
    public string skillName = "", skillDesc = "", animationName = "Attack";
    public bool isEquipped;

    /// <summary>Seconds between two uses, and to the first one after a reset.</summary>
    public float coolTime, startCoolTime;
    /// <summary>
    /// StartSkill and Create begin a cooldown only when this is exactly 0, so whatever lowers it
    /// must stop there: at -0.01 no new cooldown would begin.
    /// </summary>
    public float remainCoolTime;
    public CoolApplyType coolApplyType;

    /// <summary>Whether it looks for other targets after each creation.</summary>
    public FireSearchType fireSearchType;

    /// <summary>A place needs nobody who stands there.</summary>
    public TargetCheckType targetCheckType;

    /// <summary>Looks again while it waits to start.</summary>
    public bool researchTarget;
    public bool disregardSilence;

    /// <summary>What it created ends with it.</summary>
    public bool isConcentration;

    /// <summary>Always as fast, and not stopped when its target is lost.</summary>
    public bool fixedHaste;
    public bool isHarmful = true, canReflex = true, canParry = true, canDodge = true, canSplash = true;
    public EffectCreator[] startEffectCreators = [];
    public SceneObjectCreators sceneObjectCreators = new();
    public CreateType createType;

    public SceneObject? owner { get; private set; }
    public bool usingSkill { get; private set; }
    public bool useByInput { get; private set; }

    bool selected;
    float remainResearchTargetTime;
    AttributeContainer? ownerAttr;
    Mover? mover;
    ISkillState? skillState;
    SkillMover[] skillMovers = [];

    public event Action<Skill>? eventStartSkill, eventUse, eventEndRecover, eventEndSkill;

    /// <summary>With the animation, and whether it loops.</summary>
    public event Action<Skill, string, bool>? eventChangeSkillAni;

    /// <summary>With whether its cooldown began anew.</summary>
    public event Action<Skill, bool>? eventCancelSkill;
    public event Action<Skill, SkillEffect>? eventKill, eventApplyInstantEffect;

    /// <summary>
    /// Empty instead of null where nothing is seen, so loops over it need no test.
    /// </summary>
    List<SceneObject> Seen => ownerAttr?.eyer?.seeingEntities ?? [];
    bool IsFever => ownerAttr is not null && StageSystem.instance?.IsFeverAttr(ownerAttr) == true;

    public override void OnCreate()
    {
        (skillName, skillDesc) = (skillName.LC(), skillDesc.LC());
        owner = SceneObject.Parent;
        (ownerAttr, mover) = (owner?.Get<AttributeContainer>(), owner?.Get<Mover>());
        skillState = Get<ISkillState>();
        skillMovers = [.. SceneObject.Components.OfType<SkillMover>()];
        // Movers run while enabled, so they start switched off and the state component turns them
        // on in their order.
        StopMoving();
        foreach (var creator in sceneObjectCreators.creators)
        {
            creator.eventCreateStuff += OnCreateStuff;
            creator.eventOnDisableCreatedStuff += OnDisableCreatedStuff;
        }
    }

    public override void OnDestroy()
    {
        foreach (var creator in sceneObjectCreators.creators)
        {
            creator.eventCreateStuff -= OnCreateStuff;
            creator.eventOnDisableCreatedStuff -= OnDisableCreatedStuff;
        }
        (owner, ownerAttr, mover, skillState, skillMovers) = (null, null, null, null, []);
    }

    void StopMoving()
    {
        foreach (var step in skillMovers)
            step.Enabled = false;
    }

    /// <summary>
    /// The kill and instant events come from the created things themselves, so each is hooked as it
    /// appears and its events are passed on with this skill as sender.
    /// </summary>
    void OnCreateStuff(CreatedStuff created)
    {
        if (created.Get<SkillEffectCharacterInstant>() is { } instant)
            instant.eventApplyInstantEffect += OnApplyInstantEffect;
        if (created.Get<SkillEffectDamage>() is { } damage)
            damage.eventKill += OnKill;
    }

    /// <summary>
    /// Takes back what OnCreateStuff added; otherwise a thing announced a second time would report
    /// one kill twice.
    /// </summary>
    void OnDisableCreatedStuff(CreatedStuff created)
    {
        if (created.Get<SkillEffectCharacterInstant>() is { } instant)
            instant.eventApplyInstantEffect -= OnApplyInstantEffect;
        if (created.Get<SkillEffectDamage>() is { } damage)
            damage.eventKill -= OnKill;
    }

    void OnApplyInstantEffect(SkillEffect effect) => eventApplyInstantEffect?.Invoke(this, effect);
    void OnKill(SkillEffect effect) => eventKill?.Invoke(this, effect);

    /// <summary>
    /// Only marks the skill; usingSkill stays as it is until StartSkill.
    /// </summary>
    public void SelectSkill(bool _useByInput) => (selected, useByInput, remainResearchTargetTime) = (true, _useByInput, DefaultResearchTargetTime);

    public void EndRecover() => eventEndRecover?.Invoke(this);
    public void ChangeSkillAni(string aniName, bool loop) => eventChangeSkillAni?.Invoke(this, aniName, loop);

    public void EndSkill()
    {
        // Runs before the event, so handlers find usingSkill false and the movers stopped, while
        // useByInput still tells how the use began.
        Reset(false);
        eventEndSkill?.Invoke(this);
        useByInput = false;
    }

    public void CancelSkill(bool resetCool)
    {
        Reset(resetCool);
        // SkillState hears this and decides from resetCool and its phase whether to rest at once
        // or recover first.
        eventCancelSkill?.Invoke(this, resetCool);
        useByInput = false;
    }

    void Reset(bool resetCool)
    {
        prevTargetPosition = default;
        firedTargets.Clear();
        usingSkill = selected = false;
        // Disabling a mover ends its movement without an arrival, so no further step follows from
        // it.
        StopMoving();
        if (isConcentration)
            sceneObjectCreators.EndStuffs();
        // Sets the wait before a first use, not coolTime; without resetCool the running cooldown
        // is left alone.
        if (resetCool)
            remainCoolTime = MathF.Max(0, startCoolTime);
    }

    public void ResetCool(float needOrUnderCooltime)
    {
        // Compares the full coolTime, not what is left: given 5, skills of 3 or 5 seconds are
        // ready again and one of 8 keeps waiting.
        if (needOrUnderCooltime >= coolTime)
            remainCoolTime = 0;
    }

    /// <summary>
    /// Negative time shortens: 2 left and -3 give 0. Nothing caps the sum, so it can exceed
    /// coolTime.
    /// </summary>
    public void AddCool(float time) => remainCoolTime = MathF.Max(0, remainCoolTime + time);

    /// <summary>In fever he does not stop for it.</summary>
    public bool isRunningMotion() => IsFever && skillMovers.Length == 0;

    public float GetTotalStateTime() => skillState?.GetTotalStateTime() ?? 0;
    public float GetPreStateTime() => skillState?.GetPreStateTime() ?? 0;
    public string GetTitleText() => skillName;
    public static double GetUnlockPrice() => 999999999;
}
