/*
 * Keeps a character's skill slots filled and, in a room, tells the other players what they hold.
 * Setup or SetupForAI fills the slots, and after Setup the user's equip events, heard from
 * PreInitialization on, change one slot at a time. These changes pass through Load, which calls
 * InitSkill directly outside multiplayer and sends it as a room message within it. InitSkill does
 * the replacing, and OnPlayerEnteredRoom repeats the current slots for a newcomer.
 */
namespace Orvantis.Game;

/// <summary>The seven skill slots of a hero: six of the current page, and the satellite's.</summary>
public partial class CharacterHandleWeapon : CharacterAbility, IRoomEntryListener
{
    public const string SkillFolder = "Skill/";
    const int SatelliteSlot = 6, MostSeeds = 10_000_000;
    const float BetweenEpSounds = 1.2f;

    /// <summary>Slot n stands at n - 1; the last place stays empty.</summary>
    public Weapon?[] Skills = new Weapon?[8];

    /// <summary>Holds the skills; the character itself when unset.</summary>
    public SceneObject? WeaponAttachment, ProjectileSpawn;

    float remainEpSoundTime;
    bool isListening;

    /// <summary>The skill that runs.</summary>
    public Weapon? CurrentSkill { get; set; }

    static bool IsInVillage => LevelManager.Instance?.currentChapterData is { chapter: 0 };

    protected override void PreInitialization()
    {
        // The isListening test keeps a second call from subscribing twice, which would load each
        // changed slot twice.
        if (_character.CharacterType != Character.CharacterTypes.Player || _character.isAi || !IsMine || User.instance is not { } user || isListening)
            return;

        isListening = true;
        user.EventEquipSkill += OnEquipSkill;
        user.EventUnEquipSkill += OnUnEquipSkill;
        user.eventEquipSatellite += OnEquipSatelliteSkill;
    }

    void StopListening()
    {
        if (!isListening || User.instance is not { } user)
            return;

        isListening = false;
        user.EventEquipSkill -= OnEquipSkill;
        user.EventUnEquipSkill -= OnUnEquipSkill;
        user.eventEquipSatellite -= OnEquipSatelliteSkill;
    }

    public override void OnDestroy() => StopListening();

    /// <summary>
    /// A negative page index counts as page 0; an index past the last page throws.
    /// </summary>
    static List<string?> Page => User.instance.userInfo.myEquippedSkills[Math.Max(0, User.instance.equippedSkillSlotIdx)];

    /// <summary>Fills the slots from the player's record, once the hero has his stats; in a room his own side tells the others.</summary>
    public virtual void Setup()
    {
        if (!IsMine || User.instance?.userInfo is not { myEquippedSkills: not null } record)
            return;

        // A page of four entries fills slots 0 to 3 and leaves 4 and 5 as they were.
        for (var i = 0; i < Math.Min(SatelliteSlot, Page.Count); i++)
            Load(Page[i], i);
        Load(SatelliteSkill(record.equippedSatellite), SatelliteSlot);
    }

    /// <summary>A stranger's hero brings the page that he chose for defence.</summary>
    public void SetupForAI(BattleUserInfo battleUserInfo)
    {
        // This hero is filled from battleUserInfo, so the local user's equip events must no longer
        // change his slots.
        StopListening();
        var page = battleUserInfo.battleEquippedSkills is { Count: > 3 } pages ? pages[3] : 0;
        var skills = battleUserInfo.myEquippedSkills?.ElementAtOrDefault(page) ?? [];
        // InitSkill is called without Load, so no message is sent for these six; a missing entry
        // gives null and empties its slot.
        for (var i = 0; i < SatelliteSlot; i++)
            InitSkill(skills.ElementAtOrDefault(i), i);
        if (IsMine)
            Load(SatelliteSkill(battleUserInfo.equippedSatellite), SatelliteSlot);
    }

