/*
 * Lists the kinds of offer, each tied to a text name.
 */
namespace Brinewake.Core.Shop.Offers;

public enum OfferType
{
    [Name("default")] Default,
    [Name("ship")] Ship,
    [Name("captain")] Captain,
    [Name("resources")] Resources,
    [Name("adaptive_ship")] AdaptiveShip,
}
