/*
 * Holds the client's view of the adaptive ship offer and fills a product's generic reward rows
 * with its ship and gear. PutInto works on copies, so the given rows keep their values.
 */
namespace Brinewake.Core.Shop.Offers;

/// <summary>The ship offer tailored to this player.</summary>
public sealed class ShipAdaptiveOfferData
{
    public string type = "";
    public bool isBought;
    public long endTime;
    public string shipTemplateId = "", firstGearId = "", secondGearId = "";
    public string[] shownForShips = [];

    public string OfferId => "adaptive_ship_" + type;
    public bool IsExpired => endTime < Utils.GetCurrentTime();

    /// <summary>Puts this offer's ship and gear into the product's generic rows.</summary>
    public IReadOnlyList<RewardTemplate> PutInto(IReadOnlyList<RewardTemplate> rows)
    {
        // Holds the id for the next random gear row. The first such row takes firstGearId and
        // switches this to secondGearId, which later ones take.
        var gear = firstGearId;
        return [.. rows.Select(row =>
        {
            var own = row.ShallowCopy();
            own.id = "";
            if (row.type == RewardItemType.GearRandom) (own.type, own.value, gear) = (RewardItemType.Gear, gear, secondGearId);
            else if (row.type == RewardItemType.SpecificFragment) own.value = shipTemplateId;
            return own;
        })];
    }
}
