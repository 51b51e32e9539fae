/*
 * Identifies the kind of a ServerEvent, so that receivers need not test its class.
 */
namespace Brinewake.Core.Server.Events;

public enum ServerEventType
{
    Battle = 0,
    Skirmish = 1,
    Currency = 2,
    Common = 3,
    Items = 4,
    Campaign = 5,
    Experience = 6,
    Rating = 7,
    Booster = 8,
    BattlePass = 9,
    Amulet = 10,
}
