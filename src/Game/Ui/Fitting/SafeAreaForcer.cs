/*
 * Pushes UI parts in from the borders that a SafeAreaPanel has measured, or out over them. Each
 * subclass picks its panel in Apply and calls ShiftBy with a sign, 1 for inwards and -1 for
 * outwards. ShiftBy undoes the last shift before it makes the new one, so Apply can run again
 * after a change of the screen without adding up.
 */
namespace Orvantis.Game;

/// <summary>Moves a part by the borders of the safe area.</summary>
public abstract class SafeAreaShift : Component
{
    public bool horizontal = true, vertical = true, applyOnAwake = true;
    public SafeAreaPanel? safeAreaPanel;

    /// <summary>
    /// Signed borders of the last shift: left, right, bottom, top. Zero until there was one.
    /// </summary>
    Vector4 applied;

    public override void OnCreate()
    {
        if (applyOnAwake)
            Apply();
    }

    public override void OnStart()
    {
        if (!applyOnAwake)
            Apply();
        VfxUtil.eventResizeScreenNextFrame += OnResizeScreen;
    }

    public void OnResizeScreen() => Apply();

    public abstract void Apply();

    /// <summary>Takes back what it did for the last shape of the screen first.</summary>
    protected void ShiftBy(float sign)
    {
        if (safeAreaPanel is not { } panel)
            return;

        // Cancels out only while horizontal, vertical and the anchors are as they were at the last
        // shift.
        Shift(-applied);
        applied = sign * new Vector4(panel.offsetLeft, panel.offsetRight, panel.offsetBottom, panel.offsetTop);
        Shift(applied);
    }

    void Shift(Vector4 by)
    {
        var rect = SceneObject.UiRect!;
        var (low, high) = (new Vector2(horizontal ? by.X : 0, vertical ? by.Z : 0), new Vector2(horizontal ? by.Y : 0, vertical ? by.W : 0));
        // On a stretched axis both edges move: borders of 40 left and 20 right make it 60
        // narrower. An axis pinned at 0 or 1 moves as a whole, by 40 or by -20; pinned elsewhere,
        // it stays.
        for (var axis = 0; axis < 2; axis++)
            if (rect.AnchorMin[axis] != rect.AnchorMax[axis])
            {
                rect.OffsetMin = With(rect.OffsetMin, axis, low[axis]);
                rect.OffsetMax = With(rect.OffsetMax, axis, -high[axis]);
            }
            else if (rect.AnchorMin[axis] is 0 or 1)
                rect.AnchoredPosition = With(rect.AnchoredPosition, axis, rect.AnchorMin[axis] == 0 ? low[axis] : -high[axis]);
    }

    static Vector2 With(Vector2 place, int axis, float more)
    {
        place[axis] += more;
        return place;
    }
}

/// <summary>For a part outside the fitted panel: inwards.</summary>
public sealed class SafeAreaForcer : SafeAreaShift
{
    public bool forceSizeDeltaY, forcePosY;
    public float forceAddSizeDeltaY, forceAddPosY;

    float addedHeight, addedPlace;

    public override void Apply()
    {
        safeAreaPanel = SafeAreaPanel.Instance;
        ShiftBy(1);
        var rect = SceneObject.UiRect!;
        // The last additions come off before new ones are worked out, so they do not pile up.
        rect.SizeDelta -= new Vector2(0, addedHeight);
        rect.AnchoredPosition -= new Vector2(0, addedPlace);
        // Without a panel the bottom border counts as 0.
        addedHeight = forceSizeDeltaY ? (safeAreaPanel?.offsetBottom ?? 0) + forceAddSizeDeltaY : 0;
        addedPlace = forcePosY ? forceAddPosY : 0;
        rect.SizeDelta += new Vector2(0, addedHeight);
        rect.AnchoredPosition += new Vector2(0, addedPlace);
    }
}

/// <summary>For a part inside it that belongs to the edge of the screen: outwards.</summary>
public sealed class SafeAreaIgnore : SafeAreaShift
{
    public override void Apply()
    {
        safeAreaPanel = SceneObject.GetAbove<SafeAreaPanel>();
        ShiftBy(-1);
    }
}
