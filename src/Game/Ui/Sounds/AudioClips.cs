/*
 * Loads the named sounds and offers short ways to play and stop them. Load walks the fields by
 * reflection and asks for an asset of the same name. The play and stop methods keep no state: they
 * pass the request to SoundManager.Instance and start or stop nothing if there is none.
 * AudioClipsExtension offers them on an instance too.
 */
using System.Reflection;

namespace Orvantis.Game;

/// <summary>The named sounds of the screens; each field is filled with the sound of its name.</summary>
public sealed partial class AudioClips : Component
{
    [Manager]
    public static AudioClips? Instance;

    /// <summary>
    /// A field's name is part of its asset path, so renaming closeSound also changes the
    /// "Sounds/closeSound" that is asked for.
    /// </summary>
    public SoundClip? gameStartSound, summonSound, upgradeSound, liberationStartSound, liberationCompletetSound, quantumJumpSuccessSound,
        quantumJumpFailSound, monsterSetBonusGetSound, abilityModifySound, equipSound, unequipSound, popupUI, needMoreEpSound,
        mainQuestCompleteSound, teleportSound, tabButtonSound, alertSound, closeSound, toggleSound, abilityChangeSound, costumeSelectSound,
        costumeChangeSound, costumeResetSound, costumeBuySound, defenseLifeDownSound, stageClearSound, countDownNormal, countDownComplete,
        tooltipSound, negativeInfoSound, skillSetChangeSound, battleSweepSound, rouletteSound, hotTimeBuffStartSound, hotTimeBuffEndSound,
        summonsound_1, summonsound_2, summonsound_3, summonsound_4, diceStartSound, diceCollisionGroundSound, diceResultSound,
        dicePosMoveSound, dicePosMoveGoalSound, diceResultPopupSound, defenseMonsterDeadSound;

    public static AudioClips Load()
    {
        var clips = new AudioClips();
        // Static fields are left out by the flags, and inherited fields of other types by the type
        // check.
        foreach (var field in typeof(AudioClips).GetFields(BindingFlags.Public | BindingFlags.Instance))
            if (field.FieldType == typeof(SoundClip))
                field.SetValue(clips, Assets.Get<SoundClip>("Sounds/" + field.Name));
        return clips;
    }

    /// <summary>
    /// Plays as an unimportant sound with a repeat delay of 0.1. Random pitch is off, so the two
    /// offsets have no effect. Without a manager the result is null, null and false.
    /// </summary>
    public static (SoundClip? Clip, SoundSource? Source, bool Done) PlayForGame(
        SoundClip? audioClip, float volume = 1, float pitch = 1, Vector3 position = default, bool loop = false) =>
        SoundManager.Instance?.PlaySound(audioClip, loop, 0.1f, volume, false, true, pitch, false, -0.05f, 0.05f, position) ?? default;

    public static SoundClip? PlayForUI(SoundClip? audioClip)
    {
        SoundManager.Instance?.PlaySoundUI(audioClip);
        return audioClip;
    }

    public static void StopForGame(SoundClip? audioClip) => SoundManager.Instance?.StopSound(audioClip);
    /// <summary>
    /// Stops just the sound heard through this source, while the overload for a clip stops all
    /// world sounds of that clip.
    /// </summary>
    public static void StopForGame(SoundSource? audioSrc) => SoundManager.Instance?.StopSound(audioSrc);
    public static void StopForUI(SoundClip? audioClip) => SoundManager.Instance?.StopSoundUI(audioClip);
}

/// <summary>The same, asked of the component.</summary>
public static class AudioClipsExtension
{
    /// <summary>
    /// The receiver is not read, so the calls also work on null.
    /// </summary>
    extension(AudioClips? clips)
    {
        public (SoundClip? Clip, SoundSource? Source, bool Done) PlayForGame(
            SoundClip? audioClip, float volume = 1, float pitch = 1, Vector3 position = default, bool loop = false) =>
            AudioClips.PlayForGame(audioClip, volume, pitch, position, loop);

        public SoundClip? PlayForUI(SoundClip? audioClip) => AudioClips.PlayForUI(audioClip);
        public void StopForGame(SoundClip? audioClip) => AudioClips.StopForGame(audioClip);
        public void StopForGame(SoundSource? audioSrc) => AudioClips.StopForGame(audioSrc);
        public void StopForUI(SoundClip? audioClip) => AudioClips.StopForUI(audioClip);
    }
}
