namespace Brinewake.Core.Armada;

/// <summary>How one battle of an armada ended.</summary>
public readonly record struct ArmadaBattleResult(bool stopSequence, bool isWinSequence, bool isWinBattle, int playerShipIndex, Reward reward);
