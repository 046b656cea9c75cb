namespace Orvantis.Game;

/// <summary>Loads all tables and then the game's scene, and lets it take over when the bar is full.</summary>
public sealed class LoadingSceneComponent : Component
{
    public enum LoadType { CsvAndScene, SceneOnly }

    const string GameScene = "SampleScene";

    // A full bar takes two seconds at least, so that it never jumps.
    const float BarSpeed = 0.5f;
    const float TableShare = 0.3f, SceneShare = 0.4f;

    // The scene waits at this part of its progress until it may take over.
    const float HeldProgress = 0.9f;

    /// <summary>The batches that this run has loaded.</summary>
    public static bool loadTask1Completed, loadTask2Completed;

    public Label textProgress;
    public Image imageProgress;
    public LoadType loadType;
    public float task1Percent, task2Percent, scenePercent, totalPercent, totalPercentSmooth;
    public SceneLoad? sceneLoadOp;
    public bool isLoaded;

    [AtLoad]
    public static void StaticInit() => loadTask1Completed = loadTask2Completed = false;

    public override void OnStart()
    {
        Clock.Scale = 1;
        if (loadTask1Completed && loadTask2Completed && !LocalizeManager.reloadCSV)
        {
            loadType = LoadType.SceneOnly;
            LoadScene();
            return;
        }

        if (LocalizeManager.reloadCSV)
            TableBatches.Clear();
        LocalizeManager.reloadCSV = LocalizeManager.disableChangeEvent = false;
        LoadCsvAndSceneAsync().Detach();
    }

    public override void OnFrame()
    {
        if (isLoaded)
            return;

        scenePercent = Math.Clamp((sceneLoadOp?.Progress ?? 0) / HeldProgress, 0, 1);
        totalPercent = loadType == LoadType.SceneOnly ? scenePercent : TableShare * (task1Percent + task2Percent) + SceneShare * scenePercent;
        Show(MathF.Min(totalPercent, totalPercentSmooth + BarSpeed * Clock.RealDelta));
        if (totalPercentSmooth < 0.99999f)
            return;

        isLoaded = true;
        imageProgress.Fill = 1;
        imageProgress.Color = Color.Hex("404040");
        textProgress.Text = "LOADING COMPLETE";
        sceneLoadOp!.Activate();
    }

    void Show(float share)
    {
        totalPercentSmooth = MathF.Max(totalPercentSmooth, share);
        imageProgress.Fill = totalPercentSmooth;
        textProgress.Text = ProgressText(totalPercentSmooth);
    }

    public static string ProgressText(float share) => $"LOADING...({Math.Round(share * 100.0)}%)";

    async Task LoadCsvAndSceneAsync()
    {
        loadType = LoadType.CsvAndScene;
        await Finish(TableBatches.StartFirst(), share => task1Percent = share);
        loadTask1Completed = true;

        // Its rows point to those of the first batch.
        var second = Finish(TableBatches.StartSecond(), share => task2Percent = share);
        loadTask2Completed = true;
        LoadScene();
        await second;
        if (!LocalizeCsvData.LoadSync())
            App.EndWithout("content/Tables");
    }

    void LoadScene() => sceneLoadOp = Scene.Load(GameScene, hold: true);

    /// <summary>A table that cannot be read is named in the log. Without it the game would only break later, so it ends.</summary>
    static async Task Finish(IReadOnlyList<Task<bool>> loads, Action<float> tell)
    {
        var done = 0;
        await Task.WhenAll(loads.Select(async load =>
        {
            var isRead = false;
            try
            {
                isRead = await load;
            }
            catch (Exception error)
            {
                zv.traceError($"A table cannot be read: {error.Message}");
            }
            if (!isRead)
                App.EndWithout("content/Tables");
            tell((float)++done / loads.Count);
        }));
    }
}
