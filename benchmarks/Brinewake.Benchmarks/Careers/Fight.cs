namespace Brinewake.Benchmarks.Careers;

/// <summary>The result of a simulated battle.</summary>
sealed record Fight(BattleOutcome Outcome, BattleStatisticsData Statistics)
{
    public bool IsWon => Outcome.winner == "player";

    /// <param name="sides">Creates the two profiles in the battle's own world.</param>
    public static Fight Between(Func<(ProfileData Player, ProfileData Enemy)> sides, int seed)
    {
        Fight? fight = null;
        Exception? fault = null;
        // A thread can only have one world at a time, and the current one already has the career's.
        var thread = new Thread(() =>
        {
            try
            {
                using var runner = new BattleRunner(() => { var (player, enemy) = sides(); BuildProfiles.Meet(player, enemy); }, seed);
                var outcome = runner.Run();
                var statistics = BattleLog.Instance.GetStatistics();
                statistics.gameEndType = outcome.end;
                foreach (var log in statistics.shipLogs) log.ship = null;
                fight = new(outcome, statistics);
            }
            catch (Exception thrown) { fault = thrown; }
        });
        thread.Start();
        thread.Join();
        return fight ?? throw new InvalidOperationException($"Battle {seed}", fault);
    }
}
