namespace Orvantis.Game;

public enum GaugeColor { Psi, Sun, Life, Ep }

public enum BadgeKind { Dot, Count, Info, Hot, New }

public static partial class Widgets
{
    /// <summary>Its text stands in the middle; a full quest turns to <see cref="GaugeColor.Sun"/>.</summary>
    public static SceneObject Gauge(out Image gauge, out Label text, float width = 160, float height = 20, GaugeColor color = GaugeColor.Psi)
    {
        gauge = new() { Sprite = FillOf(color), TakesPointer = false };
        text = NewLabel("", height >= 20 ? 13 : 12, null, Align.Center, ink: true);
        return new("Gauge")
        {
            UiRect = new() { Size = new(width, height) },
            Components = [new Image { Sprite = Pic("UI/gauge"), TakesPointer = false }],
            Children =
            [
                new("Fill") { UiRect = UiRect.Fill(Edges.All(height >= 20 ? 4 : 3)), Components = [gauge] },
                new("Text") { UiRect = UiRect.Fill(), Components = [text] },
            ],
        };
    }

    public static Sprite? FillOf(GaugeColor color) => Pic(color switch
    {
        GaugeColor.Sun => "UI/gauge-fill-sun",
        GaugeColor.Life => "UI/gauge-fill-life",
        GaugeColor.Ep => "UI/gauge-fill-ep",
        _ => "UI/gauge-fill",
    });

    /// <summary>Progress round a ring, clockwise from the top.</summary>
    public static SceneObject Ring(out Image fill, float size = 48, GaugeColor color = GaugeColor.Psi)
    {
        fill = new() { Sprite = Pic(color == GaugeColor.Life ? "UI/ring-fill-life" : "UI/ring-fill"), FillFrom = FillFrom.Clock, TakesPointer = false };
        return new("Ring")
        {
            UiRect = new() { Size = new(size) },
            Components = [new Image { Sprite = Pic("UI/ring-track"), TakesPointer = false }],
            Children = [new("Fill") { UiRect = UiRect.Fill(), Components = [fill] }],
        };
    }

    /// <summary>What the player owns of a currency; a click explains it.</summary>
    public static SceneObject Balance(out Label text, string icon, bool small = false, float width = 0)
    {
        var (height, size) = small ? (24f, 14f) : (32f, 18f);
        text = NewLabel("", size, null, Align.Right, ink: true);
        return new("Balance")
        {
            UiRect = new() { Size = new(width > 0 ? width : small ? 104 : 140, height) },
            Components = [new Image { Sprite = Pic("UI/balance") }, new Button()],
            Children =
            [
                Picture(icon, height * 1.2f).In(UiRect.At(-4, 0, height * 1.2f, height * 1.2f, Align.Left)),
                new("Text") { UiRect = UiRect.Fill(new(height, 10, 0, 0)), Components = [text] },
            ],
        };
    }

    /// <summary>A soft shine in the middle of its parent, behind a picture that should draw the eye.</summary>
    public static SceneObject Light(float width, float height) => new("Light")
    {
        UiRect = new() { Size = new(width, height) },
        Components = [new Image { Sprite = Pic("Fx/glow"), Color = Palette.Shine, TakesPointer = false }],
    };

    /// <summary>Something waits here. It hangs over the upper right corner of what it is put <see cref="Placing.Under"/>.</summary>
    public static SceneObject Badge(BadgeKind kind = BadgeKind.Dot, string text = "") => Badge(out _, kind, text);

    /// <summary>For a button close below a line of text, which it leaves readable.</summary>
    public static SceneObject LowBadge() => Badge().At(-8, 2, Align.TopRight);

    /// <summary>Shows the way to a badge; only the one at the goal glows.</summary>
    public static SceneObject BadgeOnTheWay() => Badge(out _, BadgeKind.Dot, glows: false);

