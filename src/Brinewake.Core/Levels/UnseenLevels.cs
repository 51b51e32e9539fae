namespace Brinewake.Core.Levels;

/// <param name="KnownLevel">The last level that was announced to the player.</param>
/// <param name="Reward">What the levels above it have brought. The player already has it.</param>
public sealed record UnseenLevels(int KnownLevel, Reward Reward);
