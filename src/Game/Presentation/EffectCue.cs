namespace Orvantis.Game;

/// <summary>Shows an effect from its pool, or one of several bursts by luck, where something happens.</summary>
public class EffectCue : Feedback
{
    public enum Modes { Cached, OnDemand }

    /// <summary>At its owner, at a chosen object, at a fixed place, or where it happened.</summary>
    public enum PositionModes { FeedbackPosition, Transform, WorldPosition, Script }

    public Modes Mode;

    /// <summary>A burst of an earlier time goes before the next is made.</summary>
    public bool CachedRecycle = true;
    public Effect? EffectsTemplate;

    /// <summary>Looks where its owner looks, or towards him.</summary>
    public bool flipFollowOwner, rotateToTargetFromOwner;

    /// <summary>With any, they take the place of the effect.</summary>
    public List<Particles> RandomParticleTemplates = [];
    public PositionModes PositionMode;
    public SceneObject? InstantiateParticlesPosition;
    public Vector3 TargetWorldPosition, Offset;

    /// <summary>Bursts move along with what they belong to.</summary>
    public bool NestParticles;

    Particles? _instantiatedParticleSystem;
    readonly List<Particles> _instantiatedRandomParticleSystems = [];

    public override void CustomInitialization(SceneObject owner)
    {
        if (Active && Mode == Modes.Cached && EffectsTemplate is not null)
            Effect.Preload(EffectsTemplate, 1, 1);
    }

    public override void CustomPlayFeedback(Vector3 position, float feedbacksIntensity = 1)
    {
        if (RandomParticleTemplates.Count > 0)
            Burst(GetPosition(position));
        else if (EffectsTemplate is not null)
            Turn(Effect.Spawn(EffectsTemplate, GetPosition(position), Quaternion.Identity, null).SceneObject);
    }

    public override void CustomStopFeedback(Vector3 position, float feedbacksIntensity = 1) => Stop();
    public override void CustomReset() => Stop();

    protected bool IsMirrored => flipFollowOwner && Owner?.GetAbove<CharacterOrientation2D>() is { IsFacingRight: false };

    protected virtual Vector3 GetPosition(Vector3 position) => Offset + PositionMode switch
    {
        PositionModes.FeedbackPosition => Owner?.Position ?? position,
        PositionModes.Transform => (InstantiateParticlesPosition.Alive() ?? Owner)?.Position ?? position,
        PositionModes.WorldPosition => TargetWorldPosition,
        _ => position,
    };

    // Pooled copies keep how they stood before.
    void Turn(SceneObject effect)
    {
        effect.LocalScale = new(IsMirrored ? -1 : 1, 1, 1);
        if (!rotateToTargetFromOwner || Owner is null)
            return;

        var way = Owner.Position - effect.Position;
        effect.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X));
    }

    void Burst(Vector3 place)
    {
        if (Mode == Modes.Cached && _instantiatedRandomParticleSystems.Count == 0)
            _instantiatedRandomParticleSystems.AddRange(RandomParticleTemplates.Select(Make));
        if (Mode == Modes.OnDemand)
        {
            if (CachedRecycle)
                _instantiatedParticleSystem.Alive()?.SceneObject.Destroy();
            _instantiatedParticleSystem = Make(OneOf(RandomParticleTemplates));
        }

        Stop();
        var burst = Mode == Modes.OnDemand ? _instantiatedParticleSystem! : OneOf(_instantiatedRandomParticleSystems);
        burst.SceneObject.Position = place;
        burst.Play();
    }

    Particles Make(Particles template)
    {
        var made = template.SceneObject.Copy();
        var home = !NestParticles ? null : PositionMode == PositionModes.Transform ? InstantiateParticlesPosition.Alive() ?? Owner : Owner;
        if (home is null)
            Scene.Current.Add(made);
        else
            home.Children.Add(made);
        return made.Need<Particles>();
    }

    void Stop()
    {
        _instantiatedParticleSystem.Alive()?.Stop();
        foreach (var burst in _instantiatedRandomParticleSystems)
            burst.Alive()?.Stop();
    }

    static Particles OneOf(List<Particles> bursts) => bursts[Random.Shared.Next(bursts.Count)];
}
