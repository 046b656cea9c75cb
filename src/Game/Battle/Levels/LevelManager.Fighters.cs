namespace Orvantis.Game;

// What characters ask of the battle.
public partial class LevelManager
{
    public SceneObject? stunPref, hittedEpBonusSkillEffect, epLuckySkillEffect, skillEffectInvincibleForRevivePref;
    public SceneObject? defenseMonsterLifeBuffTemplate, defenseMonsterSpeedBuffTemplate;

    public event Action<SkillEffectDuration, Sprite?>? eventStartPlayerBuffIcon;
    public event Action<SkillEffectDuration>? eventEndPlayerBuffIcon;

    public void AddPlayerBuffIcon(SkillEffectDuration effect, Sprite? icon) => eventStartPlayerBuffIcon?.Invoke(effect, icon);
    public void RemovePlayerBuffIcon(SkillEffectDuration effect) => eventEndPlayerBuffIcon?.Invoke(effect);
}
