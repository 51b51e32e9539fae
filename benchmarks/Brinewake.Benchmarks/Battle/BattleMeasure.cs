/*
 * Runs complete battles through BattleRunner and reports how many simulated seconds pass per
 * second of real time, for two pairs of ships. A third figure counts the bytes allocated by one
 * further frame of a battle whose crews have all been stunned.
 */
using System.Diagnostics;

namespace Brinewake.Benchmarks.Battle;

/// <summary>Whole battles on one core, and a simulation step in which nothing happens.</summary>
sealed class BattleMeasure : IMeasure
{
    const int Battles = 40;

    public string Name => "Battle: faster than the clock";

    public IEnumerable<Figure> Run()
    {
        yield return new("small ships, times real time", Speed("ramp_5", "SkirmishEnemy5"), AtLeast: 200);
        yield return new("ships of the line, times real time", Speed("start_lineship_aurora", "start_lineship_aurora"), AtLeast: 50);
        yield return new("allocated by a step that changes nothing", QuietStep(), "bytes", AtMost: 0);
    }

    static double Speed(string player, string enemy)
    {
        // These untimed battles let the code be compiled and caches fill before the clock starts;
        // otherwise that cost would lower the measured speed.
        for (var seed = 1; seed <= Battles / 2; seed++) BattleRunner.Run(player, enemy, seed);
        var clock = Stopwatch.StartNew();
        var seconds = Enumerable.Range(1, Battles).Sum(seed => BattleRunner.Run(player, enemy, seed).seconds);
        return seconds / clock.Elapsed.TotalSeconds;
    }

    static double QuietStep()
    {
        using var battle = new BattleRunner("ramp_5", "SkirmishEnemy5", 1);
        while (!battle.HasBegun) battle.World.Frame(World.StepSeconds);
        // Stunned crews start no work of their own, and the 300 unmeasured frames pass before the
        // one that is counted.
        foreach (var sailor in BattleLogic.Instance.Ships.SelectMany(ship => ship.Crew)) sailor.Stun(1000);
        for (var i = 0; i < 300; i++) battle.World.Frame(World.StepSeconds);
        return Rounds.Bytes(() => battle.World.Frame(World.StepSeconds));
    }
}
