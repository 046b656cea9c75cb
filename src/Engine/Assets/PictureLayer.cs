using System.Globalization;
using SkiaSharp;

namespace Orvantis.Engine;

/// <summary>
/// A drawing with colours of its own, without some of its parts, or a piece of it: "Icons/glove~wings,crown@x,y,width,height:FF0000 00FF00".
/// Over another layer the four numbers are the place that all of it takes there.
/// </summary>
sealed record PictureLayer(string? File, string[] Dropped, SKRect? Piece, string Colors)
{
    public static PictureLayer Parse(string text, Func<string, string?> findFile)
    {
        var colored = text.Split(':', 2);
        var cut = colored[0].Split('@', 2);
        var parted = cut[0].Split('~', 2);
        return new(findFile(parted[0]), parted.Length > 1 ? parted[1].Split(',') : [], cut.Length > 1 ? Box(cut[1]) : null,
            colored.Length > 1 ? colored[1] : "");
    }

    static SKRect Box(string text)
    {
        var sides = Array.ConvertAll(text.Split(','), side => float.Parse(side, CultureInfo.InvariantCulture));
        return SKRect.Create(sides[0], sides[1], sides[2], sides[3]);
    }

    public FigureDrawing Open()
    {
        var drawing = FigureDrawing.Open(File!, Colors);
        foreach (var part in Dropped)
            drawing.Drop(part);
        return drawing;
    }

    /// <summary>Whole, but at its place upon the first layer.</summary>
    public SKPicture DrawOver()
    {
        var drawing = Open();
        var picture = drawing.Draw(null, null);
        if (Piece is not { } place)
            return picture;

        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(place);
        canvas.Translate(place.Left, place.Top);
        canvas.Scale(place.Width / drawing.Size.Width, place.Height / drawing.Size.Height);
        canvas.DrawPicture(picture);
        return recorder.EndRecording();
    }
}
