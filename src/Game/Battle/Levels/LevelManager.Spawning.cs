namespace Orvantis.Game;

// Monsters come from the points of the map; only the master of a room calls them.
public partial class LevelManager
{
    const int BossPoint = 10, NoSpawnPoint = -99;
    const float SpawnSpread = 1.8f, SpawnRoom = 0.3f, WalkableWithin = 10, FirstWaveDelay = 5;

    readonly List<Collider> inTheWay = [];

    internal static bool MayNotSpawn => User.IsMulti && !RoomService.IsMasterClient;

    public virtual void SpawnMonsters()
    {
        if (MayNotSpawn)
        {
            remainDefenseSpawnTime = 0;
            return;
        }
        if (IsDefense)
        {
            (remainDefenseSpawnTime, defenseInfo.killedOrGoalMonsterCount) = (FirstWaveDelay, 0);
            return;
        }
        // Who becomes master by coming finds the monsters of those who were here before.
        if (currentChapterData is not { chapter: > 0 } chapter || User.IsMulti && KeepsMonsters())
            return;

        foreach (var point in MonsterSpawns)
            if (!Fill(point, GetModTargetPoint() * point.spawnCount))
                return;

        if (chapter.chapter is Modes.Boss or Modes.Guild or Modes.Satellite)
            SpawnBossMonster(currentBackground.Alive()?.Find("Enemies/BossSpawn")?.Position ?? default);
    }

    /// <summary>A boss needs the map for himself: then it answers false.</summary>
    bool Fill(MonsterSpawn point, int budget)
    {
        for (int sum = 0, made = 0; sum < budget && made < budget; made++)
        {
            var worth = SpawnMonster(point);
            if (worth >= BossPoint)
                return false;
            sum += currentChapterData is { chapter: Modes.Dungeon } ? 2 : worth;
        }
        return true;
    }

    /// <summary>What one weight of a spawn point is worth.</summary>
    public int GetModTargetPoint() => currentChapterData?.chapter switch { Modes.Guild => 1, Modes.Defense or Modes.GuildDefense => 3, _ => 6 };

    public int SpawnMonster(MonsterSpawn monsterSpawn)
    {
        if (MayNotSpawn)
            return 0;

        var name = GetMonsterTemplateName(currentBattleNum, defenseInfo.waveIdx, monsterSpawn.MonsterSpawnIdx);
        var row = CharacterCsvData.dict[name];
        var (place, offset) = GetSpawnPosition(monsterSpawn, (int)row.rank);
        return Spawn(name, place, offset, monsterSpawn.MonsterSpawnIdx);
    }

    public int SpawnBossMonster(Vector3 spawnPos) =>
        MayNotSpawn || currentChapterData is not { } chapter ? 0 : Spawn(TemplateOf(chapter.mobId1), spawnPos, default, NoSpawnPoint);

    int Spawn(string template, Vector3 place, Vector3 offset, int spawnPoint)
    {
        if (!IsDefense)
            WalkMap.Nearest(place, WalkableWithin, out place);
        if (ZvPunPool.InstantiateObject("Characters/" + template, place, Quaternion.Identity, true)?.Get<Character>() is not { } monster)
            return 0;

        (monster.spawnPosition, monster.spawnOffSet, monster.SceneObject.Name) = (place, offset, template);
        monster.InitMonsterAttr(spawnPoint);
        return CharacterCsvData.dict[template].point;
    }

    /// <summary>Common monsters stand around the point, the others and defenders' foes on it.</summary>
    public virtual (Vector3 Position, Vector3 OffSet) GetSpawnPosition(MonsterSpawn monsterSpawn, int rank)
    {
        const int redraws = 5;
        if (rank > (int)Rank.uncommon || IsDefense)
            return (monsterSpawn.Position, default);

        for (var i = 0; i < redraws; i++)
        {
            var offset = new Vector3(Chance.Range(-SpawnSpread, SpawnSpread), Chance.Range(-SpawnSpread, SpawnSpread), 0);
            if (Physics.OverlapCircle((monsterSpawn.Position + offset).XY(), SpawnRoom, BattleLayers.ObstaclesMask, inTheWay) == 0)
                return (monsterSpawn.Position + offset, offset);
        }
        return (monsterSpawn.Position, default);
    }
}
