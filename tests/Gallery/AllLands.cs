/*
 * Walks a rich player through the lands, saves one picture for each place and joins them into a
 * sheet. Save starts the game and enriches the player through AllWindows, then teleports to the
 * first chapter of each place. The saved files are listed by land, and SaveSheet reads them back
 * from disk.
 */
using SkiaSharp;

namespace Orvantis.Gallery;

/// <summary>All places of the lands as a player sees them, and one sheet with a row for each land.</summary>
static class AllLands
{
    const int Across = 480;

    static readonly Vector2 middle = new(-3, -1);

    /// <summary>Until the name of the place has gone and a crowd has come.</summary>
    const float Settled = 3;

    public static void Save(string folder, int first, int last, int width, int height) => AllWindows.Play(width, height, "EN", host =>
    {
        var windows = new AllWindows(host, static _ => { });
        windows.Start();
        windows.Enrich();
        var level = LevelManager.Instance;
        var rows = new List<List<string>>();
        // Lands beyond the last field chapter are left out, however high last is.
        for (var land = first; land <= Math.Min(last, ChapterCsvData.FieldChapters); land++)
        {
            rows.Add([]);
            foreach (var place in ChapterCsvData.dictList[land].GroupBy(MapLook.PlaceOf))
            {
                level.TeleportByUI(place.First(), playerSpawnPos: middle);
                // The teleport needs time to begin, or the flags below could still be those from
                // before it.
                host.Run(1);
                host.RunUntil(() => level is { teleporting: false, banTeleport: false }, 60);
                // This keeps the player alive while the crowd gathers.
                level.curPlayer!._health!.SetMaxHealth(1e15);
                host.Run(Settled);
                rows[^1].Add(Path.Combine(folder, $"land {land:00} place {place.Key + 1}.png"));
                Screen.Capture().Save(rows[^1][^1]);
            }
        }
        SaveSheet(rows, Path.Combine(folder, "lands.png"));
    });

    static void SaveSheet(List<List<string>> rows, string file)
    {
        // The first picture sets the shape of all cells, so at least one must have been saved. One
        // of 1920 by 1080 gives cells of 480 by 270.
        using var sample = SKBitmap.Decode(rows[0][0]);
        var (wide, high) = (Across, Across * sample.Height / sample.Width);
        // The longest row sets the width, and shorter rows leave their last cells empty.
        using var sheet = new SKBitmap(wide * rows.Max(static row => row.Count), high * rows.Count);
        using (var canvas = new SKCanvas(sheet))
            foreach (var (y, row) in rows.Index())
                foreach (var (x, place) in row.Index())
                {
                    using var picture = SKImage.FromEncodedData(place);
                    // Mipmaps keep fine detail from breaking up when a picture shrinks this much.
                    canvas.DrawImage(picture, SKRect.Create(x * wide, y * high, wide, high), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
                }
        using var stream = File.Create(file);
        sheet.Encode(stream, SKEncodedImageFormat.Png, 90);
    }
}
