/*
 * Holds a drone's skill and casts it on behalf of the owner. InitDrone comes first: it binds the
 * owner, listens for his death and finds out which skill he has mounted, and InitSkill then builds
 * that skill from a template into Skills. DetectTarget or Start makes a skill current, and
 * TurnSkillOn, TurnSkillOff and ForceStop act on the current one. In a multiplayer game, mounting,
 * starting and stopping can travel as room messages that carry names instead of objects.
 */
namespace Orvantis.Game;

/// <summary>The one skill of a drone, cast with its owner's numbers.</summary>
public partial class AIHandleDroneSkill : Component
{
    public Weapon?[] Skills = new Weapon?[1];

    /// <summary>Where the skill hangs on the drone; its own object when unset.</summary>
    public SceneObject? WeaponAttachment;

    /// <summary>
    /// character sits on the drone itself; owner is null until InitDrone and again after Release.
    /// </summary>
    Character? owner, character;
    /// <summary>
    /// Remembers that the equip event was subscribed, so that Release takes off only what was put
    /// on.
    /// </summary>
    bool listensToEquip;

    public Weapon? CurrentSkill { get; set; }

    public override void OnCreate() => character = Get<Character>();

    public override void OnDestroy() => Release();

    /// <summary>
    /// Takes off both event handlers, which would otherwise pile up with each new binding. It
    /// resets the fields as well, so a second call does nothing.
    /// </summary>
    void Release()
    {
        if (owner?._health is { } health)
            health.OnDeath -= OnDeath;
        if (listensToEquip && User.instance is { } user) // the player's things may end first
            user.eventEquipDroneSkill -= OnEquipDroneSkill;
        (owner, listensToEquip) = (null, false);
    }

    /// <summary>Binds it to whom it serves; each new binding takes the place of the last.</summary>
    public void InitDrone(Character ownerCharacter, string? droneSkillIdForMultiUser)
    {
        // Must run before owner is overwritten, since it needs the old one to unsubscribe.
        Release();
        owner = ownerCharacter;
        if (owner._health is { } health)
            health.OnDeath += OnDeath;

        // The skill comes from one of three places: the player's own record, the battle record of
        // an AI owner, or else the id passed in.
        if (owner == LevelManager.Instance?.curPlayer)
        {
            User.instance.eventEquipDroneSkill += OnEquipDroneSkill;
            listensToEquip = true;
            LoadMine();
        }
        else if (owner.isAi)
        {
            if (owner.attributeContainer?.curBattleUserInfo is { } record && record.equippedDroneIdx >= 0
                && record.drones?.GetValueOrDefault(record.equippedDroneIdx.ToString()) is { } stack)
                InitSkill(stack.skillId, 0);
        }
        else
            InitSkill(droneSkillIdForMultiUser, 0);
    }

    void OnEquipDroneSkill(string uniqueId)
    {
        if (character is { isAi: false })
            LoadMine();
    }

    /// <summary>What the player has mounted on the drone that flies with him.</summary>
    void LoadMine()
    {
        var record = User.instance.userInfo;
        // Drones are keyed by their index as text, so 3 is looked up as "3". A negative index or a
        // missing entry leaves the present skill as it is.
        if (record.equippedDroneIdx < 0 || record.drones.GetValueOrDefault(record.equippedDroneIdx.ToString()) is not { } stack)
            return;

        if (!User.IsMulti)
            InitSkill(stack.skillId, 0);
        else if (Get<RoomView>() is { IsMine: true } view)
            PhotonNetworkManager.instance.RPCForRoom(view, nameof(InitSkill), RoomTarget.All, stack.skillId ?? "null", 0);
    }

