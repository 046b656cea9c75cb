using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Text in its rectangle, on a canvas or in the world.</summary>
public sealed partial class Label : Graphic
{
    /// <summary>What stands for a colour that a tag names, where the plain one reads badly.</summary>
    public static Dictionary<Color, Color> Tones { get; } = [];

    string text = "";
    bool rich = true, wrap = true;
    Font? font;
    float size = 15, minSize, squeeze;
    Align align = Align.Center;
    Vector4 spacing;

    /// <summary>Tags: color=#RRGGBB or a name, size=n or n%, b, voffset=n em, sprite name="…".</summary>
    public string Text { get => text; set => Change(ref text, value ?? ""); }

    /// <summary>Off shows tags as they stand: for names and texts that players wrote.</summary>
    public bool Rich { get => rich; set => Change(ref rich, value); }

    public Font? Font { get => font; set => Change(ref font, value); }
    public float Size { get => size; set => Change(ref size, value); }

    /// <summary>Above 0 the text shrinks from Size down to this until it fits.</summary>
    public float MinSize { get => minSize; set => Change(ref minSize, value); }

    public Align Align { get => align; set => Change(ref align, value); }
    public bool Wrap { get => wrap; set => Change(ref wrap, value); }

    /// <summary>Extra room between characters, words, lines and paragraphs.</summary>
    public Vector4 Spacing { get => spacing; set => Change(ref spacing, value); }

    /// <summary>How much narrower letters may get before the text shrinks, 0 to 1.</summary>
    public float Squeeze { get => squeeze; set => Change(ref squeeze, value); }

    public Color OutlineColor { get; set; } = Color.Clear;
    public float Outline { get; set; }

    /// <summary>Colours of the lower left, upper left, upper right and lower right corner of every letter.</summary>
    public (Color, Color, Color, Color)? Gradient { get; set; }

    /// <summary>Degrees that the letters lean to the right.</summary>
    public float Lean { get; set; }

    /// <summary>Even at its smallest the text is larger than its place.</summary>
    public bool IsCut => text.Length > 0 && SceneObject.UiRect is { } rect && !Fits(Laid(), rect.Size);

    /// <summary>Size of the text as it would stand without a border.</summary>
    public Vector2 PreferredSize => Measure(0);

    /// <summary>Letters shown, tags not counted; -1 shows all.</summary>
    public int Shown { get; set; } = -1;

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        (isStale, measuredFor) = (true, -1);
        if (InPlay && SceneObject.UiRect is { } rect)
            Layout.ContentChanged(rect);
    }
}
