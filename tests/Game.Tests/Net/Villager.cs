/*
 * Runs a real game host for network tests and offers a test the player's actions and what he can
 * see of others. Start comes first, since it makes the host that drives the frames. After that,
 * requests such as joining a guild or teleporting are only set going, so a test repeats Turn and
 * asks readings such as IsInVillage or Sees until they hold. State is read from the game's own
 * singletons, not kept here, apart from the host and the count of strikes. Dispose ends the host.
 */
namespace Orvantis.Game.Tests.Net;

/// <summary>A new guest in the real game, who goes to the village and looks who is there.</summary>
public sealed class Villager : IDisposable
{
    /// <summary>
    /// Null until Start has run, so Turn, Errors, the key presses and Dispose all need Start before
    /// them.
    /// </summary>
    Host host;

    static LevelManager Level => LevelManager.Instance;

    public string Name => User.instance.userInfo.userNickName!;
    public string Errors => string.Join('\n', host.Errors);
    /// <summary>
    /// Asks for every condition at once, because a hero can exist while a teleport is still barred.
    /// A missing level or chapter gives false and does not throw.
    /// </summary>
    public bool IsInVillage => User.IsMulti && Level is { currentChapterData.chapter: 0, banTeleport: false, curPlayer: not null };

    /// <summary>
    /// Wants the opposite of IsMulti and a chapter above 0, so it never holds together with
    /// IsInVillage. While he changes over, both can be false.
    /// </summary>
    public bool IsAlone => !User.IsMulti && Level is { currentChapterData.chapter: > 0, banTeleport: false, curPlayer: not null };

    public void Start(string server, string payloadKey, string saveFolder)
    {
        host = new(new() { SaveFolder = saveFolder, Device = QuietMorning.Start, Seed = 3 });
        // Addresses, payload key and language are set before LoadingScene loads, so whatever runs
        // during loading finds them.
        HttpNetworkManager.krHttpServerUrl = HttpNetworkManager.glHttpServerUrl = server;
        ZvCrypto.UseKey(payloadKey);
        Preferences.Set("__language__", "KO");
        Scene.Load("LoadingScene");
        // The rule popup must be in play before it can be switched off, and LoadGame is called
        // only after that.
        host.RunUntil(static () => Scene.First<PopupRule>(activeOnly: true) is { InPlay: true });
        Scene.First<PopupRule>()!.SceneObject.Active = false;
        GuideManager.instance!.guideComponents = [];
        User.instance.LoadGame(false);
        // Start returns only once there is a hero and teleports are allowed, so a test may call
        // GoTo at once.
        host.RunUntil(static () => User.instance.started && Level.curPlayer is not null && !Level.banTeleport);
        Battle.Playthrough.LearnToFightByHimself();
    }

    public void GoTo(string map) => Level.TeleportByUI(ChapterCsvData.dict[map]);

    /// <summary>By the button that shows who plays along.</summary>
    public void ChangeMode() => Level.OnClickModeIndicator();

    /// <summary>Seconds left of an effect on the hero and of his first skill's cooldown; 0 for none.</summary>
    public (float Effect, float Cooldown) Running
    {
        get
        {
            // No "Reinforce" object below the hero gives a null effect, which is returned as 0. A
            // cooldown counts only while it is being consumed.
            var (hero, effect) = (Level.curPlayer!, Level.curPlayer!.SceneObject.Find("Reinforce")?.Get<SkillEffectDuration>());
            var rest = hero._characterHandleWeapon!.Skills[0]!.Cooldown is { IsConsuming: true } cooldown ? cooldown.TimeLeft : 0;
            return (effect?.remainTime ?? 0, rest);
        }
    }

    /// <summary>On auto he casts it as soon as he may.</summary>
    public void Equip(string skill)
    {
        // The slot is written straight into the record, then Setup runs on the weapon handler of
        // the hero already standing there, so the change reaches him too.
        User.instance.userInfo.myEquippedSkills[0][0] = skill;
        Level.curPlayer!._characterHandleWeapon!.Setup();
    }

    /// <summary>
    /// Looser than IsInVillage, as the chapter is not asked: it also holds in the village.
    /// </summary>
    public bool IsInRoom => User.IsMulti && Level is { banTeleport: false, curPlayer: not null };

