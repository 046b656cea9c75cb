namespace Orvantis.Game;

/// <summary>Numbers and words that fly up in a fight.</summary>
public partial class TextMeshValue : Component
{
    public enum Type { None, Damage, Heal, LevelUp, Gold, Critical, Shield, Absorb, Miss, Normal, NormalSlow, UI, UISlow }

    public static TextMeshValue Spawn(Type type, SceneObject target) => throw null!;
    public static TextMeshValue Spawn(Type type, SceneObject target, string str, Color color) => throw null!;

    public void SetDamageForPro(double value, bool isCritical) => throw null!;
    public void SetHealForPro(double value, bool isCritical) => throw null!;
    public void SetValueForPro(double value, bool isCritical) => throw null!;
    public void SetStrForPro(string str, bool isCritical) => throw null!;
    public void SetAddValueForGold(double value) => throw null!;
    public void SetAddValueForResource(double value, Color color, int type) => throw null!;
    public void SetAddValueForResource(double value, Color color, Sprite? icon) => throw null!;
    public virtual void End() => throw null!;
}
