/*
 * Draws the hero's life, energy and combat power on the widgets of the hud, any of which may be
 * missing. The handlers for life and energy remember the last pair of values and return early when
 * neither has changed. Life goes straight to its bar, while energy glides there by a tween that a
 * newer value replaces.
 */
namespace Orvantis.Game;

// The hero's life, energy and combat power on the battle screen.
public partial class LevelManager
{
    const float EpBarTime = 0.3f, EpShortTime = 0.5f, EpShake = 5;

    /// <summary>What was drawn last; nothing yet.</summary>
    public double prevHealth = -1, prevMaxHealth = -1, prevEp = -1, prevMaxEp = -1;

    public void OnEventChangeHealth(double CurrentHealth, double MaximumHealth)
    {
        // The remembered values start at -1, so the first report is drawn even when the hero has 0
        // left.
        if (CurrentHealth == prevHealth && MaximumHealth == prevMaxHealth)
            return;

        (prevHealth, prevMaxHealth) = (CurrentHealth, MaximumHealth);
        if (hud.textHealth != null)
            hud.textHealth.Text = Status("81e42b", "HP", CurrentHealth, MaximumHealth);
        hud.faceHealthBar.Alive()?.UpdateBar(CurrentHealth, 0, MaximumHealth);
    }

    public void OnEventChangeEp(double CurrentEp, double MaximumEp)
    {
        if (CurrentEp == prevEp && MaximumEp == prevMaxEp)
            return;

        (prevEp, prevMaxEp) = (CurrentEp, MaximumEp);
        if (hud.textEp != null)
            hud.textEp.Text = Status("00faff", "EP", CurrentEp, MaximumEp);
        if (hud.faceEpBar is not { } bar || bar == null)
            return;

        // A glide still under way must stop first, or two tweens would write the same fill. The
        // new one starts from the fill now shown: 30 of 120 energy glides to 0.25.
        Tween.KillOf(bar);
        Tween.To(() => bar.Fill, fill => bar.Fill = fill, (float)Math.Clamp(CurrentEp / MaximumEp, 0, 1), EpBarTime)
            .Ease(Ease.InOutCubic).Real().Target(bar).Link(bar.SceneObject);
    }

    /// <summary>A skill asks for more energy than the hero has.</summary>
    public void ShowEpNotEnough()
    {
        if (hud.faceEpBar is not { } bar || bar == null || bar.SceneObject.Parent is not { UiRect: { } gauge } whole)
            return;

        bar.SceneObject.DOSparkle(EpShortTime, 1, SquashOption.None, Color.Hex("FF0000"), 1, Ease.OutFlash, maxScale: -1);
        // Completing the last shake puts the gauge back at rest before the new one reads its
        // place; otherwise quick repeats could shift it for good.
        Tween.KillOf(whole, complete: true);
        Tween.Shake(() => gauge.AnchoredPosition.AtZ(), place => gauge.AnchoredPosition = place.XY(), new(EpShake, 0, 0), EpShortTime, randomness: 0)
            .Target(whole).Link(whole);
    }

    public void OnChangeUpgrade()
    {
        if (hud.textPower != null && User.instance.attrList is [{ } hero, ..])
            hud.textPower.Text = string.Format("<color=#ffff00>전투력</color> {0}".LC(), NumberHelper.GetNumString(hero.GetPower()));
    }

    /// <summary>
    /// The share is rounded to a whole percent: 45 of 60 gives 75%.
    /// </summary>
    static string Status(string color, string name, double now, double most) =>
        $"<color=#{color}>{name}</color> {NumberHelper.GetNumString(now)} ({(now / most * 100).ToStringLC("N0")}%)";
}
