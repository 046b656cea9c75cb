namespace Orvantis.Game;

/// <summary>
/// The shared widget set: every screen is put together from these functions. Each returns a loose object
/// and hands its parts out to the fields that use them.
/// </summary>
public static partial class Widgets
{
    /// <summary>A text that code writes; it takes its own width in a row.</summary>
    public static SceneObject Text(out Label label, float size = 15, Color? color = null, Align align = Align.Left, bool ink = false)
    {
        label = NewLabel("", size, color, align, ink);
        return new("Text")
        {
            UiRect = new() { Size = new(160, MathF.Ceiling(size * 1.4f)), FitWidth = true },
            Components = [label],
        };
    }

    /// <summary>A fixed text, written in Korean here and shown in the player's language.</summary>
    public static SceneObject Text(string caption, float size = 15, Color? color = null, Align align = Align.Left, bool ink = false)
    {
        var text = Text(out var label, size, color, align, ink);
        label.Text = caption;
        label.SceneObject.Add(new ZvLocaleTMPQel());
        return text;
    }

    /// <summary>A text of several lines, as high as it needs.</summary>
    public static SceneObject Paragraph(out Label label, float size = 15, Color? color = null, Align align = Align.Left)
    {
        label = NewLabel("", size, color, align, ink: false);
        label.Wrap = true;
        return new("Text") { UiRect = new() { Size = new(320, size * 1.4f), FitHeight = true }, Components = [label] };
    }

    public static SceneObject Picture(string path, float size = 32) => Picture(out _, path, size);

    public static SceneObject Picture(out Image image, string path = "", float size = 32)
    {
        image = new() { Sprite = Pic(path), KeepAspect = true, TakesPointer = false };
        return new("ImageIcon") { UiRect = new() { Size = new(size) }, Components = [image] };
    }

    /// <summary>Stretched to its place: wells, plates, lines.</summary>
    public static SceneObject Plate(string path = "UI/panel", Color? color = null) => new("Image")
    {
        UiRect = UiRect.Fill(),
        Components = [new Image { Sprite = Pic(path), Color = color ?? Color.White }],
    };

    static Sprite? Pic(string path) => path.Length == 0 ? null : Assets.Get<Sprite>(path);

    static Label NewLabel(string text, float size, Color? color, Align align, bool ink)
    {
        var label = new Label
        {
            Text = text,
            Size = size,
            MinSize = MathF.Min(size, 12),
            Squeeze = 0.08f,
            Color = color ?? Palette.Main,
            Align = align,
            Wrap = false,
            TakesPointer = false,
        };
        if (ink)
            Ink(label);
        return label;
    }

    /// <summary>The dark line around letters that stand on bright ground.</summary>
    internal static void Ink(Label label, bool on = true)
    {
        label.OutlineColor = on ? Palette.Ink : Color.Clear;
        label.Outline = !on ? 0 : label.Size switch { >= 40 => 5, >= 24 => 3.5f, >= 18 => 2.5f, _ => 2 };
    }
}
