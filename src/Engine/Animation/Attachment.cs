using System.Numerics;

namespace Orvantis.Engine;

/// <summary>A picture that a slot can show.</summary>
public sealed class Attachment : EngineObject
{
    Vector2? at;
    Sprite? sprite;
    Matrix3x2? place;

    internal Attachment(FigureCut cut) => Cut = cut;

    /// <summary>What is cut from which drawing.</summary>
    internal FigureCut Cut { get; }

    /// <summary>Its place on a page, taken when it is first drawn.</summary>
    internal Sprite Sprite => sprite ??= new(new Prints(Cut.Name, Cut.Box, Cut.Draw, Cut.Kept), default);

    /// <summary>Where its bone rests in the drawing, for pictures that stay where they were drawn.</summary>
    internal Vector2 Pivot { get; init; }

    /// <summary>Where the middle of the picture lies in its bone, in world units.</summary>
    internal Vector2 At
    {
        get => at ??= new Vector2(Cut.Box.MidX - Pivot.X, Pivot.Y - Cut.Box.MidY) * Unit;
        init => at = value;
    }

    /// <summary>Degrees about its middle.</summary>
    internal float Turn { get; init; }
    internal bool IsMirrored { get; init; }

    /// <summary>World units in a unit of the drawing.</summary>
    internal float Unit { get; init; }

    /// <summary>The same picture as it looks below a hat.</summary>
    internal Attachment? UnderHat { get; init; }

    /// <summary>From a square of size 1 about its middle to its bone.</summary>
    internal Matrix3x2 Place => place ??=
        Matrix3x2.CreateScale((IsMirrored ? -1 : 1) * Cut.Box.Width * Unit, Cut.Box.Height * Unit)
        * Matrix3x2.CreateRotation(Turn * MathF.PI / 180)
        * Matrix3x2.CreateTranslation(At);
}
