namespace Orvantis.Game;

/// <summary>Speed of the game: each concern has a factor of its own, so none undoes another's.</summary>
public sealed class GameManager : Component
{
    public enum PauseMethods { PauseMenu, NoPauseMenu }

    const string SpeedPreference = "__speed__";
    const float MostScale = 100, BoughtSpeed = 2;

    [Manager]
    static GameManager? _instance = null;

    public float cheatTimeScale = 1, storyTimeScale = 1, slowmoTimeScale = 1;

    /// <summary>0 while the tutorial holds the player.</summary>
    public float gameTimeScale = 1;

    /// <summary>0 while the server is waited for.</summary>
    public float systemTimeScale = 1;

    /// <summary>1 while he who bought the double speed wants it.</summary>
    public int templateSpeed;
    public bool Paused;
    public SceneObject? pauseScreen;

    /// <summary>Made when the scene lacks one.</summary>
    public static GameManager Instance => _instance ?? Scene.First<GameManager>() ?? Scene.Current.Add(new SceneObject("GameManager")).Add(new GameManager());

    public override void OnCreate()
    {
        if (_instance != this)
            SceneObject.Destroy();
    }

    /// <summary>Who buys it wants it, until he says otherwise.</summary>
    public override void OnStart() => templateSpeed = Preferences.GetInt(SpeedPreference, 1);

    public override void OnEnable() => Bus<TopDownEngineEvent>.Raised += OnMMEvent;
    public override void OnDisable() => Bus<TopDownEngineEvent>.Raised -= OnMMEvent;

    public float GetTimeScale()
    {
        var bought = templateSpeed > 0 && User.instance?.HasDoubleSpeed() == true ? BoughtSpeed : 1;
        return MathF.Min(MostScale, gameTimeScale * cheatTimeScale * storyTimeScale * slowmoTimeScale * systemTimeScale * bought);
    }

    public void RefreshGameTimeScale() => Clock.Scale = Paused ? 0 : GetTimeScale();

    public void OnClickSpeedUp()
    {
        templateSpeed = templateSpeed == 0 ? 1 : 0;
        Preferences.Set(SpeedPreference, templateSpeed);
        RefreshGameTimeScale();
    }

    void OnMMEvent(TopDownEngineEvent happening)
    {
        switch (happening.EventType)
        {
            case TopDownEngineEventTypes.Pause:
                Pause(PauseMethods.PauseMenu);
                break;
            case TopDownEngineEventTypes.UnPause:
                UnPause(PauseMethods.PauseMenu);
                break;
            case TopDownEngineEventTypes.TogglePause:
                TopDownEngineEvent.Trigger(Paused ? TopDownEngineEventTypes.UnPause : TopDownEngineEventTypes.Pause, null);
                break;
        }
    }

    public void Pause(PauseMethods method)
    {
        if (Clock.Scale <= 0)
        {
            UnPause(method);
            return;
        }
        Paused = true;
        RefreshGameTimeScale();
        ShowPauseScreen(method);
    }

    /// <summary>Back to what the factors say: a wait for the server goes on.</summary>
    public void UnPause(PauseMethods method)
    {
        Paused = false;
        RefreshGameTimeScale();
        ShowPauseScreen(method);
    }

    void ShowPauseScreen(PauseMethods method)
    {
        if (method == PauseMethods.PauseMenu && pauseScreen != null)
            pauseScreen.Active = Paused;
    }

    public void Reset() => (Clock.Scale, Paused) = (1, false);
}
