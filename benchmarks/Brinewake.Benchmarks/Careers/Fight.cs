namespace Brinewake.Benchmarks.Careers;

/// <summary>A battle as it was really fought.</summary>
sealed record Fight(BattleOutcome Outcome, BattleStatisticsData Statistics)
{
    public bool IsWon => Outcome.winner == "player";

    /// <param name="sides">Makes the two profiles, in the battle's own world.</param>
    public static Fight Between(Func<(ProfileData Player, ProfileData Enemy)> sides, int seed)
    {
        Fight? fight = null;
        Exception? fault = null;
        // A thread has one game at a time, and this one has the career's own.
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
