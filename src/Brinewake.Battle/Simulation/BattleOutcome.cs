namespace Brinewake.Battle.Simulation;

/// <summary>How a battle went. The same builds and the same seed always give the same.</summary>
public sealed record BattleOutcome(int seed, string winner, string end, double seconds, double hullPlayer, double hullEnemy, int crewPlayer,
    int crewEnemy, int shots, int hits);