    public int Guild => User.instance.userInfo.guildIdx;
    public int GuildMembers => User.instance.guildMemberInfos?.Count ?? 0;

    public void FoundGuild(string name)
    {
        // The dia entry is changed before the request goes out. The answer is not awaited here, so
        // turn until Guild changes.
        User.instance.InvokeEventUpdateUserInfoInt("dia", 5000, true);
        HttpNetworkManager.instance.ReqInfo("/setUpGuild", new() { ["guildName"] = name });
    }

    public void JoinGuild(int guild) => HttpNetworkManager.instance.ReqInfo("/joinGuild", new() { ["guildIdx"] = guild });

    /// <summary>Into the waiting room, and from there into the battle.</summary>
    public void JoinGuildBattle()
    {
        var line = SocketIOManager.instance;
        // The handler is added before the request is sent, so the start event cannot come unheard.
        // The key joins both parts with an underscore, 7 and "ab" giving "7_ab", and is set before
        // the teleport begins. The acknowledgement itself is ignored.
        line.eventGuildBattleRoomStart += (first, key) =>
        {
            BattleBossPanel.guildBattleRoomKey = $"{first}_{key}";
            Level.TeleportByUI(ChapterCsvData.dict["Guild"], 1, battleStartType: PopupBattleStart.Type.Normal);
        };
        line.EmitWithAckCallback("joinGuildBattleRoom", new() { ["region"] = PhotonNetworkManager.instance.GetRegion() }, _ => { });
    }

    public bool IsInGuildBattle => User.IsMulti && Level.currentChapterData is { chapter: 105 };

    public void JoinDefense() => Level.TeleportByUI(ChapterCsvData.dict["Defense"], 1, battleStartType: PopupBattleStart.Type.Normal);

    public int Wave => Level.defenseInfo.waveIdx;

    /// <summary>Of this wave, by whomever.</summary>
    public int Beaten => Level.defenseInfo.killedOrGoalMonsterCount;

    public void BeatAll()
    {
        // The hero is shielded from damage first, so he outlives the round while the monsters
        // fall.
        Level.curPlayer?.health!.DamageDisabled();
        var monsters = Level.levelItemsParent!.GetAllBelow<Character>();
        // Monsters already dead are passed over, so none is struck down a second time.
        foreach (var monster in monsters.Where(static who => who is { IsMonster: true, health: not null } && !who.health.IsDead()))
            monster.health!.Damage(1e30, Level.curPlayer!.SceneObject, 0, 0, default, null);
    }

    /// <summary>
    /// One frame of a sixtieth of a second: 60 turns make one second of play.
    /// </summary>
    public void Turn() => host.Run(1 / 60f);

    /// <summary>The other's hero stands here, and it is seen.</summary>
    public bool Sees(string name) => Find(name) is not null;

    /// <summary>
    /// A hero who is not seen gets a place of NaN. Tests like "nearer than" are false for NaN, so
    /// they cannot pass by chance, as they might with a zero position.
    /// </summary>
    public Vector3 PlaceOf(string name) => Find(name)?.Position ?? new(float.NaN);

    /// <summary>
    /// False both for a hero who is not here and for one who casts nothing; use Sees to tell them
    /// apart.
    /// </summary>
    public bool SeesCasting(string name) => Find(name)?._characterHandleWeapon?.CurrentSkill is not null;

    /// <summary>How often that hero's first skill has struck, as it is seen here.</summary>
    public int Strikes { get; private set; }

    public void CountStrikes(string name)
    {
        var skill = Find(name)!._characterHandleWeapon!.Skills[0]!;
        // Every change of state is heard, but only arriving at WeaponUse adds one, so the states
        // before and after a strike do not count.
        skill.WeaponState.OnStateChange += () => Strikes += skill.WeaponState.CurrentState == WeaponStates.WeaponUse ? 1 : 0;
    }

    public void LearnSkill(string id) => User.instance.PickSkill(SkillCsvData.dict[id], 1, null);
    public int SkillOf(string name, string id) => Find(name)!.attributeContainer!.GetSkillLevel(id);

