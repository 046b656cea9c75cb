/*
 * Keeps an icon for each timed effect, plus one fixed text that they share, and raises an event
 * after each change. CureDebuff and RemoveBuff hand over to SkillEffectDuration.Cleanse.
 */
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
        // Cleared only by the text that stands: if A set x and B then set y, the end of A leaves
        // y.
        if (!string.IsNullOrEmpty(fixedStr) && fixedStr == fixedBuffStr)
            fixedBuffStr = null;
        eventEndBuffIcon?.Invoke();
    }

    public void CureDebuff(int count) => SkillEffectDuration.Cleanse(SceneObject, harmful: true, count);
    public void RemoveBuff(int count) => SkillEffectDuration.Cleanse(SceneObject, harmful: false, count);
}
