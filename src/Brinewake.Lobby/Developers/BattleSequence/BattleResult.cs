/*
 * Carries one build's id together with its wins and losses.
 */
namespace Brinewake.Lobby.Developers.BattleSequence;

public readonly record struct BattleResult(string buildId, int win, int lose);
