/*
 * Tests how a Label breaks, shrinks, colours and measures its text. Show puts a label on a canvas
 * of its own and lays it out without running a frame, and Lines counts the letters of each laid
 * line. Several tests then change the text or the font and read Laid() again, because the layout
 * has to follow at once.
 */
namespace Orvantis.Engine.Tests;

public sealed class TextTests : IDisposable
{
    readonly Host host = new();

    public void Dispose() => host.Dispose();

    static Label Show(Label label, float width, float height)
    {
        Scene.Current.Add(new("Canvas")
        {
            Components = [new Canvas()],
            Children = [new("Text") { UiRect = UiRect.At(0, 0, width, height), Components = [label] }],
        });
        Canvas.LayOutAll();
        return label;
    }

    /// <summary>How many letters, spaces too, stand in each line.</summary>
    static int[] Lines(Label label) =>
        [.. label.Laid().Letters.Where(letter => letter.Face is not null).GroupBy(letter => letter.Place.Y).Select(line => line.Count())];

    /// <summary>
    /// A space at a break counts with the line it ends: "one two three" gives "one two " with 8
    /// letters and "three" with 5. Closing marks may not begin a line, so 黄 moves down with 。」 and
    /// the counts are 3, 4 and 1. A newline is not counted, and a width of 0 turns wrapping off.
    /// </summary>
    [Theory]
    [InlineData("새벽의 기사 노바", 80, new[] { 7, 2 })]
    [InlineData("one two three", 60, new[] { 8, 5 })]
    [InlineData("天地玄黄宇宙", 61, new[] { 4, 2 })]
    [InlineData("天地玄黄。」宇宙", 61, new[] { 3, 4, 1 })]
    [InlineData("one two ?", 60, new[] { 4, 5 })]
    [InlineData("one « two »", 60, new[] { 4, 7 })]
    [InlineData("first\nsecond line", 0, new[] { 5, 11 })]
    [InlineData("WWWWWWWWWW", 60, new[] { 4, 4, 2 })]
    public void Lines_break_between_words_and_inside_only_what_has_none(string text, float width, int[] lines)
    {
        var label = Show(new() { Text = text, Size = 15, Wrap = width > 0 }, width, 200);

        Assert.Equal(lines, Lines(label));
        Assert.True(width == 0 || label.Laid().Size.X <= width);
    }

    [Fact]
    public void A_text_shrinks_until_it_fits_but_never_below_its_smallest_size()
    {
        var fitting = Show(new() { Text = "전투력 1234만", Size = 30, MinSize = 10, Wrap = false }, 100, 40);
        var endless = Show(new() { Text = new('W', 200), Size = 30, MinSize = 10, Wrap = false }, 100, 40);

        Assert.InRange(fitting.Laid().Size.X, 80, 100.5f);
        Assert.Equal(10, endless.Laid().LetterSize);

        // The size is sought from Size again. Had it gone on from the shrunk one, this short text
        // would stay small.
        fitting.Text = "12";
        Assert.Equal(30, fitting.Laid().LetterSize);
    }

    [Fact]
    public void Tags_change_letters_and_are_not_shown()
    {
        const string text = "a<color=#FF0000>b<size=200%>c</size></color><size=30>d</size><voffset=0.5em>e</voffset><odd>";
        var letters = Show(new() { Text = text, Size = 15, Wrap = false }, 500, 40).Laid().Letters;

        Assert.Equal(10, letters.Count); // the unknown tag stands as it is
        Assert.Equal([null, Color.Hex("FF0000"), Color.Hex("FF0000"), null], letters.Take(4).Select(letter => letter.Color));
        // 200% is taken of the label's 15, while a plain 30 replaces it.
        Assert.Equal([15, 15, 30, 30, 15], letters.Take(5).Select(letter => letter.Size));
        // Half an em of 15 is 7.5, and Y grows upwards.
        Assert.Equal(7.5f, letters[4].Place.Y - letters[0].Place.Y);
        Assert.Equal(text.Length, Show(new() { Text = text, Rich = false, Wrap = false }, 500, 40).Laid().Letters.Count);
    }

    [Fact]
    public void Letters_follow_the_language_at_once()
    {
        var label = Show(new() { Text = "A直" }, 100, 40);
        var before = label.Laid().Letters.ToArray();
        var korean = Font.Main.Fallbacks[0];
        Font.Main.Fallbacks[0] = Font.OfSystem("Noto Sans CJK SC")!;
        var after = label.Laid().Letters.ToArray();
        // Font.Main is shared, so its fallback is put back before an assertion can throw.
        Font.Main.Fallbacks[0] = korean;

        Assert.Equal((before[0], before[1].Place), (after[0], after[1].Place));
        Assert.NotEqual(before[1].Glyph, after[1].Glyph);
        Assert.Equal(before, label.Laid().Letters);
    }

    [Fact]
    public void The_size_of_a_text_is_known_at_once_and_its_rectangle_follows()
    {
        var label = new Label { Text = "골드", Size = 20 };
        var once = label.PreferredSize;
        label.Text = "골드 골드";
        // Two words and the space between them are wider than twice one word.
        Assert.True(label.PreferredSize.X > 2 * once.X && label.PreferredSize.Y == once.Y);

        Show(label, 10, 10);
        label.SceneObject.UiRect!.FitWidth = true;
        Canvas.LayOutAll();
        Assert.Equal(label.PreferredSize.X, label.SceneObject.UiRect.Size.X);
    }
}
