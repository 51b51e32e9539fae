/*
 * Tells ArmadaDataManager how a battle and perhaps the armada ended.
 */
namespace Brinewake.Core.Armada;

public readonly record struct ArmadaBattleResult(bool stopSequence, bool isWinSequence, bool isWinBattle, int playerShipIndex, Reward reward);
