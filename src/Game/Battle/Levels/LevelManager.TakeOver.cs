namespace Orvantis.Game;

// Anybody may be master of a shared field and make of its monsters what he likes. Whoever follows him puts them right.
public partial class LevelManager
{
    /// <summary>Seconds, so that nobody has it done all the time by passing the word to and fro.</summary>
    const float TakeOverDelay = 5;

    /// <summary>A crowd may push a monster into a tree.</summary>
    const float PushedAway = 3;

    float untilTakeOver;

    void CountDownTakeOver()
    {
        if (!RoomService.IsMasterClient)
            untilTakeOver = TakeOverDelay;
        else if (untilTakeOver > 0 && User.IsMulti && IsField && IsFighting && (untilTakeOver -= Clock.Delta) <= 0)
            SpawnMonsters();
    }

    /// <summary>
    /// False when the map needs new ones: there are none, or in a field not as many sound ones as it calls for. Those who stay are as strong as the
    /// place again.
    /// </summary>
    bool KeepsMonsters()
    {
        var monsters = Monsters();
        if (!IsField)
            return monsters.Count > 0;

        if (monsters.Count(IsSound) != CountOfField())
        {
            monsters.ForEach(RoomService.Destroy);
            return false;
        }
        foreach (var child in monsters)
            if (child.Get<Character>() is { } monster)
                monster.InitMonsterAttr(monster.monsterSpawn?.MonsterSpawnIdx ?? GetRemainMonsterSpawnIdx());
        return true;
    }

    /// <summary>Neither beyond the walls nor turned into a hero.</summary>
    static bool IsSound(SceneObject monster) =>
        CharacterCsvData.dict.ContainsKey(monster.Name) && WalkMap.Nearest(monster.Position, PushedAway, out _);

    /// <summary>Monsters that its map calls for.</summary>
    int CountOfField()
    {
        var count = 0;
        foreach (var point in MonsterSpawns)
        {
            var worth = CharacterCsvData.dict[GetMonsterTemplateName(currentBattleNum, 0, point.MonsterSpawnIdx)].point;
            if (worth >= BossPoint)
                return count + 1;

            count += (GetModTargetPoint() * point.spawnCount + worth - 1) / worth;
        }
        return count;
    }
}
