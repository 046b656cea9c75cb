namespace Orvantis.Engine;

/// <summary>Plays one clip at a time and goes silent when it leaves play.</summary>
public sealed class SoundSource : Component
{
    Recording? take;
    Speaker? speaker;
    bool isOn, isPaused;
    double played;

    public SoundClip? Clip { get; set; }
    public bool Loop { get; set; }
    public float Volume { get; set; } = 1;
    public float Pitch { get; set; } = 1;

    /// <summary>Music and ambience: deaf to Sound.Volume and Sound.Paused.</summary>
    public bool IgnoresListener { get; set; }

    /// <summary>0 is heard everywhere alike, 1 comes from its place.</summary>
    public float Spatial { get; set; }

    /// <summary>Instead of Spatial, over distance as a part of Reach.</summary>
    public Curve? SpatialOverDistance { get; set; }
    public Curve? VolumeOverDistance { get; set; }

    /// <summary>World units.</summary>
    public float Reach { get; set; } = 75;
    public bool IsPlaying => isOn && !isPaused;

    /// <summary>From the beginning, in the place of what it plays.</summary>
    public void Play()
    {
        Stop();
        if (!InPlay || Clip is null)
            return;

        take = Clip.NextTake();
        (isOn, isPaused, played) = (true, false, 0);
        SoundSystem.Add(this);
        FeedSpeaker();
    }

    public void Pause() => isPaused = true;
    public void Resume() => isPaused = false;

    public void Stop()
    {
        speaker?.Dispose();
        (speaker, take, isOn) = (null, null, false);
    }

    internal override void Leave() => Stop();

    /// <summary>Once a frame; false when it is over.</summary>
    internal bool Turn(float seconds)
    {
        if (!isOn)
            return false;

        if (IsHeard)
            played += seconds * Pitch;
        if (!Loop && played >= Clip!.Length)
            Stop();
        FeedSpeaker();
        return isOn;
    }

    bool IsHeard => !isPaused && (IgnoresListener || !Sound.Paused);

    // The clock says how long a sound lasts, so play is the same on a machine without ears.
    void FeedSpeaker()
    {
        if (!isOn || !SoundCard.IsOpen)
            return;

        if (speaker is null)
            take?.Prepare(); // here, since the device may open after the music has begun
        if (speaker is null && take is { IsReady: true, File: { } file })
            speaker = Speaker.For(file, Loop);
        speaker?.Feed(IsHeard, Volume * (IgnoresListener ? 1 : Sound.Volume), Pitch, Ear.Hear(this));
    }
}
