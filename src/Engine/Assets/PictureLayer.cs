namespace Orvantis.Engine;

/// <summary>A drawing with colours of its own and without some of its parts: "Icons/glove~wings,crown:FF0000 00FF00".</summary>
sealed record PictureLayer(string? File, string[] Dropped, string[]? Colors)
{
    public static PictureLayer Parse(string text, Func<string, string?> findFile)
    {
        var colored = text.Split(':', 2);
        var parted = colored[0].Split('~', 2);
        return new(findFile(parted[0]), parted.Length > 1 ? parted[1].Split(',') : [], colored.Length > 1 ? colored[1].Split(' ') : null);
    }

    public FigureDrawing Open()
    {
        var drawing = new FigureDrawing(System.IO.File.ReadAllText(File!), Colors);
        foreach (var part in Dropped)
            drawing.Drop(part);
        return drawing;
    }
}
