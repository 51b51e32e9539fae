/*
 * Fixes the number of each battle type, so reordering the names leaves the values unchanged.
 */
namespace Brinewake.Server.Rules.Events;

public enum ServerBattleType { Skirmish = 0, Campaign = 1, Armada = 2, ShortEvent = 3 }
