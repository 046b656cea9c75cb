/*
 * Asks for the village's music, turns back to the first piece 0.3 seconds later, and checks that
 * this piece is the one that stays, at full volume, so the change left halfway must not win.
 */
namespace Orvantis.Game.Tests.Ui;

public class MusicTests
{
    [Fact]
    public void Whoever_turns_back_at_once_hears_the_music_of_the_place_where_he_is()
    {
        using var host = new Host();
        Scene.Current.Add(AudioManager.Build());
        host.Run(0.1f);
        var music = AudioManager.instance!;
        music.PlayMusic(music.musicChapter1, 0);
        host.Run(1);

        music.PlayMusic(music.musicVillage, 0.5f);
        host.Run(0.3f);
        music.PlayMusic(music.musicChapter1, 0.5f);
        host.Run(2);

        Assert.Equal("musicChapter1", music.musicAudioSource.Clip!.Name);
        Assert.Equal(1, music.musicAudioSource.Volume);
    }
}
