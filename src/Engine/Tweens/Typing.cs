namespace Orvantis.Engine;

/// <summary>Writes a new text over an old one, letter by letter; tags count as nothing and are kept whole.</summary>
sealed class Typing(Label label, string text, string? disguise)
{
    string old = "";
    int letters, shown;

    public void Begin()
    {
        old = label.Text;
        letters = Cut(text, int.MaxValue).Letters;
        shown = -1;
    }

    public void Show(float place)
    {
        var count = (int)MathF.Round(Math.Clamp(place, 0, 1) * letters);
        if (place >= 1)
            label.Text = text;
        else if (count != shown)
            label.Text = text[..Cut(text, count).End] + (string.IsNullOrEmpty(disguise) ? old[Cut(old, count).End..] : Disguised(letters - count));
        shown = count;
    }

    string Disguised(int count) => new(Random.Shared.GetItems<char>(disguise, count));

    /// <summary>Where that many letters end, and how many there are up to there.</summary>
    (int End, int Letters) Cut(string line, int count)
    {
        var (i, found) = (0, 0);
        while (i < line.Length && found < count)
        {
            var tag = label.Rich && line[i] == '<' ? line.IndexOf('>', i) : -1;
            if (tag > 0)
                i = tag + 1;
            else
                (i, found) = (i + (char.IsHighSurrogate(line[i]) && i + 1 < line.Length ? 2 : 1), found + 1);
        }
        return (i, found);
    }
}
