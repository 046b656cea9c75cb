namespace Orvantis.Engine.Tests;

public sealed class PictureTests : IDisposable
{
    /// <summary>
    /// The drawing's comment is data: it names the foot point and the colour slots, in the order in
    /// which a path such as "Icons/flag:00FF00" replaces them.
    /// </summary>
    const string Flag = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 20">
          <!-- A flag. Foot x=10 y=15 slots: left #FF0000 right #0000FF -->
          <rect id="left" width="20" height="20" fill="#FF0000"/><rect id="right" x="20" width="20" height="20" fill="#0000FF"/>
        </svg>
        """;

    readonly string folder = Directory.CreateTempSubdirectory("orvantis-test-").FullName;
    readonly Host host;

    public PictureTests()
    {
        Write("Icons/flag.svg", Flag);
        Write("Icons/dot.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 20"><rect width="10" height="20" fill="#00FF00"/></svg>""");
        // Each line names a picture made from others. An @ after a whole path cuts out a part,
        // while after a + it says where the upper picture is laid: here the dot's green strip, 10
        // wide, lands on x = 30 to 40.
        Write("Icons/recipes.txt", "swapped = Icons/flag:0000FF FF0000\ntopped = Icons/flag + Icons/dot\nplaced = Icons/flag + Icons/dot@30,0,40,20\n");
        Write("Icons/broken.svg", "<svg viewBox=\"0 0 8 8\"><rect");
        // Shares its name with the broken SVG, so both files of "Icons/broken" are unreadable and
        // still may give one error line.
        Write("Icons/broken.png", "no picture");
        host = new(new() { ContentFolder = folder });
    }

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    void Write(string file, string text)
    {
        var path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    [Theory]
    [InlineData("Icons/flag", "RB")]
    [InlineData("Icons/flag:00FF00", "GB")]
    [InlineData("Icons/flag:0000FF=00FF00", "RG")]
    [InlineData("Icons/flag~left", "-B")]
    [InlineData("Icons/flag@20,0,20,20", "BB")]
    [InlineData("Icons/swapped", "BR")]
    [InlineData("Icons/topped", "GB")]
    [InlineData("Icons/placed", "RG")]
    public void Pictures_are_cut_coloured_and_laid_over_each_other(string path, string colors)
    {
        var picture = Assets.Get<Sprite>(path)!.Texture;

        // Samples one pixel near each side, 2 in from the edge, so each expected text has a letter
        // for the left half and one for the right.
        var seen = new[] { 2, picture.Width - 2 }.Select(x => picture.GetPixels(new(x, 5, 1, 1))[0]);
        Assert.Equal(colors, string.Concat(seen.Select(color => color.A < 0.5f ? '-' : color.R > 0.5f ? 'R' : color.G > 0.5f ? 'G' : 'B')));
        Assert.Empty(host.Errors);
    }

    [Fact]
    public void A_comment_tells_where_a_picture_stands_and_what_is_not_stretched()
    {
        // The foot at x = 10 of 40 gives 0.25. The drawing counts y downwards and the pivot
        // upwards, so y = 15 of 20 gives 1 - 0.75 = 0.25.
        Assert.Equal(new Vector2(0.25f), Assets.Get<Sprite>("Icons/flag")!.Pivot);
        foreach (var (rule, border) in ((string, Edges)[])
            [
                ("left 22, top 20, right 12, bottom 24.", new(22, 12, 20, 24)),
                ("16 left and right.", new(16, 16, 0, 0)),
                ("9 on every side. Stretches.", Edges.All(9)),
            ])
        {
            // Named after the left border, which differs in the three cases, so each request meets
            // a new file.
            Write($"UI/{border.Left}.svg", $"<svg viewBox=\"0 0 64 64\"><!-- A plate. Nine-slice: {rule} --></svg>");
            Assert.Equal(border, Assets.Get<Sprite>($"UI/{border.Left}")!.Border);
        }
    }

    [Fact]
    public void What_is_missing_or_broken_gives_one_line_and_something_to_see()
    {
        foreach (var path in (string[])["Icons/nothing", "Icons/broken"])
            for (var i = 0; i < 2; i++)
                Assert.True(Assets.Get<Sprite>(path)!.Texture.GetPixels(new(1, 1, 1, 1))[0].A > 0.9f);
        Assert.Equal(2, host.Errors.Count);

        Scene.Current.Add(new("Nobody")
        {
            Components =
            [
                new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/nobody") },
                new SoundSource { Clip = Assets.Get<SoundClip>("Sounds/nothing") },
            ],
        });
        host.Run(seconds: 0.1f);
        // Two lines are there already, so the missing rig and sound may add three at most over
        // several frames; a line per frame would go beyond that.
        Assert.True(host.Errors.Count <= 5, string.Join('\n', host.Errors));
        Assert.All(host.Errors, line => Assert.DoesNotContain('\n', line));
    }

    [Fact]
    public void Only_what_somebody_holds_stays_in_memory()
    {
        // A separate method, so that no local variable or temporary of the test keeps the sprite
        // alive.
        static WeakReference Look(string path) => new(Assets.Get<Sprite>(path));
        Write("UI/held.svg", "<svg viewBox=\"0 0 64 64\"/>");
        Write("UI/seen.svg", "<svg viewBox=\"0 0 64 64\"/>");
        var held = Assets.Get<Sprite>("UI/held");
        var seen = Look("UI/seen");

        Assets.ReleaseUnused();

        Assert.False(seen.IsAlive);
        // Also keeps held in use up to here, so the collector cannot take it during ReleaseUnused.
        Assert.Same(held, Assets.Get<Sprite>("UI/held"));
    }

    [Fact]
    public void Drawings_that_differ_only_in_their_parts_are_kept_apart()
    {
        static bool HasLeftPart(string path)
        {
            using var print = Assets.Get<Sprite>(path)!.Prints!.DrawOrFind(1);
            // Finishes the keeping of this print before the next call looks for one. If both paths
            // shared a key, the second would get the first's picture.
            Keepsakes.Finish();
            // The point (5, 5) is inside the left rectangle, which reaches to x = 20.
            return print.GetPixel(5, 5).Alpha > 0;
        }

        Assert.False(HasLeftPart("Icons/flag~left"));
        Assert.True(HasLeftPart("Icons/flag~right"));
    }

    [Fact]
    public void Pictures_fill_a_page_without_covering_each_other()
    {
        // One flag per pixel of the page. A place outside the page would also fail, by running out
        // of the array.
        var (room, random, taken) = (new PageRoom(256, 128), new Random(1), new bool[256, 128]);
        // Counts failures in total, not in a row: a large piece may fail where later small ones
        // still fit.
        for (var failures = 0; failures < 20;)
        {
            var (width, height) = (random.Next(4, 40), random.Next(4, 40));
            if (!room.TryPlace(width, height, out var left, out var foot))
            {
                failures++;
                continue;
            }
            for (var x = left; x < left + width; x++)
                for (var y = foot; y < foot + height; y++)
                {
                    Assert.False(taken[x, y]);
                    taken[x, y] = true;
                }
        }
        // At least 80 percent has to be filled, more than 26214 of 32768 pixels.
        Assert.True(taken.Cast<bool>().Count(static pixel => pixel) > 256 * 128 * 0.8);
    }

    [Fact]
    public void Another_size_of_the_window_frees_what_was_printed_for_the_last()
    {
        var picture = Atlas.Add(600, 600, isNew: true, static () => new(600, 600));
        Screen.SetWindow(1280, 720, fullScreen: false);
        Assert.True(Atlas.Holds(picture));
        // Just a change of size frees prints; the call before it left them in place.
        Screen.SetWindow(1920, 1080, fullScreen: false);
        Assert.False(Atlas.Holds(picture));
    }

    [Fact]
    public void Prints_are_kept_until_a_source_changes()
    {
        var source = Path.Combine(folder, "Icons/flag.svg");
        // A new Keepsakes for each use, so what is found cannot come from the memory of the one
        // that kept it.
        Keepsakes Open() => new("test", [source]);
        Open().Keep(1, [1, 2, 3]);
        Open().Keep(2, [4]);
        Keepsakes.Finish();
        var (three, one) = (new byte[3], new byte[1]);
        Assert.True(Open().Find(1, three) && Open().Find(2, one));
        Assert.Equal([1, 2, 3, 4], [.. three, .. one]);
        Assert.False(Open().Find(3, one));

        // One added space leaves the picture the same, but the source has changed, and that alone
        // must make its prints invalid.
        File.AppendAllText(source, " ");
        Assert.False(Open().Find(1, three));
    }

    [Fact]
    public void A_damaged_print_is_made_anew()
    {
        var kept = new Keepsakes("noise", [Path.Combine(folder, "Icons/flag.svg")]);
        var pixels = new byte[1000];
        new Random(1).NextBytes(pixels);
        kept.Keep(1, pixels);
        Keepsakes.Finish();
        Assert.True(kept.Find(1, pixels));

        // The file is named after the key 1 in eight digits. Other prints with that key may lie in
        // the cache from earlier runs, so the newest is taken.
        var file = Directory.EnumerateFiles(Path.Combine(App.CacheFolder, "Prints"), "00000001", SearchOption.AllDirectories)
            .MaxBy(File.GetLastWriteTimeUtc)!;
        var text = File.ReadAllBytes(file);
        // Flips a single bit inside the file and leaves its length alone, so a check of the size
        // would not notice.
        text[500] ^= 1;
        File.WriteAllBytes(file, text);
        Assert.False(kept.Find(1, pixels));
    }

    [Fact]
    public void Nothing_half_written_stays()
    {
        Assert.Throws<IOException>(() => SafeFile.Write(Path.Combine(folder, "a"), static _ => throw new IOException("The disk is full.")));
        // Looks at the top folder alone, so the Icons folder written by the constructor does not
        // count.
        Assert.Empty(Directory.GetFiles(folder));

        string[] files = ["a.json.17.new", "b.wav.18.new", "mine.new"];
        foreach (var file in files)
            File.WriteAllText(Path.Combine(folder, file), "");
        // Makes a and mine an hour old and leaves b fresh, as if it were still being written.
        foreach (var file in files.Where(static file => file[0] != 'b'))
            File.SetLastWriteTimeUtc(Path.Combine(folder, file), DateTime.UtcNow.AddHours(-1));
        SafeFile.Clean(folder);
        // Just a is removed: b is too young, and mine.new lacks the number that marks a temporary
        // file. Sorted because the file system promises no order.
        Assert.Equal(["b.wav.18.new", "mine.new"], Directory.GetFiles(folder).Select(Path.GetFileName).Order());
    }

    /// <summary>
    /// The empty parameter list makes new Pieces() run the initialiser; a default value would have
    /// no list. Copies of the struct share that one list.
    /// </summary>
    struct Pieces() : ImageShape.IPieces
    {
        public readonly List<(Rect Place, Rect Picture)> All = [];

        public readonly void Quad(Rect place, Rect picture) => All.Add((place, picture));
        /// <summary>
        /// Adds an empty entry, so an unexpected triangle shows up in the count.
        /// </summary>
        public readonly void Triangle(Vector2 a, Vector2 b, Vector2 c, Vector2 pictureA, Vector2 pictureB, Vector2 pictureC) => All.Add(default);
    }

    [Theory]
    [InlineData(100, 40, 1, 9, 10, 80)]
    [InlineData(100, 20, 1, 6, 10, 80)]
    [InlineData(100, 40, 0.5f, 9, 10, 30)]
    [InlineData(10, 40, 1, 6, 5, 5)]
    public void Borders_keep_their_width_and_the_middle_stretches(float width, float height, float fill, int count, float left, float next)
    {
        var pieces = new Pieces();
        ImageShape.Build(ref pieces, new(0, 0, width, height), new(40), Edges.All(10), false, FillFrom.Left, fill);

        Assert.Equal(count, pieces.All.Count);
        Assert.Equal((left, next), (pieces.All[0].Place.Width, pieces.All[1].Place.Width));
        // The border takes 10 of the picture's 40 pixels, or 0.25, even where it is drawn
        // narrower.
        Assert.Equal((0.25f, width * fill), (pieces.All[0].Picture.Width, pieces.All.Max(piece => piece.Place.Max.X)));
    }

    [Fact]
    public void Own_values_win_over_the_material_and_travel_with_the_corners()
    {
        // A copy, so the values set below do not reach the shared standard material.
        var material = StandardMaterials.Sprite.Copy();
        material.Values.Set("_FlashColor", Color.Hex("FF0000"));
        material.Values.Set("_FlashAmount", 1);
        material.Values.Set("_Alpha", 0.5f);
        var view = new SpriteView { Material = material };
        Scene.Current.Add(new("Gem") { Components = [view] });
        // Packed with alpha in the highest byte and red in the lowest: the flash's alpha is its
        // amount of 1, or FF, and an alpha of 0.5 becomes 80.
        Assert.Equal((0xFF0000FF, 0x80FFFFFF), (Look.Of(view, 1).Flash, Look.Of(view, 1).Color));

        view.Values.Set("_FlashAmount", 0);
        view.Values.Set("_GrayAmount", 3);
        view.Values.Set("_Alpha", 1);
        var look = Look.Of(view, 0.5f);
        // The view's alpha of 1 replaces the material's 0.5 and is then multiplied by the 0.5
        // passed in; had all three been multiplied, it would be 40. The gray amount of 3 is capped
        // at 255.
        Assert.Equal((0u, 0x80FFFFFFu, 255u), (look.Flash, look.Color, look.Effects & 255));
        Assert.Null(look.Rare);

        view.Values.Set("_BlurX", 2);
        // Blur has no room in the packed numbers, so the look hands on the view's own values.
        Assert.Same(view.Values, Look.Of(view, 1).Rare);
    }
}
