/*
 * Tells two kinds of ship generator apart, Simple being the default.
 */
namespace Brinewake.Data.Tables;

public enum ShipGeneratorType
{
    Simple,
    Power,
}
