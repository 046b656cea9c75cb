/*
 * Shows heavy hits as a flash, critical ones also as a shake, and a level change of an enemy as
 * new colours. Enemies whose name starts with "Dragon" also flash on a level change and get an
 * enlarged effect under their parent. The running shake and the effect are kept in fields, so that
 * a new hit, StopShake or EndLevelUp can end them early.
 */
namespace Orvantis.Game;

// Hits and levels.
public sealed partial class SkeletonAniTrigger
{
    /// <summary>Share of a life from which a hit is seen.</summary>
    const double HardHit = 0.05;
    const float LevelUpTime = 1.5f, LevelUpSize = 5;

    Tween? _criticalTween;
    SceneObject? _fxLevelUp;

    bool IsEnemy => ownerAttr is { teamIdx: 1 };

    /// <summary>Too big to be impressed by a hit.</summary>
    public static bool isDragon(AttributeContainer attr) => attr.Name.StartsWith("Dragon", StringComparison.Ordinal);

    public void OnDamagedSkill(SceneObject creator, SceneObject target, SkillUseInfo skillUseInfo)
    {
        // The damage must exceed a twentieth of the target's full life: with 1000 life, 50 shows
        // nothing and 51 does.
        if (target.Alive()?.Get<Life>() is not { } life || skillUseInfo.damagedValue <= HardHit * life.maxLife)
            return;

        // Dragons are spared only the flash; a critical hit shakes them too.
        if (ownerAttr is not null && !isDragon(ownerAttr))
            Flash(0.15f, 1.01f);
        if (!skillUseInfo.isCritical)
            return;

        // Ends the former shake and restores the transform before a new one reads the position;
        // otherwise shakes that overlap could leave him displaced.
        _criticalTween?.Kill(complete: true);
        SceneObject.RestoreTransform();
        _criticalTween = Tween.Shake(() => LocalPosition, place => LocalPosition = place, new(0.35f, 0.15f, 0), 0.25f, swings: 18, randomness: 60);
    }

    void Flash(float seconds, float scale) => skeletonAnimation.Alive()?.DOSparkleSkeleton(seconds, scale, color: Color.White, ease: Ease.InQuad);

    /// <summary>Back to where he stands.</summary>
    void StopShake()
    {
        _criticalTween?.Kill(complete: true);
        _criticalTween = null;
    }

    public void OnChangeLevel()
    {
        if (!IsEnemy)
            return;

        WearElement();
        // The owner cannot be null here, as IsEnemy is true only for an existing one.
        if (!isDragon(ownerAttr!))
            return;

        Flash(0.2f, 1);
        // While an effect is still alive, further level changes start no second one.
        if (_fxLevelUp.Alive() is null && StageSystem.instance?.templateFXLevelUpBig.Alive() is { } template && SceneObject.Parent is { } parent)
            ShowLevelUp(template.Copy(), parent);
    }

    void ShowLevelUp(SceneObject effect, SceneObject parent)
    {
        (effect.LocalPosition, effect.LocalRotation) = (default, Quaternion.Identity);
        foreach (var particles in effect.GetAllBelow<Particles>())
        {
            particles.LocalScaling = true;
            particles.SceneObject.LocalScale *= LevelUpSize;
        }
        parent.Children.Add(effect);
        _fxLevelUp = effect;
        // The effect may already have been destroyed by EndLevelUp when the delay runs out, hence
        // the test. The call holds this very effect, not the field, which may point to a newer one
        // by then.
        this.DODelayCall(LevelUpTime, () => effect.Alive()?.Destroy());
    }

    void EndLevelUp()
    {
        _fxLevelUp.Alive()?.Destroy();
        _fxLevelUp = null;
    }

    /// <summary>Enemies wear the colours of their element, where they have them.</summary>
    void WearElement() => SetSkill($"{ownerAttr!.currentElement}");

    public void SetSkill(string skin)
    {
        // An unknown skin name changes nothing, so the figure keeps what it wears.
        if (Figure is { } figure && figure.Data.FindSkin(skin) is { } found)
            figure.Skin = found;
    }
}
