namespace Brinewake.Benchmarks.Choices;

/// <summary>The same battles with and without an ability.</summary>
sealed record ChoiceResult(Choice Choice, (BattleOutcome With, BattleOutcome Without)[] Fights)
{
    /// <summary>How many standard errors a difference must exceed, so that hardly any is a coincidence.</summary>
    const double Certain = 2.5;

    public int Changed => Fights.Count(fight => fight.With != fight.Without);
    /// <summary>How many more battles the owner wins, in percent.</summary>
    public double Wins => 100 * Fights.Average(fight => Won(fight.With) - Won(fight.Without));
    /// <summary>How much further ahead the owner is in the end, in percent of hull and crew.</summary>
    public double Lead => Leads.Average();
    public bool IsHarmful => Lead < -Certain * Error(Leads);

    double[] Leads => Array.ConvertAll(Fights, fight => LeadOf(fight.With) - LeadOf(fight.Without));

    public bool IsFarBetterThan(ChoiceResult other, double by)
    {
        var differences = Leads.Zip(other.Leads, (own, others) => own - others).ToArray();
        return differences.Average() > by + Certain * Error(differences) / 2;
    }

    static double Won(BattleOutcome battle) => battle.winner == "player" ? 1 : 0;
    static double LeadOf(BattleOutcome battle) => 50 * (battle.hullPlayer - battle.hullEnemy
        + (battle.crewPlayer - battle.crewEnemy) / Math.Max(1.0, battle.crewPlayer + battle.crewEnemy));

    static double Error(double[] values)
    {
        var mean = values.Average();
        return Math.Sqrt(values.Sum(value => (value - mean) * (value - mean))) / values.Length;
    }
}
