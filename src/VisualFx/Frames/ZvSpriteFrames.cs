/*
 * Keeps a list of sprites and a current index that subclasses can override to react to changes.
 */
namespace Orvantis.VisualFx;

/// <summary>Pictures in a row, one of them current.</summary>
public class ZvSpriteFrames : Component
{
    public Sprite?[]? frames;
    protected int _frame;

    public virtual int frame { get => _frame; set => _frame = value; }

    public virtual void SetFrameToNext() => frame = Clamp(frame + 1);
    public virtual void SetFrameToPrev() => frame = Clamp(frame - 1);
    public virtual void SetFrameToFirst() => frame = 0;
    public virtual void SetFrameToLast() => frame = (frames?.Length ?? 0) - 1;

    /// <summary>-1 when no frame bears the name.</summary>
    public int FindFrameIdxByName(string spriteName) => Array.FindIndex(frames ?? [], sprite => sprite?.Name == spriteName);
    /// <summary>
    /// An index of 0 or more proves that frames is not null.
    /// </summary>
    public Sprite? FindSpriteByName(string spriteName) => FindFrameIdxByName(spriteName) is >= 0 and var idx ? frames![idx] : null;

    /// <summary>
    /// With 4 frames, 7 becomes 3 and -2 becomes 0. Without frames, an index of 0 or more becomes
    /// -1.
    /// </summary>
    protected int Clamp(int idx) => idx < 0 ? 0 : Math.Min(idx, (frames?.Length ?? 0) - 1);
}
