/*
 * Plays whole battles through a Playthrough and checks that each ending, won or lost, leads the
 * hero back to the field. Arrive enters a mode, Fall strikes somebody down, and UntilBack waits
 * for Chapter1_1. Each test runs with automatic advance switched off unless it turns it on, and
 * fails if the host has gathered errors by the end.
 */
namespace Orvantis.Game.Tests.Battle;

public sealed class BattleEndTests : IDisposable
{
    readonly Playthrough game = new();

    public BattleEndTests() => Preferences.Set("_autoNext_", 0);

    public void Dispose()
    {
        // Copied before the game is disposed, and asserted after it, so that a failure still
        // releases the game.
        var errors = game.Host.Errors.ToArray();
        game.Dispose();
        Assert.Empty(errors);
    }

    void Arrive(string mode)
    {
        game.Level.TeleportByUI(ChapterCsvData.dict[mode], 1);
        // Waits for the end of the journey and not for banTeleport, so a test can act while the
        // screen still opens.
        game.Host.RunUntil(() => game.Level is { teleporting: false, currentChapterData: { } here } && here.uniqueId == mode);
    }

    /// <summary>
    /// The blow is far beyond any life here, and goes through Damage as an ordinary hit would.
    /// </summary>
    void Fall(Character who) => who._health!.Damage(1e30, game.Hero.SceneObject, 0, 0, default, null);

    void UntilBack() => game.Host.RunUntil(() => game.Level is { banTeleport: false, currentChapterData.uniqueId: "Chapter1_1" }, atMost: 5);

    [Theory]
    [InlineData("Satellite", 0)]
    [InlineData("Arcade", 1)]
    [InlineData("Arcade", GameConst.BattleArcadeTime - 1)]
    public void A_hero_who_falls_is_back_soon_whatever_the_moment(string mode, float after)
    {
        Arrive(mode);
        // Nothing may kill him before the chosen moment, which in the last row is one second
        // before the time runs out.
        game.Hero._health!.DamageDisabled();
        game.Host.Run(after);
        game.Hero._health.DamageEnabled();
        Fall(game.Hero);
        UntilBack();
        Assert.False(game.Hero._health.IsDead());
    }

    [Fact]
    public void A_lost_battle_tells_how_many_were_beaten()
    {
        Arrive("Arcade");
        game.Host.Run(2);
        Fall(game.Level.levelItemsParent!.GetAllBelow<Character>().First(static who => who.IsMonster && !who._health!.IsDead()));
        Fall(game.Hero);
        game.Host.RunUntil(static () => PopupBattleResult.instance!.InPlay);
        Assert.Equal("1마리", PopupBattleResult.instance!.textKill.Text);
    }

    /// <summary>Growth recalculates his life, and then what he has earned by his last shot heals him.</summary>
    [Theory]
    [InlineData("Chapter1_1")]
    [InlineData("Arcade")]
    public void A_hero_who_grows_while_he_lies_stands_up_all_the_same(string map)
    {
        Arrive(map);
        Fall(game.Hero);
        User.instance.AddUpgrade("life", 1);
        game.Hero._health!.ApplyHeal(null, 1, isCritical: false, bySurvive: false, ignoreHealBan: false);
        game.Host.Run(0.5f);
        UntilBack();
        // Being alive is not enough: he must also have left the dead condition and be open to
        // damage again.
        game.Host.RunUntil(() => game.Hero is { ConditionState.CurrentState: ConditionStates.Normal, _health.Invulnerable: false }, atMost: 15);
    }

    [Fact]
    public void A_boss_who_falls_while_the_screen_still_opens_ends_his_battle()
    {
        Arrive("Satellite");
        // No time passes between the blows. First throws if the battle is not won although no epic
        // monster is left alive.
        while (!game.Level.IsClearBattle())
            Fall(game.Level.levelItemsParent!.GetAllBelow<Character>()
                .First(static who => who.attributeContainer is { csvData.rank: Rank.epic } && !who._health!.IsDead()));
        UntilBack();
    }

    [Fact]
    public void Who_enters_a_battle_just_after_clearing_his_stage_is_not_called_on_to_the_next()
    {
        User.instance.AddUpgrade("attack", 20); // strong enough for it
        Preferences.Set("_autoNext_", 1);
        // One short of the goal, so the next kill clears the stage.
        User.instance.SetUserInfoInt("chapterKilledCount", game.Level.currentChapterData!.needClearCount - 1);
        Fall(game.Level.levelItemsParent!.GetAllBelow<Character>().First(static who => who.IsMonster && !who._health!.IsDead()));
        Arrive("Arcade");
        game.Host.Run(2);
        Assert.Equal("Arcade", game.Level.currentChapterData!.uniqueId);
    }

    [Fact]
    public void From_battle_to_battle_the_way_back_still_leads_to_the_field()
    {
        Arrive("Arcade");
        // He leaves for Vr out of Arcade, yet the way back must lead to Chapter1_1 and not to
        // Arcade.
        Arrive("Vr");
        game.Host.Run(1);
        Fall(game.Hero);
        UntilBack();
    }
}
