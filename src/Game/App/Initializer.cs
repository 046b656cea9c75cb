namespace Orvantis.Game;

/// <summary>The title: from the first picture to the start of play, where it ends itself.</summary>
public sealed partial class Initializer : Component
{
    const string DeveloperId = "5190273648";

    [Manager]
    public static Initializer? Instance;
    public static string clientVersion = "1";
    public static int clientBuildNum = 58;
    public static string subBuildStr = "";

    /// <summary>Factor on the height that the main camera sees.</summary>
    public static float overallScaleRatio = 1;

    static SceneObject? _canvasInGame;

    public SceneObject cameraMain, canvasUI, canvasInGame, canvasTitle;
    public PopupRule popupRule;
    public PopupAccountRestore popupAccountRestore;
    public LoadGameFrame loadGameFrame;
    public TitleLoginMenu titleLoginMenu;
    public SceneObject fps;

    /// <summary>Covers the whole title.</summary>
    public Button buttonStart;
    public Label textLogin, textVersion;
    public Animator textLoginAnimator;

    /// <summary>Lifts from the title as it appears.</summary>
    public Image darkPanel, whitePanel;
    public Animator darkPanelAnimator;

    /// <summary>Tells which account the game is tied to; a tap offers to sign out.</summary>
    public Button loginAccountTypeHolderButton;
    public Image loginAccountTypeImage;
    public Label loginAccountTypeText;

    /// <summary>Switched on and off once, so that all in them is prepared before it is needed.</summary>
    public SceneObject[] preObjectsForInit = [], objectsForInitImportant = [], objectsForInit = [];

    /// <summary>The last of them are prepared one by one once the first map shows.</summary>
    public bool use_ObjectsForInitAsync;

    /// <summary>A start is under way.</summary>
    public bool isClickStart;

    /// <summary>All tables are there.</summary>
    public bool loadResult;

    [AtLoad]
    public static void StaticInit()
    {
        (_canvasInGame, overallScaleRatio) = (null, 1);
        (clientVersion, clientBuildNum, subBuildStr) = ("1", 58, "");
    }

    public static SceneObject? GetCanvasInGame() => _canvasInGame;

    public static string getClientVersionStr() =>
        subBuildStr.Length == 0 ? $"v{clientVersion}.{clientBuildNum}" : $"v{clientVersion}.{clientBuildNum}.{subBuildStr}";

    public static string getClientVersionStrWithServer() =>
        Preferences.GetText("__serverId__") is { Length: > 0 } server ? $"{getClientVersionStr()}({server.ToUpperInvariant()})" : getClientVersionStr();

    public override void OnCreate()
    {
        FindParts();
        RestartClock();
        popupAccountRestore.SceneObject.Active = false;
        ObjectsForInit(preObjectsForInit);
        AudioManager.instance?.PlayMusic(AudioManager.instance.musicTitle, 0);
        darkPanel.SceneObject.Active = whitePanel.SceneObject.Active = true;
        _canvasInGame = canvasInGame;

        textVersion.Text = getClientVersionStrWithServer();
        fps.Active = Preferences.GetText("__userId__") == DeveloperId;
        zv.traceInfo($"Screen {Screen.Width} x {Screen.Height}, offered: {string.Join(", ", Screen.Sizes)}");
        PoolObject<Effect>.StaticInit("Effects", null);
        PoolObject<ActionLayer.Projectile>.StaticInit("Projectiles", null);
        cameraMain.Position = new(0, 2, 0);
        VfxUtil.FitCamera(cameraMain.Need<Camera>());

        popupRule.SceneObject.Active = true;
        canvasUI.Active = canvasInGame.Active = false;
        canvasTitle.Active = true;
        ListenToPlayer();
        popupRule.eventConfirm.Add(OnConfirmRule);
        App.KeepsAwake = true;

        titleLoginMenu.SceneObject.Active = false;
        ShowGameStartButtons(false);
        loginAccountTypeHolderButton.Clicked.Add(OnClickLogoutButton);
        ShowLoginText("데이터를 불러오는 중입니다...".LC());
        Run(FinishLoading());
    }

    /// <summary>They are built apart from the title.</summary>
    void FindParts()
    {
        cameraMain = Camera.Main!.SceneObject;
        canvasTitle = Scene.Find("CanvasTitle/Title")!;
        canvasInGame = Scene.Find("CanvasInGame")!;
        canvasUI = Scene.Find("CanvasUI")!;
        preObjectsForInit = FramesIn("CanvasOverlay");
        objectsForInit = [.. FramesIn("FrameGroup"), .. FramesIn("PopupGroup")];

        static SceneObject[] FramesIn(string parent) => [.. Scene.Find(parent)!.Children.Where(static child => child.Get<BaseFrame>() is not null)];
    }

    public override void OnStart()
    {
        RestartClock();
        darkPanelAnimator.Enabled = true;
        FadeOutWhitePanel();
        LocalNoti.Start();
        LevelManager.Instance.eventTeleportEnd_FadeEnd += OnTeleportEnd_FadeEnd;
    }

    public override void OnDestroy()
    {
        popupRule.eventConfirm.Remove(OnConfirmRule);
        StopListening();
    }

    /// <summary>The loading scene has read all tables, unless play began without it.</summary>
    IEnumerator<Wait> FinishLoading()
    {
        yield return Wait.Frame;
        loadResult = CharacterCsvData.dict.Count > 0;
        if (!loadResult)
        {
            whitePanel.SceneObject.Active = false;
            yield return Wait.Beside(TableBatches.LoadAll());
            loadResult = true;
            LoadingSceneComponent.loadTask1Completed = LoadingSceneComponent.loadTask2Completed = true;
        }
        __Start();
    }

    void __Start()
    {
        // The title is still white.
        App.ReturnMemory();
        RestartClock();
        VfxUtil.ChangeFPS(Preferences.GetInt("__fpsType__", 1));
        User.instance.Init();
        buttonStart.Interactable = false;
        ShowLoginText("");
        PrepareSignIn();

        // The terms were accepted on an earlier run.
        if (!popupRule.SceneObject.Active)
            OnConfirmRule();
    }

    static void RestartClock()
    {
        Clock.Scale = 1;
        if (GameManager.Instance is not { } game)
            return;

        game.systemTimeScale = 1;
        game.RefreshGameTimeScale();
    }

    void FadeOutWhitePanel()
    {
        if (!whitePanel.InPlay)
            return;

        whitePanel.Color = Color.White;
        Tween.To(() => whitePanel.Color, color => whitePanel.Color = color, Color.White with { A = 0 }, 0.35f)
            .Ease(Ease.InCubic).Real().Link(whitePanel.SceneObject).OnComplete(() => whitePanel.SceneObject.Active = false);
    }

    static void ObjectsForInit(SceneObject[] objects)
    {
        foreach (var thing in objects)
            thing.Active = true;
        foreach (var thing in objects)
            thing.Active = false;
    }
}
