/*
 * Plays the game at random for an hour of game time, or until something is found stuck or doubled.
 * Run opens a Playthrough, gives its record strength and progress with OpenEverything, then lets
 * an OddPlayer play round after round. Each round returns a fault or null, and the first fault
 * ends the loop.
 */
using Orvantis.Engine;
using Orvantis.Game;
using Orvantis.Game.Tests.Battle;

namespace Orvantis.Bench.Odd;

/// <summary>An hour of odd play leaves nothing stuck or doubled.</summary>
public sealed class OddMeasure : Measure
{
    const double Hour = 3600;

    public override string Name => "odd";
    public override bool OnlyWhenNamed => true;

    public override void Run()
    {
        // Frame rate and seed are drawn anew, so each run takes another course.
        var frameRate = Random.Shared.GetItems([15, 60, 144], 1)[0];
        using var game = new Playthrough(frameRate, seed: Random.Shared.Next());
        OpenEverything(game.Record);
        var player = new OddPlayer(game);
        var (rounds, fault) = (0, (string?)null);
        // The round that finds a fault is counted as well: a fault in the very first prints 1
        // round.
        for (; fault is null && Clock.Now < Hour; rounds++)
            fault = player.Play();

        Row($"odd play at {frameRate} frames a second", $"{rounds} rounds", "nothing stuck or doubled for an hour", fault is null);
        // Deeds holds the last round only, which is the one that led to the fault.
        if (fault is not null)
            Console.WriteLine($"{fault} ({OddLook.Place}), after:\n  {string.Join("\n  ", player.Deeds)}");
    }

    /// <summary>Each mode, strength for all of them, and what gives life back in odd moments.</summary>
    static void OpenEverything(UserInfo record)
    {
        const int stage = 30500, level = 3000, jumps = 150, heals = 100;
        record.clearedChapterNum = stage;
        foreach (var line in (string[])["attack", "life", "armor"])
            User.instance.AddUpgrade(line, level);
        foreach (var line in (string[])["liberation", "quantumJump"])
            User.instance.SetUpgradeForLiberationType(line, jumps);
        foreach (var line in (string[])["special_killLifeBonus", "special_regenEpLifeBonus"])
            User.instance.AddUpgrade(line, heals);
    }
}
