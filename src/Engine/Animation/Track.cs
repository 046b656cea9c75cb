namespace Orvantis.Engine;

/// <summary>What plays on one level of a figure, fading in over what played before.</summary>
sealed class Track
{
    static BonePose[] scratch = new BonePose[64];

    Playback? before;
    BonePose[]? frozen;
    bool isFrozen;
    float fade, faded;

    public Playback? Now { get; private set; }
    bool IsFading => faded < fade;

    /// <summary>A fade that is cut short goes on from the pose that it had reached.</summary>
    public void Play(Playback? next, float seconds, BonePose[] pose)
    {
        isFrozen = IsFading;
        if (isFrozen)
        {
            frozen ??= new BonePose[pose.Length];
            pose.CopyTo(frozen, 0);
        }
        (before, Now) = (Now, next);
        (fade, faded) = (before == null && !isFrozen ? 0 : seconds, 0);
    }

    /// <summary>For another skeleton.</summary>
    public void Clear() => (before, Now, frozen, isFrozen, fade) = (null, null, null, false, 0);

    public void Advance(float delta, float fadeDelta, Action<string> tell)
    {
        if (Now is not { IsNew: true })
            faded += fadeDelta;
        before?.Advance(delta, null);
        Now?.Advance(delta, tell);
        if (!IsFading)
            before = null;
    }

    /// <summary>Lies over what the pose holds already.</summary>
    public void Write(BonePose[] pose, float swing)
    {
        if (!IsFading)
        {
            Now?.Write(pose, swing);
            return;
        }
        if (scratch.Length < pose.Length)
            scratch = new BonePose[pose.Length];
        (isFrozen ? frozen! : pose).CopyTo(scratch, 0);
        if (!isFrozen)
            before?.Write(scratch, swing);
        Now?.Write(pose, swing);
        for (var i = 0; i < pose.Length; i++)
            pose[i] = BonePose.Mix(scratch[i], pose[i], faded / fade);
    }
}
