/*
 * Tells apart the kinds of battle that a BattleEvent can report.
 */
namespace Brinewake.Core.Server.Events;

public enum ServerBattleType
{
    [Name("skirmish")] Skirmish = 0,
    [Name("campaign")] Campaign = 1,
    [Name("armada")] Armada = 2,
    [Name("short_event")] ShortEvent = 3,
}
