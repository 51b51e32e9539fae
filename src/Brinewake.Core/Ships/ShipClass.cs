/*
 * Lists the ship classes with the text names used in localization keys.
 */
namespace Brinewake.Core.Ships;

public enum ShipClass
{
    [Name("sloop")] Sloop,
    [Name("brig")] Brig,
    [Name("frigate")] Frigate,
    [Name("galleon")] Galleon,
    [Name("lineship")] LineShip,
    [Name("fort")] Fort,
}
