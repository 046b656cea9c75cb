using System.Diagnostics;
using SkiaSharp;

namespace Orvantis.Engine;

/// <summary>Where a picture lies on a page: u and v from the upper left, 0 to 1.</summary>
internal readonly record struct Region(Texture Page, Rect Picture);

/// <summary>Pages of the graphics card that hold all small pictures and letters, so that they are drawn together.</summary>
internal static unsafe class Atlas
{
    const int PageWidth = 2048, PageHeight = 1024, MostPages = 20, Largest = 512;

    /// <summary>Without one of this size the world looks broken; what comes a frame after its window nobody misses.</summary>
    const int NeededPixels = 200 * 200;

    /// <summary>Milliseconds that a frame waits for the others.</summary>
    const int Patience = 4;

    static readonly List<Page> pages = [];

    /// <summary>Pictures that have a page of their own.</summary>
    static readonly List<Texture> large = [];

    /// <summary>Bitmaps that have their place on a page already, while all cores draw them.</summary>
    static readonly List<Print> coming = [];

    /// <summary>Pixels for what is still to come.</summary>
    static readonly byte[] nothing = new byte[NeededPixels * 4];

    static long frameStart;
    static bool needsAll, startsAnew;

    /// <summary>World and canvases print on pages of their own, since each shows its things by turns.</summary>
    public static bool IsForCanvas { get; set; }

    readonly record struct Print(Region Region, int X, int Y, int Width, int Height, bool MayBeLate, Task<SKBitmap> Bitmap, bool IsBlanked = false);

    sealed class Page
    {
        /// <summary>Decided by what it takes first.</summary>
        public bool IsForCanvas;
        public readonly Texture Texture = new(PageWidth, PageHeight);
        public readonly PageRoom Room = new(PageWidth, PageHeight);
    }

    /// <summary>All is printed anew; the picture that is being drawn may still show the old pages.</summary>
    static void Reset()
    {
        Drop(static _ => true);
        needsAll = startsAnew = true;
    }

    /// <summary>For a new window.</summary>
    public static void Clear()
    {
        coming.Clear();
        large.Clear();
        Reset();
    }

    /// <summary>Takes what the world has shown off the card, and all large pictures.</summary>
    public static void ForgetWorld() => Forget(static page => !page.IsForCanvas && !page.Room.IsEmpty);

    /// <summary>A window of another size shows all in another size.</summary>
    public static void ForgetAll()
    {
        Forget(static _ => true);
        startsAnew = true;
    }

    static void Forget(Predicate<Page> which)
    {
        Drop(which);
        large.ForEach(static picture => picture.Free());
        large.Clear();
        coming.RemoveAll(static print => !Holds(print.Region));
    }

    static void Drop(Predicate<Page> which)
    {
        foreach (var page in pages.FindAll(which))
            page.Texture.Free();
        pages.RemoveAll(which);
    }

    /// <summary>A picture that must be complete waits for all that it shows, as does one for which everything is printed anew.</summary>
    public static void BeginFrame(bool isComplete)
    {
        frameStart = Stopwatch.GetTimestamp();
        needsAll = isComplete || startsAnew;
        startsAnew = false;

        // The title has no use for one, and a window that opens takes time enough.
        var isTime = isComplete ? pages.Count > 0 : pages.Count > 1 && coming.Count == 0;
        if (isTime && pages.Count < MostPages && (IsShort(forCanvas: false) || IsShort(forCanvas: true)))
            KeepSpare();
    }

    static bool IsShort(bool forCanvas)
    {
        foreach (var page in pages)
            if (page.Room.IsEmpty || page.IsForCanvas == forCanvas && page.Room.IsHalfEmpty)
                return false;

        return true;
    }

    /// <summary>A new page costs a machine without a graphics card half a frame: better while all rests than when something new comes.</summary>
    static void KeepSpare()
    {
        var spare = new Page();
        pages.Add(spare);
        _ = spare.Texture.Card;
    }

    /// <summary>
    /// Room for a bitmap of that size, which another thread draws; it has a border of one pixel that is no part of the picture.
    /// What is new on the screen may be a frame late, but not what takes the place of something.
    /// </summary>
    public static Region Add(int width, int height, bool isNew, Func<SKBitmap> draw)
    {
        var isLarge = width > Largest || height > Largest;
        var (page, x, y) = isLarge ? (new(width, height), 0, 0) : Place(width, height);
        var region = new Region(page, Inside(x, y, width, height, page.Width, page.Height));
        if (isLarge)
            large.Add(page);
        coming.Add(new(region, x, y, width, height, isNew && (IsForCanvas || width * height < NeededPixels), Task.Run(draw)));
        return region;
    }

    /// <summary>Before anything is drawn with the pages: takes what is ready, and leaves to the next frame what would hold up this one.</summary>
    public static void Fill()
    {
        // First what must be there, from the end: what no core has begun yet is drawn right here.
        for (var i = coming.Count - 1; i >= 0; i--)
            if (needsAll || !coming[i].MayBeLate)
                Take(i);

        for (var i = coming.Count - 1; i >= 0; i--)
            if (coming[i].Bitmap.IsCompleted || coming[i].Bitmap.Wait(TimeLeft()))
                Take(i);
            else if (!coming[i].IsBlanked)
            {
                Blank(coming[i]);
                coming[i] = coming[i] with { IsBlanked = true };
            }
    }

    static void Take(int i)
    {
        var print = coming[i];
        coming.RemoveAt(i);
        using var bitmap = print.Bitmap.GetAwaiter().GetResult();
        print.Region.Page.Put(print.X, print.Y, print.Width, print.Height, (void*)bitmap.GetPixels(), isShown: print.IsBlanked);
    }

    static void Blank(in Print print)
    {
        var rows = nothing.Length / 4 / print.Width;
        fixed (byte* pixels = nothing)
            for (var y = 0; y < print.Height; y += rows)
                print.Region.Page.Put(print.X, print.Y + y, print.Width, Math.Min(rows, print.Height - y), pixels, isShown: false);
    }

    static int TimeLeft() => Math.Max(0, Patience - (int)Stopwatch.GetElapsedTime(frameStart).TotalMilliseconds);

    /// <summary>Its pixels have arrived.</summary>
    public static bool IsFilled(in Region region)
    {
        foreach (var print in coming)
            if (print.Region.Page == region.Page && print.Region.Picture == region.Picture)
                return false;

        return true;
    }

    public static bool Holds(in Region region) => region.Page is { IsFree: false };

    static (Texture Page, int X, int Y) Place(int width, int height)
    {
        foreach (var page in pages)
            if (!page.Room.IsEmpty && page.IsForCanvas == IsForCanvas && page.Room.TryPlace(width, height, out var x, out var y))
                return (page.Texture, x, y);

        var fresh = pages.Find(static page => page.Room.IsEmpty);
        if (fresh is null)
        {
            if (pages.Count >= MostPages)
                Reset();
            pages.Add(fresh = new());
        }
        fresh.IsForCanvas = IsForCanvas;
        fresh.Room.TryPlace(width, height, out var left, out var top);
        return (fresh.Texture, left, top);
    }

    static Rect Inside(int x, int y, int width, int height, float pageWidth, float pageHeight) =>
        new((x + 1) / pageWidth, (y + 1) / pageHeight, (width - 2) / pageWidth, (height - 2) / pageHeight);
}
