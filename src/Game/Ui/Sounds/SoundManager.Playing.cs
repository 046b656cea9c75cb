/*
 * Starts and stops short sounds by clip, by name or by source. The public play methods all end in
 * Play, which gets the pool of the world or of the screens, turns away muted and too hasty
 * requests, and lets a pooled SoundFx sound. Both pools share lastPlayedTime, so a clip just begun
 * in the world is also held back on the screens. Stop gives matching objects back to their pool,
 * and Duck quiets the others when an important sound begins.
 */
namespace Orvantis.Game;

public sealed partial class SoundManager
{
    const float DuckedVolume = 0.2f, DuckingTime = 0.3f;

    /// <summary>The same clip is not begun again within the delay. An important one lowers the others for good.</summary>
    public (SoundClip? Clip, SoundSource? Source, bool Done) PlaySound(SoundClip? clip, bool loop = false, float minDelay = 0.1f,
        float instantVolumePercent = -1,
        bool important = false, bool importantDucking = true, float pitch = 1, bool randomPitch = false,
        float randomPitchMinOffset = -0.05f, float randomPitchMaxOffset = 0.05f, Vector3 position = default) =>
        Play(soundPool, clip, loop, minDelay, instantVolumePercent, important, importantDucking, pitch, randomPitch, randomPitchMinOffset,
            randomPitchMaxOffset, position);

    /// <summary>
    /// An unknown name does not give the default result: GetAudioClip throws.
    /// </summary>
    public (SoundClip? Clip, SoundSource? Source, bool Done) PlaySound(string soundName, bool loop = false, float minDelay = 0.1f,
        float instantVolumePercent = -1, bool important = false, float pitch = 1, bool randomPitch = false,
        float randomPitchMinOffset = -0.05f, float randomPitchMaxOffset = 0.05f, Vector3 position = default) =>
        GetAudioClip(soundName).Alive() is { } clip
            ? PlaySound(clip, loop, minDelay, instantVolumePercent, important, true, pitch, randomPitch, randomPitchMinOffset, randomPitchMaxOffset, position)
            : default;

    /// <summary>
    /// Important without ducking: it is heard even while disableSoundManager is set, but leaves the
    /// other sounds as loud as they were.
    /// </summary>
    public (SoundClip? Clip, SoundSource? Source, bool Done) PlaySoundImportant(string soundName, bool loop = false, float minDelay = 0.1f,
        float instantVolumePercent = -1,
        float pitch = 1, bool randomPitch = false, float randomPitchMinOffset = -0.05f, float randomPitchMaxOffset = 0.05f, Vector3 position = default) =>
        GetAudioClip(soundName).Alive() is { } clip
            ? PlaySound(clip, loop, minDelay, instantVolumePercent, true, false, pitch, randomPitch, randomPitchMinOffset, randomPitchMaxOffset, position)
            : default;

    /// <summary>
    /// Returns the clip it was given even when nothing was begun, and no source, so such a sound is
    /// stopped by clip or name.
    /// </summary>
    public SoundClip? PlaySoundUI(SoundClip? clip, bool loop = false, float minDelay = 0.1f, float instantVolumePercent = -1,
        bool important = false, bool importantDucking = true, float pitch = 1, bool randomPitch = false,
        float randomPitchMinOffset = -0.05f, float randomPitchMaxOffset = 0.05f)
    {
        Play(soundPoolUI, clip, loop, minDelay, instantVolumePercent, important, importantDucking, pitch, randomPitch, randomPitchMinOffset,
            randomPitchMaxOffset, default);
        return clip;
    }

    public SoundClip PlaySoundUI(string soundName, bool loop = false, float minDelay = 0.1f, float instantVolumePercent = -1,
        bool important = false, float pitch = 1, bool randomPitch = false, float randomPitchMinOffset = -0.05f, float randomPitchMaxOffset = 0.05f)
    {
        var clip = GetAudioClip(soundName);
        PlaySoundUI(clip, loop, minDelay, instantVolumePercent, important, true, pitch, randomPitch, randomPitchMinOffset, randomPitchMaxOffset);
        return clip;
    }

    public SoundClip PlaySoundImportantUI(string soundName, bool loop = false, float minDelay = 0.1f, float instantVolumePercent = -1,
        float pitch = 1, bool randomPitch = false, float randomPitchMinOffset = -0.05f, float randomPitchMaxOffset = 0.05f)
    {
        var clip = GetAudioClip(soundName);
        PlaySoundUI(clip, loop, minDelay, instantVolumePercent, true, false, pitch, randomPitch, randomPitchMinOffset, randomPitchMaxOffset);
        return clip;
    }

    public void StopSound(SoundClip? clip) => Stop(soundPool, source => source.Clip == clip);
    public void StopSound(SoundSource? audioSrc) => Stop(soundPool, source => source == audioSrc);
    /// <summary>
    /// The name is resolved first, so this may load a clip that was not yet known, and it throws
    /// for a name without a sound.
    /// </summary>
    public void StopSound(string soundName) => StopSound(GetAudioClip(soundName));
    public void StopSoundUI(SoundClip? clip) => Stop(soundPoolUI, source => source.Clip == clip);
    public void StopSoundUI(string soundName) => StopSoundUI(GetAudioClip(soundName));

    (SoundClip?, SoundSource?, bool) Play(SoundPool pool, SoundClip? clip, bool loop, float minDelay, float volume, bool important, bool ducking,
        float pitch, bool randomPitch, float minOffset, float maxOffset, Vector3 position)
    {
        // In this method only a muted request gives false. A null clip or a hasty repeat gives
        // true with a null source, so callers must check the source before using it.
        if (disableSoundManager && !important)
            return (clip, null, false);
        if (clip == null)
            return (null, null, true);
        // With a delay of 0.1 and a last start at 10.0, a request at 10.05 is dropped and one at
        // 10.2 plays. A dropped request does not renew the time.
        if (lastPlayedTime.TryGetValue(clip, out var last) && Clock.Now - last < minDelay)
            return (clip, null, true);

        lastPlayedTime[clip] = Clock.Now;
        var sound = pool.GetObject();
        sound.Position = position;
        var fx = sound.Need<SoundFx>();
        // Play returns false while power is saved, and the object is then already back in its
        // pool, so nothing may be lowered for it.
        if (fx.Play(clip, loop, volume, pitch, randomPitch, minOffset, maxOffset) && important && ducking)
            Duck(pool, fx);
        // The source belongs to a pooled object and stands for this sound only until the object
        // goes back.
        return (clip, fx.audioSource, true);
    }

    static void Duck(SoundPool pool, SoundFx loud)
    {
        // Both pools hang their objects under the same SceneObject, so forUI has to separate world
        // from screens. Only sounds active now are lowered; later ones begin at their own volume.
        foreach (var sound in pool.SceneObject.Children)
            if (sound.Active && sound.Get<SoundFx>() is { } other && other != loud && other.forUI == loud.forUI)
                Tween.To(() => other.audioSource.Volume, volume => other.audioSource.Volume = volume, DuckedVolume, DuckingTime).Link(sound);
    }

    static void Stop(SoundPool pool, Func<SoundSource, bool> isIt)
    {
        // The test reads as forUI == (pool is SoundObjectPoolUI). Returning an object that is
        // already a child leaves Children unchanged, so the loop may go on.
        foreach (var sound in pool.SceneObject.Children)
            if (sound.Active && sound.Get<SoundFx>() is { } fx && fx.forUI == pool is SoundObjectPoolUI && isIt(fx.audioSource))
                fx.DisableSoundFx();
    }
}
