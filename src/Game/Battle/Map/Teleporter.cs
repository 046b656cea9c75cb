namespace Orvantis.Game;

/// <summary>A portal: the way out to a neighbouring map, and the way in from it.</summary>
public sealed class Teleporter : ButtonActivated
{
    const float Fade = 0.4f;

    /// <summary>From the portal to where he comes out.</summary>
    public Vector3 ExitOffset;

    /// <summary>Who came out here, until he has walked away.</summary>
    readonly List<SceneObject> _ignoreList = [];
    readonly List<Collider> touching = [];
    Character? _player;
    ZoneModel? _model;

    public Teleporter() => AutoActivation = true;

    public override void OnCreate() => _model = ZoneModel.Of(SceneObject);

    public override void OnEnable()
    {
        base.OnEnable();
        _ignoreList.Clear();
    }

    public override void TriggerEnter(SceneObject collider)
    {
        if (LevelManager.Instance is not { teleporting: false, curPlayer: { } hero }
            || hero.SceneObject != collider || _ignoreList.Contains(collider) || IsCarriedAway(hero))
            return;

        _player = hero;
        base.TriggerEnter(collider);
        _model?.ShowTeleportEffectAni();
    }

    /// <summary>
    /// Who fights by himself must not leave his stage because a monster stood on a portal. He passes where his player has just led him, and
    /// where he would go on alone.
    /// </summary>
    bool IsCarriedAway(Character hero) => hero.autoType == 1 && !hero._characterMovement!.IsLedTo(Position) && !LevelManager.Instance.LeadsOn(this);

    public override void TriggerExit(SceneObject collider)
    {
        _ignoreList.Remove(collider);
        base.TriggerExit(collider);
    }

    public override void TriggerButtonAction()
    {
        if (!CheckNumberOfUses() || _player.Alive() is not { } hero)
            return;

        ActivateZone();
        Teleport(hero.SceneObject);
    }

    /// <summary>The whole journey to where it leads.</summary>
    public void Teleport(SceneObject collider) => LevelManager.Instance.Teleport(this, collider);

    /// <summary>Who stands beside the portal, not in it, may enter at once.</summary>
    public void AddToIgnoreList(SceneObject objectToIgnore)
    {
        Physics.Overlap(Need<Collider>(), -1, touching);
        if (touching.Exists(one => one.SceneObject == objectToIgnore) && !_ignoreList.Contains(objectToIgnore))
            _ignoreList.Add(objectToIgnore);
    }

    /// <summary>Brings him out at the other portal, and the journey to its end; answers where he stands.</summary>
    public Vector3 Teleport(Teleporter _dest, SceneObject collider)
    {
        var level = LevelManager.Instance;
        var exit = _dest.Position + _dest.ExitOffset;
        var place = level.currentChapterData is { chapter: 0 }
            ? LevelManager.PlaceObjectInBox(collider, exit, GameConst.HumanOffSetBoxVillage)
            : LevelManager.PlaceObjectInRadius(collider, exit, GameConst.HumanOffSetRadius);
        _dest.AddToIgnoreList(collider);
        if (level.curDrone.Alive() is { } drone)
            drone.Position = place + GameConst.DroneOffSet;
        _player.Alive()?.UnFreeze();
        zv.delayCallIgnoreTimeScale(0, level.OnThisJourney(() => level.TeleportSequenceEnd(true, Fade)));
        return place;
    }
}
