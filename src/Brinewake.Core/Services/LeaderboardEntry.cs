namespace Brinewake.Core.Services;

/// <param name="Rank">From 0.</param>
public sealed record LeaderboardEntry(string PlayerId, string Name, int Rank, double Score);
