/*
 * Fills the map with monsters and answers with the points that each is worth. SpawnMonsters either
 * sets the countdown of a defence or calls FillMap, which takes point and name pairs from
 * MonstersOfMap and hands them to Spawn. Monsters worth BossPoint or more end the filling, so that
 * such a one is the last to come. In a room only the master may spawn, and the public methods
 * check this through MayNotSpawn.
 */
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
        // A defence gets no monsters here: its kill count returns to zero and a countdown of 5
        // seconds to the first wave begins.
        if (IsDefense)
        {
            (remainDefenseSpawnTime, defenseInfo.killedOrGoalMonsterCount) = (FirstWaveDelay, 0);
            return;
        }
        // Who becomes master by coming finds the monsters of those who were here before.
        if (currentChapterData is { chapter: > 0 } && !(User.IsMulti && GetCurrentMonsterCount() > 0))
            FillMap();
    }

    /// <summary>
    /// Callers must have checked MayNotSpawn, since neither this nor the private SpawnMonster does.
    /// The names are drawn while the loop runs, one just before each spawn.
    /// </summary>
    void FillMap()
    {
        foreach (var (point, name) in MonstersOfMap())
            if (SpawnMonster(point, name) >= BossPoint)
                return;

        // Reached only when no spawn point brought a monster worth 10 or more, so these modes do
        // not get a second boss.
        if (currentChapterData is { chapter: Modes.Boss or Modes.Guild or Modes.Satellite })
            SpawnBossMonster(currentBackground.Alive()?.Find("Enemies/BossSpawn")?.Position ?? default);
    }

    /// <summary>Whom the map calls for, and where. A boss needs it for himself.</summary>
    IEnumerable<(MonsterSpawn Point, string Name)> MonstersOfMap()
    {
        foreach (var point in MonsterSpawns)
        {
            var budget = GetModTargetPoint() * point.spawnCount;
            // The last monster may overshoot the budget: with 12 points and monsters worth 5 the
            // sum runs 5, 10, 15, so three come. Counting those made as well ends the loop when
            // monsters are worth 0, after 12 of them.
            for (int sum = 0, made = 0; sum < budget && made < budget; made++)
            {
                var name = NameOfNext(point);
                var worth = CharacterCsvData.dict[name].point;
                yield return (point, name);
                if (worth >= BossPoint)
                    yield break;
                // In a dungeon each counts as 2 whatever its worth, so a budget of 12 always gives
                // six monsters, unless one worth 10 or more ends the list.
                sum += currentChapterData is { chapter: Modes.Dungeon } ? 2 : worth;
            }
        }
    }

    string NameOfNext(MonsterSpawn point) => GetMonsterTemplateName(currentBattleNum, defenseInfo.waveIdx, point.MonsterSpawnIdx);

    /// <summary>What one weight of a spawn point is worth.</summary>
    public int GetModTargetPoint() => currentChapterData?.chapter switch { Modes.Guild => 1, Modes.Defense or Modes.GuildDefense => 3, _ => 6 };

    public int SpawnMonster(MonsterSpawn monsterSpawn) => MayNotSpawn ? 0 : SpawnMonster(monsterSpawn, NameOfNext(monsterSpawn));

    int SpawnMonster(MonsterSpawn point, string name)
    {
        var (place, offset) = GetSpawnPosition(point, (int)CharacterCsvData.dict[name].rank);
        return Spawn(name, place, offset, point.MonsterSpawnIdx);
    }

    public int SpawnBossMonster(Vector3 spawnPos) =>
        MayNotSpawn || currentChapterData is not { } chapter ? 0 : Spawn(TemplateOf(chapter.mobId1), spawnPos, default, NoSpawnPoint);

    /// <summary>
    /// Returns the worth of the new monster, or 0 when none could be made, which FillMap takes as
    /// no boss. The object is named after its template because TakeOver compares these names with
    /// those the map calls for.
    /// </summary>
    int Spawn(string template, Vector3 place, Vector3 offset, int spawnPoint)
    {
        // Outside a defence the place moves to walkable ground within 10, and the moved place is
        // what the monster keeps as its spawnPosition.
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

        // Up to five draws, each at most 1.8 away on either axis; the first with no obstacle
        // within 0.3 wins. If all fail, the monster stands on the point itself with no offset.
        for (var i = 0; i < redraws; i++)
        {
            var offset = new Vector3(Chance.Range(-SpawnSpread, SpawnSpread), Chance.Range(-SpawnSpread, SpawnSpread), 0);
            if (Physics.OverlapCircle((monsterSpawn.Position + offset).XY(), SpawnRoom, BattleLayers.ObstaclesMask, inTheWay) == 0)
                return (monsterSpawn.Position + offset, offset);
        }
        return (monsterSpawn.Position, default);
    }
}
