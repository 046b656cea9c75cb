/*
 * Turns a background into a night at the fire and back. ShowBonFire is the way in: LightUp takes
 * fire and fireflies from the manager's pools, swaps materials, starts the flicker and blends the
 * mood of the screen, and PutOut returns light, materials and mood to the values LightUp noted.
 * Both move the flames through Fade, whose tweens are kept so that a later change or OnDisable can
 * end them. The noted values hold only if no earlier fade is still moving them, which sets the
 * order of steps in LightUp.
 */
namespace Orvantis.Game;

public sealed partial class BackgroundScroll
{
    /// <summary>
    /// Only particles with the first name are faded; views with the second are passed over when the
    /// lit material goes on.
    /// </summary>
    const string FireName = "bonfire", DarkName = "Dark";
    const float FadeTime = 0.3f, FlickerTime = 0.35f, FlickerShare = 0.98f;

    static readonly Vector3 firePlace = new(0, 0, 2.5f), fireflyPlace = new(0, 3.61f, -5.5f);

    /// <summary>A night at the fire: things glow, the rim is dark, colours are a little paler and softer.</summary>
    static readonly Mood fireMood = new(0.85f, 7, 0.5f, -0.04f, -0.02f);

    public SceneObject? bonFire;

    SceneObject? _firefly;
    Material? _oriBackgroundMat;
    Light? _light;
    float _oriLightIntensity;
    Tween[] _bonFireFadeTweens = [];
    Mood _oriMood;

    public bool showedBonFire { get; set; }

    public void ShowBonFire(List<AttributeContainer> attrs, bool show, bool immediate)
    {
        // Without a manager the flag stays as it was, so the same call can still take effect
        // later.
        if (show == showedBonFire || BackgroundScrollManager.Instance is not { } manager)
            return;

        showedBonFire = show;
        var dur = immediate ? 0 : FadeTime;
        if (show)
            LightUp(manager, dur);
        else
            PutOut(manager, dur);

        // At the fire characters are pictures, so that it can light them.
        foreach (var attr in attrs)
            if (attr.SceneObject.GetBelow<SpriteFromRenderTexture>() is { } picture)
                picture.SceneObject.Active = show;
    }

    void LightUp(BackgroundScrollManager manager, float dur)
    {
        // What still goes out from the last time is gone now, so that the values to come back to are the true ones.
        EndFades(complete: true);
        manager.SetNightColor(dur, 0);

        // Has to be set before Fade, which looks for the flames below bonFire.
        bonFire = Take(manager.bonfirePool, manager, firePlace);
        _bonFireFadeTweens = Fade(from: 0, to: 1, dur);
        _light = bonFire?.GetBelow<Light>();
        if (_light is { } light)
        {
            light.SceneObject.Active = true;
            // Noted before the flicker starts, or PutOut would bring back a value from the middle
            // of it. An intensity of 2 swings between 2 and 1.96.
            _oriLightIntensity = light.Intensity;
            Tween.To(() => light.Intensity, intensity => light.Intensity = intensity, light.Intensity * FlickerShare, FlickerTime)
                .Ease(Ease.InOutFlash).Loop(back: true).Target(light);
        }

        _oriBackgroundMat = backgroundSpriteRenderers.FirstOrDefault()?.Material;
        if (manager.litSpriteMaterial.Alive() is { } lit)
            foreach (var view in backgroundSpriteRenderers)
                if (view.Name != DarkName)
                    view.Material = lit;

        _firefly = Take(manager.fireflyPool, manager, fireflyPlace);
        if (manager.postProcessVolume.Alive() is { } volume)
        {
            // An older turn back is finished first: its end switches the volume off, so enabling
            // has to follow, and the mood noted below is the settled one.
            Tween.KillOf(volume, complete: true);
            volume.Enabled = true;
            _oriMood = Mood.Of(volume);
            Turn(volume, fireMood, dur);
        }
    }

