namespace Brinewake.Battle.Simulation;

/// <summary>The result of a battle. The same builds and seed always give the same result.</summary>
public sealed record BattleOutcome(int seed, string winner, string end, double seconds, double hullPlayer, double hullEnemy, int crewPlayer,
    int crewEnemy, int shots, int hits);
