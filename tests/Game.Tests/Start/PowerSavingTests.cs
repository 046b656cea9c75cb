/*
 * Checks how power saving begins and ends, and that it gives back what it takes: frame rate, music
 * volume, loot panel and battle screen. The tests compare values noted before StartPowerSaving
 * with those after its end. That end comes by a direct call, by the exit slider or by a return to
 * the title.
 */
namespace Orvantis.Game.Tests.Start;

public sealed class PowerSavingTests() : ScreenTests(rests: false)
{
    [Fact]
    public void Who_steers_by_keys_is_not_away()
    {
        // Two idle seconds put the timer well above 0.1, so only a reset by the key can pass.
        road.Host.Run(2);
        road.Host.Press(Key.W);
        Assert.InRange(InputSystem.instance!.elaspsedTimeFromTouch, 0, 0.1f);
    }

    /// <summary>A battle that begins for the whole guild closes them.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_battle_screen_is_back_unless_a_window_still_covers_it(bool closesMeanwhile)
    {
        var (ways, game) = (GotoUtil.Instance!, BattleHud.instance!);
        ways.Goto_ShopFrame_Normal();
        road.Host.Run(0.5f);
        PowerSaving.Instance!.StartPowerSaving();
        road.Host.Run(0.5f);
        if (closesMeanwhile)
            ways.CloseAllframes();
        road.Host.Run(0.5f);

        PowerSaving.Instance.EndPowerSaving();
        road.Host.Run(0.5f);
        // With the shop still open the battle screen stays at alpha 0 and the empty camera is on;
        // with the windows closed meanwhile it is 1 and off.
        Assert.Equal((closesMeanwhile ? 1 : 0, !closesMeanwhile), (game.ingameUI!.Alpha, game.emptyCamera!.Active));
    }

    [Fact]
    public void The_title_is_awake_though_the_game_saved_power()
    {
        var rate = App.FrameRate;
        PowerSaving.Instance!.StartPowerSaving();
        road.Host.Run(0.5f);
        Player.ForceGotoTitle();
        road.Host.Run(0.1f);
        road.WaitForTitle();
        Assert.Equal((false, rate, 1f), (PowerSaving.isPowerSaving, App.FrameRate, AudioManager.GetCurrentMusicVolume()));
    }

    [Fact]
    public void The_dark_screen_borrows_the_loot_and_ends_with_the_slider()
    {
        var (loot, screen, rate) = (CombatRewardPanel.instance!, PowerSaving.Instance!, App.FrameRate);
        var before = Places();

        road.Host.Click("ButtonPowerSaving");
        road.Host.Run(0.5f);
        Assert.True(screen.InPlay);
        // Both parts hang under the dark screen while it lasts, so that they are seen on it.
        Assert.All([loot.SceneObject, loot.button!], part => Assert.Equal(screen.SceneObject, part.Parent));
        Assert.Equal(PowerSaving.powerSavingFrameRate, App.FrameRate);
        // Almost at the end is not enough: 0.99 keeps the screen, 1 ends it.
        screen.exitDragSlider.Value = 0.99f;
        road.Host.Run(0.1f);
        Assert.True(screen.InPlay);

        screen.exitDragSlider.Value = 1;
        road.Host.Run(0.1f);
        Assert.False(screen.InPlay || PowerSaving.isPowerSaving);
        Assert.Equal((before, rate, 0f), (Places(), App.FrameRate, screen.exitDragSlider.Value));

        // Parent, sibling index, position and anchor together show whether a part is back exactly
        // where it was, drawing order included.
        string Places() => string.Join(' ', new[] { loot.SceneObject, loot.button! }.Select(static part =>
            $"{part.Parent!.Name} {part.SiblingIndex} {part.UiRect!.AnchoredPosition} {part.UiRect.AnchorMin}"));
    }
}
