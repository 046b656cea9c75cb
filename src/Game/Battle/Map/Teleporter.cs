namespace Orvantis.Game;

/// <summary>A portal: the way out to a neighbouring map, and the way in from it.</summary>
public sealed class Teleporter : ButtonActivated
{
    const float PulseTime = 0.2f, SpinTime = 0.4f, GlowTime = 0.6f, Fade = 0.4f;

    /// <summary>From the portal to where he comes out.</summary>
    public Vector3 ExitOffset;
    public Particles? dust, circle;

    /// <summary>Who came out here, until he has walked away.</summary>
    readonly List<SceneObject> _ignoreList = [];
    Character? _player;
    SceneObject? _model;
    Vector3 _modelOriScale;

    public override void OnCreate()
    {
        _model = SceneObject.Children.FirstOrDefault();
        _modelOriScale = _model?.LocalScale ?? Vector3.One;
    }

    public override void TriggerEnter(Character visitor)
    {
        if (LevelManager.Instance.Alive() is not { teleporting: false } level || _ignoreList.Contains(visitor.SceneObject) || visitor != level.curPlayer || IsCarriedAway(visitor))
            return;

        _player = visitor;
        base.TriggerEnter(visitor);
        ShowTeleportEffectAni();
    }

    /// <summary>Who fights by himself must not leave his stage because a monster stood on a portal.</summary>
    static bool IsCarriedAway(Character hero) => hero.autoType == 1 && !CharacterAbility.IsMoveInput();

    public override void TriggerExit(Character visitor)
    {
        _ignoreList.Remove(visitor.SceneObject);
        base.TriggerExit(visitor);
    }

    public override void TriggerButtonAction()
    {
        if (!CheckNumberOfUses() || _player.Alive() is not { } hero)
            return;

        ActivateZone();
        LevelManager.Instance.Teleport(this, hero.SceneObject);
    }

    public void AddToIgnoreList(SceneObject objectToIgnore)
    {
        if (!_ignoreList.Contains(objectToIgnore))
            _ignoreList.Add(objectToIgnore);
    }

    /// <summary>Brings him out at the other portal, and the journey to its end; answers where he stands.</summary>
    public Vector3 Teleport(Teleporter _dest, SceneObject collider)
    {
        _dest.AddToIgnoreList(collider);
        var level = LevelManager.Instance;
        var exit = _dest.Position + _dest.ExitOffset;
        var place = level.currentChapterData is { chapter: 0 }
            ? LevelManager.PlaceObjectInBox(collider, exit, GameConst.HumanOffSetBoxVillage)
            : LevelManager.PlaceObjectInRadius(collider, exit, GameConst.HumanOffSetRadius);
        if (level.curDrone.Alive() is { } drone)
            drone.Position = place + GameConst.DroneOffSet;
        _player.Alive()?.UnFreeze();
        zv.delayCallIgnoreTimeScale(0, () => level.TeleportSequenceEnd(true, Fade));
        return place;
    }

    void ShowTeleportEffectAni()
    {
        if (_model is not { } model)
            return;

        Tween.KillOf(model, complete: true);
        Tween.To(() => model.LocalScale, scale => model.LocalScale = scale, _modelOriScale * 1.1f, PulseTime).Ease(Ease.InCubic).Loop(2, back: true)
            .Target(model).OnComplete(() => model.LocalScale = _modelOriScale).Link(model);
        if (dust?.SceneObject is { } whirl)
            Tween.Run(0, 360, SpinTime, angle => whirl.LocalAngles = new(0, angle % 360, 0)).Ease(Ease.InOutCubic).Target(model).Link(model);
        foreach (var particles in new[] { dust, circle })
            if (particles is not null)
            {
                var rest = particles.Color;
                particles.Color = ZvColor.PastelYellowBright;
                Tween.To(() => particles.Color, color => particles.Color = color, rest, GlowTime).Ease(Ease.InExpo).Target(model).Link(model);
            }
    }
}
