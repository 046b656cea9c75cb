namespace Orvantis.Game;

public static class ImageExtension
{
    /// <summary>Nothing is seen without a picture; an image alone would be a white box.</summary>
    public static void Show(this Image image, Sprite? picture) => (image.Sprite, image.Enabled) = (picture, picture is not null);
}
