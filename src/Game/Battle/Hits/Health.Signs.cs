/*
 * Shows a fighter's life, icons and numbers to the player. Changes of life reach the bar and
 * eventChangeHealth through UpdateHealthBar, while buff icons are kept in buffIcons and announced
 * by events. What concerns the player's own hero goes on to LevelManager as well. ShowDamage_
 * arrives as a room message and also adds to the boss damage.
 */
namespace Orvantis.Game;

// What the player sees of it: the bar, icons of effects, numbers.
public partial class Health
{
    /// <summary>Icons of what works on him.</summary>
    public readonly Dictionary<SkillEffectDuration, Sprite?> buffIcons = [];
    public event Action? eventStartBuffIcon, eventEndBuffIcon;

    HealthBar? healthBar;

    /// <summary>From the feet to where the bar hangs.</summary>
    public Vector3 HealthBarOffset => healthBar is { } bar ? bar.Position - Position : new(0, 1.8f, 0);

    public HealthBar? GetHealthBar() => healthBar;

    /// <summary>
    /// The event goes out even where no bar hangs, so listeners need not depend on one.
    /// </summary>
    protected virtual void UpdateHealthBar(bool show, bool showBump)
    {
        healthBar?.UpdateBar(CurrentHealth, MaximumHealth, show, showBump);
        eventChangeHealth?.Invoke(CurrentHealth, MaximumHealth);
    }

    bool IsOwnHero => character is not null && ReferenceEquals(character, LevelManager.Instance?.curPlayer);

    public void AddBuffIcon(SkillEffectDuration effect, Sprite? icon)
    {
        // Stored before the event, so a listener that reads buffIcons finds the new icon. The same
        // effect added again replaces its icon, yet the event is raised again.
        buffIcons[effect] = icon;
        eventStartBuffIcon?.Invoke();
        if (IsOwnHero)
            LevelManager.Instance.AddPlayerBuffIcon(effect, icon);
    }

    public void RemoveBuffIcon(SkillEffectDuration effect)
    {
        buffIcons.Remove(effect);
        eventEndBuffIcon?.Invoke();
        if (IsOwnHero)
            LevelManager.Instance.RemovePlayerBuffIcon(effect);
    }

    [RoomMessage]
    public void ShowDamage_(double damage, bool isCritical, bool isWorldOrGuildBossDam, int senderViewID)
    {
        if (this == null || LevelManager.Instance is not { curPlayer: { } hero } level)
            return;

        if (IsOwnHero)
            FightBackWhileAway();
        // With -1 no sender is looked up and boss damage counts here at once. Otherwise it counts
        // only on the side whose hero dealt it, so one hit is not added by each member of the
        // room.
        if (senderViewID != -1)
        {
            if (RoomView.Find(senderViewID) is not { } sender)
                return;
            if (isWorldOrGuildBossDam && ReferenceEquals(sender.SceneObject, hero.SceneObject))
                level.AddBossDamage(damage);
        }
        else if (isWorldOrGuildBossDam)
            level.AddBossDamage(damage);

        // Checked only after the boss damage is added, so hidden texts do not change the total.
        if (!BattleFx.IsTextShown)
            return;

        TextMeshValue.Spawn(TextMeshValue.Type.Damage, SceneObject).SetDamageForPro(damage, isCritical);
        if (isCritical)
            TextMeshValue.Spawn(TextMeshValue.Type.Critical, SceneObject);
    }

    /// <summary>Someone who reads a window should not die of it.</summary>
    static void FightBackWhileAway()
    {
        // Either an open window or a darkened guide is enough.
        var isReading = BackButtonManager.instance is { } windows && !windows.IsClear() || GuideManager.instance is { IsDark: true };
        if (isReading && SettingFrame.isHittedAuto && BattleHud.instance?.buttonAuto is { } auto && auto.IsManual())
            auto.SetOnByHitted();
    }

    void ShowHeal_(double value, bool isCritical)
    {
        if (BattleFx.IsTextShown)
            TextMeshValue.Spawn(TextMeshValue.Type.Heal, SceneObject).SetHealForPro(value, isCritical);
    }
}
