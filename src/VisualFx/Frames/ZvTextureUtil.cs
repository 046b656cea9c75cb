/*
 * Copies a texture, or a rectangle of one, into a new texture, converts rectangles between pixels
 * and shares of the texture, and fills areas with one colour. ToTexture and GetClone both go
 * through Cut, which sizes the copy, carries the sampling settings over and then takes either the
 * plain or the premultiplying path. Both paths cut the source rectangle to whole pixels through
 * Whole, so the area read agrees with the size of the copy.
 */
namespace Orvantis.VisualFx;

/// <summary>Copies and fills of textures.</summary>
public static class ZvTextureUtil
{
    /// <summary>The sprite's pixels as a texture of their own; applyPMA multiplies colours by their alpha.</summary>
    public static Texture ToTexture(this Sprite s, Rect customRect = default, bool applyPMA = false) =>
        Cut(s.Texture, customRect == default ? s.Rect : customRect, applyPMA);

    public static Texture GetClone(this Texture t, bool applyPMA = false) => Cut(t, new(0, 0, t.Width, t.Height), applyPMA);

    static Texture Cut(Texture source, Rect part, bool applyPMA)
    {
        // The casts drop fractions just as Whole does: a part 10.7 wide gives a copy 10 wide and
        // 10 columns read. Change the rounding in both places or the two sizes drift apart.
        var copy = new Texture((int)part.Width, (int)part.Height);
        CopyTextureAttributesFrom(copy, source);
        if (applyPMA)
            CopyTextureApplyPMA(source, part, copy);
        else
            CopyTexture(source, part, copy);
        return copy;
    }

    public static void CopyTexture(Texture source, Rect sourceRect, Texture destination) => destination.CopyFrom(source, Whole(sourceRect));

    /// <summary>
    /// Alpha itself stays, so (1, 0.5, 0, 0.5) becomes (0.5, 0.25, 0, 0.5). A second pass over the
    /// result would darken translucent pixels again.
    /// </summary>
    public static void CopyTextureApplyPMA(Texture source, Rect sourceRect, Texture destination) =>
        destination.SetPixels(Array.ConvertAll(source.GetPixels(Whole(sourceRect)),
            color => new Color(color.R * color.A, color.G * color.A, color.B * color.A, color.A)));

    public static void CopyTextureAttributesFrom(this Texture destination, Texture source) =>
        (destination.Smooth, destination.Repeat) = (source.Smooth, source.Repeat);

    public static Rect UVRectToTextureRect(Rect uvRect, int texWidth, int texHeight) =>
        new(uvRect.X * texWidth, uvRect.Y * texHeight, uvRect.Width * texWidth, uvRect.Height * texHeight);

    /// <summary>Each value kept between 0 and 1.</summary>
    public static Rect TextureRectToUVRect(Rect textureRect, int texWidth, int texHeight) =>
        new(Part(textureRect.X, texWidth), Part(textureRect.Y, texHeight), Part(textureRect.Width, texWidth), Part(textureRect.Height, texHeight));

    /// <summary>
    /// A size of 0 gives 0 instead of a division by zero; 96 on a texture of 64 would be 1.5 and is
    /// held at 1.
    /// </summary>
    static float Part(float value, int size) => size == 0 ? 0 : Math.Clamp(value / size, 0, 1);
    static Rect Whole(Rect rect) => new((int)rect.X, (int)rect.Y, (int)rect.Width, (int)rect.Height);
}

public static class ZvTextureExtension
{
    public static Texture? GetReadableCopy(this Texture? source) => source?.GetClone();

    /// <summary>One colour over the whole rectangle; a part outside the texture is logged, not thrown.</summary>
    public static void FloodFill(this Texture texture, int x, int y, int width, int height, Color color, bool apply = true)
    {
        try
        {
            // Allocated inside the try, so a negative product, for which the array cannot be made,
            // ends in the log as well.
            var pixels = new Color[width * height];
            Array.Fill(pixels, color);
            texture.SetPixels(pixels, new Rect(x, y, width, height));
        }
        catch (Exception error)
        {
            Log.Error(error, texture);
        }
    }
}
