namespace Orvantis.Game;

// Anybody may be master of a shared field and make of its monsters what he likes. Whoever follows him puts them right.
public partial class LevelManager
{
    /// <summary>Seconds, so that nobody has it done all the time by passing the word to and fro.</summary>
    const float TakeOverDelay = 5;

    /// <summary>A crowd may push a monster into a tree.</summary>
    const float PushedAway = 3;

    float untilTakeOver;

    /// <summary>Also when the word comes back at once: much can be said in one breath.</summary>
    internal void OnMasterSwitched() => untilTakeOver = TakeOverDelay;

    /// <summary>The monsters that the map calls for stay, as strong as the place again. For anything else that belongs to the room new ones come.</summary>
    void TakeOver()
    {
        if (!User.IsMulti || !RoomService.IsMasterClient || !IsField)
            return;

        var monsters = RoomService.views.Values.Where(static view => view.IsRoomView).Select(static view => view.SceneObject).ToList();
        if (monsters.Where(IsInReach).Select(static one => one.Name).Order().SequenceEqual(MonstersOfMap().Select(static one => one.Name).Order()))
        {
            foreach (var child in monsters)
                if (child.Get<Character>() is { } monster)
                    monster.InitMonsterAttr(monster.monsterSpawn?.MonsterSpawnIdx ?? GetRemainMonsterSpawnIdx());
        }
        else
        {
            monsters.ForEach(RoomService.Destroy);
            FillMap();
        }
    }

    static bool IsInReach(SceneObject monster) => WalkMap.Nearest(monster.Position, PushedAway, out _);
}
