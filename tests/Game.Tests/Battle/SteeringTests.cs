/*
 * Steers the hero of a running game by key and by drag, in an ordinary chapter and in places with
 * their own rules. Each try starts from the origin, must carry him upwards within half a second,
 * and must leave him standing once let go.
 */
namespace Orvantis.Game.Tests.Battle;

public class SteeringTests
{
    /// <summary>Also where nobody is near, and where the hero else only casts.</summary>
    [Theory]
    [InlineData(1, "Chapter1_1")]
    [InlineData(2, "Chapter1_1")]
    [InlineData(1, "Defense")]
    [InlineData(1, "GuildDefense")]
    [InlineData(1, "Boss")]
    [InlineData(1, "Guild")]
    public void The_hero_obeys_keys_and_ring_at_once_and_until_they_are_let_go(int auto, string place)
    {
        using var game = new Playthrough();
        Preferences.Set("_autoNext_", 0);
        Preferences.Set("_auto_", auto);
        Scene.First<ButtonAuto>()!.RefreshInfo();
        if (place != game.Level.currentChapterData!.uniqueId)
            game.Travel(() => game.Level.TeleportByUI(ChapterCsvData.dict[place], 1));
        // So much life that enemies cannot end the test by killing him.
        game.Hero._health!.SetMaxHealth(1e9);
        // Only here does he go on by himself after the release, so the check for standing still is
        // waived.
        var walksAlone = auto == 1 && place == "Chapter1_1";

        foreach (var lead in (Action[])[() => game.Host.Press(Key.Up, 0.5f), () => game.Host.Drag(new(640, 300), new(640, 400), 0.5f)])
        {
            game.Hero.Position = default;
            game.Host.Run(0.2f);
            lead();
            Assert.True(game.Hero.Position.Y > 1, $"He went to {game.Hero.Position}.");

            game.Host.Run(0.5f);
            Assert.True(walksAlone || game.Hero._controller!.CurrentMovement.Length() < 0.1f, "Let go, he runs on.");
        }
    }
}
