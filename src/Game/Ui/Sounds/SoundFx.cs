namespace Orvantis.Game;

/// <summary>One sound that is heard; afterwards it goes back to its pool.</summary>
public sealed class SoundFx : Component
{
    // The last of its echo.
    const float Tail = 0.1f;

    /// <summary>It belongs to the screens, not to the world.</summary>
    public bool forUI;
    public SoundSource audioSource;

    public override void OnCreate() => audioSource ??= Need<SoundSource>();
    public override void OnEnable() => audioSource.Volume = 1;

    public override void OnDestroy()
    {
        audioSource.Stop();
        audioSource.Volume = 0;
    }

    /// <summary>False when nothing is to be heard; the object is back in its pool then.</summary>
    public bool Play(SoundClip? clip, bool loop = false, float instantVolumePercent = -1, float pitch = 1,
        bool randomPitch = false, float randomPitchMinOffset = -0.05f, float randomPitchMaxOffset = 0.05f)
    {
        if (PowerSaving.isPowerSaving || clip == null)
        {
            DisableSoundFx();
            return false;
        }

        (audioSource.Clip, audioSource.Loop) = (clip, loop);
        audioSource.Volume = instantVolumePercent >= 0 ? instantVolumePercent : 1;
        audioSource.Pitch = pitch + (randomPitch ? PitchOffset(randomPitchMinOffset, randomPitchMaxOffset) : 0);
        audioSource.Play();
        if (!loop)
            Run(GoBack(clip.Length + Tail));
        return true;
    }

    public void DisableSoundFx()
    {
        if (forUI)
            Get<SoundPooledObjectUI>()?.pool.ReturnObject(SceneObject);
        else
            Get<SoundPooledObject>()?.pool.ReturnObject(SceneObject);
    }

    public SoundSource GetAudioSource() => audioSource;

    IEnumerator<Wait> GoBack(float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        DisableSoundFx();
    }

    static float PitchOffset(float from, float to)
    {
        var draw = Random.Shared.NextSingle(); // what is heard must not move the dice of play
        return to == float.MaxValue ? from * draw : MathF.Min(from, to) + MathF.Abs(to - from) * draw;
    }
}
