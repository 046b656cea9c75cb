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
    /// False when the map needs new ones: there are none, or those of a field aren't the ones that it calls for. Those who stay are as strong as
    /// the place again.
    /// </summary>
    bool KeepsMonsters()
    {
        var monsters = Monsters();
        if (!IsField)
            return monsters.Count > 0;

        if (!monsters.Where(IsInReach).Select(static monster => monster.Name).Order().SequenceEqual(MonstersOfField().Order()))
        {
            monsters.ForEach(RoomService.Destroy);
            return false;
        }
        foreach (var child in monsters)
            if (child.Get<Character>() is { } monster)
                monster.InitMonsterAttr(monster.monsterSpawn?.MonsterSpawnIdx ?? GetRemainMonsterSpawnIdx());
        return true;
    }

    static bool IsInReach(SceneObject monster) => WalkMap.Nearest(monster.Position, PushedAway, out _);

    /// <summary>By their names.</summary>
    IEnumerable<string> MonstersOfField()
    {
        foreach (var point in MonsterSpawns)
        {
            var name = GetMonsterTemplateName(currentBattleNum, 0, point.MonsterSpawnIdx);
            var worth = CharacterCsvData.dict[name].point;
            for (var sum = 0; sum < GetModTargetPoint() * point.spawnCount; sum += worth)
            {
                yield return name;
                if (worth >= BossPoint)
                    yield break;
            }
        }
    }
}