    void PutOut(BackgroundScrollManager manager, float dur)
    {
        manager.SetNormalColor(dur, 0);
        if (_light.Alive() is { } light)
        {
            // A flicker still running would write over the restored intensity.
            Tween.KillOf(light);
            light.Intensity = _oriLightIntensity;
        }

        // Stopped where they are and not completed, so that the flames go out from the alpha they
        // have reached.
        EndFades(complete: false);
        _bonFireFadeTweens = Fade(from: null, to: 0, dur);
        // Without flames there is no tween that could call PutAway at its end.
        if (_bonFireFadeTweens.Length == 0)
            PutAway();

        if (_oriBackgroundMat is { } material)
            foreach (var view in backgroundSpriteRenderers)
                view.Material = material;

        if (manager.postProcessVolume.Alive() is { } volume)
        {
            Tween.KillOf(volume);
            Turn(volume, _oriMood, dur, () => volume.Enabled = false);
        }
    }

    static void Turn(ScreenEffect volume, Mood to, float dur, Action? then = null)
    {
        // Read once at the start, while share runs from 0 to 1: a vignette going from 0.1 to 0.5
        // stands at 0.3 halfway. With no duration the turn is completed at once, callback
        // included.
        var from = Mood.Of(volume);
        var turn = Tween.Run(0, 1, dur, share => Mood.Between(from, to, share).Put(volume)).Target(volume).OnComplete(() => then?.Invoke());
        if (dur == 0)
            turn.Complete();
    }

    static SceneObject? Take(ZvObjectPool? pool, BackgroundScrollManager manager, Vector3 place)
    {
        if (pool.Alive() is not { } full || !full.TryGetNextObject(place, Quaternion.Identity, out var taken, manager.SceneObject, true))
            return null;

        // Only height and depth come from the given place; X is the middle of the screen as the
        // camera sees it now.
        taken.Position = place with { X = GetWorldBoundary(0).center.X };
        return taken;
    }

    /// <summary>The flames alone; once the first of them is out, the fire and its fireflies are put away.</summary>
    Tween[] Fade(float? from, float to, float dur)
    {
        var flames = bonFire.Alive()?.GetAllBelow<Particles>().FindAll(static particles => particles.Name == FireName) ?? [];
        var fades = new Tween[flames.Count];
        for (var i = 0; i < fades.Length; i++)
        {
            if (from is { } alpha)
                flames[i].DOFadeComplete(alpha);
            fades[i] = flames[i].DOFade(to, dur);
        }
        // The fades last equally long, so one is enough to carry PutAway. It is attached before
        // the completion below, which has to set it off when the duration is 0.
        if (to == 0 && fades.Length > 0)
            fades[0].OnComplete(PutAway);
        if (dur == 0)
            foreach (var fade in fades)
                fade.Complete();
        return fades;
    }

    void PutAway()
    {
        foreach (var thing in (SceneObject?[])[bonFire, _firefly])
            if (thing.Alive() is { } shown)
                shown.Active = false;
    }

    /// <summary>
    /// Completing a fade-out also runs its PutAway; killing without completing leaves the flames at
    /// their present alpha.
    /// </summary>
    void EndFades(bool complete)
    {
        foreach (var fade in _bonFireFadeTweens)
            fade.Kill(complete);
        _bonFireFadeTweens = [];
    }

    readonly record struct Mood(float BloomThreshold, float BloomIntensity, float Vignette, float Saturation, float Contrast)
    {
        public static Mood Of(ScreenEffect volume) =>
            new(volume.BloomThreshold, volume.BloomIntensity, volume.Vignette, volume.Saturation, volume.Contrast);

        public static Mood Between(Mood a, Mood b, float share) => new(
            float.Lerp(a.BloomThreshold, b.BloomThreshold, share), float.Lerp(a.BloomIntensity, b.BloomIntensity, share),
            float.Lerp(a.Vignette, b.Vignette, share), float.Lerp(a.Saturation, b.Saturation, share), float.Lerp(a.Contrast, b.Contrast, share));

        public void Put(ScreenEffect volume) =>
            (volume.BloomThreshold, volume.BloomIntensity, volume.Vignette, volume.Saturation, volume.Contrast) =
            (BloomThreshold, BloomIntensity, Vignette, Saturation, Contrast);
    }
}