    static string? SatelliteSkill(int satelliteIdx) => SatelliteCsvData.list.ElementAtOrDefault(satelliteIdx)?.skillCsvData?.uniqueIdStr;

    /// <summary>
    /// The id that comes with the event is not used: the record must already hold the new skill
    /// when the event is raised.
    /// </summary>
    void OnEquipSkill(int idx, string uniqueId) => Load(Page[idx], idx);
    void OnUnEquipSkill(int idx) => Load(null, idx);
    void OnEquipSatelliteSkill(int satelliteIdx) => Load(SatelliteSkill(satelliteIdx), SatelliteSlot);

    /// <summary>
    /// In multiplayer nothing is built here, even for the own hero; his slot changes when the
    /// InitSkill message arrives. For a hero that is not his own the call does nothing.
    /// </summary>
    void Load(string? skillId, int idx)
    {
        if (!User.IsMulti)
            InitSkill(skillId, idx);
        else if (IsMine)
            Send(nameof(InitSkill), IdOrNull(skillId), idx);
    }

    /// <summary>
    /// An empty slot travels as the text "null", which InitSkill reads as empty again.
    /// </summary>
    static string IdOrNull(string? skillId) => string.IsNullOrEmpty(skillId) ? "null" : skillId;

    [RoomMessage]
    public void InitSkill(string? skillId, int idx)
    {
        if (Skills[idx].Alive() is { } old)
        {
            old.TurnWeaponOff();
            old.SceneObject.Destroy();
        }
        // Emptied before the id is checked, so an unknown id or a missing template leaves an empty
        // slot and not the destroyed skill.
        Skills[idx] = null;
        if (string.IsNullOrEmpty(skillId) || skillId == "null" || !SkillCsvData.dict.TryGetValue(skillId, out var row)
            || Templates.Get(SkillFolder + skillId)?.Copy() is not { } copy)
            return;

        var skill = copy.Need<Weapon>();
        (copy.LocalPosition, skill.WeaponID) = (skill.WeaponAttachmentOffset, skillId);
        // The owner must be set before Initialization, because melee and dash skills hand him to
        // their damage area there.
        skill.SetOwner(_character, this);
        (WeaponAttachment ?? SceneObject).Children.Add(copy);
        (skill as ProjectileWeapon)?.SetProjectileSpawnTransform(ProjectileSpawn);
        skill.Initialization();
        skill.SetSkill(row);
        GoOnCooling(skill, idx);
        Skills[idx] = skill;
    }

    /// <summary>A change of rooms does not shorten cooldowns.</summary>
    void GoOnCooling(Weapon skill, int idx)
    {
        // With 3.5 saved for slot 2, the new skill starts with 3.5 seconds left and the saved
        // value becomes 0, so a later skill in that slot does not inherit it.
        if (!User.IsMulti || !IsMine || _character.isAi || _character.CharacterType != Character.CharacterTypes.Player
            || LevelManager.Instance?.skillCoolTimes is not { } saved || idx >= saved.Length || saved[idx] <= 0)
            return;

        (skill.Cooldown.TimeLeft, skill.Cooldown.CooldownState, saved[idx]) = (saved[idx], CooldownStates.Consuming, 0);
    }

    void Send(string message, params object?[] values)
    {
        if (_character.Get<RoomView>() is { } view)
            PhotonNetworkManager.instance.RPCForRoom(view, message, RoomTarget.All, values);
    }

    public void OnPlayerEnteredRoom(RoomPlayer newPlayer)
    {
        if (!User.IsMulti || !IsMine || _character.isAi || _character.CharacterType != Character.CharacterTypes.Player
            || _character.Get<RoomView>() is not { } view)
            return;

        // Empty slots are sent too, as "null", which makes seven messages, addressed to the
        // newcomer alone.
        for (var i = 0; i <= SatelliteSlot; i++)
            PhotonNetworkManager.instance.RPCForRoom(view, nameof(InitSkill), newPlayer, IdOrNull(Skills[i].Alive()?.WeaponID), i);
    }
}
