/*
 * Holds a picture in memory, on the graphics card or both, and brings the card up to date as late
 * as possible. Setters and new pixels only mark it stale; the next use of Card uploads, and also
 * makes the texture anew when the window has changed. Put writes straight to the card and leaves
 * the array in memory alone. Drawable ones also get a framebuffer, and once on the card they are
 * read back from there, because cameras change them there.
 */
using Raylib_cs;
using SkiaSharp;

namespace Orvantis.Engine;

/// <summary>Pixels on the graphics card; freed when nobody holds it.</summary>
public sealed unsafe class Texture : EngineObject
{
    readonly bool isDrawable;
    byte[]? pixels; // premultiplied, four bytes each, from the lower left
    /// <summary>
    /// Stale from the start, so that the first use of Card creates the texture.
    /// </summary>
    bool isStale = true, smooth = true, repeat;
    /// <summary>
    /// An id of 0 means that nothing was made on the card yet.
    /// </summary>
    uint id, frame;
    int window;

    /// <summary>With drawable set, cameras can draw into it.</summary>
    public Texture(int width, int height, bool drawable = false) =>
        (Width, Height, isDrawable) = (Math.Max(1, width), Math.Max(1, height), drawable);

    /// <summary>
    /// Finalizers run on a thread of the runtime, where no OpenGL context is current, so Free only
    /// hands the numbers on and makes no card calls itself.
    /// </summary>
    ~Texture() => Free();

    /// <summary>Gives its place on the card back after this picture, and is never drawn again.</summary>
    internal void Free()
    {
        // Nothing is handed on if the card was never used, nor a second time when the finalizer
        // follows an explicit call.
        if (id != 0 && !IsFree)
            Graphics.Free(id, frame, window);
        IsFree = true;
    }

    internal bool IsFree { get; private set; }

    public static int MaxSize => 8192;

    /// <summary>How often pixels were changed that a picture may have shown.</summary>
    internal static int Changes { get; private set; }

    public int Width { get; }
    public int Height { get; }

    /// <summary>Smooth, or the nearest pixel.</summary>
    public bool Smooth { get => smooth; set => (smooth, isStale) = (value, true); }
    public bool Repeat { get => repeat; set => (repeat, isStale) = (value, true); }

    /// <summary>Row by row from the lower left.</summary>
    public Color[] GetPixels(Rect? part = null)
    {
        var (x, y, width, height) = Area(part);
        var source = Read();
        var found = new Color[width * height];
        for (var i = 0; i < found.Length; i++)
        {
            // For a width of 10 and a part at 2, 3 that is 4 wide, i = 5 is column 3 of row 4: (4
            // * 10 + 3) * 4 = 172.
            var at = ((y + i / width) * Width + x + i % width) * 4;
            var alpha = source[at + 3] / 255f;
            // Undoes the premultiplication: a byte of 64 under an alpha of 128 gives 64 / 128 =
            // 0.5. Clear pixels come out black instead of dividing by zero.
            var scale = alpha > 0 ? 1 / (255 * alpha) : 0;
            found[i] = new(source[at] * scale, source[at + 1] * scale, source[at + 2] * scale, alpha);
        }
        return found;
    }

    /// <summary>Shown from the next drawing on.</summary>
    public void SetPixels(Color[] pixels, Rect? part = null)
    {
        var (x, y, width, height) = Area(part);
        // Starts from the present picture, so that pixels outside the part survive the next
        // upload.
        var target = this.pixels = Read();
        // A short array fills only the first pixels, and surplus ones are ignored.
        for (var i = 0; i < Math.Min(pixels.Length, width * height); i++)
        {
            var at = ((y + i / width) * Width + x + i % width) * 4;
            var color = pixels[i];
            (target[at], target[at + 1], target[at + 2], target[at + 3]) =
                (Part(color.R * color.A), Part(color.G * color.A), Part(color.B * color.A), Part(color.A));
        }
        isStale = true;
    }

    public void CopyFrom(Texture source, Rect? part = null) =>
        SetPixels(source.GetPixels(part), new(0, 0, part?.Width ?? source.Width, part?.Height ?? source.Height));

