/*
 * Ties one trial ship to its offer and the battles left; LimitedShipyard treats fewer than 1 as
 * finished.
 */
namespace Brinewake.Core.Ships;

public sealed class LimitedShipyardSlot(string shipId, int battlesLeft, string relatedOfferId)
{
    public string shipId = shipId;
    public int battlesLeft = battlesLeft;
    public string relatedOfferId = relatedOfferId;
}
