/*
 * Checks layout, pointer handling and controls of the interface by building small canvases and
 * reading places and events. Box makes a part with an image, Show puts parts on a canvas and lays
 * them out, and PlaceOf reads a part's rectangle back. Parts are placed from the top with y
 * downwards, while the rectangles read back count y upwards from the bottom, so many expected
 * values start from a height of 720. Input goes through the host, which the size test replaces by
 * one with another screen.
 */
namespace Orvantis.Engine.Tests;

public sealed class InterfaceTests : IDisposable
{
    Host host = new();

    public void Dispose() => host.Dispose();

    static SceneObject Box(string name, UiRect place, params SceneObject[] children) =>
        new(name) { UiRect = place, Components = [new Image()], Children = [.. children] };

    static SceneObject Show(params SceneObject[] parts)
    {
        var canvas = new SceneObject("Canvas") { Components = [new Canvas()], Children = [.. parts] };
        Scene.Current.Add(canvas);
        // Lays out at once, so places can be read before any frame has run.
        Canvas.LayOutAll();
        return canvas;
    }

    /// <summary>
    /// Corner 0 is the bottom left and corner 2 the top right, so their difference is the size.
    /// Rounding to two digits allows exact comparison.
    /// </summary>
    static Rect PlaceOf(SceneObject part)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        part.UiRect!.GetCorners(corners);
        return new(MathF.Round(corners[0].X, 2), MathF.Round(corners[0].Y, 2), MathF.Round(corners[2].X - corners[0].X, 2),
            MathF.Round(corners[2].Y - corners[0].Y, 2));
    }

    /// <summary>
    /// The board is 1280 by 720, so the plate's lower edge lies at 720 - 12 - 20 = 688. A screen
    /// 400 wider shifts x by 0, 200 or 400 for left, centre and right; one 240 higher lifts a top
    /// corner to 928. Double the size only scales, and the numbers stay.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, Align.TopLeft, 12, 688)]
    [InlineData(1680, 720, Align.TopLeft, 12, 688)]
    [InlineData(1680, 720, Align.TopRight, 412, 688)]
    [InlineData(1680, 720, Align.Center, 212, 688)]
    [InlineData(1280, 960, Align.TopLeft, 12, 928)]
    [InlineData(1280, 960, Align.BottomRight, 12, 688)]
    [InlineData(2560, 1440, Align.TopLeft, 12, 688)]
    public void What_is_drawn_on_the_board_keeps_its_distance_to_its_corner(int width, int height, Align corner, float x, float y)
    {
        // The old host has to go first, because one engine runs at a time.
        host.Dispose();
        host = new(new() { Width = width, Height = height });
        var plate = Box("Plate", UiRect.OnBoard(12, 12, 100, 20, corner));

        Show(plate);

        Assert.Equal(new Rect(x, y, 100, 20), PlaceOf(plate));
    }

    [Fact]
    public void Rows_columns_and_grids_make_room_and_close_gaps()
    {
        var inner = new SceneObject("Inner")
        {
            UiRect = new() { FitWidth = true, FitHeight = true },
            Components = [new Stack { Spacing = 10, Padding = Edges.All(5) }],
            Children = [Box("A", new() { Size = new(40, 20) }), Box("B", new() { Size = new(60, 30) })],
        };
        var grown = Box("Grown", new() { Size = new(1, 50), Grow = 1 });
        var row = new SceneObject("Row")
        {
            UiRect = UiRect.At(0, 0, 400, 100),
            Components = [new Stack { Align = Align.Left }],
            Children = [inner, grown],
        };
        var grid = new SceneObject("Grid")
        {
            UiRect = UiRect.At(0, 200, 320, 10),
            Components = [new Grid { CellSize = new(100, 40), Spacing = new(10) }],
            Children = [.. Enumerable.Range(0, 4).Select(number => Box($"Cell{number}", new()))],
        };
        grid.UiRect!.FitHeight = true;
        Show(row, grid);

        // Width 40 + 10 + 60 plus 5 of padding on both sides is 120; height is 30 + 10 = 40. In
        // the row of 100 it is centred, so its lower edge is 720 - 50 - 20 = 650.
        Assert.Equal(new Rect(0, 650, 120, 40), PlaceOf(inner));
        // Takes what is left of the row, 400 - 120 = 280, and keeps its own height of 50.
        Assert.Equal(new Rect(120, 645, 280, 50), PlaceOf(grown));
        // Three cells and two gaps fill the width of 320, so the fourth starts a second line: 720
        // - 200 - 40 - 10 - 40 = 430.
        Assert.Equal(new Rect(0, 430, 100, 40), PlaceOf(grid.Find("Cell3")!));
        // Two lines and a gap, 40 + 10 + 40, replace the height of 10 given above.
        Assert.Equal(90, grid.UiRect.Size.Y);

        inner.Find("A")!.Active = false;
        grid.Children[0].Destroy();
        // No layout is asked for by hand here: the frame has to notice the hidden and the
        // destroyed part itself.
        host.Run(seconds: 0.02f);

        // Without A and its gap the inner box shrinks to 60 + 10 = 70, and the grown one gets the
        // other 330.
        Assert.Equal(new Rect(70, 645, 330, 50), PlaceOf(grown));
        Assert.Equal(new Rect(0, 480, 100, 40), PlaceOf(grid.Find("Cell1")!));
        Assert.Equal(40, grid.UiRect.Size.Y);
    }

    [Fact]
    public void A_click_goes_to_the_nearest_thing_that_lets_it_in()
    {
        var clicks = new List<string>();
        // Builds a box whose button writes the box's name into clicks, so the list shows who took
        // a click and in which order.
        SceneObject Click(string name, UiRect place, params SceneObject[] children)
        {
            var button = new Button();
            button.Clicked.Add(() => clicks.Add(name));
            var box = Box(name, place, children);
            box.Add(button);
            return box;
        }

        var label = Box("Label", UiRect.Fill());
        var off = Click("Off", UiRect.At(0, 0, 100, 100));
        off.Need<Button>().Interactable = false;
        var ghost = Box("Ghost", UiRect.Fill());
        // Ghost is the last part and covers the whole canvas, so every click below works only
        // because its image lets the pointer through.
        ghost.Need<Image>().TakesPointer = false;
        // Placed 300 to the right inside a window only 100 wide, so the window's clip cuts it off
        // completely.
        var cut = Click("Cut", UiRect.At(300, 0, 100, 100));
        var window = Box("Window", UiRect.At(150, 0, 100, 100), cut);
        window.Add(new Clip());
        var group = Click("Grouped", UiRect.At(0, 300, 100, 100));
        group.Add(new CanvasGroup { Interactable = false });
        Show(Click("Ground", UiRect.Fill(), off, Click("Top", UiRect.At(0, 150, 100, 100), label), window, group), ghost);

        // The label has no button, so the click climbs to its parent Top.
        host.Click("Label");
        // These three clicks add a single Ground: the window has no button and passes the click up
        // to its parent, while a button that is switched off, by itself or by its group, keeps the
        // click and does nothing.
        host.Click(off);
        host.Click(group);
        host.Click(window);
        group.Need<CanvasGroup>().Interactable = true;
        host.Click(group);

        Assert.Equal(["Top", "Ground", "Grouped"], clicks);
        // Clicking a part that can't be reached throws instead of quietly hitting whatever lies
        // there.
        Assert.Contains("covered by", Assert.Throws<InvalidOperationException>(() => host.Click(cut)).Message);
        Assert.Empty(host.Errors);
    }

    [Fact]
    public void Pulling_a_list_scrolls_it_and_presses_no_row()
    {
        var clicks = 0;
        var rows = Enumerable.Range(0, 20).Select(number =>
        {
            var button = new Button();
            button.Clicked.Add(() => clicks++);
            var row = Box($"Row{number}", new() { Size = new(200, 50) });
            row.Add(button);
            return row;
        }).ToArray();
        var content = new SceneObject("Content")
        {
            UiRect = new() { Size = new(200, 0), FitHeight = true },
            Components = [new Stack { Down = true }],
            Children = [.. rows],
        };
        var scroll = new ScrollView { Content = content };
        var list = Box("List", UiRect.At(0, 0, 200, 300), content);
        list.Add(scroll);
        Show(list);
        Assert.Equal(new Rect(0, 670, 200, 50), PlaceOf(rows[0]));

        // The press starts on a row's button, but the pull takes it over, so no click may follow.
        // Moving up by 70 carries the first row above the list's top edge at 720.
        host.Drag(new(100, 500), new(100, 570), seconds: 0.2f);
        Assert.Equal(0, clicks);
        Assert.True(PlaceOf(rows[0]).Y > 720);

        // Who rests before he lets go throws nothing.
        Input.Send(new() { Kind = InputKind.MouseDown, Position = new(100, 500) });
        Input.Send(new() { Kind = InputKind.MouseMove, Position = new(100, 560) });
        // The pointer stays down and still for a second, so no speed is left when it is released.
        host.Run(seconds: 1);
        var rest = PlaceOf(rows[0]).Y;
        Input.Send(new() { Kind = InputKind.MouseUp, Position = new(100, 560) });
        host.Run(seconds: 1);
        Assert.Equal(rest, PlaceOf(rows[0]).Y);

        scroll.ScrollPosition = scroll.PositionOf(rows[10]);
        // PositionOf brings the row to the middle of the list: the centre is 720 - 150, and half a
        // row of 25 lies below it.
        Assert.Equal(720 - 150 - 25, PlaceOf(rows[10]).Y);
        var before = PlaceOf(rows[10]);
        // The content grows at its far end while scrolled. The rows in view must not move, though
        // the same offset is now a smaller share of the whole.
        content.Children.Add(Box("Late", new() { Size = new(200, 50) }));
        host.Run(seconds: 0.05f);
        Assert.Equal(before, PlaceOf(rows[10]));

        host.Wheel(new(100, 600), -100);
        // 0 is the bottom end. Row 19 lies from 950 to 1000 in a content 1050 high, so the window
        // of 300 shows it there and the next click can reach it.
        Assert.Equal(0, scroll.ScrollPosition.Y);
        host.Click(rows[19]);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Controls_answer_hands_and_code()
    {
        var toggle = new Toggle { Mark = Box("Mark", UiRect.Fill()) };
        var slider = new Slider { Min = 10, Max = 20 };
        var heard = new List<object>();
        toggle.Changed.Add(on => heard.Add(on));
        slider.Changed.Add(value => heard.Add(value));
        var box = Box("Toggle", UiRect.At(0, 0, 50, 50), toggle.Mark);
        box.Add(toggle);
        var track = Box("Slider", UiRect.At(0, 100, 100, 50));
        track.Add(slider);
        Show(box, track);

        host.Click(box);
        // Already on after the click, so this tells no one, and SetSilently tells no one either.
        // That is why the slider's value is next in the list.
        toggle.On = true;
        toggle.SetSilently(false);
        // Pressing in the middle of the track gives 10 + half of 10 = 15 at once; pulling far past
        // the end stops at Max.
        host.Drag(new(50, 600), new(400, 600), seconds: 0.1f);
        // Held to Max as well, so the last value heard is 20, not 99.
        slider.Value = 99;

        Assert.False(toggle.Mark!.Active);
        Assert.Equal(true, heard[0]);
        Assert.Equal(15f, heard[1]);
        Assert.Equal(20f, heard[^1]);
        // Neighbours are found by where the controls lie: the slider is below the toggle, and
        // above it there is nothing.
        Assert.Same(slider, toggle.Neighbour(Side.Down));
        Assert.Null(toggle.Neighbour(Side.Up));
    }

    [Fact]
    public void An_idle_frame_allocates_nothing()
    {
        Show([.. Enumerable.Range(0, 200).Select(number => Box($"Box{number}", UiRect.At(number, number, 20, 20)))]);
        host.Run(seconds: 1);
        var before = GC.GetAllocatedBytesForCurrentThread();

        host.Run(seconds: 10);

        // The limit is for all ten seconds together: a single small object of 24 bytes for each of
        // the 200 boxes would already make 4800.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 4096);
    }
}