    /// <summary>Writes it to a PNG file.</summary>
    public void Save(string file)
    {
        var data = Read();
        using var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var row = Width * 4;
        // Rows are turned over, since a bitmap starts at the top: with a height of 3, its row 0 is
        // row 2 here.
        for (var y = 0; y < Height; y++)
            data.AsSpan((Height - 1 - y) * row, row).CopyTo(new Span<byte>((byte*)bitmap.GetPixels() + y * row, row));
        using var stream = File.Create(file);
        bitmap.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>Its number on the graphics card, with the latest pixels.</summary>
    internal uint Card
    {
        get
        {
            if (isStale || window != Graphics.Window)
                Upload();
            return id;
        }
    }

    /// <summary>The target to draw into.</summary>
    internal uint Frame => Card != 0 ? frame : 0;

    /// <summary>Premultiplied pixels from the upper left, as Skia makes them.</summary>
    /// <param name="isShown">A picture may have shown that place before.</param>
    internal void Put(int x, int y, int width, int height, void* data, bool isShown)
    {
        if (isShown)
            Changes++;
        // Reading Card does any pending upload first, so the new piece lands on top of it and is
        // not overwritten.
        Rlgl.UpdateTexture(Card, x, y, width, height, PixelFormat.UncompressedR8G8B8A8, data);
    }

    /// <summary>
    /// Keeps the array itself, so the caller must give it up; it needs Width * Height * 4 bytes,
    /// because Upload reads that many through a pointer.
    /// </summary>
    internal void Take(byte[] premultiplied) => (pixels, isStale) = (premultiplied, true);

    void Upload()
    {
        isStale = false;
        Changes++;
        if (id == 0 || window != Graphics.Window)
        {
            window = Graphics.Window;
            // Null only reserves the space; the pixels follow below if there are any.
            id = Rlgl.LoadTexture(null, Width, Height, PixelFormat.UncompressedR8G8B8A8, 1);
            if (isDrawable)
            {
                frame = Rlgl.LoadFramebuffer();
                Rlgl.FramebufferAttach(frame, id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
            }
        }
        // Without pixels in memory, a change of Smooth or Repeat leaves what was drawn or put on
        // the card untouched.
        if (pixels is not null)
            fixed (byte* data = pixels)
                Rlgl.UpdateTexture(id, 0, 0, Width, Height, PixelFormat.UncompressedR8G8B8A8, data);

        const int magFilter = 0x2800, minFilter = 0x2801, wrapX = 0x2802, wrapY = 0x2803, nearest = 0x2600, linear = 0x2601, clamp = 0x812F, again = 0x2901;
        Rlgl.TextureParameters(id, magFilter, smooth ? linear : nearest);
        Rlgl.TextureParameters(id, minFilter, smooth ? linear : nearest);
        Rlgl.TextureParameters(id, wrapX, repeat ? again : clamp);
        Rlgl.TextureParameters(id, wrapY, repeat ? again : clamp);
    }

    byte[] Read()
    {
        // This is the array itself, not a copy: GetPixels and Save only read it, and SetPixels
        // writes into it.
        if (pixels is not null && !isDrawable)
            return pixels;
        // Before the first upload there is nothing to read back, so a picture without pixels
        // counts as clear.
        if (id == 0)
            return pixels ?? new byte[Width * Height * 4];

        var data = Rlgl.ReadTexturePixels(id, Width, Height, PixelFormat.UncompressedR8G8B8A8);
        // Copied before the next line frees the native memory that raylib allocated.
        var read = new Span<byte>(data, Width * Height * 4).ToArray();
        Raylib.MemFree(data);
        return read;
    }

    (int X, int Y, int Width, int Height) Area(Rect? part)
    {
        var area = part ?? new(0, 0, Width, Height);
        // The corner is clamped first, so that the size can be cut to what remains: 20 wide from
        // 90 in a width of 100 leaves 10.
        var (x, y) = (Math.Clamp((int)area.X, 0, Width), Math.Clamp((int)area.Y, 0, Height));
        return (x, y, Math.Clamp((int)area.Width, 0, Width - x), Math.Clamp((int)area.Height, 0, Height - y));
    }

    /// <summary>
    /// Clamping keeps colours brighter than 1 from wrapping round in the byte.
    /// </summary>
    static byte Part(float share) => (byte)MathF.Round(Math.Clamp(share, 0, 1) * 255);
}
