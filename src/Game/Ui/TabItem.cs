namespace Orvantis.Game;

/// <summary>One tab: the panel that it shows, and the chapter that opens it.</summary>
public partial class TabItem : Component
{
    public Image image;

    /// <summary>Its own object's, unless set.</summary>
    public Button button;

    /// <summary>The panel of this tab.</summary>
    public SceneObject? linkedObject;

    /// <summary>"FromDronePanel" and "FromAmplifierPanel" lead on to the summon screen.</summary>
    public string? userData;

    /// <summary>Shown together with the panel.</summary>
    public SceneObject[] linkedObjects = [];

    /// <summary>Chapter times 10000 plus stage times 100; 0 or less is open to all.</summary>
    public int needChapterNum;

    /// <summary>Closed while a battle mode runs.</summary>
    public bool preventBattle;

    /// <summary>Names the chapter that opens it; without one a closed tab refuses with a toast.</summary>
    public Label? textNeedChapterNum;

    /// <summary>Panels with a group are shown and hidden through it.</summary>
    public CanvasGroup? linkedCanvasGroup;
    public CanvasGroup?[] linkedCanvasGroups = [];

    public Sprite? spriteActivate, spriteDeactivate;
    public readonly EngineEvent<TabItem> eventActivate = new();

    /// <summary>A click on the active tab closes it.</summary>
    public bool canToggle;
    public bool toggleOffSound;
    public bool activated;
    public Image? tabIconNotice;

    public bool init, eStartGame, eClearChapter, initCanvas;

    public override void OnCreate() => Init();

    public bool IsActivated() => activated;

    public void OnClickButton()
    {
        if (IsClosed && textNeedChapterNum == null)
            AlertUI.instance?.ShowAlert(string.Format("먼저 {0}을 클리어해야 합니다.".LC(), ChapterLock.NameOf(needChapterNum)));
        else
            Activate();
    }

    public virtual void Activate(bool silent = false)
    {
        SetCanvas();
        if (canToggle && activated)
        {
            Deactivate(null);
            if (toggleOffSound && !silent)
                AudioClips.PlayForUI(AudioClips.Instance?.closeSound);
            return;
        }

        activated = true;
        eventActivate.Raise(this); // the menu hides the other panels before this one shows
        if (spriteActivate != null && image.Sprite != spriteActivate)
        {
            image.Sprite = spriteActivate;
            if (!silent)
                AudioClips.PlayForUI(AudioClips.Instance?.tabButtonSound);
        }
        ShowPanels(true, except: null);
    }

    /// <param name="exceptLinkedObject">Stays shown, since the next tab shares it.</param>
    public virtual void Deactivate(SceneObject? exceptLinkedObject)
    {
        if (spriteDeactivate != null)
            image.Sprite = spriteDeactivate;
        activated = false;
        ShowPanels(false, exceptLinkedObject);
    }

    public void ShowActiveIconNotice(bool show)
    {
        if (tabIconNotice == null)
            return;

        tabIconNotice.SceneObject.Active = false;
        if (!show)
            return;

        Tween.KillOf(tabIconNotice);
        tabIconNotice.SceneObject.Active = true;
        tabIconNotice.DOFadeComplete(1);
        if (activated)
            Tween.Run(1, 0, 1, tabIconNotice.DOFadeComplete).Real().Target(tabIconNotice).Link(tabIconNotice.SceneObject)
                .OnComplete(() => tabIconNotice.SceneObject.Active = false);
    }

    public void ShowSelectSquashAni() { }
}
