namespace Orvantis.Game;

// The chapter that is played, and the ground it is played on.
public partial class LevelManager
{
    public ChapterCsvData? currentChapterData;

    /// <summary>Where the hero came from; battle modes lead back there.</summary>
    public ChapterCsvData? prevChapterData;

    /// <summary>Step of a battle mode; -1 in the field.</summary>
    public int currentBattleNum = -1;
    public PopupBattleStart.Type battleStartType;
    public SceneObject? currentBackground, prevBackground;

    /// <summary>Points from which monsters come, in the order of the map.</summary>
    public MonsterSpawn[] MonsterSpawns = [];

    /// <summary>On the way to another map: the battle stands still.</summary>
    public bool teleporting;

    /// <summary>No journey may begin now.</summary>
    public bool banTeleport;
    public Vector3 _resultTeleportDestPos;

    /// <summary>Where the hero stood last; zero when unknown.</summary>
    public Vector2 lastCurPlayerPosition;

    /// <summary>The way around the obstacles of the map is known anew.</summary>
    public event Action? eventBuildNavMesh;

    internal bool IsBattleMode => currentChapterData is { chapter: >= Modes.First };
    bool IsVillage => currentChapterData is { chapter: 0 };
    internal bool IsField => currentChapterData is { chapter: > 0 and < Modes.First };
    internal bool IsDefense => currentChapterData is { chapter: Modes.Defense or Modes.GuildDefense };

    public void RaiseBuildNavMesh() => Raise(ref eventBuildNavMesh);

    public void SetChapterDataAndBackground(ChapterCsvData? data)
    {
        if (prevChapterData is not null && data is { chapter: 0 } && !ReferenceEquals(data, prevChapterData))
            GameSaveDataManager.instance?.SaveToServerNow();

        // From battle to battle, also when one begins anew in a room, the way back still leads to where he came from.
        if (!IsBattleMode || data is not { chapter: >= Modes.First })
            prevChapterData = currentChapterData;
        currentChapterData = data;
        prevBackground = currentBackground;
        SetBackgoundOnly();
        if (data is null)
            return;

        if (IsBattleMode)
        {
            bossTotalDamage = 0;
            defense.Begin();
            return;
        }
        User.instance.SetUserInfoInt(nameof(UserInfo.currentChapterNum), data.chapterNum);
    }

    public void SetBackgoundOnly() => currentBackground = currentChapterData is { } chapter ? MapShelf.Instance?.Get(chapter) : null;

    /// <summary>Only one map is in play, whatever journeys came before: the walls of another would hold the hero.</summary>
    void ShowCurrentMap()
    {
        if (currentBackground.Alive() is not { } map)
            return;

        if (!map.Active)
            App.ForgetWorld();
        foreach (var other in map.Parent!.Children)
            other.Active = other == map;
        WalkMap.Build(map, Layers.Mask(BattleLayers.Floor), BattleLayers.ObstaclesMask, CharacterTemplates.Feet);
        FieldCamera.Instance?.SetBounds(map.Get<MapEdges>());
    }

    public string GetBackgroundName() => currentChapterData switch
    {
        null => "",
        { chapter: 0 } village => "\n" + village.name,
        { chapter: >= Modes.First and not (Modes.Boss or Modes.Guild) } mode => $"{mode.name} {currentBattleNum}",
        var chapter => chapter.name,
    };
}
