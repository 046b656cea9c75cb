/*
 * Ties a tab to the chapter that opens it and to the panels it shows. Init runs its work once: it
 * hooks up the button, collects the canvas groups and subscribes to the events. OnStartGame,
 * called directly or by its event, writes the chapter text, and OnClearChapter shows that text
 * only while the tab is closed. ShowPanels switches the linked panels through Show.
 */
namespace Orvantis.Game;

// What opens it, and what it opens.
public partial class TabItem
{
    bool IsClosed => ChapterLock.IsClosed(needChapterNum);

    public void Init()
    {
        if (init)
            return;

        init = true;
        activated = image != null && image.Sprite == spriteActivate;
        button ??= Need<Button>();
        button.Clicked.Add(OnClickButton);
        SetCanvas();
        if (needChapterNum > 0 && textNeedChapterNum != null && User.instance != null)
        {
            if (User.instance.started)
                OnStartGame();
            else
            {
                // Remembers the subscription, so that OnStartGame removes it when it runs.
                eStartGame = true;
                User.instance.eventStartGame += OnStartGame;
            }
        }
        if (preventBattle && LevelManager.Instance != null)
            LevelManager.Instance.eventStartChapterOrBattle += OnStartChapterOrBattle;
    }

    public void OnStartGame()
    {
        if (eStartGame)
            User.instance.eventStartGame -= OnStartGame;
        eStartGame = false;
        if (textNeedChapterNum == null)
            return;

        if (needChapterNum > 0)
        {
            textNeedChapterNum.Text = ChapterLock.TextOf(needChapterNum);
            eClearChapter = true;
            User.instance.eventClearedChapter += OnClearChapter;
        }
        // Sets the text for the present state without waiting for the next cleared chapter.
        OnClearChapter();
    }

    public void OnClearChapter()
    {
        if (textNeedChapterNum != null)
            textNeedChapterNum.SceneObject.Active = IsClosed;
    }

    /// <summary>
    /// With no current chapter the pattern does not match either, so the button stays usable.
    /// </summary>
    public void OnStartChapterOrBattle() => button.Interactable = LevelManager.Instance.currentChapterData is not { chapter: >= Modes.First };

    void SetCanvas()
    {
        if (initCanvas)
            return;

        initCanvas = true;
        linkedCanvasGroup = linkedObject?.Get<CanvasGroup>();
        // Panels without a group keep a null entry, so that both lists share their indices.
        linkedCanvasGroups = [.. linkedObjects.Select(panel => panel?.Get<CanvasGroup>())];
    }

    void ShowPanels(bool on, SceneObject? except)
    {
        if (linkedObject != null && linkedObject != except)
        {
            Show(linkedObject, linkedCanvasGroup, on);
            // Leads on only when linkedObject is being shown and has no canvas group.
            if (on && linkedCanvasGroup == null)
                LeadOn();
        }
        for (var i = 0; i < linkedObjects.Length; i++)
            if (linkedObjects[i] is { } panel && panel != null && panel != except)
                Show(panel, linkedCanvasGroups.ElementAtOrDefault(i), on);
    }

    void LeadOn()
    {
        if (userData == "FromDronePanel")
            GotoUtil.Instance?.Goto_SummonFrame_Drone();
        else if (userData == "FromAmplifierPanel")
            GotoUtil.Instance?.Goto_SummonFrame_Amplifier();
    }

    /// <summary>
    /// A panel with a group is only made invisible and untouchable; its Active flag is not changed.
    /// </summary>
    static void Show(SceneObject panel, CanvasGroup? group, bool on)
    {
        if (group == null)
            panel.Active = on;
        else
            (group.Alpha, group.Interactable, group.BlocksPointer) = (on ? 1 : 0, on, on);
    }
}
