/*
 * Gives the rest of the game one place to reach state and actions that live in the defense,
 * revival and watchdog objects and in the battle screen. Properties read and write straight
 * through, and methods pass their arguments on unchanged. No value is stored twice, so a change
 * made here is at once seen by the component, and the other way round.
 */
namespace Orvantis.Game;

// Rules with a clock and a state of their own are components beside this one; the game knows them by these names.
public partial class LevelManager
{
    /// <summary>
    /// These four are made together with the manager and are readonly, so the forwarding members
    /// need no null check on them.
    /// </summary>
    readonly Defense defense = new();
    readonly Revival revival = new();
    readonly Watchdog watchdog = new();
    readonly Patience patience = new();

    /// <summary>
    /// Setting this replaces the whole record inside the component. IsClearBattle and the wave sign
    /// read it through here, so they follow the new one at once.
    /// </summary>
    public DefenseInfo defenseInfo { get => defense.defenseInfo; set => defense.defenseInfo = value; }
    public float remainDefenseSpawnTime { get => defense.remainDefenseSpawnTime; set => defense.remainDefenseSpawnTime = value; }
    public float remainDefensePosSaveTime { get => defense.remainDefensePosSaveTime; set => defense.remainDefensePosSaveTime = value; }
    /// <summary>
    /// There is no setter, but the caller gets the component's own list. Adding or clearing here
    /// changes what the defence itself sees.
    /// </summary>
    public List<Vector3> defensePlayerPos => defense.defensePlayerPos;
    public DefenseGoal? defenseGoal => defense.defenseGoal;
    /// <summary>
    /// As with the positions, this is the component's own array and not a copy.
    /// </summary>
    public DefenseGoal[] guildDefenseGoals => defense.guildDefenseGoals;
    public SceneObject? defenseMonsterDeadFxTemplate { get => defense.defenseMonsterDeadFxTemplate; set => defense.defenseMonsterDeadFxTemplate = value; }

    public float remainReviveTime { get => revival.remainReviveTime; set => revival.remainReviveTime = value; }
    public float DelayBeforeDeathScreen { get => revival.DelayBeforeDeathScreen; set => revival.DelayBeforeDeathScreen = value; }
    public float DelayBattleResult { get => revival.DelayBattleResult; set => revival.DelayBattleResult = value; }
    public float remainCheckBugMonsterTime { get => watchdog.remainCheckBugMonsterTime; set => watchdog.remainCheckBugMonsterTime = value; }

    // Parts of the battle screen.
    public CanvasGroup? ingameUI => hud.ingameUI;
    /// <summary>
    /// The screen parts are looked up in hud on each access and may be null, so callers have to
    /// check them.
    /// </summary>
    public SceneObject? emptyCamera => hud.emptyCamera;
    public ButtonAuto? buttonAuto => hud.buttonAuto;
    public ButtonAutoNext? buttonAutoNext => hud.buttonAutoNext;
    public SkillUsePanel? inGameSkillUsePanel => hud.inGameSkillUsePanel;
    public ChatFrame? chatFrame => hud.chatFrame;
    public PopupOtherUserInfo? popupOtherUserInfo => hud.popupOtherUserInfo;
    public PopupOtherGuildInfo? popupOtherGuildInfo => hud.popupOtherGuildInfo;
    public BaseFrame? popupVillageReward => hud.popupVillageReward;
    /// <summary>
    /// Without a living button the answer is false, the same as when the button is neither manual
    /// nor semi-automatic.
    /// </summary>
    public bool IsSemiAutoOrManual() => buttonAuto.Alive() is { } button && (button.IsManual() || button.IsSemiAutoOn());

    /// <summary>
    /// Static, so wave sizes can be asked for without a manager. The gold of a swept defence is
    /// reckoned with the same numbers.
    /// </summary>
    public static int GetDefenseWaveMonsterCount(int waveIdx) => Defense.GetDefenseWaveMonsterCount(waveIdx);

    /// <summary>The same at every level.</summary>
    public int GetSpawnMonsterCountForDefense(int battleNum, int waveIdx) => GetDefenseWaveMonsterCount(waveIdx);

    public void SetGuildDefenseGoals() => defense.SetGuildDefenseGoals();
    public void OnEnterDefenseGoal(Character monster) => defense.OnEnterDefenseGoal(monster);
    public void RefreshAndCheckDefenseInfo() => defense.RefreshAndCheckDefenseInfo();
    public void CheckMonsterAndNextWaveForDefense() => defense.CheckMonsterAndNextWaveForDefense();
    public void ShowDefenseMonsterDeadFx(float posX, float posY, bool teleportEffectAni, bool playAudio) =>
        defense.ShowDefenseMonsterDeadFx(posX, posY, teleportEffectAni, playAudio);
    /// <summary>
    /// The place belongs to a monster's death. OnPlayerEnteredRoom passes false with zeros when it
    /// just wants the state sent.
    /// </summary>
    public void SendDefenseInfoMasterToOthers(bool monsterDead, float posX, float posY) => defense.SendDefenseInfoMasterToOthers(monsterDead, posX, posY);
    public void ReceiveDefenseInfo(string defenseInfoStr, bool monsterDead, Vector2 deathPlace) =>
        defense.ReceiveDefenseInfo(defenseInfoStr, monsterDead, deathPlace);
    public void EndPlayerReviveWaiting() => revival.EndPlayerReviveWaiting();
}
