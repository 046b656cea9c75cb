namespace Orvantis.Game;

public static partial class Widgets
{
    const float BarWidth = 16;

    /// <summary>What a list keeps free at its right end.</summary>
    internal const float BarRoom = BarWidth + 8;

    /// <summary>
    /// A list that scrolls: put rows into its content. It says so when there are none, and shows a ring while they are on their way.
    /// With several columns all rows are of one height.
    /// </summary>
    public static SceneObject ListOf(out SceneObject content, int columns = 1, float rowHeight = 80, string emptyText = "",
        string emptyIcon = "UI/menu-mail", float gap = 10)
    {
        content = new("Content")
        {
            UiRect = new() { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0.5f, 1), SizeDelta = new(0, 0), FitHeight = true },
            Components =
            [
                columns == 1
                    ? new Stack { Down = true, Stretch = true, Spacing = gap, Padding = Edges.Of(0, 4) }
                    : new Grid { Columns = columns, CellSize = new(0, rowHeight), Spacing = new(gap + 2, gap), Padding = Edges.Of(0, 4) },
            ],
        };
        return Scrolling(content, emptyText, emptyIcon);
    }

    /// <summary>A list of equal cells, as many side by side as fit.</summary>
    public static SceneObject GridOf(out SceneObject content, float cell = 88, string emptyText = "", string emptyIcon = "UI/menu-equipment", float gap = 12)
    {
        content = new("Content")
        {
            UiRect = new() { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0.5f, 1), SizeDelta = new(0, 0), FitHeight = true },
            Components = [new Grid { CellSize = new(cell), Spacing = new(gap), Padding = Edges.All(10) }],
        };
        return Scrolling(content, emptyText, emptyIcon);
    }

    /// <summary>For lists that often have only a few rows.</summary>
    public static SceneObject FillingWithFew(this SceneObject list) => list.With(new FewRows { content = list.Need<ScrollView>().Content });

    static SceneObject Scrolling(SceneObject content, string emptyText, string emptyIcon)
    {
        var thumb = new SceneObject("Thumb") { UiRect = new() { Size = new(BarWidth, 48) }, Components = [new Image { Sprite = Pic("UI/scroll-thumb") }] };
        var look = new ListLook { content = content, thumb = thumb };
        var list = new SceneObject("Items")
        {
            UiRect = new() { Size = new(400, 300) },
            Components = [new Image { Color = Color.Clear }, new ScrollView { Content = content, Thumb = thumb }, look],
            Children =
            [
                new("View") { UiRect = UiRect.Fill(new(0, BarRoom, 0, 0)), Components = [new Clip()], Children = [content] },
                new("Bar")
                {
                    UiRect = new() { AnchorMin = new(1, 0), AnchorMax = Vector2.One, Pivot = new(1, 0.5f), SizeDelta = new(BarWidth, 0) },
                    Components = [new Image { Sprite = Pic("UI/scroll-track") }],
                    Children = [thumb],
                },
                Empty(emptyText, emptyIcon).As(out look.empty).Hidden(),
                Loading().As(out look.loading).Hidden(),
            ],
        };
        look.bar = list.Children[1];
        return list;
    }

    /// <summary>Turns until an answer is there.</summary>
    public static SceneObject Loading(float size = 48)
    {
        var ring = Ring(out var fill, size).With(new Spinner());
        fill.Fill = 0.3f;
        return ring;
    }

    static SceneObject Empty(string text, string icon) => new("Empty")
    {
        UiRect = UiRect.Fill(),
        Children =
        [
            Picture(out var picture, icon, 48).In(new() { Size = new(48), AnchoredPosition = new(0, 22) }).Faded(picture),
            Text(text, 14, Palette.Second, Align.Center)
                .In(new() { AnchorMin = new(0, 0.5f), AnchorMax = new(1, 0.5f), SizeDelta = new(-16, 24), AnchoredPosition = new(0, -24) }),
        ],
    };

    static SceneObject Faded(this SceneObject part, Image image)
    {
        image.Color = new(1, 1, 1, 0.55f);
        return part;
    }

    /// <summary>
    /// A row of a list: picture at the left, lines of text beside it, actions at the right end.
    /// Its <see cref="RowLook"/> shows it chosen or closed.
    /// </summary>
    public static SceneObject Row(string name, Component rules, float height, SceneObject picture, SceneObject[] texts, params SceneObject[] actions)
    {
        var image = new Image { Sprite = Pic("UI/row") };
        var lines = new SceneObject("Texts")
        {
            UiRect = new() { Size = new(100, height - 12), Grow = 1 },
            Components = [new Stack { Down = true, Spacing = 2, Align = Align.Left, Stretch = true }],
            Children = [.. texts],
        };
        var content = new SceneObject("Content")
        {
            UiRect = UiRect.Fill(new(10, 10, 0, 3)),
            Components = [new Stack { Spacing = 12, Align = Align.Left }, new CanvasGroup()],
            Children = [picture, lines, .. actions],
        };
        return new(name)
        {
            UiRect = new() { Size = new(400, height) },
            Components = [rules, new RowLook { frame = image, content = content.Need<CanvasGroup>() }],
            Children = [new("ImageFrame") { UiRect = UiRect.Fill(), Components = [image, new Button()] }, content],
        };
    }
}
