/*
 * Makes the first child of the zone bob and lets the zone react to visitors. TriggerEnter shows
 * the effect for any human character, but passes only the player's own hero, or a thing without a
 * Character, on to the base class and its checks. An activation there raises OnActivation, whose
 * listener from OnCreate tells the LevelManager.
 */
namespace Orvantis.Game;

/// <summary>The wishing well of the village: it stirs for everybody and opens for the player.</summary>
public sealed class VillageWellActivatedZone : ButtonActivated
{
    const float SwellTime = 0.3f, GlowTime = 1, BobHeight = 0.1f, BobSpeed = 2;

    /// <summary>A wish that floats over the well, and the well itself.</summary>
    SceneObject? _model;
    ZoneModel? wish, well;
    float _modelOriY, curTime;

    public VillageWellActivatedZone() => AutoActivation = true;

    public override void OnCreate()
    {
        // Children are told apart by order alone: the first floats and swells, the second glows.
        // Either may be missing, and its effect is then left out.
        if (SceneObject.Children is [var first, ..])
            (_model, wish, _modelOriY) = (first, new(first), first.LocalPosition.Y);
        if (SceneObject.Children is [_, var second, ..])
            well = new(second);
        OnActivation.Add(static () => LevelManager.Instance?.OnVillageRewardWellZoneActivation());
    }

    public override void OnEnable()
    {
        base.OnEnable();
        curTime = 0;
    }

    /// <summary>
    /// Back to the resting height, so a zone that is switched off does not stay stuck halfway.
    /// </summary>
    public override void OnDisable() => Float(0);

    public override void OnFrame()
    {
        base.OnFrame();
        // The sine of 2 * curTime takes about 3.14 seconds for a round and moves the model 0.1 up
        // and down.
        if (User.instance is { started: true })
            Float(BobHeight * MathF.Sin(BobSpeed * (curTime += Clock.Delta)));
    }

    void Float(float height)
    {
        if (_model is { } model)
            model.LocalPosition = model.LocalPosition with { Y = _modelOriY + height };
    }

    public override void TriggerEnter(SceneObject collider)
    {
        if (LevelManager.Instance is not { teleporting: false, curPlayer: { } hero })
            return;

        if (collider.Get<Character>() is { } visitor)
        {
            if (!visitor.IsHuman)
                return;

            ShowEffectAni();
            // Other people's heroes have had their effect by now and must not open the well here.
            if (visitor != hero)
                return;
        }
        base.TriggerEnter(collider);
    }

    public void ShowEffectAni()
    {
        wish?.Swell(SwellTime);
        well?.Glow(GlowTime);
    }
}
