/*
 * Opens and shuts a menu by scaling it. A click flips isOn and starts a tween, and
 * EndIngAndRefreshSprite settles the final state when it completes; SetOnImmediate reaches the
 * same end without tween or sound. isOn already holds the goal while the menu still moves, and ing
 * marks that time. The badge moves between the menu and the button to stay visible.
 */
namespace Orvantis.Game;

/// <summary>Folds a part of the battle screen in and out.</summary>
public sealed class BurgerButton : Component
{
    const float FoldTime = 0.2f;
    const int RightButton = -2;

    public Button button;
    public SceneObject burgerMenu;

    /// <summary>The menu's badge sits on the button while the menu is shut.</summary>
    public SceneObject? inheritMenuNotice;
    /// <summary>
    /// The badge's own place in the menu, saved once in OnCreate before anything attaches it to the
    /// button.
    /// </summary>
    public readonly RectTransformInfo inheritMenuNoticeInfo = new();
    public bool isOn, defaultIsOn;
    public bool useX, useY = true;
    public Image? imageSprite;
    public Sprite? spriteOn, spriteOff;

    /// <summary>Laid out anew while the menu moves.</summary>
    public UiRect? layoutRect;
    public bool ing;

    /// <summary>Frames the button as long as the menu is open.</summary>
    public SceneObject? openSign;

    /// <summary>Keeps the arrow readable once its menu's plate is folded away.</summary>
    public SceneObject? foldedPlate;

    /// <summary>A right click saves power.</summary>
    public bool savesPower;

    Tween? fold;

    public override void OnCreate()
    {
        if (inheritMenuNotice != null)
            inheritMenuNoticeInfo.SaveInfo(inheritMenuNotice);
        button.Clicked.Add(OnClickButton);
        isOn = defaultIsOn;
        burgerMenu.LocalScale = burgerMenu.LocalScale with { Y = isOn ? 1 : 0 };
        burgerMenu.Active = isOn;
        RefreshSprite();
    }

    public override void OnPointerClick(PointerEvent? pointer)
    {
        if (savesPower && pointer?.Id == RightButton)
            PowerSaving.Instance?.StartPowerSaving();
    }

    public void OnClickButton()
    {
        isOn = !isOn;
        // On opening, the badge goes back to the menu at once; on shutting, it moves to the button
        // only when the fold has ended.
        if (isOn && inheritMenuNotice != null)
            inheritMenuNoticeInfo.LoadOriInfo(inheritMenuNotice);
        ShowSign();
        AudioClips.PlayForUI(isOn ? AudioClips.Instance?.popupUI : AudioClips.Instance?.closeSound);
        // Must be active before the tween, or the unfolding would not be seen.
        burgerMenu.Active = true;
        // A second click during the fold would otherwise leave two tweens writing the same scale.
        fold?.Kill();
        // Only the chosen axes fold: with useY alone the goal is (1, 0, 1) to shut and (1, 1, 1)
        // to open.
        var goal = new Vector3(useX && !isOn ? 0 : 1, useY && !isOn ? 0 : 1, 1);
        ing = true;
        fold = Tween.To(() => burgerMenu.LocalScale, scale => burgerMenu.LocalScale = scale, goal, FoldTime)
            .Ease(Ease.InOutCubic).Real().OnComplete(EndIngAndRefreshSprite);
    }

    public override void OnLateFrame()
    {
        // The layout follows the changing scale frame by frame, and rests once ing is false.
        if (ing)
            layoutRect?.LayOut();
    }

    public void SetOnImmediate(bool value)
    {
        fold?.Kill();
        isOn = value;
        burgerMenu.LocalScale = value ? Vector3.One : new(useX ? 0 : 1, useY ? 0 : 1, 1);
        EndIngAndRefreshSprite();
        // The call above moves the badge only for a shut menu; this one also brings it back for an
        // open one.
        RefreshInheritMenuNotice();
    }

    public void EndIngAndRefreshSprite()
    {
        ing = false;
        burgerMenu.Active = isOn; // what is folded away costs nothing
        RefreshSprite();
        layoutRect?.LayOut();
        if (!isOn)
            RefreshInheritMenuNotice();
    }

    public void RefreshSprite()
    {
        ShowSign();
        if (imageSprite == null)
            return;

        // With both sprites the picture is swapped; otherwise the one picture is turned, 0 degrees
        // when open and 180 when shut.
        if (spriteOn != null && spriteOff != null)
            imageSprite.Sprite = isOn ? spriteOn : spriteOff;
        else
            imageSprite.SceneObject.LocalAngles = new(0, 0, isOn ? 0 : 180);
    }

    void ShowSign()
    {
        openSign?.Active = isOn;
        foldedPlate?.Active = !isOn;
    }

    public void RefreshInheritMenuNotice()
    {
        if (inheritMenuNotice == null)
            return;

        inheritMenuNotice.LocalScale = Vector3.One;
        if (isOn)
            inheritMenuNoticeInfo.LoadOriInfo(inheritMenuNotice);
        else
        {
            // Attach first: the anchored position is relative to the parent, so zero must be set
            // under the button.
            inheritMenuNotice.AttachTo(button.SceneObject);
            inheritMenuNotice.UiRect!.AnchoredPosition = default;
        }
    }
}
