/*
 * Pairs a battle with the wins of its two sides.
 */
namespace Brinewake.Lobby.Developers.BattleSequence;

public readonly record struct BattleVersusResult(BattleTemplate template, int leftBuildWinsCount, int rightBuildWinsCount);
