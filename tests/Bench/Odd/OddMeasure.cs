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
        using var game = new Playthrough(seed: Random.Shared.Next());
        OpenEverything(game.Record);
        var player = new OddPlayer(game);
        var (rounds, fault) = (0, (string?)null);
        for (; fault is null && Clock.Now < Hour; rounds++)
            fault = player.Play();

        Row("odd play", $"{rounds} rounds", "nothing stuck or doubled for an hour", fault is null);
        if (fault is not null)
            Console.WriteLine($"{fault} ({OddLook.Place}), after:\n  {string.Join("\n  ", player.Deeds)}");
    }

    /// <summary>Each mode, and strength for all of them.</summary>
    static void OpenEverything(UserInfo record)
    {
        const int stage = 30500, level = 3000, jumps = 150;
        record.clearedChapterNum = stage;
        foreach (var line in (string[])["attack", "life", "armor"])
            User.instance.AddUpgrade(line, level);
        foreach (var line in (string[])["liberation", "quantumJump"])
            User.instance.SetUpgradeForLiberationType(line, jumps);
        User.instance.AddUpgrade("attack", 0);
    }
}
