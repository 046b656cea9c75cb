/*
 * Creates the hero and his drone for a map and ties the hero's health, EP and upgrade events to
 * handlers of this class. InstantiatePlayableCharacters drops the old hero's handlers, builds the
 * new one as Players[0], then calls InitializeDrone, which places the drone beside curPlayer. The
 * other methods reach the hero through curPlayer or Players and have to accept that none may be
 * there.
 */
namespace Orvantis.Game;

// The player's own hero, and the drone that serves him.
public partial class LevelManager
{
    const string HeroTemplate = "Characters/Human", DroneTemplate = "Characters/Drone";

    /// <summary>The first is the hero.</summary>
    public List<Character> Players = [];
    public Character? curDrone;
    public Brain? curDroneBrain;

    /// <summary>What the hero takes along to the next map.</summary>
    public readonly List<ApplyedDurationEffectInfo> applyedDurationEffectInfos = [];
    public readonly float[] skillCoolTimes = new float[8];

    public Character? curPlayer => Players.Count > 0 ? Players[0].Alive() : null;

    /// <summary>
    /// Without a hero the last recorded position serves, so the fade still has a centre.
    /// </summary>
    Vector3 HeroPlace => curPlayer?.Position ?? lastCurPlayerPosition.AtZ();

    public virtual void InstantiatePlayableCharacters()
    {
        // Has to come before Clear(): it finds the old hero through curPlayer, which reads
        // Players[0].
        ForgetHero();
        Players.Clear();
        if (ZvPunPool.InstantiateObject(HeroTemplate, default, Quaternion.Identity, false)?.Get<Character>() is not { } hero)
            return;

        Players.Add(hero);
        hero.InitPlayerAttr();
        var stats = hero.attributeContainer!;
        User.instance.ChangeAttr(stats, 0);
        if (hero.IsMine && hero._health is { } health)
        {
            health.eventChangeHealth += OnEventChangeHealth;
            stats.eventChangeEp += OnEventChangeEp;
            stats.eventChangeUpgrade += OnChangeUpgrade;
            // Called once by hand, so the handlers get the starting values without waiting for a
            // first change.
            OnEventChangeHealth(health.CurrentHealth, health.MaximumHealth);
            OnEventChangeEp(stats.currentEp, stats.maxEp);
            OnChangeUpgrade();
        }
        if (hero.CharacterType != Character.CharacterTypes.Player)
            Log.Warn("The hero's template is no player: he may not move.", hero);
        InitializeDrone();
    }

    void ForgetHero()
    {
        if (curPlayer is not { _health: { } health, attributeContainer: { } stats })
            return;

        health.eventChangeHealth -= OnEventChangeHealth;
        stats.eventChangeEp -= OnEventChangeEp;
        stats.eventChangeUpgrade -= OnChangeUpgrade;
    }

    /// <summary>
    /// Also removes the drone: when no row fits the equipped index, or no hero is there, a living
    /// drone of one's own is destroyed.
    /// </summary>
    public void InitializeDrone()
    {
        if (curPlayer is { } hero && DroneRow(User.instance.userInfo.equippedDroneIdx) is { } row)
        {
            curDrone = ZvPunPool.InstantiateObject(DroneTemplate, hero.Position + GameConst.DroneOffSet, Quaternion.Identity, false)?.Get<Character>();
            curDrone?.InitDrone(row);
            curDroneBrain = curDrone?.CharacterBrain;
        }
        else if (curDrone.Alive() is { IsMine: true } drone)
            ZvPunPool.DestroyObject(drone.SceneObject);
    }

    /// <summary>
    /// An index outside the list, such as -1, gives null and so no drone; a missing drone list does
    /// the same.
    /// </summary>
    static EquipmentCsvData? DroneRow(int idx) =>
        EquipmentCsvData.typeListDict.GetValueOrDefault(EquipmentCsvData.Type.drone)?.ElementAtOrDefault(idx);

    void FollowHero()
    {
        if (FieldCamera.Instance is not { } camera)
            return;

        // Falls back on the hero's own object when he has no CameraTarget; without a hero the
        // target becomes null.
        camera.Target = curPlayer?.CameraTarget ?? curPlayer?.SceneObject;
        camera.IsFollowing = true;
        camera.RefreshPosition();
    }

    /// <summary>The last picture stays while a lost connection is mended.</summary>
    public void StopFollowingHero()
    {
        if (FieldCamera.Instance is { } camera)
            camera.IsFollowing = false;
    }

    /// <summary>Stand still, all of them.</summary>
    public virtual void FreezeCharacters() => Players.ForEach(static player => player.Freeze());
    public virtual void UnFreezeCharacters() => Players.ForEach(static player => player.UnFreeze());
}
