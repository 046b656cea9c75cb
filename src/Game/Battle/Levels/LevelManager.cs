namespace Orvantis.Game;

/// <summary>Rules the battle: which map is played, who stands on it, what it has earned. Each file holds one topic.</summary>
public partial class LevelManager : Component
{
    [Manager]
    public static LevelManager Instance = null!;
    public static int villageBallCount = 1;
    public static bool useSystemMessageDefenseRank = true;
    public static int systemMessageDefenseRank = 100;

    /// <summary>So many dead who never return have the map begun anew.</summary>
    public static int bugMonsterRestartCount = 3;

    /// <summary>Where characters, and drops, come into play.</summary>
    public SceneObject? levelItemsParent, pickableItemsParent, infoItemsParent;

    [AtLoad]
    static void StaticInit() => (villageBallCount, useSystemMessageDefenseRank, systemMessageDefenseRank, bugMonsterRestartCount) = (1, true, 100, 3);

    /// <summary>What the rules write on; without a battle screen it has no widgets.</summary>
    public BattleHud hud = new();

    public override void OnCreate()
    {
        hud = BattleHud.instance ?? hud;
        foreach (var rule in new Component[] { defense, revival, watchdog, patience })
            SceneObject.Add(rule);
        ZvPunPool.Init();
        User.instance.eventChangeHotTimeBuff += OnChangeHotTimeBuff;
        if (LocalizeManager.instance is { } language)
            language.eventChangeLanguage += SetLanguage;
    }

    public override void OnEnable() => Bus<TopDownEngineEvent>.Raised += OnMMEvent;
    public override void OnDisable() => Bus<TopDownEngineEvent>.Raised -= OnMMEvent;

    public override void OnStart()
    {
        ListenToModeIndicators();
        hud.buttonNaverLounge?.Clicked.Add(OnClickNaverLounge);
        SetLanguage();
        if (Scene.Find("TextMeshCamera") is { } textCamera)
            TextMeshValue.StaticInit("TextMeshValues", textCamera);
        RaiseBuildNavMesh();
        _CheckPausedStateIntervalCall_Id = zv.intervalCall(_intervalTerm, _CheckPausedStateIntervalCall);
    }

    public override void OnDestroy()
    {
        ForgetHero();
        Players.Clear();
        hud._mainQuestItemInGame?.eventChangeNotice.Remove(OnMainQuestAchieved);
        ZvGlobalEvent.Unregister(OnZvGlobalEvent);
        zv.cancelCall(_mapTitleUI_CallId);
        zv.cancelCall(_CheckPausedStateIntervalCall_Id);
    }

    public virtual void OnMMEvent(TopDownEngineEvent happening)
    {
        if (happening.OriginCharacter is not { } fallen)
            return;

        if (happening.EventType == TopDownEngineEventTypes.MonsterDeath)
            MonsterDead(fallen);
        else if (happening.EventType == TopDownEngineEventTypes.PlayerDeath)
            PlayerDead(fallen);
    }

    /// <summary>The community speaks Korean only.</summary>
    public void SetLanguage()
    {
        if (hud.buttonNaverLounge != null)
            hud.buttonNaverLounge.SceneObject.Active = LocalizeManager.instance?.IsKorean() == true;
    }
}
