namespace Orvantis.Game;

// Timed effects on him: their icons, and what a cleansing ends.
public sealed partial class Life
{
    public readonly Dictionary<SkillEffectDuration, Sprite> buffIcons = [];
    public string? fixedBuffStr;

    public event Action? eventStartBuffIcon, eventEndBuffIcon;

    public void AddBuffIcon(SkillEffectDuration durationEffect, Sprite icon, string? fixedStr = null)
    {
        buffIcons[durationEffect] = icon;
        if (!string.IsNullOrEmpty(fixedStr))
            fixedBuffStr = fixedStr;
        eventStartBuffIcon?.Invoke();
    }

    public void RemoveBuffIcon(SkillEffectDuration durationEffect, string? fixedStr = null)
    {
        buffIcons.Remove(durationEffect);
        if (!string.IsNullOrEmpty(fixedStr) && fixedStr == fixedBuffStr)
            fixedBuffStr = null;
        eventEndBuffIcon?.Invoke();
    }

    public void CureDebuff(int count) => EndEffects(harmful: true, count);
    public void RemoveBuff(int count) => EndEffects(harmful: false, count);

    /// <summary>At least one, in the order in which they came.</summary>
    void EndEffects(bool harmful, int count)
    {
        foreach (var child in SceneObject.Children)
            foreach (var component in child.Components)
                if (component is SkillEffectDuration { canRemove: true, isFinished: false } effect && effect.skillUseInfo.isHarmful == harmful)
                {
                    effect.End();
                    if (--count < 1)
                        return;
                }
    }
}
