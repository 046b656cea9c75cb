namespace Orvantis.Game;

/// <summary>One tab: the panel that it shows, and the chapter that opens it.</summary>
public class TabItem : Component
{
    public Image image;
    public Button button;

    /// <summary>The panel of this tab.</summary>
    public SceneObject? linkedObject;

    /// <summary>A marker that leads on to another screen.</summary>
    public string? userData;
    public SceneObject[] linkedObjects = [];

    /// <summary>Chapter times 10000 plus stage times 100; 0 or less is open to all.</summary>
    public int needChapterNum;
    public bool preventBattle;
    public Label? textNeedChapterNum;
    public Sprite? spriteActivate, spriteDeactivate;
    public readonly EngineEvent<TabItem> eventActivate = new();

    /// <summary>A click on the active tab closes it.</summary>
    public bool canToggle;
    public bool toggleOffSound;
    public bool activated;
    public Image? tabIconNotice;

    public override void OnCreate()
    {
        activated = image.Sprite == spriteActivate;
        button.Clicked.Add(() => Activate());
    }

    public virtual void Activate(bool silent = false)
    {
        activated = true;
        eventActivate.Raise(this);
        image.Sprite = spriteActivate;
        if (linkedObject != null)
            linkedObject.Active = true;
    }

    public virtual void Deactivate(SceneObject? exceptLinkedObject)
    {
        activated = false;
        image.Sprite = spriteDeactivate;
        if (linkedObject != null && linkedObject != exceptLinkedObject)
            linkedObject.Active = false;
    }
}
