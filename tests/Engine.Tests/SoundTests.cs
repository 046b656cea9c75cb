/*
 * Checks the playing of sounds and the making of clips from recipe files, with the cached
 * recordings in between. Source puts a speaker into the current scene, and the tests move time on
 * with host.Run and ask whether it still plays. Tests that need other content or a restart dispose
 * the shared host first and open their own; Dispose then runs a second time at the end of the
 * test.
 */
using Orvantis.Engine.Synth;

namespace Orvantis.Engine.Tests;

public sealed class SoundTests : IDisposable
{
    readonly Host host = new(new() { Seed = 1 });

    public void Dispose() => host.Dispose();

    SoundSource Source(string clip, bool loop = false)
    {
        var source = new SoundSource { Clip = Assets.Get<SoundClip>(clip), Loop = loop };
        Scene.Current.Add(new("speaker") { Components = [source] });
        return source;
    }

    [Fact]
    public void A_sound_lasts_as_long_as_its_clip_and_stands_still_while_paused()
    {
        var source = Source("Sounds/gold");
        Assert.InRange(source.Clip!.Length, 0.2f, 0.6f);

        source.Play();
        host.Run(0.1f);
        Sound.Paused = true;
        // Far longer than the clip of at most 0.6 seconds, so it can still be playing just because
        // the pause held it.
        host.Run(2);
        Assert.True(source.IsPlaying);

        Sound.Paused = false;
        // A tenth of a second was played before the pause, so a full length is more than enough
        // for the rest.
        host.Run(source.Clip.Length);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Leaving_play_silences_a_loop()
    {
        var source = Source("Sounds/musicTitle", loop: true);
        Assert.Equal(85.33f, source.Clip!.Length, 0.01f);

        source.Play();
        // Beyond the 85.33 seconds of the clip, so it must have begun again.
        host.Run(100);
        Assert.True(source.IsPlaying);

        source.SceneObject.Active = false;
        source.SceneObject.Active = true;
        // Switching the object back on does not take the sound up again; it needs a new Play.
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Every_recipe_can_be_found_by_its_name()
    {
        var clips = Assets.All<SoundClip>("Sounds");

        Assert.True(clips.Count > 90);
        Assert.Contains(clips, clip => clip.Name == "musicVillage");
        Assert.Empty(host.Errors);
    }

    [Fact]
    public void Broken_recipes_give_one_line_and_silence()
    {
        host.Dispose();
        var folder = Directory.CreateTempSubdirectory("orvantis-test-").FullName;
        Directory.CreateDirectory(Path.Combine(folder, "Sounds"));
        File.WriteAllText(Path.Combine(folder, "Sounds", "band.json"), "{ broken");
        using (var silent = new Host(new() { ContentFolder = folder }))
        {
            // Lengths are not negative, so a sum of 0 means that both clips are silent.
            Assert.Equal(0, Assets.Get<SoundClip>("Sounds/gold")!.Length + Assets.Get<SoundClip>("Sounds/drop")!.Length);
            // Two clips were asked for, but the one broken file is reported once.
            Assert.Single(silent.Errors);
        }
        // Comes after the using block, when the host on this folder has ended.
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_recording_that_a_full_disk_has_cut_is_made_anew()
    {
        var whole = Assets.Get<SoundClip>("Sounds/costumeResetSound")!.Length;
        // Asking for the clip above has left its recording in the cache. Single fails unless
        // exactly one file matches.
        var file = Directory.GetFiles(Path.Combine(App.CacheFolder, "Sounds"), "costumeResetSound.1.*.wav").Single();
        host.Dispose();
        // An empty file, one that ends within the WAV header, and one with a header but too few
        // samples.
        foreach (var left in new[] { 0, 20, 4000 })
        {
            // Cuts what the round before has made anew. Had that file stayed at 20 bytes, taking
            // 4000 from it would throw.
            File.WriteAllBytes(file, File.ReadAllBytes(file)[..left]);
            using var next = new Host();
            // A cut file read as it stands would give a shorter clip.
            Assert.Equal(whole, Assets.Get<SoundClip>("Sounds/costumeResetSound")!.Length);
        }
    }

    [Theory]
    [InlineData("hit-crit", -23)]
    [InlineData("popupUI", -26)]
    public void Effects_have_the_loudness_that_their_recipe_asks_for_and_end_in_silence(string name, double loud)
    {
        static T Read<T>(string file) => Recipes.Read<T>(File.ReadAllBytes(Path.Combine(App.ContentFolder, "Sounds", file)));
        var effects = new Effects(Read<Dictionary<string, Effect>>("effects.json"), Read<Dictionary<string, Instrument>>("band.json"));

        var sound = effects.Render(name, take: 1);

        Assert.Equal(loud, Loudness.Strongest(sound), 0.1);
        // A first or last sample away from zero would be heard as a click.
        Assert.True(Math.Abs(sound.Left[0]) < 0.001 && Math.Abs(sound.Left[^1]) < 0.001);
        // The same name and take must give the same samples, so nothing random may differ between
        // two renderings.
        Assert.Equal(sound.Left, effects.Render(name, take: 1).Left);
    }
}
