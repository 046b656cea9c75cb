/*
 * Shows an effect and, where a clip is set, plays a sound at the point it is given. Player builds
 * such cues from the names of a sight and a sound. CustomPlayFeedback hands the call to its base
 * first and holds back only the sound during Rest.
 */
namespace Orvantis.Game;

/// <summary>Lets a sound be heard, too.</summary>
public sealed class SightFeedback : EffectCue
{
    public SoundClip? Clip;
    public float Volume = 1;

    /// <summary>Seconds in which it is not heard again, however often it happens.</summary>
    public float Rest;

    double restsUntil;

    public SightFeedback() => (Mode, PositionMode) = (Modes.OnDemand, PositionModes.Script);

    public override void CustomPlayFeedback(Vector3 position, float feedbacksIntensity = 1)
    {
        base.CustomPlayFeedback(position, feedbacksIntensity);
        // The rest silences the sound alone. With Rest 0.2, a play at 10.0 blocks sound until
        // 10.2; a call at 10.1 is silent and does not lengthen the wait.
        if (Clip is null || Clock.Now < restsUntil)
            return;

        restsUntil = Clock.Now + Rest;
        AudioClips.PlayForGame(Clip, Volume, position: position);
    }

    /// <summary>
    /// Mirroring turns only the X of the offset: (0.7, 0, 0) becomes (-0.7, 0, 0).
    /// </summary>
    protected override Vector3 GetPosition(Vector3 position) => IsMirrored ? position + Offset * new Vector3(-1, 1, 1) : position + Offset;

    /// <param name="around">A second sight at the same place.</param>
    public static FeedbackPlayer Player(string? sight, string? sound, Vector3 offset = default, float volume = 1, string? around = null, float rest = 0)
    {
        var first = new SightFeedback
        {
            EffectsTemplate = sight is null ? null : Sights.Of(sight),
            Clip = sound is null ? null : Assets.Get<SoundClip>("Sounds/" + sound),
            Offset = offset,
            Volume = volume,
            Rest = rest,
        };
        // The second cue has no clip, so the sound is not doubled.
        return new() { Feedbacks = around is null ? [first] : [first, new SightFeedback { EffectsTemplate = Sights.Of(around), Offset = offset }] };
    }
}
