namespace Orvantis.Engine;

public enum ControlState { Normal, Hovered, Pressed, Disabled }

/// <summary>Something a player can use and select.</summary>
public abstract partial class Control : Component
{
    static readonly List<Control> all = [];

    bool interactable = true, isHovered, isPressed;
    Sprite? pressedSprite, disabledSprite;

    /// <summary>Controls in play, in the order in which they came.</summary>
    public static IReadOnlyList<Control> All => all;

    /// <summary>Under the resting pointer.</summary>
    public static Control? Hovered { get => field.Alive(); private set; }

    public static Control? Selected
    {
        get => field.Alive();
        set
        {
            if (ReferenceEquals(field, value))
                return;

            var old = field;
            field = value;
            old.Alive()?.OnSelected(false);
            value?.OnSelected(true);
        }
    }

    /// <summary>Off, the pointer passes by and the disabled look shows; code may still raise its events.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            ShowState();
        }
    }

    /// <summary>The graphic that shows its state; its own object's, unless set.</summary>
    public Graphic? TargetGraphic { get; set; }

    /// <summary>Off, its graphic looks the same in every state: for grounds and invisible areas.</summary>
    public bool ShowsState { get; set; } = true;

    public Sprite? PressedSprite { get => pressedSprite; set => Dress(ref pressedSprite, value); }
    public Sprite? DisabledSprite { get => disabledSprite; set => Dress(ref disabledSprite, value); }

    public ControlState State { get; private set; }
    public EngineEvent<ControlState> StateChanged { get; } = new();

    /// <summary>It and all groups above it let the player in.</summary>
    internal bool IsUsable
    {
        get
        {
            if (!interactable)
                return false;

            for (var at = SceneObject; at is not null; at = at.Parent)
                if (at.Get<CanvasGroup>() is { Enabled: true, Interactable: false })
                    return false;

            return true;
        }
    }

    internal static void Reset()
    {
        all.Clear();
        Selected = Hovered = null;
    }

    internal static void ShowAllBelow(SceneObject top)
    {
        foreach (var control in top.GetAllBelow<Control>(activeOnly: true))
            control.ShowState();
    }

    /// <summary>The player pressed there: that control is selected, or none.</summary>
    internal static void Press(SceneObject? target) =>
        Selected = target?.GetAbove<Control>() is { IsUsable: true } control ? control : null;

    internal override void Join()
    {
        all.Add(this);
        ShowState();
    }

    internal override void Leave()
    {
        all.Remove(this);
        if (ReferenceEquals(Selected, this))
            Selected = null;
        if (ReferenceEquals(Hovered, this))
            Hovered = null;
        isHovered = isPressed = false;
        ShowState();
    }

    public override void OnPointerEnter(PointerEvent? pointer)
    {
        Hovered = this;
        Show(ref isHovered, true);
    }

    public override void OnPointerExit(PointerEvent? pointer)
    {
        if (ReferenceEquals(Hovered, this))
            Hovered = null;
        Show(ref isHovered, false);
    }

    public override void OnPointerDown(PointerEvent? pointer) => Show(ref isPressed, true);
    public override void OnPointerUp(PointerEvent? pointer) => Show(ref isPressed, false);

    private protected static bool IsLeft(PointerEvent? pointer) => pointer is null or { Id: -1 or >= 0 };

    private protected virtual void OnSelected(bool selected) { }

    void Show(ref bool what, bool now)
    {
        what = now;
        ShowState();
    }
}