    public void LayDownArms()
    {
        // Both the stored setting and the present hero are switched, so the two agree.
        Preferences.Set("_auto_", 0);
        Level.curPlayer!.SetAuto(0);
    }

    /// <summary>Nobody hurts him from now on, his luck rests, and energy brings him life.</summary>
    public void Nurse(string name)
    {
        // With no critical hits and no regeneration of life or energy by itself, a measured change
        // of life depends neither on luck nor on how many frames passed. Only the base values are
        // set.
        var patient = Find(name)!;
        patient.health!.DamageDisabled();
        foreach (var (stat, value) in new[]
        {
            (AttributeType.criticalRatePoint, 0.0), (AttributeType.regenLife, 0),
            (AttributeType.regenEp, 0), (AttributeType.regenEpLifeBonus, 50),
        })
            patient.attributeContainer!.SetStatValue(ValueType.Base, stat, value);
    }

    public bool IsShielded(string name) => Find(name)!.SceneObject.Find("Shield")?.Get<SkillEffectShield>() is { isStarted: true, isFinished: false };
    /// <summary>
    /// Takes a tenth of his maximum health past his armour and names no attacker: 2000 at most
    /// means a blow of 200.
    /// </summary>
    public void Strike(string name) => Find(name)!.health!.Damage(Find(name)!.health!.MaximumHealth * 0.1, null, 0, 0, default, new() { ignoreArmor = true });

    public double LifeOf(string name) => Find(name)!.health!.CurrentHealth;

    /// <summary>His own, in percent.</summary>
    public void SetLife(double percent) => Level.curPlayer!.health!.SetCurrentHealth(Level.curPlayer.health.MaximumHealth * percent / 100, bump: false);
    /// <summary>
    /// An absolute amount, unlike SetLife, which takes percent.
    /// </summary>
    public void SetEnergy(double value) => Level.curPlayer!.attributeContainer!.SetCurrentEp(value);

    public void Cast() => host.Press(Key.D1, 0.5f);

    public void Minimise() => host.SetPaused(true);
    public int Monsters => Level.GetCurrentMonsterCount();
    public bool IsMaster => RoomService.IsMasterClient;

    public int Kills => User.instance.userInfo.chapterKilledCount;

    /// <summary>Monsters that lie dead, by the numbers that all sides know them by.</summary>
    public string Fallen => string.Join(' ', Level.levelItemsParent!.GetAllBelow<Character>()
        .Where(static who => who is { IsMonster: true, View: not null } && who.health!.IsDead()).Select(static who => who.View!.ViewID).Order());

    /// <summary>His clocks run ahead of the master's: the dead should be back by them.</summary>
    public bool ReloadsForTheDead()
    {
        // The revival time of each dead monster and the level's timer for stuck monsters both go
        // to 0, and the last touch is put 100 back, so everything is due in the same frame.
        foreach (var monster in Level.levelItemsParent!.GetAllBelow<Character>().Where(static who => who.IsMonster && who.health!.IsDead()))
            monster.remainReviveTime = 0;
        (LevelManager.bugMonsterRestartCount, InputSystem.instance!.elaspsedTimeFromTouch, Level.remainCheckBugMonsterTime) = (1, 100, 0);
        // One frame lets the level act on these clocks; the answer is whether it began to teleport
        // in it.
        Turn();
        return Level.teleporting;
    }

    public void WalkLeft() => host.Press(Key.A, 0.5f);

    /// <summary>
    /// Finds a hero by the nickname of his view's owner, so names in a test must differ: of two
    /// alike the first is taken. Methods that use the result with "!" need Sees to be true
    /// beforehand.
    /// </summary>
    static Character? Find(string name) => Character.allHumans.FirstOrDefault(hero => hero is { InPlay: true } && hero.View?.Owner?.NickName == name);

    public override string ToString()
    {
        // Lists heroes who are not in play too, so a failure message can show one whom Find passes
        // over.
        var heroes = Character.allHumans.Select(hero => $"{hero.View?.Owner?.NickName} {hero.Position}");
        return $"{Name}: {string.Join(", ", heroes)} {Errors}";
    }

    public void Dispose() => host.Dispose();
}
