namespace Orvantis.Game;

/// <summary>The battle and the map that it is fought on.</summary>
public partial class LevelManager : Component
{
    public static LevelManager Instance = null!;
    public static int villageBallCount = 1;
    public static bool useSystemMessageDefenseRank = true;
    public static int systemMessageDefenseRank = 100;
    public static int bugMonsterRestartCount = 3;

    public ChapterCsvData? currentChapterData;
    public int currentBattleNum = -1;
    public PopupBattleStart.Type battleStartType;

    /// <summary>The hero may not change maps now.</summary>
    public bool banTeleport;

    /// <summary>Where the hero stood last; zero when unknown.</summary>
    public Vector2 lastCurPlayerPosition;
    public SceneObject? prevBackground;
    public Character? curDrone;

    /// <summary>The new map is shown.</summary>
    public event Action? eventTeleportEnd_FadeEnd;

    public override void OnCreate() => Instance = this;

    public void StartGame() => currentChapterData = ChapterCsvData.chapterNumDict.GetValueOrDefault(User.instance.userInfo.currentChapterNum);

    public void TeleportByUI(ChapterCsvData? targetChapterData, int targetBattleNum = -1, bool checkChangeMode = true, bool startFade = true, Vector2? playerSpawnPos = null, PopupBattleStart.Type battleStartType = PopupBattleStart.Type.Challenge)
    {
        currentChapterData = targetChapterData;
        currentBattleNum = targetBattleNum;
        this.battleStartType = battleStartType;
        eventTeleportEnd_FadeEnd?.Invoke();
    }

    /// <summary>Dots behind the map's name show how the search for a room goes.</summary>
    public Label? mapTitleForUI;

    public virtual void OnPlayerEnteredRoom(RoomPlayer newPlayer) { }
    public virtual void OnPlayerLeftRoom(RoomPlayer otherPlayer) { }
    public void ShowTeleportEffectAni(bool start, float dur) { }
    public void DestroyObjectsInSingleGame(bool delayDestroyPlayer) { }
    public void UpdateModeIndicatorText() { }
    public void StopFollowingHero() { }
    public void OnClickNaverLounge() { }
    public void InitializeDrone() { }
}
