/*
 * Lists the ways a battle can end, each with its text name; Null has the empty text.
 */
namespace Brinewake.Core.Battles;

public enum EndGameType
{
    [Name("")] Null = 0,
    [Name("ship_destroyed")] ShipDestroyed = 1,
    [Name("sailors_destroyed")] SailorsDestroyed = 2,
    [Name("boarding")] Boarding = 3,
    [Name("surrender")] Surrender = 4,
}
