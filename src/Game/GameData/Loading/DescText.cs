namespace Orvantis.Game;

/// <summary>Colours the places where a description shows its values.</summary>
static class DescText
{
    public const string Green = "#00ff00", Red = "#ff0000", Fresh = "#33ff33";

    /// <summary>A percent sign behind the place takes the colour too.</summary>
    public static string Mark(string desc, string place, string color)
    {
        var marked = desc.Contains(place + "%") ? place + "%" : place;
        return desc.Replace(marked, Tag(marked, color));
    }

    public static string Tag(string text, string color) => $"<color={color}>{text}</color>";
}
