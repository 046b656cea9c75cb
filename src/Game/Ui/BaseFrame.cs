namespace Orvantis.Game;

/// <summary>Base of every screen and popup: opening, closing, its buttons, and its place on the back-key stack.</summary>
public partial class BaseFrame : Component
{
    /// <summary>The direct child "ButtonClose", unless set.</summary>
    public Button? buttonClose;
    public Button? buttonCancel;
    public Button? buttonConfirm;
    public readonly EngineEvent eventOnConfirm = new();

    /// <summary>The dark ground behind it: its own object's button.</summary>
    protected Button? buttonBlank;
    protected Animator? popupAnimator;

    /// <summary>A close that the player asks for also counts as a confirm.</summary>
    protected bool useCloseConfirm;

    /// <summary>With one, the frame hides by it and its object stays active.</summary>
    protected CanvasGroup? canvasGroup;

    /// <summary>Frames that are enabled.</summary>
    public static int showCount;

    /// <summary>Seconds in which a second click still means the button that has opened the frame, not the ground that covers it now.</summary>
    const double DoubleClick = 0.3;

    double openedAt;
    bool _refreshBind;

    /// <summary>The closing animation runs.</summary>
    public bool offing;

    [AtLoad]
    static void StaticInit() => showCount = 0;

    public override void OnStart() => RefreshSetup();

    /// <summary>Finds its parts and binds its buttons, once.</summary>
    public virtual void RefreshSetup()
    {
        if (_refreshBind)
            return;

        _refreshBind = true;
        canvasGroup = Get<CanvasGroup>();
        popupAnimator = Get<Animator>();
        buttonBlank = Get<Button>();
        buttonBlank?.Clicked.Add(OnClickGround);
        buttonClose ??= SceneObject.Find("ButtonClose")?.Get<Button>();
        if (buttonClose != null)
        {
            if (buttonClose.Get<Image>() is { } image)
                image.TakesPointer = true;
            buttonClose.Clicked.Add(OnClickClose);
        }
        buttonCancel?.Clicked.Add(OnClickClose);
        buttonConfirm?.Clicked.Add(OnClickConfirm);
    }

    public virtual void OnClickConfirm() => eventOnConfirm.Raise();

    public virtual void SetButtonsInteractable(bool value)
    {
        foreach (var button in Buttons)
            if (button != null)
            {
                button.Interactable = value;
                if (button != buttonBlank)
                    button.SetChildrenTextInteractableColor(value);
            }
    }

    /// <summary>The one way to open a frame.</summary>
    public virtual void SetOn(bool useCloseConfirm = false)
    {
        TooltipUI.instance?.Hide(); // it explains what now lies below
        openedAt = Clock.RealNow;
        if (offing)
        {
            offing = false;
            popupAnimator?.Restart();
            EnableButtons(true);
        }
        if (canvasGroup != null)
        {
            (canvasGroup.Alpha, canvasGroup.BlocksPointer) = (1, true);
            popupAnimator?.Restart();
        }
        else
            SceneObject.Active = true;
        if (SceneObject.Parent?.Name == "PopupGroup")
            SceneObject.SiblingIndex = int.MaxValue; // what the back key closes first lies on top
        this.useCloseConfirm = useCloseConfirm;
    }

    public virtual void SetOff(bool useCloseConfirm) => _SetOff(useCloseConfirm);

    /// <summary>As by the close button.</summary>
    public virtual void SetOff() => SetOff(true);

    public virtual void OnClickClose() => SetOff();

    public virtual void AddBackButtonStack() => BackButtonManager.instance?.AddBackButtonStack(SceneObject, buttonClose, InvokeClose);
    public virtual void RemoveBackButtonStack() => BackButtonManager.instance?.RemoveBackButtonStack(InvokeClose);

    public override void OnEnable()
    {
        openedAt = Clock.RealNow; // the menu shows its windows without SetOn
        AddBackButtonStack();
        EnableButtons(true);
        showCount++;
        zv.delayCallIgnoreTimeScale(0, AfterOpening);
    }

    public override void OnDisable()
    {
        offing = false;
        RemoveBackButtonStack();
        showCount = Math.Max(0, showCount - 1);
        ZvGlobalEvent.Trigger(0, "BaseFrameOff");
        if (showCount == 0 && (IsInFrameGroup || SceneObject.Name.StartsWith("Popup", StringComparison.Ordinal)))
            SetActiveInGameUIAndCamera(true);
    }
}
