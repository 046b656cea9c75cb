/*
 * Makes a button for each sound clip and plays it through one of two sources, so that an effect
 * does not cut off the music, which loops.
 */
namespace Orvantis.Gallery;

/// <summary>Every sound under its name; music goes on until the next piece starts.</summary>
public sealed class Sounds : Exhibit
{
    const int InColumn = 21;
    static readonly Vector2 cell = new(206, 28);

    public override SceneObject Build()
    {
        var effect = new SoundSource();
        var music = new SoundSource { Loop = true, IgnoresListener = true };
        var sheet = new SceneObject("Sounds") { UiRect = UiRect.OnBoard(232, 20, 1030, 680), Components = [effect, music] };
        var clips = Assets.All<SoundClip>("Sounds");
        for (var i = 0; i < clips.Count; i++)
        {
            var clip = clips[i];
            var button = Widgets.Button(out var play, clip.Name, width: cell.X - 6, height: cell.Y + 4).Named(clip.Name);
            // Fills column by column: clip 25 lands in column 1, row 4, at x = 206 and y = 128.
            button.UiRect = UiRect.At(i / InColumn * cell.X, i % InColumn * (cell.Y + 4), cell.X - 6, cell.Y + 2);
            // The name alone decides the source: a clip that starts with "music" goes to the
            // looping one.
            play.Clicked.Add(() => Play(clip.Name.StartsWith("music") ? music : effect, clip));
            sheet.Children.Add(button);
        }
        return sheet;
    }

    static void Play(SoundSource source, SoundClip clip)
    {
        source.Clip = clip;
        source.Play();
    }

    /// <summary>
    /// Clicks one effect and one piece of music, so both sources are used.
    /// </summary>
    public override void Try(Host host)
    {
        foreach (var name in new[] { "gold", "musicTitle" })
        {
            host.Click("Sounds/" + name);
            host.Run(seconds: 0.3f);
        }
    }
}
