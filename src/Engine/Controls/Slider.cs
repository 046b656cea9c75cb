/*
 * Keeps a number between two ends and shows it by a fill and a knob. Presses and drags go through
 * Follow, which turns the pointer's place on the track into a Value; the setter clamps and shows
 * it in SetSilently and raises Changed last. The setters of the ends go through SetEnd, which
 * never raises Changed.
 */
using System.Numerics;

namespace Orvantis.Engine;

/// <summary>A number between two ends.</summary>
public sealed class Slider : Control
{
    float value, min, max = 1;

    public float Min { get => min; set => SetEnd(ref min, value); }
    public float Max { get => max; set => SetEnd(ref max, value); }

    /// <summary>Raises Changed when it differs; both ends can be reached exactly.</summary>
    public float Value
    {
        get => value;
        set
        {
            // Compared after clamping: setting 5 on a slider that stands at its Max of 1 raises
            // nothing.
            var old = this.value;
            SetSilently(value);
            if (this.value != old)
                Changed.Raise(this.value);
        }
    }
    public EngineEvent<float> Changed { get; } = new();

    /// <summary>Shows the part below the value.</summary>
    public Image? Fill { get; set; }

    /// <summary>Stands on the value, between the ends of its parent.</summary>
    public SceneObject? Knob { get; set; }

    public void SetSilently(float value)
    {
        // Clamp throws if its bounds are crossed, so with Max below Min the value becomes Min.
        this.value = Math.Clamp(value, min, MathF.Max(min, max));
        ShowValue();
    }

    public override void OnEnable() => ShowValue();

    public override void OnPointerDown(PointerEvent? pointer)
    {
        base.OnPointerDown(pointer);
        Follow(pointer);
    }

    public override void OnDrag(PointerEvent? pointer) => Follow(pointer);

    void Follow(PointerEvent? pointer)
    {
        if (pointer is null || !IsLeft(pointer) || !IsUsable || (Knob?.Parent ?? SceneObject).UiRect is not { } track)
            return;

        var share = (track.ToLocal(pointer.Position).X - track.Rect.X) / MathF.Max(1, track.Size.X);
        // Both ends are given out as they are, since the sum could miss Max by a rounding error.
        Value = share <= 0 ? min : share >= 1 ? max : min + (max - min) * share;
    }

    void SetEnd(ref float end, float to)
    {
        end = to;
        // While the ends are crossed, a value above Max is kept: with Min 10 and value 15, setting
        // Max to 5 and then to 30 leaves 15.
        if (value < min || (value > max && max > min))
            SetSilently(value);
        else
            ShowValue();
    }

    void ShowValue()
    {
        var share = max > min ? (value - min) / (max - min) : 0;
        if (Fill != null)
            Fill.Fill = share;
        if (Knob?.UiRect is { } rect)
        {
            rect.AnchorMin = new Vector2(share, rect.AnchorMin.Y);
            rect.AnchorMax = new Vector2(share, rect.AnchorMax.Y);
        }
    }
}
