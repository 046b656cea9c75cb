/*
 * Assembles a battle by hand on a bare map, without the full game's scene. The constructor loads
 * the tables, adds the map and the managers to the scene, builds the walk map, fills the user's
 * record, and only then places the hero, because he takes his stats and skills from there. Tests
 * add monsters, strangers or a drone, then let time pass with Run or RunUntil and read Errors.
 */
namespace Orvantis.Game.Tests;

/// <summary>A small map with the player's hero on it, and whatever monsters a test wants.</summary>
sealed class Battleground : IDisposable
{
    readonly Host host = new(new HostOptions { Seed = 5 });

    public Character Hero { get; }
    public List<Character> Monsters { get; } = [];
    public LevelManager Level { get; }
    public SceneObject Map { get; }

    /// <param name="skills">His page; his level is 1 unless a test changes his stats.</param>
    public Battleground(int auto = 1, params string[] skills)
    {
        // Stored before the scene is made, and given to the hero himself at the end, so that both
        // agree.
        Preferences.Set("_auto_", auto);
        var tables = TableBatches.LoadAll();
        host.RunUntil(() => tables.IsCompleted, atMost: 5);
        Map = BuildMap();
        Level = new LevelManager { levelItemsParent = new("Level"), currentBackground = Map, currentChapterData = ChapterCsvData.dictList[1][0] };
        Scene.Current.Add(Map);
        Scene.Current.Add(Level.levelItemsParent);
        Scene.Current.Add(new("Managers")
        {
            Components = [new HttpNetworkManager(), new GameSaveDataManager(), Level, new InputManager(), new User(), new GameManager()],
        });
        // Comes after the map has entered the scene, since the walk map is made from its floor and
        // obstacle layers.
        WalkMap.Build(Map, Layers.Mask(BattleLayers.Floor), BattleLayers.ObstaclesMask);

        var record = User.instance.userInfo;
        record.FillGaps();
        record.equippedSatellite = -1;
        record.myCharacters = [new(CharacterCsvData.dict[AttributeContainer.HeroRow], 1)];
        // Filled up to six slots with nulls; more than six skills would give a negative length and
        // throw.
        List<string?> page = [.. skills, .. new string?[6 - skills.Length]];
        // The other two pages are empty lists of their own, so a change to the first page does not
        // reach them.
        record.myEquippedSkills = [page, [.. new string?[6]], [.. new string?[6]]];
        User.instance.equippedSkillSlotIdx = 0;
        // No server answers and no start screen runs here, so both states are set by hand.
        HttpNetworkManager.instance.isFinishedNetwork = true;
        User.instance.started = true;

        Hero = Place("Human", default);
        Level.Players.Add(Hero);
        Hero.InitPlayerAttr();
        Hero._health!.Revive();
        Hero.SetAuto(auto);
    }

    static SceneObject BuildMap()
    {
        var map = new SceneObject("Chapter1_1")
        {
            Children =
            [
                new("Ground")
                {
                    Layer = Layers.Of(BattleLayers.Floor),
                    Components = [new Collider { Shape = Shape.Box(30, 18), IsTrigger = true }],
                },
            ],
        };
        var paths = new SceneObject("Paths");
        // The four points go round the centre from the lower left, at 9 across and 5 up or down,
        // well inside the ground.
        foreach (var (i, place) in (ReadOnlySpan<(int, Vector3)>)[(1, new(-9, -5, 0)), (2, new(9, -5, 0)), (3, new(9, 5, 0)), (4, new(-9, 5, 0))])
            paths.Children.Add(new($"Path{i}") { LocalPosition = place });
        map.Children.Add(paths);
        return map;
    }

    Character Place(string template, Vector3 place) =>
        ZvPunPool.InstantiateObject("Characters/" + template, place, Quaternion.Identity, roomObject: false)!.Need<Character>();

    public Character AddMonster(string id, Vector3 place)
    {
        var monster = Place(id, place);
        monster.InitMonsterAttr(-1);
        // Set after the attributes, so the place given by the test is the one that stays.
        monster.spawnPosition = place;
        Monsters.Add(monster);
        return monster;
    }

    /// <summary>Another player's hero, who does not roam.</summary>
    public Character AddStranger(Vector3 place)
    {
        var stranger = Place("Human", place);
        stranger.InitPlayer_(isAi: true);
        stranger.SetAuto(2);
        return stranger;
    }

    /// <summary>The player's own, with a skill on it.</summary>
    public Character AddDrone(string? skill, int grade = 0)
    {
        // The grade serves as index into the drone rows, as equipped index and as key of the
        // record: grade 0 is stored under "0". The three must agree for the drone to find its own
        // entry and skill.
        var row = EquipmentCsvData.typeListDict[EquipmentCsvData.Type.drone][grade];
        User.instance.userInfo.equippedDroneIdx = grade;
        // Replaces the whole collection, so a second call leaves the first drone without an entry.
        User.instance.userInfo.drones = new() { [$"{grade}"] = new(1, 1, 0, 0, null, skill) };
        var drone = Level.curDrone = Place("Drone", Hero.Position + new Vector3(-1, 1, 0));
        drone.InitDrone(row);
        return drone;
    }

    public void Run(float seconds) => host.Run(seconds);
    public void RunUntil(Func<bool> holds, float atMost) => host.RunUntil(holds, atMost);
    public IReadOnlyList<string> Errors => [.. host.Errors.Select(error => error.ToString()!)];

    public void Dispose() => host.Dispose();
}
