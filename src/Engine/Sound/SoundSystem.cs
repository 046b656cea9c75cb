/*
 * Gives each listed source one turn at the end of a frame and drops those that report being over.
 */
namespace Orvantis.Engine;

/// <summary>Plays what sources want to be heard.</summary>
internal sealed class SoundSystem : EngineSystem
{
    static readonly List<SoundSource> playing = [];

    public override void Start(HostOptions options)
    {
        playing.Clear();
        Sound.Restart();
        SoundBook.Restart();
        if (!options.Window)
            return;

        SoundCard.Open();
        SoundBook.PrepareAll(music: SoundCard.IsOpen);
    }

    public static void Add(SoundSource source)
    {
        // A source that is played again may still be listed; a second entry would run its clock
        // twice a frame.
        if (!playing.Contains(source))
            playing.Add(source);
    }

    public override void EndFrame()
    {
        // Backwards, because RemoveAt moves the later entries down, and those have had their turn.
        for (var i = playing.Count - 1; i >= 0; i--)
            if (!playing[i].Turn(Clock.RealDelta))
                playing.RemoveAt(i);
    }

    public override void Stop()
    {
        playing.ForEach(static source => source.Stop());
        playing.Clear();
        SoundCard.Close();
        SoundBook.Restart(); // ends what is still being prepared
    }
}
