/*
 * Lists the ship generators that can be asked for.
 */
namespace Brinewake.Core.Builds;

public enum ShipGeneratorType
{
    Simple,
    Power,
}
