/*
 * Plays looping music and an ambient loop through two sources and applies the saved volumes. Build
 * makes the sources and loads the clips by field name. A request to play goes to Switch, which
 * fades out what is heard, waits and lets Start begin the new clip; a request to stop goes to
 * Stop. Each source has its own delay tween for the start still to come, and its volume tweens are
 * targeted at it, so a later request can cancel both.
 */
namespace Orvantis.Game;

/// <summary>One piece of music and one ambient loop, and how loud the player wants to hear all.</summary>
public sealed class AudioManager : Component
{
    const float FadeTime = 0.5f;

    [Manager]
    public static AudioManager? instance;

    public SoundClip? musicTitle, musicChapter1, musicChapter2, musicChapter3, musicVillage, musicArcade, musicVr, musicDungeon, musicDefense, musicBoss;
    public SoundSource musicAudioSource, soundAudioSourceForAmbient;
    public Tween? musicDelayTween, ambiSoundDelayTween;
    public bool OnAudioConfigurationChanged_Changing;

    public static SceneObject Build()
    {
        var manager = new AudioManager { musicAudioSource = new(), soundAudioSourceForAmbient = new() };
        foreach (var field in typeof(AudioManager).GetFields())
            if (field.FieldType == typeof(SoundClip))
                field.SetValue(manager, Assets.Get<SoundClip>("Sounds/" + field.Name));
        return new("AudioManager")
        {
            Components = [manager],
            Children = [new("Music") { Components = [manager.musicAudioSource] }, new("Ambient") { Components = [manager.soundAudioSourceForAmbient] }],
        };
    }

    /// <summary>Silent while power is saved.</summary>
    public static float GetCurrentMusicVolume() => PowerSaving.isPowerSaving ? 0 : Preferences.GetFloat("__music__", 1);
    /// <summary>
    /// Power saving gives 0 without changing the stored setting, so the player's own volume returns
    /// afterwards. With nothing stored it is 1.
    /// </summary>
    public static float GetCurrentSoundVolume() => PowerSaving.isPowerSaving ? 0 : Preferences.GetFloat("__sound__", 1);

    public override void OnCreate()
    {
        musicAudioSource.IgnoresListener = soundAudioSourceForAmbient.IgnoresListener = true;
        SetMusicVolume();
        SetSoundVolume();
        Sound.DeviceChanged += OnAudioConfigurationChanged;
    }

    /// <summary>
    /// The event would otherwise go on calling a destroyed manager.
    /// </summary>
    public override void OnDestroy() => Sound.DeviceChanged -= OnAudioConfigurationChanged;

    public override void OnPause(bool paused)
    {
        if (paused || PowerSaving.isPowerSaving)
            return;

        SetMusicVolume();
        SetSoundVolume();
    }

    /// <summary>
    /// The ambient loop follows the music setting, not the sound setting.
    /// </summary>
    public void SetMusicVolume() => musicAudioSource.Volume = soundAudioSourceForAmbient.Volume = GetCurrentMusicVolume();
    public void SetSoundVolume() => Sound.Volume = GetCurrentSoundVolume();

    /// <summary>The old piece fades within the delay; at 0 it is cut.</summary>
    public void PlayMusic(SoundClip? musicClip, float delayTime) => Switch(musicAudioSource, musicClip, delayTime, ref musicDelayTween);

    /// <inheritdoc cref="PlayMusic"/>
    public void PlayAmbientSound(SoundClip? soundClip, float delayTime) => Switch(soundAudioSourceForAmbient, soundClip, delayTime, ref ambiSoundDelayTween);

    /// <summary>
    /// Stop only kills the delay tween, so it takes it by value; Switch replaces it and needs a
    /// ref.
    /// </summary>
    public void StopMusic(float fadeTime = FadeTime) => Stop(musicAudioSource, fadeTime, musicDelayTween);
    public void StopAmbientSound(float fadeTime = FadeTime) => Stop(soundAudioSourceForAmbient, fadeTime, ambiSoundDelayTween);

    public void PauseMusic(bool pause)
    {
        if (musicAudioSource == null)
            return;

        if (pause)
            musicAudioSource.Pause();
        else
            musicAudioSource.Resume();
    }

    void OnAudioConfigurationChanged()
    {
        // Keeps the handler from entering itself again if setting a volume raises the event.
        if (OnAudioConfigurationChanged_Changing)
            return;

        OnAudioConfigurationChanged_Changing = true;
        SetSoundVolume();
        SetMusicVolume();
        OnAudioConfigurationChanged_Changing = false;
    }

    void Switch(SoundSource source, SoundClip? clip, float delay, ref Tween? start)
    {
        if (source.Clip == clip)
        {
            // The source's clip changes only in Start, so during the wait it is still the old one.
            // Asking for that one again cancels the start and turns the fade back up.
            if (start is { IsPlaying: true }) // the player came back before the next place's piece began
            {
                start.Kill();
                Tween.KillOf(source);
                Fade(source, GetCurrentMusicVolume());
            }
            return;
        }

        start?.Kill();
        Tween.KillOf(source);
        if (delay <= 0)
            source.Stop();
        // A piece that is playing needs its whole fade, so a delay of 0.2 becomes 0.5, while a
        // delay of 2 stays 2. At 0 the source has just been stopped, and the new clip starts at
        // once.
        var wait = delay;
        if (source.IsPlaying)
        {
            Fade(source, 0);
            wait = MathF.Max(FadeTime, delay);
        }
        if (wait <= 0)
            Start(source, clip);
        else
            start = this.DODelayCallIgnoreTimescale(wait, () => Start(source, clip));
    }

    /// <summary>
    /// Volume starts at 0 and is worked out anew at each step: a part of 0.5 at a music volume of
    /// 0.8 gives 0.4.
    /// </summary>
    static void Start(SoundSource source, SoundClip? clip)
    {
        (source.Clip, source.Loop, source.Volume) = (clip, true, 0);
        source.Play();

        // The player may change the volume meanwhile, or power saving begin.
        Tween.Run(0, 1, FadeTime, part => source.Volume = part * GetCurrentMusicVolume()).Real().Target(source).Link(source.SceneObject);
    }

    static void Stop(SoundSource source, float fadeTime, Tween? start)
    {
        if (source is not { IsPlaying: true })
            return;

        // Otherwise the next piece would still begin after the stop.
        start?.Kill();
        Tween.KillOf(source);
        if (fadeTime <= 0)
            source.Stop();
        else
            Fade(source, 0, fadeTime).OnComplete(source.Stop);
    }

    /// <summary>
    /// Starts from the volume of the moment, so a fade broken off halfway continues without a jump.
    /// The target is what lets Tween.KillOf find it.
    /// </summary>
    static Tween Fade(SoundSource source, float volume, float seconds = FadeTime) =>
        Tween.To(() => source.Volume, now => source.Volume = now, volume, seconds).Real().Target(source).Link(source.SceneObject);
}
