namespace Orvantis.Game;

/// <summary>Plays short lights over the screens; beyond its limit the oldest gives way to the newest.</summary>
public abstract class FxUiPlayer : Component
{
    const float Fading = 0.5f;

    public int maxUiCount = 10;

    /// <summary>The fades of one effect in each slot.</summary>
    protected List<Tween>?[] _uiEnchantTweens = [];
    protected int _uiEnchantTweensIdx;

    public override void OnCreate() => _uiEnchantTweens = new List<Tween>?[maxUiCount];

    public void StopAllEffects()
    {
        foreach (var fades in _uiEnchantTweens)
            foreach (var fade in fades ?? [])
                fade.SafeKill();
        foreach (var pool in Pools)
            pool.ReturnObjectAll();
    }

    protected abstract IEnumerable<ZvObjectPool> Pools { get; }

    /// <summary>The effect that had the slot ends first.</summary>
    protected List<Tween> TakeSlot()
    {
        _uiEnchantTweensIdx = (_uiEnchantTweensIdx + 1) % _uiEnchantTweens.Length;
        foreach (var fade in _uiEnchantTweens[_uiEnchantTweensIdx]?.ToArray() ?? [])
            fade.SafeKill(true);
        return _uiEnchantTweens[_uiEnchantTweensIdx] = [];
    }

    protected void FreeSlot(List<Tween> fades)
    {
        fades.Clear();
        var slot = Array.IndexOf(_uiEnchantTweens, fades);
        if (slot >= 0)
            _uiEnchantTweens[slot] = null;
    }

    protected static SceneObject? Take(ZvObjectPool pool, Vector3 position, float scale)
    {
        if (!pool.TryGetNextObject(out var effect))
            return null;

        (effect.Position, effect.LocalScale) = (position, new(scale));
        return effect;
    }

    /// <summary>How long it stays before it fades, and how long that takes.</summary>
    protected static (float Wait, float Fade) Times(float seconds)
    {
        var fade = seconds > 1 ? Fading : seconds * 0.5f;
        return (seconds - fade, fade);
    }

    protected static Tween FadeTo(Particles light, float alpha, float seconds, float delay) =>
        Tween.To(() => light.Color.A, value => light.Color = light.Color with { A = value }, alpha, seconds)
            .Real().Ease(Ease.InCubic).After(delay).Link(light.SceneObject);
}
