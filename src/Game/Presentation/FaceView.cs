/*
 * Builds a framed window of the given size in which an enlarged figure, hung below the lower edge
 * and clipped four units inside the border, shows only its upper part.
 */
namespace Orvantis.Game;

/// <summary>A figure seen from close by, through a small window.</summary>
static class FaceView
{
    public static SceneObject Build(SkeletonView figure, Vector2 size) => new("Face")
    {
        UiRect = new() { Size = size },
        Children =
        [
            Plate(color: Palette.NoteBed),
            new("View")
            {
                UiRect = UiRect.Fill(Edges.All(4)),
                Components = [new Clip()],
                Children =
                [
                    new("Figure")
                    {
                        // Offset and scale both grow with the window's height, so the crop stays
                        // the same at other sizes: a height of 100 gives -78 and 1.04.
                        UiRect = UiRect.At(0, -0.78f * size.Y, 0, 0, Align.Bottom),
                        LocalScale = new(0.0104f * size.Y),
                        Components = [figure],
                    },
                ],
            },
            Plate("UI/view-frame"),
        ],
    };
}
