/*
 * Tells apart the kinds of event that ShortEventTemplate derives from its id and booster.
 */
namespace Brinewake.Core.ShortEvents;

public enum EventType
{
    Common,
    Booster,
    Raid,
    Factions,
}
