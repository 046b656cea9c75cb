/*
 * Lays the label's text out for its rectangle and measures it for the layout around it. Laid keeps
 * its result until the label is stale, the rectangle's size changes or the font's mark does, and
 * shrinks letters that do not fit. Measure works at full size with one ruler shared by all labels.
 */
using System.Numerics;

namespace Orvantis.Engine;

public sealed partial class Label
{
    const float ShrinkStep = 0.95f;

    static readonly TextLayout ruler = new();

    TextLayout? layout;
    bool isStale = true;
    Vector2 laidOutFor, measured;
    /// <summary>
    /// No width is -1, so the first call measures. Later calls compare only the width, so a change
    /// of text must reset this.
    /// </summary>
    float measuredFor = -1;
    int laidOutWith;

    /// <summary>False when even its smallest letters run out of the rectangle.</summary>
    public bool HasRoom => Fits(Laid(), SceneObject.UiRect?.Size ?? default);

    internal override Vector2 ContentSize(float width) => Measure(wrap ? width : 0);

    /// <summary>Its letters, laid out for the rectangle as it is now.</summary>
    internal TextLayout Laid()
    {
        var room = SceneObject.UiRect?.Size ?? default;
        var letters = (font.Alive() ?? Font.Main).Mark;
        if (!isStale && layout is not null && laidOutFor == room && laidOutWith == letters)
            return layout;

        (isStale, laidOutFor, laidOutWith) = (false, room, letters);
        layout ??= new();
        layout.Read(text, rich, size);
        layout.Build(this, size, wrap ? room.X : 0);
        if (minSize <= 0 || minSize >= size)
            return layout;

        // Size 20 with a minimum of 18 tries 20, 19, 18.05 and 18; the last is kept even if it
        // does not fit.
        for (var smaller = size; !Fits(layout, room) && smaller > minSize;)
        {
            // Narrower letters are tried before smaller ones.
            if (squeeze > 0)
            {
                layout.Build(this, smaller, wrap ? room.X : 0, 1 - squeeze);
                if (Fits(layout, room))
                    break;
            }
            smaller = MathF.Max(minSize, smaller * ShrinkStep);
            layout.Build(this, smaller, wrap ? room.X : 0);
        }
        return layout;
    }

    static bool Fits(TextLayout layout, Vector2 room) =>
        layout.Size.X <= room.X + 0.5f && layout.Size.Y <= room.Y + layout.LetterSize * 0.35f && !layout.IsTorn;

    Vector2 Measure(float room)
    {
        if (measuredFor == room)
            return measured;

        // The ruler holds one text at a time, so its size must be copied before the lock is
        // released.
        lock (ruler)
        {
            ruler.Read(text, rich, size);
            ruler.Build(this, size, room);
            (measuredFor, measured) = (room, text.Length == 0 ? default : new(MathF.Ceiling(ruler.Size.X), MathF.Ceiling(ruler.Size.Y)));
        }
        return measured;
    }
}
