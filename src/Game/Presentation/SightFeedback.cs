namespace Orvantis.Game;

/// <summary>Shows a pooled effect and lets a sound be heard where something happened.</summary>
public sealed class SightFeedback : Feedback
{
    public Effect? Sight;
    public SoundClip? Clip;
    public Vector3 Offset;
    public float Volume = 1;

    /// <summary>Looks where its owner looks.</summary>
    public bool IsTurned;

    public override void CustomPlayFeedback(Vector3 position, float feedbacksIntensity = 1)
    {
        if (Sight is not null)
        {
            var side = IsTurned && Owner?.GetAbove<CharacterOrientation2D>() is { IsFacingRight: false } ? new Vector3(-1, 1, 1) : Vector3.One;
            Effect.Spawn(Sight, position + Offset * side, Quaternion.Identity, null).SceneObject.LocalScale = side;
        }
        if (Clip is not null)
            AudioClips.PlayForGame(Clip, Volume, position: position);
    }

    /// <param name="around">A second sight at the same place.</param>
    public static FeedbackPlayer Player(string? sight, string? sound, Vector3 offset = default, float volume = 1, string? around = null)
    {
        var first = new SightFeedback
        {
            Sight = sight is null ? null : Sights.Of(sight),
            Clip = sound is null ? null : Assets.Get<SoundClip>("Sounds/" + sound),
            Offset = offset,
            Volume = volume,
        };
        return new() { Feedbacks = around is null ? [first] : [first, new SightFeedback { Sight = Sights.Of(around), Offset = offset }] };
    }
}
