namespace Orvantis.Game.Tests.Battle;

public class SteeringTests
{
    /// <summary>Also where nobody is near, and where the hero else only casts.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void The_hero_obeys_keys_and_ring_at_once_and_until_they_are_let_go(int auto)
    {
        using var game = new Playthrough();
        Preferences.Set("_autoNext_", 0);
        Preferences.Set("_auto_", auto);
        Scene.First<ButtonAuto>()!.RefreshInfo();
        foreach (var place in (string?[])[null, "Defense", "GuildDefense", "Boss", "Guild"])
        {
            if (place is not null)
                game.Travel(() => game.Level.TeleportByUI(ChapterCsvData.dict[place], 1));
            game.Hero._health!.SetMaxHealth(1e9);
            game.Host.Run(0.2f);

            var walksAlone = auto == 1 && place is null;
            Obeys(place + " by key", walksAlone, () => game.Host.Press(Key.Up, 0.5f));
            Obeys(place + " by ring", walksAlone, () => game.Host.Drag(new(640, 300), new(640, 400), 0.5f));
        }

        void Obeys(string how, bool walksAlone, Action lead)
        {
            game.Hero.Position = default;
            game.Host.Run(0.1f);
            lead();
            Assert.True(game.Hero.Position.Y > 1, $"{how}: he went to {game.Hero.Position}.");

            game.Host.Run(0.5f);
            Assert.True(walksAlone || game.Hero._controller!.CurrentMovement.Length() < 0.1f, $"{how}: let go, he runs on.");
        }
    }
}
