/*
 * Tells four kinds of event apart, Common being the default value.
 */
namespace Brinewake.Data.Events;

public enum EventType
{
    Common,
    Booster,
    Raid,
    Factions,
}