    public static SceneObject Badge(out Label? label, BadgeKind kind, string text = "", bool glows = true)
    {
        var (picture, width, height, size) = kind switch
        {
            BadgeKind.Dot => ("UI/badge", 22f, 22f, 0f),
            BadgeKind.Count => ("UI/count", 24f, 22f, 13f),
            BadgeKind.Info => ("UI/count-info", 24f, 22f, 13f),
            BadgeKind.Hot => ("UI/tag", 56f, 24f, 13f),
            _ => ("UI/tag-new", 56f, 24f, 13f),
        };
        label = size == 0 ? null : NewLabel(text, size, null, Align.Center, ink: kind >= BadgeKind.Hot);
        var badge = new SceneObject("IconNotice")
        {
            UiRect = UiRect.At(-8, -8, width, height, Align.TopRight),
            Components = [new Image { Sprite = Pic(picture), TakesPointer = false }],
        };
        if (kind == BadgeKind.Dot && glows)
            badge.Children.Add(BadgeGlow.Build());
        if (label is not null)
            badge.Children.Add(new("Text") { UiRect = UiRect.Fill(kind >= BadgeKind.Hot ? new(4, 12, 0, 0) : default), Components = [label] });
        return badge;
    }

    /// <summary>Tells what a thing is; at most 320 wide. The tail points up at it.</summary>
    public static SceneObject Tooltip(out Label text) => Bubble("Tooltip", out text, "UI/tooltip", "UI/tooltip-tail", Palette.Main, tailUp: true);

    /// <summary>The white form over somebody who talks.</summary>
    public static SceneObject Speech(out Label text) => Bubble("Speech", out text, "UI/speech", "UI/speech-tail", Palette.Ink, tailUp: false);

    /// <summary>The line that tells what just happened.</summary>
    public static SceneObject Toast(out Image image, out Label text)
    {
        image = new() { Sprite = Pic("UI/toast"), TakesPointer = false };
        text = NewLabel("", 18, null, Align.Center, ink: true);
        (text.Wrap, text.Spacing) = (true, new(0, 0, -4, 0)); // two lines have to fit
        return new("Toast")
        {
            UiRect = UiRect.OnBoard(360, 160, 560, 48, Align.Top),
            Components = [image],
            Children = [new("Text") { UiRect = UiRect.Fill(new(40, 40, 2, 2)), Components = [text] }],
        };
    }

    /// <summary>Time that runs out; it keeps its width, so that nothing beside it moves.</summary>
    public static SceneObject TimeLabel(out Label text, float width = 120)
    {
        text = NewLabel("", 17, null, Align.Left, ink: false);
        return new("TimeLabel")
        {
            UiRect = new() { Size = new(width, 24) },
            Children =
            [
                Picture("UI/tool-clock", 24).In(UiRect.At(-2, 0, 24, 24, Align.Left)),
                new("Text") { UiRect = UiRect.Fill(new(28, 0, 0, 0)), Components = [text] },
            ],
        };
    }

    static SceneObject Bubble(string name, out Label text, string plate, string tail, Color color, bool tailUp)
    {
        const float most = 320;
        text = NewLabel("", tailUp ? 13 : 15, color, tailUp ? Align.Left : Align.Center, ink: false);
        text.Wrap = true;
        var end = Picture(tail, 22).Named("Tail").In(tailUp ? UiRect.At(0, -10, 22, 14, Align.Top) : UiRect.At(0, -16, 22, 18, Align.Bottom));
        return new SceneObject(name)
        {
            UiRect = new() { FitWidth = true, FitHeight = true, MinSize = new(64, 40) },
            Components = [new Image { Sprite = Pic(plate), TakesPointer = false },
                new Stack { Down = true, Align = Align.Center, Padding = new(14, 14, 9, 11) }],
            Children = [new("Text") { UiRect = new() { FitWidth = true, FitHeight = true, MaxSize = new(most - 28, 0) }, Components = [text] }],
        }.Under(end);
    }
}
