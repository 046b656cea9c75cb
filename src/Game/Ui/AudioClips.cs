/*
 * Keeps the screens' sound clips in one component, which OnCreate publishes as Instance. Callers
 * pick a clip through Instance and pass it to PlayForUI; both the component and each clip may be
 * missing, so null has to be allowed all the way.
 */
namespace Orvantis.Game;

/// <summary>The named sounds of the screens.</summary>
public sealed partial class AudioClips : Component
{
    public static AudioClips? Instance;

    public SoundClip? gameStartSound, summonSound, upgradeSound, liberationStartSound, liberationCompletetSound, quantumJumpSuccessSound,
        quantumJumpFailSound, monsterSetBonusGetSound, abilityModifySound, equipSound, unequipSound, popupUI, needMoreEpSound,
        mainQuestCompleteSound, teleportSound, tabButtonSound, alertSound, closeSound, toggleSound, abilityChangeSound, costumeSelectSound,
        costumeChangeSound, costumeResetSound, costumeBuySound, defenseLifeDownSound, stageClearSound, countDownNormal, countDownComplete,
        tooltipSound, negativeInfoSound, skillSetChangeSound, battleSweepSound, rouletteSound, hotTimeBuffStartSound, hotTimeBuffEndSound,
        summonsound_1, summonsound_2, summonsound_3, summonsound_4, diceStartSound, diceCollisionGroundSound, diceResultSound,
        dicePosMoveSound, dicePosMoveGoalSound, diceResultPopupSound, defenseMonsterDeadSound;

    /// <summary>
    /// Drops a reference left in the static field, so that Instance is null until a component is
    /// created.
    /// </summary>
    [AtLoad]
    static void StaticInit() => Instance = null;

    /// <summary>
    /// The component created last wins.
    /// </summary>
    public override void OnCreate() => Instance = this;

    /// <summary>
    /// Returns its argument unchanged, null included, so a caller may pass Instance?.closeSound
    /// unchecked.
    /// </summary>
    public static SoundClip? PlayForUI(SoundClip? audioClip) => audioClip;
}
