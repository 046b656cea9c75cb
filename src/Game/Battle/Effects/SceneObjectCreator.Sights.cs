/*
 * Plays the effects and sounds that go with a creation; the rules in effectCreators decide where
 * each effect appears. A run first calls ShowAtCreator, PlayAudio and PlayHitSound, then
 * CreateAfterEffects for each target that it handles. Both effect methods go through Show, which
 * works out place, rotation and mirroring around the spawn. Only the linked effects from
 * ShowAtCreator are kept in linkedEffects, from where EndStuffs ends them.
 */
namespace Orvantis.Game;

// What is seen and heard of a creation; nothing of it in power saving.
public abstract partial class SceneObjectCreator
{
    void ShowAtCreator(SceneObject creator, SceneObject? target, SceneObject? sender)
    {
        if (PowerSaving.isPowerSaving)
            return;

        foreach (var rule in effectCreators)
        {
            var body = rule.positionType switch
            {
                EffectCreator.PositionType.Creator => creator,
                EffectCreator.PositionType.Sender => sender,
                _ => null,
            };
            if (body != null && Show(rule, creator, target, body) is { } shown && rule.isLink)
                linkedEffects.Add(shown);
        }
    }

    /// <summary>
    /// i is the place in the target list. Rules other than AllSplashed run only at place 0, so
    /// three targets with something created for each give one CurTarget effect but three
    /// AllSplashed ones.
    /// </summary>
    void CreateAfterEffects(int i, CreatedStuff? created, SceneObject creator, SceneObject? target, SceneObject? current, Vector3 targetPosition)
    {
        if (PowerSaving.isPowerSaving)
            return;

        foreach (var rule in effectCreators)
        {
            if (i > 0 && rule.positionType != EffectCreator.PositionType.AllSplashed)
                continue;

            if (rule.positionType == EffectCreator.PositionType.TargetPosition)
                Show(rule, creator, target, null, targetPosition);
            var body = rule.positionType switch
            {
                EffectCreator.PositionType.CurTarget => target,
                EffectCreator.PositionType.AllSplashed => current,
                _ => null,
            };
            // An effect on a body needs something created for it; one at TargetPosition is shown
            // even when Create returned null.
            if (created != null && body != null)
                Show(rule, creator, target, body);
        }
    }

    /// <summary>Where a fighter's figure hangs.</summary>
    internal const string Figure = "ParentObjectForRotation/SkeletonParent";

    internal static Effect? Show(EffectCreator rule, SceneObject creator, SceneObject? target, SceneObject? body, Vector3 place = default)
    {
        if (rule.effectTemplate is not { } template)
            return null;

        var (offset, rotation, isMirrored) = (rule.offSet, template.SceneObject.Rotation, false);
        // A creator without Life turns only about the Z axis; without a target the template's own
        // rotation stays.
        if (template.rotationType == Effect.RotationType.CreatorToTarget && target != null)
            rotation = creator.Get<Life>() is null ? TurnTo(target.Position - creator.Position) : Geometry.LookAlong(target.Position - creator.Position);
        else if (template.rotationType == Effect.RotationType.CreatorFoward)
        {
            // Facing left flips the X offset as well, so an offset of (2, 1, 0) becomes (-2, 1,
            // 0).
            isMirrored = !IsFacingRight(creator);
            rotation = Quaternion.Identity;
            offset.X *= isMirrored ? -1 : 1;
        }

        var parent = body?.Find(Figure);
        var point = (body == null ? place : GetEffectBodyPos(rule, body)) + offset;
        var shown = Effect.Spawn(template, point, rotation, parent);
        // Set from the template's scale rather than multiplied onto the spawned one, so mirroring
        // can't add up.
        if (template.rotationType == Effect.RotationType.CreatorFoward)
            shown.SceneObject.LocalScale = template.SceneObject.LocalScale * new Vector3(isMirrored ? -1 : 1, 1, 1);
        return shown;
    }

    /// <summary>Fighters of the side view turn as a whole.</summary>
    internal static bool IsFacingRight(SceneObject character) => character.Get<CharacterOrientation2D>()?.IsFacingRight ?? character.Angles.Y < 180;

    /// <summary>
    /// A way of (0, 1) gives a quarter turn, (-1, 0) a half; Z is ignored.
    /// </summary>
    static Quaternion TurnTo(Vector3 way) => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X));

    public static Vector3 GetEffectBodyPos(EffectCreator effectCreator, SceneObject bodyObject) =>
        bodyObject.Position + SkillEffectDuration.GetDurationEffectBodyPos(effectCreator.bodyType, bodyObject);

    public void PlayAudio() => PlayVaried(audioCreators);

    internal static void PlayVaried(SoundSource[] sources)
    {
        if (PowerSaving.isPowerSaving)
            return;

        foreach (var source in sources)
        {
            source.Pitch = 1 + Chance.Range(-0.05f, 0.05f);
            source.Play();
        }
    }

    /// <summary>
    /// Only the first rule's template name picks the sound; any other name stays silent.
    /// </summary>
    void PlayHitSound(SceneObject creator)
    {
        if (PowerSaving.isPowerSaving || effectCreators.Length == 0 || effectCreators[0].effectTemplate is not { } first)
            return;

        var sound = first.Name switch
        {
            "FxHitYellow" => $"Hit ({RandomMT.Range(1, 5)})",
            "FxHitBlue" => $"Shadow Attack ({RandomMT.Range(2, 6)})",
            _ => null,
        };
        if (sound is not null)
        {
            var isOfMonster = creator.Get<AttributeContainer>() is { isMonster: true };
            SoundManager.Instance?.PlaySound(sound, instantVolumePercent: isOfMonster ? 0.35f : 1, randomPitch: true);
        }
    }
}
