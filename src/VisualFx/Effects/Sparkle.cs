namespace Orvantis.VisualFx;

/// <summary>One sparkle under way: what it plays on and the rest state to which it springs back.</summary>
sealed class Sparkle(SceneObject owner, Drawable? drawable, Skeleton? skeleton)
{
    readonly Vector3 restScale = skeleton != null ? new(skeleton.Scale, 1) : owner.LocalScale;
    readonly Color restColor = skeleton?.Color ?? drawable?.Color ?? Color.Clear;
    readonly float restFlash = drawable?.GetFlashAmount() ?? 0;
    Sequence? sequence;
    bool? lastFlashed;

    public bool IsGone => owner == null || drawable is not null && drawable == null;

    Vector3 Scale
    {
        get => skeleton != null ? new(skeleton.Scale, 1) : owner.LocalScale;
        set
        {
            if (skeleton != null)
                skeleton.Scale = value.XY();
            else
                owner.LocalScale = value;
        }
    }

    Color DrawnColor
    {
        get => skeleton?.Color ?? drawable!.Color;
        set
        {
            if (skeleton != null)
                skeleton.Color = value;
            else
                drawable!.Color = value;
        }
    }

    /// <summary>Elsewhere colour is multiplied: white shows nothing there, unless on black, and its tween would paint over what is drawn meanwhile.</summary>
    bool AddsColor => drawable!.Material.Shader.Name == "ColorAdd" || restColor is { R: 0, G: 0, B: 0 };

    /// <summary>Squashes and colours at once, then springs back; a repeat starts from where the last one was.</summary>
    public Sequence Play(in SparkleLook look, Action over)
    {
        var endFlash = sequence == null ? 0 : restFlash;
        sequence.SafeKill();
        Scale = TweenZvExtension.Squashed(Scale, restScale, look.Squash, look.Scale, look.MaxScale);

        object target = skeleton != null ? drawable! : owner;
        var spring = Tween.To(() => Scale, scale => Scale = scale, restScale, look.Duration).OnComplete(over);
        sequence = new Sequence().At(0, spring.Ease(look.Ease).After(look.Delay).Target(target));
        if (drawable != null)
            sequence.At(0, Colour(look, endFlash).Ease(look.Ease).After(look.Delay).Target(target));
        sequence.Target(target).Real(look.Real);
        return sequence;
    }

    Tween Colour(in SparkleLook look, float endFlash)
    {
        var flashes = drawable!.HasSupportFlashEffect() && (look.Mode == SparkleMode.FlashShader || !AddsColor);
        Undo(flashes);
        if (flashes)
        {
            drawable!.SetFlashAmount(look.Amount);
            return drawable!.DOFlashColor(endFlash, look.Color, look.Duration)!;
        }

        DrawnColor = look.Mode == SparkleMode.FlashShader
            ? look.Color
            : new(look.Color.R * look.Amount, look.Color.G * look.Amount, look.Color.B * look.Amount, DrawnColor.A);
        return Tween.To(() => DrawnColor, color => DrawnColor = color, restColor, look.Duration);
    }

    /// <summary>What the last sparkle left half way and this one will not touch goes back to rest.</summary>
    void Undo(bool flashes)
    {
        if (lastFlashed == true && !flashes)
            drawable!.SetFlashAmount(restFlash);
        else if (lastFlashed == false && flashes)
            DrawnColor = restColor;
        lastFlashed = flashes;
    }
}

/// <summary>How a sparkle looks.</summary>
readonly record struct SparkleLook(
    float Duration, float Scale, float MaxScale, SquashOption Squash, Color Color, float Amount, Ease Ease, float Delay, SparkleMode Mode, bool Real);
