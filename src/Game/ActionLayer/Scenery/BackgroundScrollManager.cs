namespace Orvantis.Game;

/// <summary>Shows one background of the side view at a time, and lets it go on for ever while the camera travels.</summary>
public sealed class BackgroundScrollManager : Component
{
    /// <summary>So far may the camera be from the middle tile.</summary>
    const float Reach = 11.5f;

    const string NightColor = "background";

    [Manager]
    public static BackgroundScrollManager? Instance;

    /// <summary>Every background of the scene.</summary>
    public BackgroundScroll[] backgroundScrolls = [];
    public BackgroundScroll? currentBackground;

    /// <summary>The look of the whole picture at a fire; off otherwise.</summary>
    public ScreenEffect? postProcessVolume;
    public Material? litSpriteMaterial;
    public ZvObjectPool? bonfirePool, fireflyPool;

    /// <summary>A tile moved to the right (1) or to the left (-1).</summary>
    public readonly InspectorEvent_Int eventOnChangeChunk = new();
    public int chunkChangeCount;

    public bool isDarkColor { get; set; }

    public override void OnCreate() => StageSystem.instance?.eventChangeBackground.Add(InitBackgound);

    public override void OnDestroy() => StageSystem.instance?.eventChangeBackground.Remove(InitBackgound);

    /// <summary>The one that is shown already only starts over.</summary>
    public void InitBackgound(string backgroundId)
    {
        if (currentBackground.Alive() is { } shown && shown.Name == backgroundId)
        {
            shown.InitPos();
            return;
        }
        if (Find(backgroundId) is not { } next)
        {
            Log.Error($"The side view has no background \"{backgroundId}\".", this);
            return;
        }

        foreach (var background in backgroundScrolls)
            background.SceneObject.Active = false;
        currentBackground = next;
        next.SceneObject.Active = true;
        next.InitPos();
        chunkChangeCount = 0;
    }

    /// <summary>Without a stage its own list has to do.</summary>
    BackgroundScroll? Find(string id) => StageSystem.instance is { } stage
        ? stage.backgroundDict.GetValueOrDefault(id).Alive()?.Get<BackgroundScroll>()
        : Array.Find(backgroundScrolls, background => background.Name == id);

    public override void OnLateFrame()
    {
        if (currentBackground.Alive() is not { backgrounds.Length: 3 } background)
            return;

        var camera = StageSystem.instance?.mainCameraOriginPos.X ?? BackgroundScroll.ViewCamera?.Position.X ?? 0;
        while (camera > background.backgrounds[1].Position.X + Reach)
            Recycle(1);
        while (camera < background.backgrounds[1].Position.X - Reach)
            Recycle(-1);

        void Recycle(int side)
        {
            background.Recycle(side);
            eventOnChangeChunk.Raise(side);
        }
    }

    public void SetDarkColor(float dur, float delay) => Tint(dur, delay, color => Dim(color, 0.35f));
    public void SetStrongDarkColor(float dur, float delay) => Tint(dur, delay, color => Dim(color, 0.28f));
    public void SetBlackColor(float dur, float delay) => Tint(dur, delay, color => Dim(color, 0));

    /// <summary>In mines and on the glassland nights have a colour of their own.</summary>
    public void SetNightColor(float dur, float delay)
    {
        var place = currentBackground.Alive()?.Name.ToLowerInvariant() ?? "";
        var palette = place.Contains("mine") || place == "glassland" ? 1 : 0;
        var night = ZvPalletteManager.Instance?.GetColor(palette, NightColor);
        Tint(dur, delay, color => night ?? color);
    }

    /// <summary>A background that went dark stays dark.</summary>
    public void SetNormalColor(float dur, float delay) { }

    static Color Dim(Color color, float value) => color.WithValue(value) with { A = 1 };

    void Tint(float dur, float delay, Func<Color, Color> tint)
    {
        isDarkColor = true;
        if (currentBackground.Alive() is not { } background)
            return;

        foreach (var view in background.backgroundSpriteRenderers)
        {
            Tween.KillOf(view);
            var turn = view.DOColor(tint(background.ColorOf(view)), dur).Ease(Ease.Linear).After(delay);
            if (dur == 0 && delay == 0)
                turn.Complete();
        }
    }
}
