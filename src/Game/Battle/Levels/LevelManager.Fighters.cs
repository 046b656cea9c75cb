/*
 * Holds effect templates for the fighters and passes buff icons on as events; with no listener
 * subscribed, the calls do nothing.
 */
namespace Orvantis.Game;

// What characters ask of the battle.
public partial class LevelManager
{
    public SceneObject? stunPref, hittedEpBonusSkillEffect, epLuckySkillEffect, skillEffectInvincibleForRevivePref;
    public SceneObject? defenseMonsterLifeBuffTemplate, defenseMonsterSpeedBuffTemplate;

    /// <summary>
    /// The sprite may be null, so a handler has to cope with an effect without icon.
    /// </summary>
    public event Action<SkillEffectDuration, Sprite?>? eventStartPlayerBuffIcon;
    public event Action<SkillEffectDuration>? eventEndPlayerBuffIcon;

    public void AddPlayerBuffIcon(SkillEffectDuration durationEffect, Sprite? icon) => eventStartPlayerBuffIcon?.Invoke(durationEffect, icon);
    public void RemovePlayerBuffIcon(SkillEffectDuration durationEffect) => eventEndPlayerBuffIcon?.Invoke(durationEffect);
}
