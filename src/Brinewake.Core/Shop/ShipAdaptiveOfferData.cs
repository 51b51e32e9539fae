/*
 * Holds the client's adaptive ship offer, with the product id built from its type.
 */
namespace Brinewake.Core.Shop;

/// <summary>The ship offer made for this player.</summary>
public sealed class ShipAdaptiveOfferData
{
    public string type = "";
    public bool isBought;
    public long endTime;
    public string shipTemplateId = "", firstGearId = "", secondGearId = "";
    public string[] shownForShips = [];

    public string OfferId => "adaptive_ship_" + type;
    /// <summary>
    /// The offer still counts as open at endTime itself.
    /// </summary>
    public bool IsExpired => endTime < Utils.GetCurrentTime();
}
