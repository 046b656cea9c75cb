namespace Orvantis.Game;

/// <summary>The wishing well of the village: it stirs for everybody and opens for the player.</summary>
public sealed class VillageWellActivatedZone : ButtonActivated
{
    const float PulseTime = 0.3f, Breath = 0.012f;

    SceneObject? _model;
    Vector3 _modelOriScale;
    float curTime;

    public override void OnCreate()
    {
        _model = SceneObject.Children.FirstOrDefault();
        _modelOriScale = _model?.LocalScale ?? Vector3.One;
        OnActivation.Add(static () => LevelManager.Instance.Alive()?.OnVillageRewardWellZoneActivation());
    }

    public override void OnEnable()
    {
        base.OnEnable();
        curTime = 0;
    }

    /// <summary>Stone does not float: it breathes.</summary>
    public override void OnFrame()
    {
        base.OnFrame();
        if (_model is not { } model || User.instance is not { started: true } || IsPulsing)
            return;

        curTime += Clock.Delta;
        model.LocalScale = _modelOriScale * new Vector3(1, 1 + Breath * MathF.Sin(2 * curTime), 1);
    }

    bool IsPulsing => pulse is { IsActive: true };
    Tween? pulse;

    public override void TriggerEnter(Character visitor)
    {
        if (LevelManager.Instance.Alive() is not { teleporting: false, curPlayer: { } hero } || !visitor.IsHuman)
            return;

        ShowEffectAni();
        if (visitor == hero)
            base.TriggerEnter(visitor);
    }

    public void ShowEffectAni()
    {
        if (_model is not { } model)
            return;

        pulse?.Kill(complete: true);
        pulse = Tween.To(() => model.LocalScale, scale => model.LocalScale = scale, _modelOriScale * 1.1f, PulseTime).Ease(Ease.InCubic).Loop(2, back: true)
            .OnComplete(() => model.LocalScale = _modelOriScale).Link(model);
    }
}
