/*
 * Measures a running fight in simulated time: the cost and allocation of a frame with a crowd,
 * then the speed of long play and the growth of memory with few monsters. The steps share one
 * Playthrough, so their order matters: fill, warm up, measure, thin out, measure again.
 */
using System.Diagnostics;
using Orvantis.Engine;
using Orvantis.Game;
using Orvantis.Game.Tests.Battle;

namespace Orvantis.Bench;

/// <summary>The real game in the middle of a fight, without drawing it.</summary>
public sealed class BattleMeasure : Measure
{
    const int Crowd = 60, Few = 20;
    const float Seconds = 20, LongPlay = 600;

    public override string Name => "battle";

    public override void Run()
    {
        using var game = new Playthrough();

        // Nobody moves on: the crowd stays as it is.
        Preferences.Set("_autoNext_", 0);
        GiveDrone();
        Fill(game.Level, Crowd);
        // A run that is not measured, so that first-time costs stay out of the figures below.
        game.Host.Run(Seconds);

        // 20 seconds at 60 frames each make 1200 frames to divide by.
        var bytes = Allocated(() => game.Host.Run(Seconds)) / (Seconds * 60);
        var time = Milliseconds(() => game.Host.Run(Seconds), runs: 5) / (Seconds * 60);
        Row($"a frame with {Crowd} monsters, a drone and the battle screen", $"{time:0.000} ms", "under 2 ms", time < 2);
        Row("what such a frame allocates while blows fall", $"{bytes:0} bytes", "under 1 kB", bytes < 1024);

        Thin(game.Level, Few);
        var start = Stopwatch.GetTimestamp();
        game.Host.Run(LongPlay);
        var speed = LongPlay / Stopwatch.GetElapsedTime(start).TotalSeconds;
        Row($"play without a window, {Few} monsters", $"{speed:0} x real time", "at least 100 x", speed >= 100);

        // Collecting before both readings leaves garbage out, so the difference shows what stays
        // reachable.
        var before = GC.GetTotalMemory(forceFullCollection: true);
        game.Host.Run(LongPlay);
        var growth = (GC.GetTotalMemory(forceFullCollection: true) - before) / 1024d / 1024;
        Row("what ten more minutes add to memory", $"{growth:0.0} MB", "under 2 MB", growth < 2);
    }

    static void GiveDrone()
    {
        var drone = EquipmentCsvData.typeListDict[EquipmentCsvData.Type.drone][0];
        User.instance.PickEquipment(drone, 1);
        User.instance.EquipEquipment(drone);
    }

    static void Fill(LevelManager level, int monsters)
    {
        // The count ends the loop, while i only walks round the spawn points in turn.
        for (var i = 0; level.GetCurrentMonsterCount() < monsters; i++)
            level.SpawnMonster(level.MonsterSpawns[i % level.MonsterSpawns.Length]);
    }

    static void Thin(LevelManager level, int monsters)
    {
        // ToArray settles the list before the first Destroy, so removing children cannot disturb
        // the walk. The first ones up to the given number stay.
        foreach (var monster in level.levelItemsParent!.Children.Where(static child => child.Tag != "Player").Skip(monsters).ToArray())
            monster.Destroy();
    }

    static double Allocated(Action work)
    {
        // This counter covers only the current thread and does not fall when garbage is collected.
        var before = GC.GetAllocatedBytesForCurrentThread();
        work();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
