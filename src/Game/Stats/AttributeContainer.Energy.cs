/*
 * Runs the regeneration clock and keeps energy within its range. Regenerate counts down
 * remainRegenTime and calls RegenLifeAndEp at each beat for the living. Regeneration and spending
 * both go through SetCurrentEp, which limits the value and applies it through SetCurEp_, directly
 * when alone or as a message in a room. SetCurEp_ stores it, raises the event and may turn gained
 * energy into healing.
 */
namespace Orvantis.Game;

// Life and energy come back in beats; skills spend energy.
public partial class AttributeContainer
{
    public double currentEp = 10, maxEp = 10;

    /// <summary>Seconds between two beats, and to the next.</summary>
    public float regenTime = 2, remainRegenTime = 2;

    void Regenerate()
    {
        if (User.instance is not { started: true } || remainRegenTime <= 0)
            return;
        if (User.IsMulti && !IsMine && character is { isAi: false })
            return;

        remainRegenTime -= Clock.Step;
        if (remainRegenTime > 0 || health == null)
            return;

        if (!health!.IsDead())
            RegenLifeAndEp();
        else if (IsOwnHero)
            health.FallWithoutNews();

        var faster = GetStatValue(AttributeType.life50RegenLife);
        // Added rather than assigned, so the overshoot of the last step is not lost: from -0.01 a
        // beat of 2 seconds leaves 1.99. At half life or less a bonus of 100 cuts the beat to 2 /
        // (1 + 1) = 1 second.
        remainRegenTime += faster > 0 && health.GetHealthRatio() <= 0.5f ? regenTime / (float)(1 + faster * 0.01) : regenTime;
    }

    /// <summary>One beat; the village is a good place to rest.</summary>
    public void RegenLifeAndEp()
    {
        var rest = LevelManager.Instance?.currentChapterData is { chapter: 0 } ? 2 : 1;
        health.Alive()?.AddHealth(GetStatValue(AttributeType.regenLife) * rest);
        eventRegenLife?.Invoke(SceneObject);
        SetCurrentEp(currentEp + GetStatValue(AttributeType.regenEp) * rest);
    }

    /// <summary>In a room only its owner's side decides.</summary>
    public void SetCurrentEp(double value)
    {
        // The inner Max matters because Math.Clamp throws when its upper bound lies below the
        // lower one.
        value = Math.Clamp(value, 0, Math.Max(0, maxEp));
        if (!User.IsMulti)
            SetCurEp_(value);
        else if (IsMine && IsPlayerType)
            Send(nameof(SetCurEp_), value);
    }

    [RoomMessage]
    public void SetCurEp_(double value)
    {
        var old = currentEp;
        currentEp = value;
        eventChangeEp?.Invoke(value, maxEp);

        // Only a gain heals: from 10 to 30 energy with a bonus of 50 gives 50 * 20 * 0.01 = 10
        // life. In a room only the owner's side does it, or the heal would be repeated on each
        // side.
        var healing = GetStatValue(AttributeType.regenEpLifeBonus);
        if (currentEp > old && healing > 0 && (!User.IsMulti || IsMine))
            health.Alive()?.ApplyHeal(SceneObject, healing * (currentEp - old) * 0.01, isCritical: false, bySurvive: false, ignoreHealBan: false);
    }

    [RoomMessage]
    public void SetMaxEp_(double value) => maxEp = value;

    public float GetRemainEpRate() => (float)(currentEp / maxEp);

    /// <summary>Pays a share of the greatest energy, or nothing at all.</summary>
    public bool ConsumeEpRate(float consumeRate)
    {
        if (consumeRate == 0)
            return true;

        // With 200 at most and a rate of 0.25 the price is 50, and having exactly 50 is enough.
        var price = maxEp * consumeRate;
        if (currentEp < price)
            return false;

        SetCurrentEp(currentEp - price);
        return true;
    }

    public void OnStartFever() => ShowFever(true);
    public void OnEndFever() => ShowFever(false);

    void ShowFever(bool shown)
    {
        if (fxFever != null)
            fxFever!.Active = shown;
    }

    public void OnChangeShadows(bool isRealShadows)
    {
        if (shadow != null)
            shadow!.Active = ShadowManager.isRealShadows == 0;
    }
}
