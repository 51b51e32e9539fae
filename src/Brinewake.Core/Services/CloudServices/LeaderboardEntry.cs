namespace Brinewake.Core.Services.CloudServices;

/// <param name="Rank">Starts at 0.</param>
public sealed record LeaderboardEntry(string PlayerId, string Name, int Rank, double Score);