    [RoomMessage]
    public void InitSkill(string? skillId, int idx)
    {
        // The slot is emptied before the checks, so a missing owner, id or template leaves no
        // skill rather than the old one.
        Skills[idx].Alive()?.SceneObject.Destroy();
        Skills[idx] = null;
        if (owner is null || string.IsNullOrEmpty(skillId) || skillId == "null" || Templates.Get("Skill/" + skillId)?.Copy() is not { } made)
            return;

        var skill = made.Need<Weapon>();
        made.LocalPosition = skill.WeaponAttachmentOffset;
        (WeaponAttachment ?? SceneObject).Children.Add(made);
        skill.SetOwner(owner, this);
        skill.WeaponID = skillId;
        skill.Initialization();
        skill.skillCsvData = SkillCsvData.dict.GetValueOrDefault(skillId);
        if (skill.skillCsvData is { } row)
        {
            skill.NeedEp100Rate = row.ep;
            // Length and time left get the same value: with a cooldown of 8 seconds a newly
            // mounted skill has 8 still to wait. The row's own time serves when the drone has no
            // attributes.
            skill.Cooldown.ConsumptionDuration = skill.Cooldown.TimeLeft = (float)(character?.attributeContainer?.GetSkillCoolTime(row) ?? row.coolTime);
        }
        Skills[idx] = skill;
    }

    void OnDeath() => ForceStop();

    public virtual void ForceStop()
    {
        if (CurrentSkill.Alive() is not null)
            TurnSkillOff();
    }

    public void TurnSkillOn() => Tell(nameof(StartSkill), StartSkill);
    public void TurnSkillOff() => Tell(nameof(StopSkill), StopSkill);

    void Tell(string message, Action<string> call)
    {
        // Without a living current skill nothing is called or sent. In a multiplayer game only the
        // side that owns the view sends; elsewhere the call has no effect.
        if (CurrentSkill.Alive() is not { } skill)
            return;

        if (!User.IsMulti)
            call(skill.Name);
        else if (Get<RoomView>() is { IsMine: true } view)
            PhotonNetworkManager.instance.RPCForRoom(view, message, RoomTarget.All, skill.Name);
    }

    [RoomMessage]
    public void StartSkill(string name)
    {
        Choose(name);
        CurrentSkill.Alive()?.WeaponInputStart();
    }

    [RoomMessage]
    public void StopSkill(string name)
    {
        Choose(name);
        CurrentSkill.Alive()?.TurnWeaponOff();
    }

    void Choose(string name)
    {
        // An unknown name leaves CurrentSkill as it was, and the caller then acts on that one.
        foreach (var skill in Skills)
            if (skill != null && skill.Name == name)
                CurrentSkill = skill;
    }

    /// <summary>
    /// Also makes the skill it finds current, which is the one TurnSkillOn then starts. When it
    /// finds none, CurrentSkill is left unchanged.
    /// </summary>
    public bool DetectTarget()
    {
        if (character is null || character.ConditionState.CurrentState is ConditionStates.Dead or ConditionStates.Frozen)
            return false;

        foreach (var skill in Skills)
            if (skill != null && skill.CanStart() > 0 && skill.CheckUseForAuto(true))
            {
                CurrentSkill = skill;
                return true;
            }
        return false;
    }

    /// <summary>Nothing runs, so the next may start.</summary>
    internal bool IsFree => CurrentSkill.Alive()?.WeaponState.CurrentState is null or WeaponStates.WeaponIdle or WeaponStates.WeaponStop;

    internal void Start(Weapon skill)
    {
        // The old skill is turned off before CurrentSkill changes, as nothing here would reach it
        // through that property afterwards. This acts directly, without Tell.
        CurrentSkill.Alive()?.TurnWeaponOff();
        CurrentSkill = skill;
        skill.WeaponInputStart();
    }

    /// <summary>Its owner has the same skill in his own slots, and it stands back.</summary>
    internal bool IsOwnersOwn
    {
        get
        {
            var slots = owner?._characterHandleWeapon?.Skills;
            // Compares the first six slots, so an owner's array must hold at least that many.
            for (var i = 0; slots is not null && i < 6; i++)
                if (slots[i] is { } own && own != null && own.WeaponID == Skills[0]?.WeaponID)
                    return true;
            return false;
        }
    }
}
