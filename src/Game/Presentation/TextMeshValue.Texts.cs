/*
 * Writes what a flying text says, then has it placed. Apart from SetRichText, the setters write
 * the text, and the amount where numbers may be added up, then pass through Emphasise or ShowIcon
 * to TakePlace, which positions the text, joins it to another or ends it. The content comes first
 * because placing measures the letters and compares the amounts.
 */
namespace Orvantis.Game;

// What it says; equal numbers in a row share one text.
public sealed partial class TextMeshValue
{
    /// <summary>Korean numbers grow long; they shrink, so that a fight stays in sight behind them.</summary>
    const float UsualLetters = 6.5f, SmallestLong = 0.72f;

    public static readonly Color goldColor = Color.Hex("DDA065");
    static readonly (Color, Color, Color, Color) normalDamageColor = Fall("FFC700", "FF7F00"), criticalDamageColor = Fall("FF6F00", "FF0000");
    static (double Value, string Text) damage, criticalDamage, heal, criticalHeal, gold;

    /// <summary>From the top of a letter to its foot.</summary>
    static (Color, Color, Color, Color) Fall(string top, string foot) => (Color.Hex(foot), Color.Hex(top), Color.Hex(top), Color.Hex(foot));

    /// <summary>
    /// Compares the number alone, not the sign, so a slot must keep to one sign. Only the last
    /// number is kept: 120, 120, 80 formats twice, 120, 80, 120 three times. A null text, as after
    /// ForgetTexts, is formatted even for zero.
    /// </summary>
    static string Remember(ref (double Value, string? Text) last, double value, string sign = "")
    {
        if (last.Text is null || last.Value != value)
            last = (value, sign + NumberHelper.GetNumString(value));
        return last.Text!;
    }

    static void ForgetTexts() => damage = criticalDamage = heal = criticalHeal = gold = default;

    /// <summary>
    /// Places nothing and leaves the size alone; the alpha holds until Show writes its own.
    /// </summary>
    public void SetRichText(string str, Color color) => (richText.Text, richText.Color) = (str, color with { A = 1 });

    public void SetDamageForPro(double value, bool isCritical)
    {
        amount = value;
        richText.Text = isCritical ? Remember(ref criticalDamage!, value) : Remember(ref damage!, value);
        richText.Gradient = isCritical ? criticalDamageColor : normalDamageColor;
        richText.OutlineColor = isCritical ? Color.White : Palette.Ink;
        Emphasise(isCritical, 1.5f);
    }

    public void SetHealForPro(double value, bool isCritical)
    {
        amount = value;
        richText.Text = isCritical ? Remember(ref criticalHeal!, value, "+") : Remember(ref heal!, value, "+");
        richText.Color = goldColor;
        Emphasise(isCritical, 1.3f);
    }

    public void SetValueForPro(double value, bool isCritical) => SetStrForPro(NumberHelper.GetNumString(value), isCritical);
    public void SetStrForPro(string str, bool isCritical) => Say(str, isCritical, 1.3f);

    // Plain numbers, in the colours of their kind.
    public void SetDamage(double value, bool isCritical) => Say(NumberHelper.GetNumString(value), isCritical, 1.5f);
    public void SetDamage(BigDouble value, bool isCritical) => Say(NumberHelper.GetNumString(value), isCritical, 1.5f);
    public void SetValue(double value, bool isCritical) => Say(NumberHelper.GetNumString(value), isCritical, 1.3f);
    public void SetValue(BigDouble value, bool isCritical) => Say(NumberHelper.GetNumString(value), isCritical, 1.3f);

    /// <summary>
    /// Leaves the amount at the zero that Begin set, so TellsSameAs refuses to add these texts
    /// together.
    /// </summary>
    void Say(string str, bool isCritical, float size)
    {
        richText.Text = str;
        Emphasise(isCritical, size);
    }

    void Emphasise(bool isCritical, float size)
    {
        // A critical blow on a hero gives 0.72 * 1.5 = 1.08, still above the 1 that IsBig asks
        // for.
        emphasis = weight * (isCritical ? size : 1);
        // Six letters keep their full size, eight shrink to 0.81, ten or more stop at 0.72; an
        // empty text divides to infinity and is clamped to 1.
        narrowing = Math.Clamp(UsualLetters / richText.Text.Length, SmallestLong, 1);
        SceneObject.SiblingIndex = isCritical ? int.MaxValue : 0;
        // Comes last, since Bounds multiplies by both factors; afterwards the text may already
        // have ended.
        TakePlace(isPiled: true);
    }

    public void SetAddValueForGold(double value)
    {
        (amount, richText.Text, richText.Color) = (value, Remember(ref gold!, value, "+"), goldColor);
        ShowIcon(Assets.Get<Sprite>("Icons/coin-gold"));
    }

    public void SetAddValueForResource(double value, Color color, int type) =>
        SetAddValueForResource(value, color, TextReward.IconOf((QELReward.Type)type));

    public void SetAddValueForResource(double value, Color color, Sprite? icon)
    {
        (amount, richText.Text, richText.Color) = (value, "+" + NumberHelper.GetNumString(value), color);
        ShowIcon(icon);
    }

    void ShowIcon(Sprite? icon)
    {
        // Set before placing, as TellsSameAs compares the sprites; a kind built without an icon
        // ignores it.
        if (imageIcon is not null)
            imageIcon.Sprite = icon;
        TakePlace(isPiled: false);
    }

    /// <summary>Blows on one target make one number, and so does gold wherever it comes from.</summary>
    bool TellsSameAs(TextMeshValue other) => amount != 0 && other.amount != 0 && type == other.type && IsBig == other.IsBig
        && imageIcon?.Sprite == other.imageIcon?.Sprite && (type == Type.Gold || ReferenceEquals(target, other.target));

    /// <summary>
    /// JoinIn calls this on the older text and then ends the newcomer: 120 and 80 become 200 here,
    /// without more time to stay.
    /// </summary>
    void Add(TextMeshValue other)
    {
        amount += other.amount;
        richText.Text = (type == Type.Damage ? "" : "+") + NumberHelper.GetNumString(amount);
    }
}
