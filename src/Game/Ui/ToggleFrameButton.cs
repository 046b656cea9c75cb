/*
 * A click runs Toggle, which reads the state from the first frame and switches the whole group the
 * other way; then the event lets listeners such as ToggleSyncor close what competes with it. Apart
 * from that, the chapter sign waits for the game to start and from then on follows each cleared
 * chapter.
 */
namespace Orvantis.Game;

/// <summary>Opens and closes a group of frames; the first one tells which it is.</summary>
public class ToggleFrameButton : Component
{
    public SceneObject[] frames = [];

    /// <summary>Closed when this one opens.</summary>
    public SceneObject[] disableFrames = [];
    public Button button;
    public int needChapterNum;

    /// <summary>Shown with its parent while the chapter is not cleared; the button works all the same.</summary>
    public Label? textNeedChapterNum;

    /// <summary>Opens the disabled frames again when this one closes.</summary>
    public bool disableFrameToggle;
    public bool eStartGame, eClearChapter;
    public readonly EngineEvent<ToggleFrameButton> eventOnClickToggle = new();

    public override void OnCreate()
    {
        button.Clicked.Add(OnClickToggle);
        if (needChapterNum <= 0 || textNeedChapterNum == null || User.instance == null)
            return;

        if (User.instance.started)
            OnStartGame();
        eStartGame = true;
        User.instance.eventStartGame += OnStartGame;
    }

    public virtual void OnClickToggle()
    {
        Toggle();
        eventOnClickToggle.Raise(this);
    }

    public void OnStartGame()
    {
        User.instance.eventStartGame -= OnStartGame;
        eStartGame = false;
        textNeedChapterNum!.Text = ChapterLock.TextOf(needChapterNum);
        // This method can run from OnCreate and again from the event; the flag keeps the chapter
        // handler from being added a second time.
        if (!eClearChapter)
            User.instance.eventClearedChapter += OnClearChapter;
        eClearChapter = true;
        OnClearChapter();
    }

    public void OnClearChapter()
    {
        if (textNeedChapterNum?.SceneObject.Parent is { } sign)
            sign.Active = ChapterLock.IsClosed(needChapterNum);
    }

    public bool IsToggleOn() => frames.Length > 0 && IsOn(frames[0]);

    public void Toggle()
    {
        if (frames.Length == 0)
            return;

        // Read before anything is switched, because switching the first frame changes the answer.
        var turnOn = !IsToggleOn();
        // Opening closes these. Closing opens them only with disableFrameToggle set; otherwise
        // they are switched off again.
        foreach (var frame in disableFrames)
            Switch(frame, !turnOn && disableFrameToggle);
        foreach (var frame in frames)
            Switch(frame, turnOn);
    }

    /// <summary>
    /// A frame with a CanvasGroup is hidden by alpha and stays active, so Active would not tell its
    /// state.
    /// </summary>
    static bool IsOn(SceneObject frame) => frame.Get<CanvasGroup>() is { } group ? group.BlocksPointer : frame.Active;

    static void Switch(SceneObject frame, bool on)
    {
        // A BaseFrame comes first, even if it has a CanvasGroup too, so that its own SetOn and
        // SetOff run.
        if (frame.Get<BaseFrame>() is { } screen)
        {
            if (on)
                screen.SetOn();
            else
                screen.SetOff();
        }
        else if (frame.Get<CanvasGroup>() is { } group)
            (group.Alpha, group.BlocksPointer) = (on ? 1 : 0, on);
        else
            frame.Active = on;
    }
}
